using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>The cards along one edge. When there are too many the first ones stay, and an arrow below shows the rest.</summary>
public sealed class MapButtonGroup : Component
{
    private const float Step = 176, Top = -190, Margin = 40;
    private const int Folded = 2;

    private readonly List<MapButtonEntry> entries = [];
    private readonly PushButton arrow;
    private bool isOpen;

    public MapButtonGroup(string name, bool isLeft, IEnumerable<MapButtonEntry> cards)
    {
        arrow = new("More", ButtonLook.Round(Tint.Purple), Pinned(Alignment.UpperCenter, 0, 0, 74, 74)) { Icon = "kit/glyph-down", Sound = "tab", Clicked = { Switch } };
        Item = new(name, Pinned(isLeft ? Alignment.UpperLeft : Alignment.UpperRight, isLeft ? Margin : -Margin, Top, MapButtonEntry.Width, MapButtonEntry.Height)) { this };
        entries.AddRange(cards);
        foreach (var entry in entries) Item.Add(entry);
        Item.Add(arrow);
    }

    public SceneObject Item { get; }

    protected override void OnFirstFrame()
    {
        CallRepeatedly(Refresh, 1);
        Refresh();
    }

    private void Switch()
    {
        isOpen = !isOpen;
        Refresh();
    }

    private void Refresh()
    {
        foreach (var entry in entries) entry.Refresh();
        var wanted = entries.FindAll(static entry => entry.Item.Active);
        var shown = isOpen ? wanted.Count : Math.Min(wanted.Count, Folded);
        for (var i = 0; i < wanted.Count; i++)
        {
            // Those that are folded away wait behind the last one.
            wanted[i].SetTargetPos(-Step * Math.Min(i, Math.Max(shown - 1, 0)));
            wanted[i].Item.Active = i < shown;
        }
        arrow.Item.Active = wanted.Count > Folded;
        arrow.Rect.AnchoredPosition = new(0, -Step * shown - 4);
        arrow.Rect.LocalScale = new(1, isOpen ? -1 : 1, 1);
    }
}
