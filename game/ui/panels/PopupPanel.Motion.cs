/*
 * Moves a panel in and out by slide, fade or jelly curve. Come and Go pick the movement, and each
 * one ends in OnShowEffectDone or OnHideEffectDone, which clear the showing and hiding flags.
 * StopAnim runs before each new movement: it halts the old one, puts the content back to its
 * stored place and scale, and runs a last step still owed.
 */
using JxCore;
using Velvet.Actions;
using Velvet.Assets;

namespace Velvet.Ui;

/// <summary>How a panel comes and goes. What is cut short still ends with its last step, and leaves the panel at rest.</summary>
public abstract partial class PopupPanel
{
    /// <summary>
    /// Marks the slides started by Run, so that StopAnim can find them.
    /// </summary>
    private const int AnimActionTag = 2000001;
    private const float JellyInTime = 0.85f;
    private const float JellyOutTime = 0.45f;
    private const float SlideInTime = 0.65f;
    private const float SlideOutTime = 0.3f;
    private const float BlinkTime = 0.05f;

    private readonly List<UIElementEffect> uiEffects = [];
    private bool showing;
    private bool hiding;
    private CurveTemplate? popupJellyCurve;
    private Vector3 originalPos;
    private Vector3 originalScale;
    private Transform? content;

    /// <summary>What moves; the whole panel unless told.</summary>
    public Transform mainContent { get => content ?? Transform; set => content = value; }

    /// <summary>
    /// Made on first use. One already on the content keeps its own times.
    /// </summary>
    private CanvasGroupFade Fade
    {
        get
        {
            if (mainContent.Owner.Get<CanvasGroupFade>() is { } known) return known;
            // A card that shines through another is hard to read, so it fades within a blink.
            var fade = new CanvasGroupFade { fadeInTime = BlinkTime };
            mainContent.Owner.Add(fade);
            return fade;
        }
    }

    /// <summary>Takes the present place as the one to come to.</summary>
    public void UpdateOriginalPos() => originalPos = mainContent.LocalPosition;

    /// <summary>
    /// Place and scale are first taken in OnCreate. Whoever moves or scales the content for good,
    /// or sets another mainContent later, must take them again, or StopAnim brings back the old
    /// ones.
    /// </summary>
    public void UpdateOriginalScale() => originalScale = mainContent.LocalScale;

    /// <summary>Ends every movement.</summary>
    public void StopAnim()
    {
        var curve = popupJellyCurve;
        popupJellyCurve = null;
        if (curve != null && curve.target == mainContent) curve.isExecute = false;
        Fade.StopActionAnim();
        // A fade cut short leaves the content half clear, so its full alpha is restored.
        Fade.ResetAlpha();
        mainContent.Owner.StopAction(AnimActionTag);
        (mainContent.LocalPosition, mainContent.LocalScale) = (originalPos, originalScale);
        foreach (var effect in uiEffects) effect.StopEffect();
        uiEffects.Clear();
        // Asked last, because a fade has already run its last step in StopActionAnim and cleared
        // its flag; the step is not run twice.
        if (showing) OnShowEffectDone();
        // For a panel that is kept, OnHideEffectDone calls StopAnim again. The flag is false by
        // then, so that call goes no deeper.
        if (hiding) OnHideEffectDone();
    }

    protected virtual PopupEffectType GetEffectTypeByWayType(PopupPanelWayType way) => way switch
    {
        PopupPanelWayType.Normal => PopupEffectType.JELLY,
        PopupPanelWayType.Recover => PopupEffectType.FADE,
        PopupPanelWayType.SLIDE_UP => PopupEffectType.SLIDE_UP,
        PopupPanelWayType.SLIDE_DOWN => PopupEffectType.SLIDE_DOWN,
        PopupPanelWayType.SLIDE_LEFT => PopupEffectType.SLIDE_LEFT,
        PopupPanelWayType.SLIDE_RIGHT => PopupEffectType.SLIDE_RIGHT,
        _ => PopupEffectType.NONE,
    };

    /// <summary>How much farther a panel slides down, in and out, that is higher than the screen.</summary>
    protected virtual float GetExtraYoffset() => 0;

    /// <summary>
    /// DIY starts nothing here: the class must call OnShowEffectDone itself, or the panel counts as
    /// showing until StopAnim. NONE is done at once.
    /// </summary>
    private void Come(PopupEffectType effect)
    {
        if (WayOf(effect) is { } way) SlideIn(way);
        else if (effect is PopupEffectType.FADE) Fade.FadeInAnim(OnShowEffectDone);
        else if (effect is PopupEffectType.JELLY) PlayJelly("popupJellyCurve_in", JellyInTime, OnShowEffectDone);
        else if (effect is not PopupEffectType.DIY) OnShowEffectDone();
    }

