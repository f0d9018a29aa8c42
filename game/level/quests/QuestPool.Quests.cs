/*
 * Holds the table of quests that BuildQuestList and GetNewQuest draw from. Each row is a group of
 * one task in rising steps: Group numbers the targets and sets the gems, and a small builder such
 * as Coins or HeadStart turns each step into a config. A group's place in the table matters,
 * because BuildQuestList picks by index: 0 to 2 are always used, two come from 3 to 6, and five
 * from 7 onwards.
 */
using Match3;

namespace Velvet.Levels;

/// <summary>All quests. Each can be done on any board, and none asks to lose.</summary>
public sealed partial class QuestPool
{
    /// <summary>
    /// Three entries make the config choose the text for any head start, so the length matters as
    /// well as the content.
    /// </summary>
    private static readonly HeadStartBoosterType[] AnyHeadStart = [HeadStartBoosterType.Move, HeadStartBoosterType.Rocket, HeadStartBoosterType.Bomb];
    /// <summary>
    /// With more than one entry QuestUseInGameBooster counts every booster, even one that is not
    /// listed here.
    /// </summary>
    private static readonly CashItem[] AnyBooster = [CashItem.Hammer, CashItem.Bomb, CashItem.Lightning];

    /// <summary>
    /// Group numbers from 1 and starts at 2 gems, and harder tasks add one: "streak-1" asks for 2
    /// wins and gives 3 gems, "streak-3" asks for 4 and gives 5. Names must be unique, since
    /// BuildDictionary keeps only the first. The last group joins two tasks, so a day's list takes
    /// at most one of its six quests.
    /// </summary>
    public List<QuestConfig[]> questGroups { get; } =
    [
        Group("win", [2, 3, 4], static quest => new QuestLevelFinishConfig { Name = quest.Name, targetCount = quest.Target, rewardGemCount = quest.Gems }),
        Group("earn-coins", [300, 500, 800], static quest => Coins(quest, ActionType.Earn)),
        Group("streak", [2, 3, 4], static quest =>
            new QuestLevelFinishConfig { Name = quest.Name, targetCount = quest.Target, rewardGemCount = quest.Gems + 1, withStreak = true }),
        Group("win-early", [2, 3, 4], static quest =>
            new QuestLevelFinishConfig { Name = quest.Name, targetCount = quest.Target, rewardGemCount = quest.Gems + 1, targetRemainingMove = 5 }),
        Group("head-start", [2, 3, 4], static quest => HeadStart(quest, AnyHeadStart)),
        Group("spend-coins", [300, 500, 900], static quest => Coins(quest, ActionType.Spend)),
        Group("booster", [2, 3, 4], static quest => Booster(quest, AnyBooster)),
        Group("earn-gems", [5, 8, 12], static quest => Gems(quest, ActionType.Earn)),
        Group("spend-gems", [10, 20, 30], static quest => Gems(quest, ActionType.Spend)),
        Group("dress", [1, 2, 3], static quest => new QuestDecorConfig { Name = quest.Name, targetCount = quest.Target, rewardGemCount = quest.Gems }),
        Group("hammer", [2, 3, 4], static quest => Booster(quest, CashItem.Hammer)),
        Group("take-moves", [2, 3, 4], static quest => HeadStart(quest, HeadStartBoosterType.Move)),
        Group("take-rockets", [2, 3, 4], static quest => HeadStart(quest, HeadStartBoosterType.Rocket)),
        [
            .. Group("rockets", [5, 8, 12], Rockets),
            .. Group("win-many", [5, 6, 7], static quest =>
                new QuestLevelFinishConfig { Name = quest.Name, targetCount = quest.Target, rewardGemCount = quest.Gems + 1 }),
        ],
    ];

    /// <summary>The further one has to go, the more gems there are: from 2 to 4.</summary>
    private static QuestConfig[] Group(string name, int[] targets, Func<(string Name, int Target, int Gems), QuestConfig> build) =>
        [.. targets.Select((target, i) => build(($"{name}-{i + 1}", target, i + 2)))];

    /// <summary>Every board has rockets that clear a row, so they are what is asked for.</summary>
    private static partial QuestConfig Rockets((string Name, int Target, int Gems) quest);

    /// <summary>
    /// The reward follows the step, not the amount: "earn-coins-2" asks for 500 coins and gives 3
    /// gems.
    /// </summary>
    private static QuestCoinChangeConfig Coins((string Name, int Target, int Gems) quest, ActionType action) =>
        new() { Name = quest.Name, targetCount = quest.Target, rewardGemCount = quest.Gems, actionType = action };

    private static QuestGemChangeConfig Gems((string Name, int Target, int Gems) quest, ActionType action) =>
        new() { Name = quest.Name, targetCount = quest.Target, rewardGemCount = quest.Gems, actionType = action };

    /// <summary>
    /// A single type is wrapped in a new array, while AnyHeadStart is passed as it is and shared by
    /// its three configs, so its entries must not be changed.
    /// </summary>
    private static QuestUseHeadStartBoosterConfig HeadStart((string Name, int Target, int Gems) quest, params HeadStartBoosterType[] types) =>
        new() { Name = quest.Name, targetCount = quest.Target, rewardGemCount = quest.Gems, boosterTypes = types };

    private static QuestUseInGameBoosterConfig Booster((string Name, int Target, int Gems) quest, params CashItem[] types) =>
        new() { Name = quest.Name, targetCount = quest.Target, rewardGemCount = quest.Gems, boosterTypes = types };
}
