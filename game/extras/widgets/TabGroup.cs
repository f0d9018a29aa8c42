/*
 * Each button adds itself to its group in its first frame, then hands clicks and pointer moves on
 * to it. The group alone sets the backgrounds, and its resets pass over the selected tab, so
 * hovering and leaving do not touch that one's picture. A click also decides which content is
 * active.
 */
namespace Velvet.Extras;

/// <summary>Tabs of a screen's own drawing, and the contents that they swap: the first belongs to the first child, and so on.</summary>
public sealed class TabGroup : Component
{
    private readonly List<TabButton> tabButtons = [];
    private TabButton? selectedTab;

    public required Sprite tabIdle { get; init; }
    public required Sprite tabHover { get; init; }
    public required Sprite tabActive { get; init; }
    public List<SceneObject> objectsToSwap { get; } = [];

    public void Subscribe(TabButton button) => tabButtons.Add(button);

    public void OnTabEnter(TabButton button)
    {
        ResetTabs();
        if (button != selectedTab) button.background.Sprite = tabHover;
    }

    public void OnTabSelected(TabButton button)
    {
        // A click on the tab already selected calls its deselect handlers and then its select
        // handlers again.
        selectedTab?.Deselect();
        selectedTab = button;
        button.Select();
        // Must follow the change of selectedTab: before it, the former tab would be passed over
        // and stay active.
        ResetTabs();
        button.background.Sprite = tabActive;
        // The button at sibling index 2 activates objectsToSwap[2] and switches the others off; an
        // index past the end switches all off.
        for (var i = 0; i < objectsToSwap.Count; i++) objectsToSwap[i].Active = i == button.Transform.SiblingIndex;
    }

    public void ResetTabs()
    {
        foreach (var tab in tabButtons)
            if (tab != selectedTab) tab.background.Sprite = tabIdle;
    }
}

/// <summary>A tab of a <see cref="TabGroup"/>.</summary>
public sealed class TabButton : Component, IClickHandler, IEnterHandler, IExitHandler
{
    public required TabGroup tabGroup { get; init; }
    public required Image background { get; init; }
    public Handlers onTabSelected { get; } = [];
    public Handlers onTabDeselected { get; } = [];

    public void Select() => onTabSelected.Call();
    public void Deselect() => onTabDeselected.Call();

    void IClickHandler.OnClick(PointerEvent e) => tabGroup.OnTabSelected(this);
    void IEnterHandler.OnEnter(PointerEvent e) => tabGroup.OnTabEnter(this);
    void IExitHandler.OnExit(PointerEvent e) => tabGroup.ResetTabs();

    protected override void OnFirstFrame() => tabGroup.Subscribe(this);
}
