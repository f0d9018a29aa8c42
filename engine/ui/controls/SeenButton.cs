namespace VelvetEngine;

/// <summary>A button beside the last touch, and whether the player can have seen it.</summary>
internal sealed class SeenButton(SceneObject item, bool isNew)
{
    /// <summary>Seconds without a touch in which somebody sees what has come; longer than from tap to tap.</summary>
    private const float Pause = 1.2f;

    /// <summary>Seconds for which it can be covered, or away to be built anew, and has been there all the time.</summary>
    private const float Absence = 1;

    private const float Pale = 0.45f, FadeTime = 0.12f;

    private readonly string name = item.Name;
    private readonly string? row = item.Transform.Parent?.Owner.Name;
    private readonly Transform? list = item.Transform.Parent?.Parent;
    private readonly string? words = item.GetBelow<Label>()?.Text;

    private float answers = isNew ? Clock.UnscaledNow + Pause : 0;
    private float met = Clock.UnscaledNow;
    private int newest = WorldItem.Newest;
    private bool isKept;

    public SceneObject Item { get; private set; } = item;

    /// <summary>It has come under the pointer, and a touch may mean what was there before.</summary>
    public bool Waits => Clock.UnscaledNow < answers;

    /// <summary>The share of it that is seen.</summary>
    public float Presence { get; private set; } = 1;

    /// <summary>It was met by the latest look.</summary>
    public bool LiesThere { get; set; } = true;

    /// <summary>What was kept is only forgotten once the same object tells of something else.</summary>
    public bool HasLeft => Item.Gone || !isKept ? Clock.UnscaledNow - met > Absence : !Is(Item);

    /// <summary>The same object, or one that was built in its place. A row that tells of something else now has another name.</summary>
    public bool Is(SceneObject other) =>
        other.Name == name && other.Transform.Parent?.Owner.Name == row && (ReferenceEquals(other, Item) || IsBuiltAnew(other));

    public void Meet(SceneObject now) => (Item, LiesThere, met, newest) = (now, true, Clock.UnscaledNow, WorldItem.Newest);

    /// <summary>The place was touched again: the pause begins anew.</summary>
    public void PutOff() => answers = Waits ? Clock.UnscaledNow + Pause : 0;

    /// <summary>It lay there at a touch that was heard: the next one may mean it, whatever covers it until then.</summary>
    public void Keep() => (answers, isKept) = (0, true);

    public void Fade(bool isPale)
    {
        var change = Clock.StepLength / FadeTime;
        Presence = Math.Clamp(Presence + (Waits && LiesThere && isPale ? -change : change), Pale, 1);
    }

    private bool IsBuiltAnew(SceneObject other) =>
        other.Id > newest
        && ReferenceEquals(other.Transform.Parent?.Parent, list)
        && other.GetBelow<Label>()?.Text == words
        // Each panel brings a veil of its own.
        && other.Get<Blocker>() is null;
}
