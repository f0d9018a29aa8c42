/*
 * Shows the coins won with a level and pays them, with one gem, when the player goes on.
 * SetBonusCoin brings the amount and sets the counters to what the player owns before the payment.
 * The button and GoBack both lead to OnPressContinue, which starts Collect once. Collect credits
 * the player, then sends the pictures off through Fly, which raises a counter when its picture
 * lands, and at last opens the start popup.
 */
using System.Collections;
using Popup;
using Velvet.App;
using Velvet.Ui;
using VelvetEngine;

namespace Velvet.Popups;

/// <summary>Pays for a won level: coins and a gem fly to their counters, and the next level is offered.</summary>
public sealed partial class PopupGameWin : CardPopup
{
    private const int Coins = 5;
    private const float coinFlyingTime = 0.8f;
    private const float coinFlyingInterval = 0.15f;

    private int bonusCoinCount;
    private bool isBonusCollecting;

    public required CurrencyPill CoinPill { get; init; }
    public required CurrencyPill GemPill { get; init; }
    public required CountingNumber BonusCoin { get; init; }
    public required RectTransform BigCoin { get; init; }
    public required RectTransform Sky { get; init; }
    public required PushButton Continue { get; init; }

    /// <summary>
    /// Has to come before the player goes on: without it the amount stays 0 and Collect adds only
    /// the gem. With no current player the amount is still taken, but the counters stay as they
    /// are.
    /// </summary>
    public void SetBonusCoin(int abonusCoinCount)
    {
        bonusCoinCount = abonusCoinCount;
        BonusCoin.Value = abonusCoinCount;
        if (PlayerData.current is not { } player) return;
        (CoinPill.Value, GemPill.Value) = (player.cointCount, player.gemCount);
    }

    public override void Show()
    {
        base.Show();
        AudioManager.Play_SFX(AudioClipId.GameWin);
        PopupAnimationUtility.AnimateScale(BigCoin, Ease.OutBack, 0, 1, 0.6f, 0.3f);
    }

    public void OnPressContinue()
    {
        // The flag is set before the routine starts and is not set back, so a second press or
        // GoBack during the flight cannot pay again.
        if (isBonusCollecting) return;
        isBonusCollecting = true;
        Continue.CanBeUsed = false;
        StartRoutine(Collect());
    }

    public override void GoBack() => OnPressContinue();

    /// <summary>What was won is the player's before the first coin flies.</summary>
    private IEnumerator Collect()
    {
        if (PlayerData.current is { } player)
        {
            player.gemCount++;
            player.AddCoin(bonusCoinCount, "game-win");
        }
        BonusCoin.Value = 0;
        for (var i = 0; i < Coins; i++)
        {
            // The first coin carries the remainder, so that the five add up to the whole: 23 gives
            // 7, 4, 4, 4, 4. The flight is not waited for, so coins overlap.
            StartRoutine(Fly("icons/coin", CoinPill, bonusCoinCount / Coins + (i == 0 ? bonusCoinCount % Coins : 0)));
            yield return Wait.Seconds(coinFlyingInterval);
        }
        // This flight is waited for. The last coin sets off at about 0.6 seconds and lands at 1.4;
        // the gem sets off at 0.75 and lands at 1.55, after the coins.
        yield return Fly("icons/gem", GemPill, 1);
        yield return Wait.Seconds(0.6f);
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameStart).Open();
    }

    private IEnumerator Fly([Names<Sprite>] string picture, CurrencyPill to, int worth)
    {
        var coin = new Icon("Flying", picture, new RectTransform { Size = new(130, 130) });
        Sky.Owner.Add(coin);
        var (start, end) = (BigCoin.Position, to.Rect.Position);
        var bend = new Vector3(start.X + 320, (start.Y + end.Y) / 2, start.Z);
        // Blending two straight paths gives a curve that bends towards a point 320 to the side.
        // Halfway, the place is a quarter start, half bend and a quarter end.
        yield return Tween.Run(coinFlyingTime, way => coin.Rect.Position = Vector3.Lerp(Vector3.Lerp(start, bend, way), Vector3.Lerp(bend, end, way), way)).Ease(Ease.InOutSine).On(coin.Item);
        World.Destroy(coin.Item);
        to.Value += worth;
        AudioManager.Play_SFX(AudioClipId.AddCoin);
    }
}
