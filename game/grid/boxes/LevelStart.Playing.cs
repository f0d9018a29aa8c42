/*
 * Leads from the box into the level, directly or after an advert that earns more moves. Both
 * buttons pass CanPlay and end in Enter, which may run later as an advert's callback and so checks
 * isPlay and the player again. Enter sets isPlay, which from then on blocks further presses and
 * OnClose.
 */
using Velvet.Adverts;
using Velvet.Measuring;
using Velvet.Sessions;
using static Analytics.Feature_LEVEL_TRACKING;

namespace Velvet.GridCore;

/// <summary>From the box into the level.</summary>
public sealed partial class LevelStart
{
    private const int MovesOfAdvert = 3;

    public void OnPlay()
    {
        if (!CanPlay()) return;
        TutorManager.Instance?.TutoDone();
        if (IsInLevel && !IsContinue) LevelAdverts.BeforeRetry(LevelId, () => Enter(extraMoves: false));
        else Enter(extraMoves: false);
    }

    public void OnExtraMovesPlay()
    {
        if (!CanPlay()) return;
        AdvertisementManager.Instance?.ShowMeasuredAd(PopupGameStart.AdvertPlace, () =>
        {
            if (isPlay) return;
            if (PlayerData.current is { } player) LevelAdverts.CountExtraMoves(player);
            Enter(extraMoves: true);
        });
    }

    /// <summary>
    /// An event's own LetsIn, if there is one, decides alone; otherwise LevelGate does.
    /// </summary>
    private bool CanPlay() => !isPlay && PlayerData.current is { } player
        && (decoration?.LetsIn?.Invoke() ?? LevelGate.LetsIn(player, LevelId, ServiceUtility.RequiredInternet));

    private void Enter(bool extraMoves)
    {
        if (isPlay || PlayerData.current is not { } player) return;
        LevelsOfEvents.Between?.Invoke();
        // The event to which the level belongs may have ended behind an advert.
        if (decoration?.LetsIn is not null && decorator is { Remaining: <= 0 })
        {
            // Must run while isPlay is still false, or OnClose would return without doing
            // anything.
            OnClose();
            return;
        }
        isPlay = true;
        AppEventTracker.LogEventLevelStatus(
            LevelId,
            TRACKING_TYPE._start,
            TRACKING_STATUS.NONE,
            TRACKING_BUTTON._play,
            TRACKING_BOOSTER_NAME.NONE,
            player.match3Data.turnPlay,
            0);
        Model.Instance.UpdatePlayerDressupData();
        LevelExit.FadeMusic();
        // The flag is true after the advert and also while the endless moves pill is showing.
        GameManager_N.Instance?.GotoLevelScene(LevelId, extraMoves || EndlessMoves.Item.Active);
    }
}
