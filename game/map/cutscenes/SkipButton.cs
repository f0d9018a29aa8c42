/*
 * Offers a button that runs the action a scene has put into Skipped. The scene sets that action
 * and then calls Show. A touch only invokes it, so the scene's own ending has to hide the button,
 * directly as Letter does or through BlackBar.Hide as MapShow does.
 */
namespace Velvet.HomeMap;

/// <summary>Ends the scene that the map tells.</summary>
public sealed class SkipButton : ContentUIBase<SkipButton>
{
    /// <summary>Seconds before another touch counts.</summary>
    private const float Interval = 0.5f;

    /// <summary>
    /// Lets the first touch count, however early it comes.
    /// </summary>
    private float lastTime = float.NegativeInfinity;

    public required PushButton Button { get; init; }
    public required UIElementEffect ElementEffect { get; init; }

    /// <summary>What a touch ends.</summary>
    [Fresh] public Action? Skipped { get; set; }

    public static void AddTo(SceneObject screen)
    {
        var effect = new UIElementEffect { showAction = new UIElementEffectFadeInAction(), hideAction = new UIElementEffectFadeOutAction() };
        var button = StoryBar.NewSkip();
        var skip = new SkipButton { _content = button.Item, Button = button, ElementEffect = effect };
        button.Add(effect);
        button.Clicked.Add(skip.OnClick);
        screen.Add(new SceneObject("Skipping", new RectTransform().Fill()) { skip, button });
    }

    public override void Show()
    {
        base.Show();
        ElementEffect.ShowAnim();
        SetInteractable(true);
    }

    public override void Hide()
    {
        base.Hide();
        ElementEffect.HideAnim();
    }

    public void SetInteractable(bool interactable) => Button.CanBeUsed = interactable;

    public void OnClick()
    {
        // After a touch at 10.0 seconds one at 10.5 is still refused, and one at 10.6 counts.
        // Refused touches leave lastTime alone, so they don't lengthen the wait.
        if (Clock.UnscaledNow - lastTime <= Interval) return;
        lastTime = Clock.UnscaledNow;
        HastyTouches.HoldBack();
        Skipped?.Invoke();
    }

    protected override void OnCreate() => _content.Active = false;
}
