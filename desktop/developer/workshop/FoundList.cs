using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Developer;

/// <summary>What a check has found, a line each, or a tick.</summary>
internal sealed class FoundList : Part
{
    private const float LineHeight = 110;

    private readonly ScrollList list;

    public FoundList(RectTransform place) : base("Found", place) => Add(list = new("Lines", new RectTransform().Fill()));

    public void Show(IReadOnlyCollection<string> found)
    {
        foreach (var line in list.View.Content!.Children.ToArray()) World.Destroy(line.Owner);
        foreach (var (i, line) in found.Index()) list.Add(NewLine($"Line {i + 1}", "workshop/mark-warn", Tint.Orange, new Caption("Words", TextLook.Small, Words, line, Alignment.MiddleLeft)));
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
