using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>
/// The cards along one edge. When there are too many the first two stay, such as the letters and the event that runs, and an arrow below shows the
/// rest.
/// </summary>
public sealed class MapButtonGroup : Component
{
    private const float Step = 176, Top = -190, Margin = 40, ArrowGap = 4;

    /// <summary>So far to the side a card cannot be seen.</summary>
    private const float Away = 2 * MapButtonEntry.Width;

    /// <summary>Down to the arrow, which keeps clear of the buttons in the corners below.</summary>
    private const float Room = 1190;

    /// <summary>So many never fold.</summary>
    private const int Few = 2;

    private readonly List<MapButtonEntry> entries = [];
    private readonly List<MapButtonEntry> shown = [];
    private readonly MapButtonEntryGroupContent content = new() { ItemHeight = Step, Most = Room, Least = Few };
    private readonly MapButtonGroupArrow arrow;

    /// <summary>Tells on the arrow on how many folded cards something waits.</summary>
    private readonly Badge folded = new("Badge", Tint.Red, Pinned(Alignment.UpperRight, 18, 18, 48, 48));
    private readonly bool isLeft;

    /// <summary>The height for which the cards were placed last.</summary>
    private float placed = -1;

    public MapButtonGroup(string name, bool isLeft, IEnumerable<MapButtonEntry> cards)
    {
        this.isLeft = isLeft;
        arrow = new()
        {
            Button = new("More", ButtonLook.Round(Tint.Purple), Pinned(Alignment.UpperCenter, 0, 0, 74, 74))
            {
                Icon = "kit/glyph-down",
                Sound = "tab",
                Clicked = { Switch },
            },
        };
        Item = new(
            name, Pinned(isLeft ? Alignment.UpperLeft : Alignment.UpperRight, isLeft ? Margin : -Margin, Top, MapButtonEntry.Width, MapButtonEntry.Height))
        {
            this,
            content,
            arrow,
        };
        entries.AddRange(cards);
        foreach (var entry in entries) Item.Add(entry);
        arrow.Button.Add(folded);
        Item.Add(arrow.Button);
        arrow.isVisible = false;
    }

    public SceneObject Item { get; }

    protected override void OnFirstFrame()
    {
        CallRepeatedly(Refresh, 1);
        Refresh();
    }

    protected override void OnFrame()
    {
        if (content.Height == placed) return;
        placed = content.Height;
        // Folded cards keep their full distance; the farther the column unfolds, the closer many of them stand.
        var step = Room > Step * shown.Count ? Step : Numbers.Lerp(Step, Room / shown.Count, (content.Height - Few * Step) / (Room - Few * Step));
        for (var i = 0; i < shown.Count; i++)
            shown[i].Place(-MathF.Min(i * step, MathF.Max(content.Height - step, 0)), step, isFolded: (i + 0.5f) * step > content.Height);
        arrow.Button.Rect.AnchoredPosition = new(0, -content.Height - ArrowGap);
    }

    private void Switch()
    {
        // Cards come where the arrow was, and nobody has asked for what they open.
        HastyTouches.HoldBack();
        HastyTouches.Surprise();
        arrow.Switch();
        if (arrow.toLeft) content.Expand(shown.Count);
        else content.Collapse();
        Refresh();
    }

    /// <summary>An event that begins later comes in from the edge of the screen.</summary>
    private void SlideIn(MapButtonEntry entry)
    {
        entry.rectTrans.AnchoredPosition = new(isLeft ? -Away : Away, entry.rectTrans.AnchoredPosition.Y);
        entry.SetTargetPosX(0);
    }

    /// <summary>Cards come and go, and tell their times.</summary>
    private void Refresh()
    {
        foreach (var entry in entries) entry.Refresh();
        var now = entries.FindAll(static entry => entry.state == MapButtonEntry.State.Showing);
        folded.Count = arrow.toLeft ? 0 : now.Skip(Few).Count(static entry => entry.HasNews());
        if (now.SequenceEqual(shown)) return;
        if (shown.Count > 0) foreach (var entry in now.Except(shown)) SlideIn(entry);
        shown.Clear();
        shown.AddRange(now);
        arrow.UpdataVisible(shown.Count - Few + 1);
        placed = -1;
        if (arrow.isVisible && !arrow.toLeft) content.Collapse();
        else if (content.state is MapButtonEntryGroupContent.State.Expanding or MapButtonEntryGroupContent.State.Expanded)
            content.RefreshAfterActiveEntriesChanged(shown.Count);
        else content.Expand(shown.Count);
    }
}
