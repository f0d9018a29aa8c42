namespace Velvet.HomeMap;

/// <summary>Bars along the upper and the lower edge while the map tells something. A panel that opens lets them slide away.</summary>
public sealed class BlackBar : ContentUIBase<BlackBar>
{
    private const float Height = 150;

    private List<UIElementEffect> elementEffects = [];
    private bool isStanding;

    public static void AddTo(SceneObject screen)
    {
        var content = new SceneObject("Bars", new RectTransform().Fill()) { NewBar("Upper", 1), NewBar("Lower", 0) };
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
        if (!isStanding) return;
        isStanding = false;
        if (SkipButton.Current is { IsShow: true } skip) skip.Hide();
        base.Hide();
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

    private static SceneObject NewBar(string name, float edge) =>
        new(name, new RectTransform { AnchorMin = new(0, edge), AnchorMax = new(1, edge), Pivot = new(0.5f, edge), SizeDelta = new(0, Height) })
        {
            new Image { Sprite = Resources.Picture("kit/pixel"), Color = Color.Black, TakesTouches = false },
            new UIElementEffect { activeChange = true, showAction = new UIElementEffectFadeInAction(), hideAction = new UIElementEffectFadeOutAction() },
        };
}
