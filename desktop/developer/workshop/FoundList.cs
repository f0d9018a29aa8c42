using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Developer;

/// <summary>What a check has found, a line each, or a tick.</summary>
internal sealed class FoundList : Part
{
    private const float LineHeight = 110;

    /// <summary>How many faults each tool has found, by its name.</summary>
    private static readonly Dictionary<string, int> Counts = [];

    private readonly string tool;
    private readonly ScrollList list;

    static FoundList() => World.OnReset(Counts.Clear);

    /// <param name="tool">Whose card will tell of it.</param>
    /// <param name="place">Where it stands.</param>
    public FoundList(string tool, RectTransform place) : base("Found", place)
    {
        this.tool = tool;
        Add(list = new("Lines", new RectTransform().Fill()));
    }

    /// <summary>How many faults a tool found when it was used last; none when it was not used.</summary>
    public static int? CountOf(string tool) => Counts.TryGetValue(tool, out var count) ? count : null;

    public void Show(IReadOnlyCollection<string> found)
    {
        Counts[tool] = found.Count;
        foreach (var line in list.View.Content!.Children.ToArray()) World.Destroy(line.Owner);
        foreach (var (i, line) in found.Index()) list.Add(NewLine(
            $"Line {i + 1}",
            "workshop/mark-warn",
            Tint.Orange,
            new Caption("Words", TextLook.Small, Words, line, Alignment.MiddleLeft)));
        if (found.Count == 0)
            list.Add(NewLine("Fine", "workshop/mark-tick", Tint.Green, new Caption("Words", TextLook.Words, Words, align: Alignment.MiddleLeft) { Key = "workshop.data.fine" }));
    }

    private static RectTransform Words => new RectTransform().Fill(left: 100, right: 20);

    private static Panel NewLine(string name, [Names<Sprite>] string mark, Tint tint, Caption words) => new(name, "kit/row", At(0, 0, 840, LineHeight))
    {
        new Icon("Mark", mark, Pinned(Alignment.MiddleLeft, 26, 0, 56, 56)) { Image = { Color = tint.Lip() } },
        words,
    };
}
