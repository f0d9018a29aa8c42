using System.Collections;
using Popup;
using Velvet.Popups;

namespace Velvet.ChipCore;

/// <summary>A booster that the player keeps in stock, and uses on a cell.</summary>
public abstract class StockedBooster(BoosterType type, BoosterCard card) : Booster(card)
{
    public BoosterType Type => type;

    protected override int Place => (int)type;

    private static GameMain Level => GameMain.main;

    private bool IsLocked => PlayerData.GetLevel() < BoosterUtility.GetIngameUnlockLevel(type);

    /// <summary>The level at which it opens may be another board's.</summary>
    private int FirstLevelWithIt => LevelRoad.FirstOf(LevelBoard.Chips, BoosterUtility.GetIngameUnlockLevel(type));

    /// <summary>Trials without a player have one of each for every use.</summary>
    private int Stock => PlayerData.current?.match3Data.GetIngameBoosterCount(type) ?? 1;

    public override void UpdateTextBoosterCount()
    {
        (Card.IsLocked, Card.Count) = (IsLocked, Stock);
        Card.IsNew = !IsLocked && Stock > 0 && PlayerData.current?.match3Data.showTutorialIngameBooster[(int)type] is false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Card.Add(new RewardHome(BoosterWords.Of(type)!.Reward!.Value));
    }

    protected override bool CheckEnableBooster()
    {
        if (IsLocked)
        {
            PopupUtility.OpenPopupLiteMessage(Texts.Of("board.unlocksAt", FirstLevelWithIt));
            return false;
        }
        if (!Level.isPlaying || !Level.CanIWait() || Level.isGameResult || Level.isConnectedLanternway || GameMain.IsCovered)
        {
            Card.Refuse();
            return false;
        }
        if (Stock > 0) return true;
        if (BoosterInfo.Offer(type) is { } offer)
            offer.AcceptEvent =
                _ => Match3GameUI.Instance.ThrowPurchasedBoosterItemEffect(type, PlayerData.current?.watchAdsBooster is true ? 1 : BoosterInfo.Amount);
        return false;
    }

    protected override void OnChosen()
    {
        Card.IsNew = false;
        // It is saved when the level next saves what it costs or brings.
        if (PlayerData.current is { } player) player.match3Data.showTutorialIngameBooster[(int)type] = true;
    }

    /// <summary>Does its work; play stands still meanwhile.</summary>
    protected abstract IEnumerator Use(Slot cell);

    protected override IEnumerator Spend(Slot cell)
    {
        Level.isPlaying = false;
        // A new event, so that blocks which the last turn has only just brought take the hit, too.
        Level.EventCounter();
        PlayerData.current?.match3Data.AddIngameBooster(type, -1);
        LevelDeal.Move();
        // Play goes on also when something fails in it.
        yield return StartRoutine(Use(cell));
        GlobalEventObserver.InvokeUseIngameBoosterEvent(BoosterWords.Of(type)?.CashItem ?? CashItem.None);
        UpdateTextBoosterCount();
        Level.UsedBoosterCount[(int)type]++;
        Level.EventCounter();
        Level.isPlaying = true;
        Level.TurnEndAfterUsingBooster();
    }
}
