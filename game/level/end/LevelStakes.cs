using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>What goes with a level that is left: the life, and what others have at stake there. Hidden while that is nothing.</summary>
public sealed class LevelStakes : Part
{
    private const float Height = 150, Step = 250;

    private static readonly List<(Func<string> Picture, Func<int> Count)> Kinds =
    [
        (static () => "icons/heart", static () => LevelResults.WouldCostLife ? 1 : 0),
        (static () => "daily/icon-quests", static () => LevelEngines.Current is { CostsLife: true } ? QuestUtility.WinsAtStake : 0),
    ];

    private int[] shown = [];

    public LevelStakes() : base("Stakes", At(0, 0, 780, Height)) => Item.Active = false;

    /// <summary>True where words beside it speak of the life already, so that its picture is left out.</summary>
    public bool LeavesLifeOut { get; init; }

    /// <summary>Adds a thing that can be lost, with its picture and how much of it is at stake now. Call it from a <c>[ModuleInitializer]</c>.</summary>
    public static void Add([Names<Sprite>] string picture, Func<int> count) => Add(() => picture, count);

    /// <summary>The same for a thing whose picture changes.</summary>
    public static void Add(Func<string> picture, Func<int> count) => Kinds.Add((picture, count));

    /// <summary>
    /// Looks again: lives may have been endless a moment ago. Whoever has left still sees what that has cost. Answers whether something has changed.
    /// </summary>
    public bool Refresh()
    {
        if (LevelDeal.IsOver && shown.Length > 0) return false;
        int[] counts = [.. Kinds.Select(static kind => kind.Count())];
        if (counts.SequenceEqual(shown)) return false;
        Show(shown = counts);
        return true;
    }

    private void Show(int[] counts)
    {
        foreach (var old in Rect.Children.ToList()) World.DestroyNow(old.Owner);
        var lost = Kinds.Zip(counts).Skip(LeavesLifeOut ? 1 : 0).Where(static kind => kind.Second > 0).ToList();
        Item.Active = lost.Count > 0;
        Add(new Panel("Tray", "kit/tray-pale", new RectTransform().Fill()));
        foreach (var (i, ((picture, _), count)) in lost.Index())
            Add(new SceneObject("Loss", At((i - (lost.Count - 1) / 2f) * float.Min(Step, Rect.Width / lost.Count), 0, 0, 0))
            {
                new Icon("Picture", picture(), At(-46, 2, 112, 112)),
                new Caption("Count", TextLook.Number with { Size = 64, Color = Palette.Berry }, At(58, 0, 110, 80), $"−{count}"),
            });
    }
}
