using Popup;
using Velvet.Adverts;
using Velvet.Measuring;
using Velvet.Popups;
using Velvet.Sessions;
using Yq.Tracker;

namespace Velvet.GridCore;

/// <summary>
/// A balloon comes by with coins after the third move, and with moves when few are left. Who watches an advert gets them.
/// Whoever won the latest attempt on this board needs no help.
/// </summary>
public sealed class BalloonGifts(LevelController controller)
{
    private const int FirstBalloonLevel = 15;
    private const int SurpriseMove = 3, FewMoves = 4;
    private const int MovesOfGift = 3, CoinsOfGift = 100;

    /// <summary>Seconds that the balloon takes across the screen: there is more time for moves, which are needed more.</summary>
    private const float SurpriseFlight = 10, MovesFlight = 11;

    private int m3MoveCount;

    /// <summary>What the balloon brings; <see cref="CashItem.None"/> stands for coins.</summary>
    private CashItem rabbitBooster;
    private int rabbitAmount;

    public void Begin()
    {
        if (controller.hotAirBalloon is null) return;
        GlobalEventObserver.M3MoveChangeEvent += OnM3MoveChange;
        GlobalEventObserver.BonusTimeEvent += HideSurpriseRabbit;
    }

    public void End()
    {
        GlobalEventObserver.M3MoveChangeEvent -= OnM3MoveChange;
        GlobalEventObserver.BonusTimeEvent -= HideSurpriseRabbit;
    }

    /// <summary>The gift is the player's as soon as the advert has ended. Without one the balloon flies on.</summary>
    public void OnClickRabbit()
    {
        if (controller.PlayStep is not LevelPlayStep.Playing) return;
        var (gift, amount) = (rabbitBooster, rabbitAmount);
        AdvertisementManager.Instance?.ShowMeasuredAd("rabbit_ads", () =>
        {
            HideSurpriseRabbit();
            Sounds.Play("purchase");
            if (gift is CashItem.ExtraMove) GiveMoves(amount);
            else GiveCoins(amount);
            Tracker.LogDone("feature_rabbit_ads");
        });
    }

    public void Send(CashItem gift)
    {
        var hasMoves = gift is CashItem.ExtraMove;
        (rabbitBooster, rabbitAmount) = (gift, hasMoves ? MovesOfGift : CoinsOfGift * ChanceOfGift().RangeWithEnd(1, 3));
        controller.hotAirBalloon?.Show(gift, rabbitAmount, hasMoves ? MovesFlight : SurpriseFlight);
    }

    /// <summary>Chance of its own, so that what falls onto the board is the same with and without a balloon.</summary>
    private RandomStream ChanceOfGift() => new((ulong)(uint)RandomSource.Seed + (ulong)(uint)controller.level.id);

    private void OnM3MoveChange(int remaining)
    {
        if (controller.PlayStep is not LevelPlayStep.Playing || PlayerData.GetLevel() < FirstBalloonLevel) return;
        if (GameManager_N.Instance?.GameResult is GameResult.Pass) return;
        if (++m3MoveCount == SurpriseMove) SendWhenSeen(CashItem.None);
        else if (remaining == FewMoves) SendWhenSeen(CashItem.ExtraMove);
    }

    /// <summary>Behind a popup it would fly past unseen.</summary>
    private void SendWhenSeen(CashItem gift) => Attention.WhenFree(controller, () =>
    {
        if (controller.PlayStep is LevelPlayStep.Playing) Send(gift);
    });

    public void HideSurpriseRabbit()
    {
        if (controller.hotAirBalloon != null) controller.hotAirBalloon.Hide();
    }

    private void GiveMoves(int amount)
    {
        controller.OnExtraMoveStart(amount);
        Tracker.LogDone("feature_rabbit_extra_move");
        AppEventTracker.LogEventRewardAd("rabbit_extra_move", true);
    }

    private static void GiveCoins(int amount)
    {
        PlayerData.current?.AddCoin(amount, "rabbit");
        PopupReward.Open(CurrentPopupBehaviour.HideTemporary, [(RewardType.CurrencyCoin, amount)], 1.5f, 3.5f);
    }
}
