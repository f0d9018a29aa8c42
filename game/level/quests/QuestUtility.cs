using System.Globalization;
using Velvet.Popups;

namespace Velvet.Levels;

/// <summary>The ten quests of a day, and the chests for those who do several. They change at midnight, or at the first start after it.</summary>
public static class QuestUtility
{
    /// <summary>The level from which there are quests.</summary>
    public const int levelUnlock = 7;
    public const int QuestsOfDay = 10;

    /// <summary>How many quests open each chest.</summary>
    public static readonly int[] ChestAt = [3, 7, QuestsOfDay];

    /// <summary>Whoever plays so many levels a day can do what is asked with boosters.</summary>
    private const int LevelsOfDay = 4;

    private const string Source = "quest";
    private const int EndlessLives = 900;

    private static readonly RewardType[] HeadStarts = [RewardType.StartBoosterMove, RewardType.StartBoosterRocket, RewardType.StartBoosterBomb];
    private static readonly RewardType[] Boosters = [RewardType.IngameBoosterHammer, RewardType.IngameBoosterBomb, RewardType.IngameBoosterLighting];

    private static readonly TimedPart<QuestData> Day = new(
        nameof(QuestData.currentDateTime),
        nameof(QuestData.unboxProgress1),
        nameof(QuestData.unboxProgress2),
        nameof(QuestData.unboxProgress3),
        nameof(QuestData.data),
        nameof(QuestData.types),
        nameof(QuestData.groupIndices),
        nameof(QuestData.poolIndices))
    {
        Kind = TimeKind.Day,
        Own = static quests => quests.time,
        Time = static quests => Lasting.DayOf(quests.currentDateTime),
        Rest = static quests =>
        {
            PayWhatIsEarned();
            quests.Pack();
        },
        GoOn = static quests =>
        {
            quests.Unpack();
            quests.Open();
        },
    };

    private static QuestData Data => PlayerData.current!.questData;

    public static int CompletedCount => PlayerData.current?.questData.allQuest.Count(static quest => quest.IsCompleted()) ?? 0;

    /// <summary>Wins in a row that quests have counted and would lose with a level; 0 for players who don't have quests yet.</summary>
    public static int WinsAtStake => PlayerData.GetLevel() < levelUnlock ? 0 : PlayerData.current?.questData.allQuest.OfType<QuestLevelFinish>()
        .Where(static quest => quest.config is { withStreak: true } && !quest.IsCompleted()).Select(static quest => quest.Count).DefaultIfEmpty().Max() ?? 0;

    /// <summary>A reward or a chest waits.</summary>
    public static bool HasReward => PlayerData.current is { } player
        && (player.questData.allQuest.Exists(static quest => quest.IsCompleted() && !quest.Claimed())
            || Enumerable.Range(0, ChestAt.Length).Any(static chest => CanOpen(chest)));

    /// <summary>The player has come to the level that opens a booster, or will have when the quests are shown, and meets boards enough that have it.</summary>
    /// <param name="isInHouse">The house's board opens its own boosters later.</param>
    internal static bool IsAtHand(int opensAt, Func<int, bool> isInHouse, int boards = 1)
    {
        var level = Math.Max(PlayerData.GetLevel(), levelUnlock);
        return level >= opensAt && Enumerable.Range(level, LevelsOfDay).Count(next => LevelRoad.BoardOf(next) is not LevelBoard.Grid || isInHouse(next)) >= boards;
    }

    /// <summary>What happens at each start, once both records are loaded, and on each new day.</summary>
    public static void Start()
    {
        if (NeedToResetCurrentDate())
        {
            Day.SetAside(Data);
            ResetCurrentDate();
            BuildQuestList();
        }
        UpdateQuestList();
        _ = QuestCalendar.Instance;
    }

    /// <summary>The list is of another day of the player's.</summary>
    public static bool NeedToResetCurrentDate() => !Day.IsOn(Data);

    public static void ResetCurrentDate() => Data.currentDateTime = DateTimeUtility.ToText(DateTimeUtility.GetNow());

