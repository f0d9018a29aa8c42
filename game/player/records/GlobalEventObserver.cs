/*
 * Relays game happenings through static events: a sender calls an Invoke method, and the handlers
 * run at once, on the sender's thread, before it goes on. Without handlers a call does nothing.
 * Rockets of other cores are turned into the jellies' item types first, so listeners need only one
 * event for them. A reset of the world drops the handlers.
 */
using Match3;

namespace Velvet.Players;

/// <summary>Events between the three match-3 cores and the player's record on one side, quests and HUDs on the other.</summary>
public static class GlobalEventObserver
{
    public static event Action<HeadStartBoosterType>? UseHeadStartBoosterEvent;
    public static event Action<CashItem>? UseIngameBoosterEvent;
    public static event Action<ItemType>? TriggerSpecialAbilityEvent;
    public static event Action<bool, int>? FinishLevelEvent;
    public static event Action<int>? ChangeGemEvent;
    /// <summary>
    /// Carries the requested change, not the balance: with 30 coins, a change of -50 leaves 0 but
    /// still reports -50. PlayerData raises it after changing the purse and before saving.
    /// </summary>
    public static event Action<int>? ChangeCoinEvent;
    public static event Action? BonusTimeEvent;
    public static event Action<int>? M3MoveChangeEvent;
    public static event Action? DressupUnlockEvent;

    /// <summary>
    /// Runs before the first use of the class, so the reset is registered before anybody can
    /// subscribe. An event added above needs its line here, or its handlers outlive the reset.
    /// </summary>
    static GlobalEventObserver() => World.OnReset(() =>
    {
        UseHeadStartBoosterEvent = null;
        UseIngameBoosterEvent = null;
        TriggerSpecialAbilityEvent = null;
        FinishLevelEvent = null;
        ChangeGemEvent = ChangeCoinEvent = M3MoveChangeEvent = null;
        BonusTimeEvent = DressupUnlockEvent = null;
    });

    public static void InvokeUseHeadStartBoosterEvent(HeadStartBoosterType type) => UseHeadStartBoosterEvent?.Invoke(type);
    public static void InvokeUseIngameBoosterEvent(CashItem type) => UseIngameBoosterEvent?.Invoke(type);
    public static void InvokeTriggerSpecialAbilityEvent(ItemType itemtype) => TriggerSpecialAbilityEvent?.Invoke(itemtype);
    public static void InvokeFinishLevelEvent(bool result, int remainingMove) => FinishLevelEvent?.Invoke(result, remainingMove);
    public static void InvokeChangeGemEvent(int change) => ChangeGemEvent?.Invoke(change);
    public static void InvokeChangeCoinEvent(int change) => ChangeCoinEvent?.Invoke(change);
    public static void InvokeBonusTimeEvent() => BonusTimeEvent?.Invoke();
    public static void InvokeM3MoveChangeEvent(int remaining) => M3MoveChangeEvent?.Invoke(remaining);
    public static void InvokeDressupUnlockEvent() => DressupUnlockEvent?.Invoke();

    /// <summary>A rocket of the chips or of the third board counts as one of the jellies.</summary>
    public static void InvokeRocketEvent(bool isSideways) => InvokeTriggerSpecialAbilityEvent(isSideways ? ItemType.Line_X : ItemType.Line_Y);

    /// <summary>Of the chips' powers only rockets count anywhere.</summary>
    public static void InvokeTriggerSpecialBombEvent(ChipType chipType)
    {
        // VBomb passes the first test and fails the second, so it arrives as Line_Y; HBomb arrives
        // as Line_X.
        if (chipType is ChipType.HBomb or ChipType.VBomb) InvokeRocketEvent(chipType is ChipType.HBomb);
    }
}
