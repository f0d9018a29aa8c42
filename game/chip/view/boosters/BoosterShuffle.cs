/*
 * Sells a shuffle of the whole board: CheckEnableBooster lets it be chosen, the base class waits
 * for a touch, and Spend runs ShuffleBooster. Pay is handed over as a callback, so choosing or
 * cancelling costs nothing by itself.
 */
using System.Collections;
using Popup;

namespace Velvet.ChipCore;

/// <summary>Stirs the board for some gems, whatever is touched on it. Nobody has any in stock.</summary>
public sealed class BoosterShuffle(BoosterCard card) : Booster(card)
{
    public const int Price = 10;

    /// <summary>The chips are on their way.</summary>
    public bool usingBooster { get; private set; }

    protected override int Place => BoosterInfo.Shuffle;

    protected override void OnCreate()
    {
        base.OnCreate();
        Card.Price = Price;
    }

    protected override bool CheckEnableBooster()
    {
        // A touch during a running shuffle is ignored without a refusal.
        if (usingBooster) return false;
        if (!ControlAssistant.MayAct()) Card.Refuse();
        else if (PlayerData.current is { gemCount: < Price }) PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGetMoreGems).Open();
        else return true;
        return false;
    }

    protected override IEnumerator Spend(Slot cell)
    {
        // The base class has just cleared the card's mark; it is set again until the shuffle ends.
        // onSelect stays false, so CancelBooster does not stop the routine.
        usingBooster = Card.IsChosen = true;
        yield return StartRoutine(GameMain.main.ShuffleBooster(Pay));
        usingBooster = Card.IsChosen = false;
    }

    private static void Pay()
    {
        SoundSFX.PlayCap(SFXIndex.BuyBooster);
        SoundSFX.PlayCap(SFXIndex.Shuffle);
        PlayerData.current?.AddGem(-Price, "ingame-booster");
        LevelDeal.Move();
        GlobalEventObserver.InvokeUseIngameBoosterEvent(CashItem.None);
    }
}
