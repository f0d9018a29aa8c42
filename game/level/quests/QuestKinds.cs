/*
 * Counts what the player does towards a day's quests, such as coins moved, levels finished and
 * boosters used. Each kind is a pair: a config holds the fixed settings, tells whether the quest
 * can be done now and picks its text key, and the quest it creates keeps the count. Open hooks the
 * quest to an event of GlobalEventObserver, the handler turns the event into a step for Add, and
 * Close unhooks it. A quest must be closed before it leaves the list, or it would go on counting.
 */
using Match3;

namespace Velvet.Levels;

/// <summary>Whether a quest counts the coins or gems that are spent, or those that are earned.</summary>
public enum ActionType { Spend, Earn }

/// <summary>Which end of a level a quest counts.</summary>
public enum FinishState { Win, Lose }

public sealed class QuestCoinChange : CountingQuest<QuestCoinChangeConfig>
{
    /// <summary>
    /// Pair this with Close: a second Open in between would hook the handler twice and count each
    /// change double.
    /// </summary>
    public override void Open() => GlobalEventObserver.ChangeCoinEvent += OnChange;
    public override void Close() => GlobalEventObserver.ChangeCoinEvent -= OnChange;
    /// <summary>
    /// Spend turns the sign round, so a change of -300 adds 300. Earn passes the change on as it
    /// is.
    /// </summary>
    private void OnChange(int change) => Add(config?.actionType is ActionType.Earn ? change : -change);
}

/// <summary>
/// A spend quest needs enough left to buy: the price of the looks left is taken off the target, and
/// dress pieces must cover the rest. With a target of 900 and looks left for 600, HasPiecesFor is
/// asked about 300.
/// </summary>
public sealed class QuestCoinChangeConfig : QuestConfigIntTarget
{
    public ActionType actionType { get; init; }

    /// <summary>Coins buy clothes and looks of the house, and in the end these are all bought.</summary>
    public override bool IsPossible =>
        actionType is ActionType.Earn || PlayerData.current?.dressupData.HasPiecesFor(targetCount - (UserModel.Current?.PriceOfLooksLeft ?? 0)) is true;

    public override string Description => actionType is ActionType.Earn ? "task_earn_coins" : "task_spend_coins";
    public override Quest CreateQuestInstance() => new QuestCoinChange { config = this };
}

public sealed class QuestGemChange : CountingQuest<QuestGemChangeConfig>
{
    public override void Open() => GlobalEventObserver.ChangeGemEvent += OnChange;
    public override void Close() => GlobalEventObserver.ChangeGemEvent -= OnChange;
    private void OnChange(int change) => Add(config?.actionType is ActionType.Earn ? change : -change);
}

public sealed class QuestGemChangeConfig : QuestConfigIntTarget
{
    public ActionType actionType { get; init; }
    public override string Description => actionType is ActionType.Earn ? "task_earn_gem" : "task_spend_gem";
    public override Quest CreateQuestInstance() => new QuestGemChange { config = this };
}

public sealed class QuestDecor : CountingQuest<QuestDecorConfig>
{
    public override void Open() => GlobalEventObserver.DressupUnlockEvent += OnUnlock;
    public override void Close() => GlobalEventObserver.DressupUnlockEvent -= OnUnlock;
    private void OnUnlock() => Add(1);
}

public sealed class QuestDecorConfig : QuestConfigIntTarget
{
    public override bool IsPossible => PlayerData.current?.dressupData.HasLooksLeft(targetCount) is true;
    public override string Description => "task_dressup";
    public override Quest CreateQuestInstance() => new QuestDecor { config = this };
}

public sealed class QuestLevelFinish : CountingQuest<QuestLevelFinishConfig>
{
    public override void Open() => GlobalEventObserver.FinishLevelEvent += OnFinish;
    public override void Close() => GlobalEventObserver.FinishLevelEvent -= OnFinish;

    /// <summary>The other end of a level breaks a streak that was not long enough yet.</summary>
    private void OnFinish(bool result, int remainingMove)
    {
        // A full count is left alone, so a later loss cannot undo a streak that is complete but
        // not yet claimed.
        if (config is null || IsCompleted()) return;
        // "is" binds before "!=", so the result is compared with whether a win is wanted. The
        // wrong end clears only a streak. A wanted loss counts at once, but a win needs the moves:
        // with 5 asked, a win with 4 left neither adds nor breaks a streak.
        if (result != config.finishState is FinishState.Win) currentCount = config.withStreak ? 0 : currentCount;
        else if (!result || remainingMove >= config.targetRemainingMove) Add(1);
    }
}

