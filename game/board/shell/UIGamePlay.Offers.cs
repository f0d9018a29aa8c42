using gemRound;
using Popup;
using Velvet.Adverts;
using Velvet.Measuring;
using Velvet.Popups;
using Yq.Tracker;

namespace Velvet.BoardCore;

/// <summary>What a watched advert gives: moves, a hammer, or the gift of a balloon. An advert that is broken off gives nothing.</summary>
public sealed partial class UIGamePlay
{
    private const int MovesOfOffer = 3;
    private const int FewMoves = 5;

    /// <summary>From here on balloons come by: with a surprise after the third move, with moves when few are left.</summary>
    private const int FirstBalloonLevel = 10;
    private const int SurpriseMove = 3;
    private const int CoinsOfGift = 100;

    private int m3MoveCount;

    /// <summary>None is a handful of coins.</summary>
    private CashItem gift;
    private int giftAmount;

    public required AirBalloon Balloon { get; init; }

    public void OnClickGetMoves() => Offer("get_more_move", AddMoves);
    public void OnClickGetBoosterAds() => Offer("get_booster_ads", static () => AddBooster(CashItem.Hammer));

    /// <summary>Gives what this balloon carries: a move that is still being counted may send the next one.</summary>
    public void OnClickRabbit()
    {
        var (carried, amount) = (gift, giftAmount);
        Offer("rabbit_ads", () =>
        {
            switch (carried)
            {
                case CashItem.None: AddCoins(amount); break;
                case CashItem.ExtraMove:
                    AddMoves();
                    Tracker.LogDone("feature_rabbit_extra_move");
                    AppEventTracker.LogEventRewardAd("rabbit_extra_move", true);
                    break;
                default: AddBooster(carried); break;
            }
        }, Balloon.Hide);
    }

    private void OnM3MoveChange(int remaining)
    {
        if (MatchManager.Instance.m_StageIndex < FirstBalloonLevel) return;
        if (++m3MoveCount == SurpriseMove) Send(Surprise(), 0.5f);
        else if (remaining == FewMoves) Send(CashItem.ExtraMove, 1);
    }

    /// <summary>Coins or any booster that is open.</summary>
    private static CashItem Surprise()
    {
        var open = Array.FindAll(KanvuiTutorialManager.BoosterLessons, static stage => MatchManager.Instance.m_StageIndex >= stage).Length;
        return (CashItem)RandomSource.Range(-1, open);
    }

    private void Send(CashItem sent, float delay) => CallLater(() => Attention.WhenFree(this, () => ShowBalloon(sent)), delay);

    /// <summary>Sends a balloon with a gift; one that is still there gives way to it.</summary>
    private void ShowBalloon(CashItem sent)
    {
        // The level may have been won before the screen was free.
        if (MatchManager.Instance.m_MatchState != MatchState.Playing) return;
        gift = sent;
        giftAmount = sent switch
        {
            CashItem.None => CoinsOfGift * RandomSource.RangeWithEnd(1, 3),
            CashItem.ExtraMove => MovesOfOffer,
            _ => 1,
        };
        Balloon.Create(Resources.Picture(BoosterTable.Instance?.Find(sent)?.sprite ?? "icons/coin"), $"+{giftAmount}");
        Balloon.Show();
    }

    private void HideSurpriseRabbit()
    {
        CancelCalls();
        if (Balloon.Owner.Active) Balloon.Hide();
    }

    /// <summary>The place is the name by which adverts are measured.</summary>
    private static void Offer(string place, Action reward, Action? taken = null)
    {
        if (MatchManager.Instance.m_MatchState != MatchState.Playing) return;
        taken?.Invoke();
        AdvertisementManager.Instance?.ShowMeasuredAd(place, () =>
        {
            Sounds.Play("purchase");
            reward();
            Tracker.LogDone("feature_" + place);
        });
    }

    private void AddMoves()
    {
        HideArrows();
        MissionManager.Instance.AD_MoveAddCnt(MovesOfOffer);
    }

    private static void AddBooster(CashItem booster)
    {
        PlayerData.current?.match3Data.AddIngameBooster(StockNameOf(booster), 1);
        Model.Instance.Save();
        Unwrap(BoosterWords.Of(booster).Reward!.Value, 1);
    }

    private static void AddCoins(int amount)
    {
        PlayerData.current?.AddCoin(amount, "rabbit");
        Unwrap(RewardType.CurrencyCoin, amount);
    }

    /// <summary>Shows what was given; the cards count it when it has arrived.</summary>
    private static void Unwrap(RewardType type, int count) => PopupReward.Open(CurrentPopupBehaviour.HideTemporary, [(type, count)], 1.5f, 3.5f);
}
