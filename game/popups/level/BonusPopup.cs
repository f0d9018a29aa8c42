/*
 * Pays out a win for the popups derived from it. A subclass hands the amount to SetBonusCoin,
 * calls ShowBonus to bring in the prizes and the button, and says in GoOn what follows. Pressing
 * continue starts Collect, which credits the player and then sends icons flying, each adding its
 * share to a pill as it lands. The pills start from the old balance, so SetBonusCoin has to run
 * before the credit.
 */
using System.Collections;
using Popup;
using Velvet.App;
using Velvet.Ui;
using VelvetEngine;

namespace Velvet.Popups;

/// <summary>Pays a win: coins and a gem fly to their counters, and then it goes on.</summary>
public abstract class BonusPopup : CardPopup
{
    public const int bonusGemCount = 1;

    protected const float FadeTime = 0.5f;

    private const int Coins = 5;
    private const float coinFlyingTime = 1;
    private const float coinFlyingInterval = 0.2f;
    private const float BonusDelay = 0.75f;
    private const float ContinueDelay = 3.5f;

    private int bonusCoinCount;
    /// <summary>
    /// Guards the back key too, which reaches OnPressContinue without touching the button.
    /// </summary>
    private bool canPressContinue;

    public required CurrencyPill CoinPill { get; init; }
    public required CurrencyPill GemPill { get; init; }
    public required Bonus BonusCoin { get; init; }
    public required Bonus BonusGem { get; init; }
    public required RectTransform Sky { get; init; }
    public required FadeGroup ContinueGroup { get; init; }

    public void SetBonusCoin(int abonusCoinCount)
    {
        bonusCoinCount = abonusCoinCount;
        BonusCoin.Number.Value = abonusCoinCount;
        BonusGem.Number.Value = bonusGemCount;
        if (PlayerData.current is not { } player) return;
        // The balance before the win, shown without counting up; the landing icons add the rest.
        CoinPill.Number.ShowAtOnce(player.cointCount);
        GemPill.Number.ShowAtOnce(player.gemCount);
    }

    /// <summary>Only once, and not before the party has begun.</summary>
    public void OnPressContinue()
    {
        if (!canPressContinue) return;
        canPressContinue = false;
        ContinueGroup.BlocksTouches = false;
        Tween.Fade(ContinueGroup, 0, 0.2f);
        Preferences.SetInt("win_count", Preferences.GetInt("win_count") + 1);
        StartRoutine(Collect());
    }

    public override void GoBack() => OnPressContinue();

    /// <summary>What comes when everything has been counted.</summary>
    protected abstract void GoOn();

    /// <summary>Brings in what was won, and after a while the button.</summary>
    protected void ShowBonus()
    {
        foreach (var bonus in new[] { BonusCoin, BonusGem })
        {
            PopupAnimationUtility.AnimateAlpha(bonus.Group, Ease.Linear, 0, 1, FadeTime, BonusDelay);
            PopupAnimationUtility.AnimateScale(bonus.Rect, Ease.OutBack, 0.35f, 1, FadeTime, BonusDelay);
            PopupAnimationUtility.AnimateScale(bonus.Picture.Rect, Ease.OutBack, 0, 1, 1, BonusDelay);
        }
        ContinueGroup.BlocksTouches = false;
        // The button starts to appear after 3.5 seconds and can be pressed once it is fully there,
        // at 4.
        PopupAnimationUtility.AnimateAlpha(ContinueGroup, Ease.Linear, 0, 1, FadeTime, ContinueDelay).Then(() => ContinueGroup.BlocksTouches = canPressContinue = true);
    }

    /// <summary>What was won is the player's before the first coin flies.</summary>
    private IEnumerator Collect()
    {
        PlayerData.current?.CollectWin(bonusCoinCount, bonusGemCount);
        // Runs down while the coins set out: 0.2 * (5 - 1) = 0.8 seconds from the first start to
        // the last.
        BonusCoin.Number.CountTo(0, coinFlyingInterval * (Coins - 1));
        BonusGem.Number.ShowAtOnce(0);
        StartRoutine(Fly("icons/gem", BonusGem, GemPill, bonusGemCount));
        for (var i = 0; i < Coins; i++)
        {
            // Whole division leaves a rest, which goes with the first coin: 23 fly as 7, 4, 4, 4
            // and 4, so the pill ends at the right sum.
            StartRoutine(Fly("icons/coin", BonusCoin, CoinPill, bonusCoinCount / Coins + (i == 0 ? bonusCoinCount % Coins : 0)));
            yield return Wait.Seconds(coinFlyingInterval);
        }
        // The loop has taken about 1 second and this adds 1 + 0.2 * 5 = 2. The last coin leaves at
        // 0.8 and lands at 1.8, so every share is in the pill before GoOn.
        yield return Wait.Seconds(coinFlyingTime + coinFlyingInterval * Coins);
        GoOn();
    }

    private IEnumerator Fly([Names<Sprite>] string picture, Bonus from, CurrencyPill to, int worth)
    {
        var coin = new Icon("Flying", picture, new RectTransform { Size = new(130, 130) });
        Sky.Owner.Add(coin);
        var (start, end) = (from.Picture.Rect.Position, to.Picture.Rect.Position);
        var bend = new Vector3(Sky.Position.X, (start.Y + end.Y) / 2, start.Z);
        // Two nested Lerps make a quadratic Bezier curve that is drawn towards bend without
        // touching it: half way along, the icon is at a quarter of start, half of bend and a
        // quarter of end.
        yield return Tween.Run(coinFlyingTime, way => coin.Rect.Position = Vector3.Lerp(Vector3.Lerp(start, bend, way), Vector3.Lerp(bend, end, way), way)).Ease(Ease.InOutSine).On(coin.Item);
        World.Destroy(coin.Item);
        // Changes only what the pill shows; the player's own balance was raised in Collect.
        to.Value += worth;
        PopupAnimationUtility.AnimateScale(to.Picture.Rect, Ease.OutBack, 1.3f, 1, 0.25f);
        AudioManager.Play_SFX(to == CoinPill ? AudioClipId.AddCoin : AudioClipId.AddGem);
    }
}