public sealed class QuestLevelFinishConfig : QuestConfigIntTarget
{
    public FinishState finishState { get; init; }
    public int targetRemainingMove { get; init; }
    public bool withStreak { get; init; }

    /// <summary>
    /// The first match wins, so a streak hides a move target. QuestPool takes quests with equal
    /// keys for the same task, so a shared key keeps them apart in a list.
    /// </summary>
    public override string Description =>
        finishState is FinishState.Lose ? "task_lose_level" : withStreak ? "task_win_streak" : targetRemainingMove > 0 ? "task_win_5moves" : "task_clear_level";

    public override Quest CreateQuestInstance() => new QuestLevelFinish { config = this };
}

public sealed class QuestUseHeadStartBooster : CountingQuest<QuestUseHeadStartBoosterConfig>
{
    public override void Open() => GlobalEventObserver.UseHeadStartBoosterEvent += OnUse;
    public override void Close() => GlobalEventObserver.UseHeadStartBoosterEvent -= OnUse;
    private void OnUse(HeadStartBoosterType type) => Add(config?.boosterTypes.Contains(type) is true ? 1 : 0);
}

public sealed class QuestUseHeadStartBoosterConfig : QuestConfigIntTarget
{
    public HeadStartBoosterType[] boosterTypes { get; init; } = [];

    /// <summary>
    /// One booster at hand is enough. The target is passed as the number of boards needed among the
    /// next four levels: a target of 3 needs three that have the booster, and one above 4 is never
    /// possible.
    /// </summary>
    public override bool IsPossible => Array.Exists(boosterTypes, type => QuestUtility.IsAtHand(
        BoosterUtility.GetHeadStartUnlockLevel((int)type),
        // More moves can be had on every board, for an advert.
        level => type is HeadStartBoosterType.Move || PropConfig.Current.IsPropUnlock(BoosterWords.Of(type).StartProp, level),
        targetCount));

    /// <summary>
    /// The pattern for three entries must stay first, or a full list that starts with Move would
    /// read as a quest for moves only.
    /// </summary>
    public override string Description => boosterTypes switch
    {
        [_, _, _] => "task_use_headstart",
        [HeadStartBoosterType.Move, ..] => "task_use_move",
        [HeadStartBoosterType.Rocket, ..] => "task_use_rocket",
        _ => "task_use_bomb",
    };

    public override Quest CreateQuestInstance() => new QuestUseHeadStartBooster { config = this };
}

public sealed class QuestUseInGameBooster : CountingQuest<QuestUseInGameBoosterConfig>
{
    public override void Open() => GlobalEventObserver.UseIngameBoosterEvent += OnUse;
    public override void Close() => GlobalEventObserver.UseIngameBoosterEvent -= OnUse;

    /// <summary>Where any booster will do, those count too that only one board has.</summary>
    private void OnUse(CashItem type) => Add(config is { boosterTypes.Length: > 1 } || config?.boosterTypes.Contains(type) is true ? 1 : 0);
}

public sealed class QuestUseInGameBoosterConfig : QuestConfigIntTarget
{
    public CashItem[] boosterTypes { get; init; } = [];

    /// <summary>
    /// No number of boards is passed here, so a single fitting board among the next four levels is
    /// enough, whatever the target.
    /// </summary>
    public override bool IsPossible => Array.Exists(boosterTypes, static type => BoosterWords.Of(type) is { InLevel: { } booster, Prop: var prop }
        && QuestUtility.IsAtHand(BoosterUtility.GetIngameUnlockLevel(booster), level => PropConfig.Current.IsPropUnlock(prop, level - 1)));

    public override string Description => boosterTypes switch
    {
        [_, _, _] => "task_use_booster",
        [CashItem.Hammer, ..] => "task_use_hammer",
        [CashItem.Bomb, ..] => "task_use_bomb",
        _ => "task_use_lighting",
    };

    public override Quest CreateQuestInstance() => new QuestUseInGameBooster { config = this };
}
