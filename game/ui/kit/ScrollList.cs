namespace Velvet.Ui;

/// <summary>Contents that can be pulled: one below the other with a bar at the right, or side by side.</summary>
public sealed class ScrollList : Part
{
    private const float BarWidth = 18;

    /// <summary>Room before the first and after the last of its contents, in which those that go fade.</summary>
    private const float End = 24;

    private readonly SceneObject content;

    public ScrollList(string name, RectTransform place, float spacing = 20, bool across = false) : base(name, place)
    {
        LayoutGroup line = across
            ? new Row { Spacing = spacing, Align = Alignment.MiddleLeft }
            : new Column { Spacing = spacing, Align = Alignment.UpperCenter };
        Fill(line, across, out content);
    }

    /// <summary>Contents of one size in rows.</summary>
    public ScrollList(string name, RectTransform place, Vector2 cell, Vector2 spacing) : base(name, place) =>
        Fill(new Grid { CellSize = cell, Spacing = spacing, Align = Alignment.UpperCenter }, across: false, out content);

    public ScrollView View { get; } = new();

    protected override SceneObject Body => content;

    private void Fill(LayoutGroup layout, bool across, out SceneObject content)
    {
        layout.Padding = across ? new(End, 10, End, 10) : new(10, End, 10, End);
        var room = across
            ? new RectTransform { AnchorMin = Vector2.Zero, AnchorMax = new(0, 1), Pivot = new(0, 0.5f), SizeDelta = Vector2.Zero }
            : new RectTransform { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1), SizeDelta = Vector2.Zero };
        content = new("Content", room) { layout, new FitContent { Width = across, Height = !across } };
        (View.Content, View.Across, View.Down) = (room, across, !across);
        Item.Add(new Hitbox());
        Item.Add(View);
        Item.Add(new SceneObject("View", new RectTransform().Fill(right: across ? 0 : BarWidth + 8))
        {
            new ClipArea { Softness = across ? new(End, 0) : new(0, End) },
            content,
        });
        if (!across) Item.Add(NewBar(View));
    }

    /// <summary>The bar at the right edge, which tells that there is more than can be seen.</summary>
    internal static SceneObject NewBar(ScrollView view)
    {
        var thumb = new RectTransform().Fill();
        view.Bar = thumb;
        return new("Bar", new RectTransform { AnchorMin = new(1, 0), AnchorMax = Vector2.One, Pivot = new(1, 0.5f), SizeDelta = new(BarWidth, 0) })
        {
            new Image { Sprite = Resources.Picture("kit/scroll"), TakesTouches = false },
            new SceneObject("Thumb", thumb) { new Image { Sprite = Resources.Picture("kit/scroll-thumb"), TakesTouches = false } },
        };
    }
}
