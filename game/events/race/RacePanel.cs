using Velvet.HomeMap;

namespace Velvet.Activities;

/// <summary>A panel of the race. It has the tune of the race, tells how long that lasts, and goes when it is over.</summary>
public abstract class RacePanel : PopupPanel
{
    private const string Tune = "race";

    private double lastTimeLeft = -1;

    /// <summary>None where the time is not told.</summary>
    public Label? timeLabel { get; init; }

    /// <summary>The sky behind a panel that fills the screen, for which the counters of the map go away; none behind a smaller one.</summary>
    public CanvasGroupFade? Sky { get; set; }

    /// <summary>None while there is no race.</summary>
    protected static ToyCarRacingActivityUserModel? Race => ToyCarRacingActivityController.Current?.Progress;

    public void OnCloseBtnClicked()
    {
        if (!IsHiding()) Close();
    }

    /// <summary>A panel that fills the screen fades in: growing, it would reach beyond the edges for a moment.</summary>
    protected override PopupEffectType GetEffectTypeByWayType(PopupPanelWayType way) => Sky is null ? base.GetEffectTypeByWayType(way) : PopupEffectType.FADE;

    protected override void OnEscape() => OnCloseBtnClicked();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        SoundManager_N.Instance?.PlayBGMusic(Tune, loop: true);
        if (Sky is null) return;
        Sky.FadeInAnim();
        ShowCounters(false);
    }

    protected override void OnHideEffectStart()
    {
        base.OnHideEffectStart();
        if (Sky is null) return;
        Sky.FadeOutAnim();
        ShowCounters(true);
    }

    /// <summary>One panel leads to the next: the tune ends with the last.</summary>
    protected override void OnHideEffectDone()
    {
        base.OnHideEffectDone();
        if (MapScreen.Current is { } map && !World.All<RacePanel>().Any(panel => panel != this && !panel.IsHiding()))
            SoundManager_N.Instance?.PlayMapBGM(map.Map);
    }

    protected override void OnFrame()
    {
        if (Race is not { isClosed: false } race)
        {
            OnCloseBtnClicked();
            return;
        }
        if (timeLabel is null || race.timeLeft == lastTimeLeft) return;
        lastTimeLeft = race.timeLeft;
        timeLabel.Text = TimeLeft.Of((float)lastTimeLeft);
    }

    protected static void ShowCounters(bool isShown)
    {
        if (UserInfo.Current?.Owner.GetOrAdd<FadeGroup>() is not { } counters) return;
        // The counters lie over the cross, and would take its touches.
        counters.BlocksTouches = isShown;
        Tween.Fade(counters, isShown ? 1 : 0, MapScreen.HudTime);
    }
}
