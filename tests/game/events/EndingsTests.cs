/*
 * Checks that coins and gems which were earned are paid once when their event is over, while
 * endless lives and boosters wait until the gift is taken. Each case earns at noon, is saved, and
 * is loaded again at its Over moment, where Endings.Tell must have a gift to tell of. Start plays
 * one launch of the game: the first for earning, three with the gift left alone, and one after it
 * was taken.
 */
using Match3;
using Velvet.Activities;
using Velvet.Popups;
using Velvet.Tests.App;

namespace Velvet.Tests.Events;

/// <summary>What was earned before the clock ended it is the player's at once. One gift tells of it, until it is taken.</summary>
public sealed class EndingsTests : SaveTest
{
    /// <summary>
    /// Earn gives the player something to take, and returns its coins and gems. Nobody takes it before it is over. Seconds are those of the endless lives
    /// and boosters that it brings.
    /// </summary>
    private static readonly Dictionary<string, (Func<int> Earn, DateTime Over, int Seconds)> Cases = new()
    {
        ["the collector"] = (static () =>
        {
            Player.collectorData.itemCount = 750;
            return 300;
        }, Noon.AddDays(2).AddMinutes(1), 1200),
        ["a collector that was begun anew"] = (static () =>
        {
            Player.collectorData.itemCount = 150;
            // Whatever this claim pays at once belongs to the 100 below, since the test reads the
            // money before Earn runs.
            Deals.CarryOut(Deals.Open(CollectorUtility.NewClaim()));
            return 100;
        }, Noon.AddMinutes(1), 600),
        ["quests"] = (static () =>
        {
            foreach (var quest in Player.questData.allQuest.OfType<QuestLevelFinish>()) quest.currentCount = 99;
            return Player.questData.allQuest.Where(static quest => quest.IsCompleted()).Sum(static quest => quest.GetConfig()!.rewardGemCount);
        }, Noon.AddDays(1), 0),
        ["presents for time played"] = (static () =>
        {
            Player.start = 1300;
            return 300;
        }, Noon.AddDays(1), 0),
        ["a parcel of the winter"] = (static () =>
        {
            (Player.WinStreakCount, Player.WinStreakAnim) = (2, true);
            return 200;
        }, new(2027, 1, 16), 0),
    };

    public static TheoryData<string> Names => new(Cases.Keys);

    private static PlayerData Player => PlayerData.current!;

    private static int EndlessSeconds => Player.stamina.GetInfinityRemainingTime() + Enum.GetValues<HeadStartBoosterType>().Sum(Player.match3Data.GetInfinityRemainingTime);

    [Theory]
    [MemberData(nameof(Names))]
    public void ItIsGivenOnceAndToldUntilItIsTaken(string name)
    {
        var (earn, over, seconds) = Cases[name];
        Start(Noon);
        Player.match3Data.level = 30;
        _ = (CollectorUtility.Available(), RewardOnlineBonusUtility.Online);
        // Operands are read from left to right, so coins and gems are counted before earn changes
        // them.
        var money = Player.cointCount + Player.gemCount + earn();
        Model.Instance.Save();
        for (var start = 0; start < 3; start++)
        {
            Start(over);
            Assert.True(Endings.Tell());
            // The money stays the same at each launch, and no endless second begins before the
            // gift is taken.
            Assert.Equal((money, 0), (Player.cointCount + Player.gemCount, EndlessSeconds));
            Model.Instance.Save();
        }
        Steps(60);
        var gift = World.First<PopupReward>()!;
        gift.PlayCollectItems();
        Assert.NotEmpty(Player.endings);  // Nobody has read it yet.
        // The first try came too early and had to leave Player.endings filled. The second waits
        // until the popup can be closed, for 300 steps at most.
        for (var steps = 0; steps < 300 && !gift.CanClose(); steps++) Steps(1);
        gift.PlayCollectItems();
        // No Save is called here, so that the gift was taken has to outlast the restart by itself.
        Start(over);
        Assert.False(Endings.Tell());
        Assert.Equal((money, seconds), (Player.cointCount + Player.gemCount, EndlessSeconds));
    }

    private static void Start(DateTime now)
    {
        Restart();
        WallClock.Set(now);
        QuestPool.Instance.BuildDictionary();
        Model.Instance.Load();
        QuestUtility.Start();
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        Steps(1);
    }
}