    public static void BuildQuestList()
    {
        Data.groupIndices.Clear();
        Data.poolIndices.Clear();
        Data.unboxProgress1 = Data.unboxProgress2 = Data.unboxProgress3 = false;
        Data.Close();
        Data.allQuest = QuestPool.Instance.BuildQuestList(Data.groupIndices, Data.poolIndices);
    }

    public static void UpdateQuestList() => Data.Open();

    /// <summary>Its words, how far it is and how far it has to go.</summary>
    public static (string Text, int Count, int Target) GetQuestDescription(Quest quest)
    {
        if (quest is not ICountingQuest counting || quest.GetConfig() is not QuestConfigIntTarget config) return ("", 0, 0);
        var target = config.targetCount.ToString(CultureInfo.InvariantCulture);
        return (Texts.Of(config.Description).Replace("xxx", target, StringComparison.Ordinal), counting.Count, config.targetCount);
    }

    /// <summary>Pays a quest that is done, once. The gems that it gave; 0 when there was nothing to pay.</summary>
    public static int Claim(int index)
    {
        var quest = Data.allQuest[index];
        if (!quest.IsCompleted() || quest.Claimed()) return 0;
        quest.Claim();
        var gems = quest.GetConfig()!.rewardGemCount;
        PlayerData.current!.AddGem(gems, Source);
        return gems;
    }

    /// <summary>Another task takes its place.</summary>
    public static void Replace(int index)
    {
        var old = Data.allQuest[index];
        if (old.IsCompleted()) return;
        old.Close();
        var quest = QuestPool.Instance.GetNewQuest(old.GetConfig()!, Data.allQuest, out var poolIndex, out var groupIndex);
        quest.refused = [.. old.refused, old.GetConfig()!.Name];
        (Data.allQuest[index], Data.poolIndices[index], Data.groupIndices[index]) = (quest, poolIndex, groupIndex);
        quest.Open();
        Model.Instance.Save();
    }

    public static bool IsOpened(int chest) => chest switch { 0 => Data.unboxProgress1, 1 => Data.unboxProgress2, _ => Data.unboxProgress3 };

    public static bool CanOpen(int chest) => !IsOpened(chest) && CompletedCount >= ChestAt[chest];

    /// <summary>Gives what is in a chest and notes that it was opened, in one save. None when it stays closed.</summary>
    public static Pack? OpenChest(int chest)
    {
        if (!CanOpen(chest)) return null;
        var pack = Unpack(chest);
        pack.Credit(PlayerData.current!);
        Model.Instance.Save();
        return pack;
    }

    private static Pack Unpack(int chest)
    {
        if (chest == 0) Data.unboxProgress1 = true;
        else if (chest == 1) Data.unboxProgress2 = true;
        else Data.unboxProgress3 = true;
        return chest switch
        {
            0 => new(Source, (QuestPool.GetRandoms(HeadStarts, 1)[0], 1)),
            1 => new(Source, (QuestPool.GetRandoms(Boosters, 1)[0], 1)),
            _ => new(Source, [(RewardType.CurrencyStaminaInf, EndlessLives), .. QuestPool.GetRandoms(HeadStarts, 2).Select(static type => (type, 1))]),
        };
    }

    /// <summary>The player keeps what the old day has earned. The next save keeps it together with the new list.</summary>
    private static void PayWhatIsEarned()
    {
        if (PlayerData.GetLevel() < levelUnlock) return;
        Data.Close();
        var earned = Data.allQuest.Where(static quest => quest.IsCompleted() && !quest.Claimed()).ToList();
        foreach (var quest in earned) quest.Claim();
        var chests = Enumerable.Range(0, ChestAt.Length).Where(CanOpen).ToList();
        Endings.Pay(PlayerData.current!, "quests.title", new(
            Source, [(RewardType.CurrencyGem, earned.Sum(static quest => quest.GetConfig()!.rewardGemCount)), .. chests.SelectMany(static chest => Unpack(chest).Rewards)]));
    }
}
