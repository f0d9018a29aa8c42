/*
 * Frames a scene with two fading bars, which stay inactive until Stand is called. Show does
 * nothing, so Letter can call it at its end without bringing them back. Hide is reached from the
 * end of a scene or from a panel that opens, and isStanding lets only the first call after Stand
 * take effect.
 */
namespace Velvet.HomeMap;

/// <summary>Bars along the upper and the lower edge while the map tells something. A panel that opens lets them slide away.</summary>
public sealed class BlackBar : ContentUIBase<BlackBar>
{
    private const float Height = 150;

    private List<UIElementEffect> elementEffects = [];
    private bool isStanding;

    public static void AddTo(SceneObject screen)
    {
        var content = new SceneObject("Bars", new RectTransform().Fill()) { NewBar("Upper", isUpper: true), NewBar("Lower", isUpper: false) };
        screen.Add(new SceneObject("Black bar", new RectTransform().Fill()) { new BlackBar { _content = content }, content });
    }

    /// <summary>The scene that wants the bars brings them itself, with <see cref="Stand"/>.</summary>
    public override void Show() { }

    public void Stand()
    {
        _content.Active = isStanding = true;
        foreach (var effect in elementEffects) effect.ShowAnim();
    }

    public override void Hide()
    {
        // Letter hides the bars before it shows the skip button, so a panel that opens later stops
        // here and leaves that button alone.
        if (!isStanding) return;
        isStanding = false;
        if (SkipButton.Current is { IsShow: true } skip) skip.Hide();
        base.Hide();
        // The content has to be active for the bars to be seen fading out.
        _content.Active = true;
        foreach (var effect in elementEffects) effect.HideAnim();
    }

    protected override void OnCreate()
    {
        elementEffects = _content.GetAllBelow<UIElementEffect>(inactiveToo: true);
        _content.Active = false;
        EventManager.RegisterEvent<string>(PopupPanel.ShowStartEvent, MakeRoom);
    }

    protected override void OnDestroyed() => EventManager.UnregisterEvent<string>(PopupPanel.ShowStartEvent, MakeRoom);

    private void MakeRoom(string panel) => Hide();

    private static StoryBar NewBar(string name, bool isUpper) =>
        new(name, isUpper, Height)
        {
            new UIElementEffect { activeChange = true, showAction = new UIElementEffectFadeInAction(), hideAction = new UIElementEffectFadeOutAction() },
        };
}
