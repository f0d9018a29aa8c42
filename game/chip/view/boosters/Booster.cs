using System.Collections;
using Popup;
using Velvet.Popups;

namespace Velvet.ChipCore;

/// <summary>A booster of the tray: touched, it waits for a cell to be used on; touched again, it is put back.</summary>
public abstract class Booster(BoosterType type, BoosterCard card) : Component
{
    private const float RestTime = 0.1f;

    public BoosterType Type => type;

    /// <summary>Chosen, and waiting for its cell.</summary>
    public bool onSelect { get; private set; }

    private static GameMain Level => GameMain.main;

    private bool IsLocked => PlayerData.GetLevel() < BoosterUtility.GetIngameUnlockLevel(type);

    /// <summary>Trials without a player have one of each for every use.</summary>
    private int Stock => PlayerData.current?.match3Data.GetIngameBoosterCount(type) ?? 1;

    public void UpdateTextBoosterCount()
    {
        (card.IsLocked, card.Count) = (IsLocked, Stock);
        card.IsNew = !IsLocked && Stock > 0 && PlayerData.current?.match3Data.showTutorialIngameBooster[(int)type] is false;
    }

    public void UseBooster()
    {
        if (onSelect) CancelBooster();
        else if (CheckEnableBooster()) StartRoutine(Aim());
    }

    public void CancelBooster()
    {
        if (!onSelect) return;
        StopAllRoutines();
        Finish();
    }

    protected override void OnCreate()
    {
        card.Clicked.Add(UseBooster);
        card.Add(new RewardHome(BoosterWords.Of(type)!.Reward!.Value));
        UIManager.eventCancelBooster.Add(CancelBooster);
    }

    protected override void OnDestroyed() => UIManager.eventCancelBooster.Remove(CancelBooster);

    /// <summary>Whether it can be used on a cell at all.</summary>
    protected virtual bool CanHit(Slot cell) => true;

    /// <summary>Does its work; play stands still meanwhile.</summary>
    protected abstract IEnumerator Use(Slot cell);

    private bool CheckEnableBooster()
    {
        if (IsLocked)
        {
            PopupUtility.OpenPopupLiteMessage(Texts.Of("board.unlocksAt", BoosterUtility.GetIngameUnlockLevel(type)));
            return false;
        }
        if (!Level.isPlaying || !Level.CanIWait() || Level.isGameResult || Level.isConnectedLanternway || GameMain.IsCovered)
        {
            card.Refuse();
            return false;
        }
        if (Stock > 0) return true;
        if (BoosterInfo.Offer(type) is { } offer)
            offer.AcceptEvent =
                _ => Match3GameUI.Instance.ThrowPurchasedBoosterItemEffect(type, PlayerData.current?.watchAdsBooster is true ? 1 : BoosterInfo.Amount);
        return false;
    }

    private IEnumerator Aim()
    {
        Match3GameUI.Instance.Boosters.CancelOthers(this);
        onSelect = card.IsChosen = true;
        card.IsNew = false;
        // It is stored with what the level costs or brings.
        if (PlayerData.current is { } player) player.match3Data.showTutorialIngameBooster[(int)type] = true;
        Match3GameUI.Instance.BoosterGuideShow(type);
        yield return Utils.WaitFor(ControlAssistant.MayAct, RestTime);
        Slot? cell = null, pressed = null;
        while (cell is null)
        {
            yield return null;
            if (!ControlAssistant.MayAct())
            {
                Finish();
                yield break;
            }
            if (Pointer.WentDown) pressed = ControlAssistant.main.GetSlotFromTouch();
            // Who slips to another cell has another try.
            if (!Pointer.WentUp || pressed is null || pressed != ControlAssistant.main.GetSlotFromTouch()) continue;
            if (CanHit(pressed)) cell = pressed;
            else Match3GameUI.Instance.Guide.Refuse();
        }
        Finish();
        Level.isPlaying = false;
        // Also what the last turn has only just brought takes its hit.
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

    private void Finish()
    {
        ControlAssistant.main.ReleasePressedChip();
        onSelect = card.IsChosen = false;
        Match3GameUI.Instance.BoosterGuideHide();
    }
}