    private void Go(PopupEffectType effect)
    {
        // On a screen of 1080 by 1920, SLIDE_LEFT comes from 1080 to the right and returns there,
        // while SLIDE_UP comes from below and leaves to 1920 above its place.
        if (WayOf(effect) is { } way)
        {
            // A panel that came from the side goes back there; one from above or below slides on.
            var goal = originalPos + way * new Vector3(-Screen.Width, Screen.Height + ExtraOf(way), 0);
            Run(new JxEaseIn(new JxMoveTo(SlideOutTime, goal), 2), new JxCallFunc(OnHideEffectDone));
        }
        else if (effect is PopupEffectType.FADE) Fade.FadeOutAnim(OnHideEffectDone);
        else if (effect is PopupEffectType.JELLY) PlayJelly("popupJellyCurve_out", JellyOutTime, OnHideEffectDone);
        else if (effect is not PopupEffectType.DIY) OnHideEffectDone();
    }

    /// <summary>It shoots past its place, swings back and settles.</summary>
    private void SlideIn(Vector3 way)
    {
        // The sum of the three shares below, 0.5, 0.1 and 0.08, so that the steps together last
        // SlideInTime: about 0.48, 0.10 and 0.08 seconds.
        const float Whole = 0.68f;
        const float Beyond = 100;
        const float Back = 80;
        // Scales the swing to the screen: at a width of 2160 a sideways slide goes 200 too far,
        // then 160 short of its place.
        var swing = way * new Vector3(Screen.Width / 1080f, Screen.Height / 1920f, 0);
        mainContent.LocalPosition = originalPos - way * (SlideLength(way) + ExtraOf(way));
        Run(
            new JxEaseIn(new JxMoveTo(SlideInTime / Whole * 0.5f, originalPos + swing * Beyond), 2),
            new JxMoveTo(SlideInTime / Whole * 0.1f, originalPos - swing * Back),
            new JxMoveTo(SlideInTime / Whole * 0.08f, originalPos),
            new JxCallFunc(OnShowEffectDone));
    }

    private void Run(params JxFiniteTimeAction[] steps) => mainContent.Owner.RunAction(new JxSequence(steps) { Tag = AnimActionTag });

    private void PlayJelly([Names<SceneObject>("CurveTemplate/")] string name, float seconds, Action done)
    {
        // Without a curve the panel does not move, but its last step must still run, or it would
        // stay showing or hiding.
        if (AssetUtility.CreateCurveTemplate(name) is not { } curve)
        {
            done();
            return;
        }
        curve.info.duration = seconds;
        curve.target = mainContent;
        curve.endCallBack = done;
        // Remembered before it starts, so that StopAnim can halt it from the first moment.
        popupJellyCurve = curve;
        curve.isExecute = true;
    }

    private void StartElementEffects(Action<UIElementEffect> start)
    {
        // Collected for each coming and going, as StopAnim has emptied the list; it stays filled
        // so that StopAnim can stop them.
        Owner.GetAllBelow(uiEffects);
        foreach (var effect in uiEffects) start(effect);
    }

    /// <summary>
    /// Only SLIDE_DOWN has a negative Y: with an extra of 300 and a height of 1920 it starts 2220
    /// above its place.
    /// </summary>
    private float ExtraOf(Vector3 way) => way.Y < 0 ? GetExtraYoffset() : 0;

    /// <summary>
    /// Null means that the effect is no slide, which is how Come and Go tell them apart.
    /// </summary>
    private static Vector3? WayOf(PopupEffectType effect) => effect switch
    {
        PopupEffectType.SLIDE_UP => new(0, 1),
        PopupEffectType.SLIDE_DOWN => new(0, -1),
        PopupEffectType.SLIDE_LEFT => new(-1, 0),
        PopupEffectType.SLIDE_RIGHT => new(1, 0),
        _ => null,
    };

    private static float SlideLength(Vector3 way)
    {
        // Without a main camera or its adapter the size of the screen stands in for the design
        // size.
        var adapter = Camera.Main?.Get<CameraAdapter>();
        return way.X == 0 ? adapter?.designHeight ?? Screen.Height : adapter?.designWidth ?? Screen.Width;
    }
}
