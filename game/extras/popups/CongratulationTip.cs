/*
 * Drops a banner into view, holds it, sends it up again and then closes the panel.
 * OnShowEffectStart starts the fall, and its end sets waitDelay. OnFrame counts that down and
 * starts the rise, whose end calls Close. Touches close nothing themselves; they set isBgTouched,
 * which OnFrame reads.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Extras;

/// <summary>A banner that slides down over a won level, stays for a moment and slides up again.</summary>
public sealed class CongratulationTip : PopupPanel, IClickHandler
{
    /// <summary>Seconds before a touch can send it away, and seconds from then on until it goes by itself.</summary>
    private const float BASIC_WAIT_DELAY = 0.2f, DEFAULT_WAIT_DELAY = 0.8f;
    private const float Above = 1210;

    private bool isBgTouched;
    /// <summary>
    /// Seconds left of the stay. Zero or less means that no countdown runs.
    /// </summary>
    private float waitDelay = -1;

    public required RectTransform Banner { get; init; }

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<CongratulationTip>("Popup/congratulation", PopupPanelType.CongratulationTip, Build);

    public void OnClick(PointerEvent e) => isBgTouched = true;

    protected override void BoxOverlayClick() => isBgTouched = true;

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        Banner.AnchoredPosition = new(0, Above);
        Tween.MoveAnchoredY(Banner, 0, 0.85f).Ease(Ease.OutBounce).On(this).Then(() => waitDelay = BASIC_WAIT_DELAY + DEFAULT_WAIT_DELAY);
    }

    /// <summary>The banner moves by itself.</summary>
    protected override PopupEffectType GetEffectTypeByWayType(PopupPanelWayType way) => PopupEffectType.NONE;

    protected override void PlayShowEffectSound() { }
    protected override void PlayHideEffectSound() { }

    protected override void OnFrame()
    {
        if (waitDelay <= 0) return;
        waitDelay -= Clock.Delta;
        // With 0.9 seconds left a touch is not yet heeded, with 0.7 left it ends the stay. An
        // early touch is remembered and counts as soon as less than 0.8 is left.
        if (waitDelay > 0 && (waitDelay >= DEFAULT_WAIT_DELAY || !isBgTouched)) return;
        // Ends the countdown, so that the next frames do not start a second rise.
        waitDelay = -1;
        Tween.MoveAnchoredY(Banner, Above, 0.5f).Ease(Ease.InBack).On(this).Then(() => Close());
    }

    private static SceneObject Build()
    {
        // The panel moves this same transform, so it must be the one that places the banner
        // object.
        var banner = At(0, 0, 920, 250);
        return new("congratulation", new RectTransform().Fill())
        {
            new CongratulationTip { Banner = banner },
            new SceneObject("Banner", banner)
            {
                new Ribbon("Ribbon", At(0, 0, 820, Ribbon.Height), hasTails: true) { Key = "level.complete" },
            },
        };
    }
}
