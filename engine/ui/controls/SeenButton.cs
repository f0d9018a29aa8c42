namespace VelvetEngine;

/// <summary>A button beside the last touch, and when it answers.</summary>
internal sealed class SeenButton(SceneObject item, float time)
{
    /// <summary>Seconds for which it can be covered, or away to be built anew, and has been there all the time.</summary>
    private const float Absence = 1;

    /// <summary>How much of it fades for each second that it still waits.</summary>
    private const float Paleness = 0.35f;

    private readonly string name = item.Name;
    private readonly string? row = item.Transform.Parent?.Owner.Name;
    private readonly Transform? list = item.Transform.Parent?.Parent;
    private readonly object? about = item.Get<Control>()?.About;
    private readonly string? words = item.GetBelow<Label>()?.Text;

    private float answers = time;
    private float met = Clock.UnscaledNow;
    private int newest = WorldItem.Newest;
    private bool isKept;

    public SceneObject Item { get; private set; } = item;

    /// <summary>It has come under the pointer, and a touch may mean what was there before.</summary>
    public bool Waits => Clock.UnscaledNow < answers;

    /// <summary>It was touched too soon, and shows that until it answers.</summary>
    public bool IsRefused { private get; set; }

    /// <summary>The share of it that is seen.</summary>
    public float Presence => IsRefused && Waits ? 1 - Paleness * (answers - Clock.UnscaledNow) : 1;

    /// <summary>It was met by the latest look.</summary>
    public bool LiesThere { get; set; } = true;

    /// <summary>What was kept is only forgotten once the same object tells of something else.</summary>
    public bool HasLeft => Item.Gone || !isKept ? Clock.UnscaledNow - met > Absence : !Is(Item);

    /// <summary>The same object about the same thing, or one that was built in its place.</summary>
    public bool Is(SceneObject other) =>
        other.Name == name
        && other.Transform.Parent?.Owner.Name == row
        && Equals(other.Get<Control>()?.About, about)
        && (ReferenceEquals(other, Item) || IsBuiltAnew(other));

    public void Meet(SceneObject now) => (Item, LiesThere, met, newest) = (now, true, Clock.UnscaledNow, WorldItem.Newest);

    /// <summary>If it waits, it does so at least until then.</summary>
    public void PutOff(float until)
    {
        if (Waits) answers = MathF.Max(answers, until);
    }

    /// <summary>It lay there at a touch that was heard: the next one may mean it, whatever covers it until then.</summary>
    public void Keep() => (answers, isKept) = (0, true);

    private bool IsBuiltAnew(SceneObject other) =>
        other.Id > newest
        && ReferenceEquals(other.Transform.Parent?.Parent, list)
        && other.GetBelow<Label>()?.Text == words
        // Each panel brings a veil of its own.
        && other.Get<Blocker>() is null;
}
