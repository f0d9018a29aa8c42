/*
 * Checks two counts that events take from play: what the level log notes for the car and the
 * balloons, and how often a swapped rocket is reported. Wanting stands in for the activity
 * controllers and answers whether its event wants anything. It is registered before the level is
 * played.
 */
using Velvet.Activities;
using Velvet.GridCore;

namespace Velvet.Tests.Grid;

/// <summary>What a level counts for events beside it, as long as they want it.</summary>
public sealed class EventCountTests : GridTest
{
    /// <summary>
    /// The swap lifts a red jelly into the middle row, which becomes four reds: 4 for the car and
    /// one bomb for the balloons. With unwanted events the same match leaves both counts at 0.
    /// </summary>
    [Theory]
    [InlineData(true, 4, 1)]
    [InlineData(false, 0, 0)]
    public void RedJelliesMoveTheCarAndBombsFeedTheBalloons(bool isWanted, int red, int bombs)
    {
        foreach (var type in new[] { ActivityType.ToyCarEvent, ActivityType.DailyEvent_Balloon_A })
            ActivityManager.Instance!.Controllers[type] = new Wanting(type, isWanted);
        Play(new SmallLevel("g b p g", "r y r r", "b r y b").Create());
        Engine.DoSwapping(Engine.TrySwapping(Board.GetCellAt(0, 1)!, Board.GetCellAt(1, 1)!)!);
        Settle();
        Assert.Equal((red, bombs), (Controller.levelLog.redElementCountForCarEvent, Controller.levelLog.bombGenerateCountForEventC));
    }

    [Theory]
    [InlineData("-", "!", 2)]
    [InlineData("-", "x", 1)]
    [InlineData("-", "g", 1)]
    public void EachRocketOfASwapCountsAsLaunchedOnce(string first, string second, int launched)
    {
        Play(new SmallLevel("g b p g", $"{first} {second} r b", "b r y b").Create());
        var count = 0;
        // The handler ignores its argument and counts calls, so a rocket reported twice would show
        // as a number that is too high.
        GlobalEventObserver.TriggerSpecialAbilityEvent += _ => count++;
        Engine.DoSwapping(Engine.TrySwapping(Board.GetCellAt(1, 0)!, Board.GetCellAt(1, 1)!)!);
        Settle();
        Assert.Equal(launched, count);
    }

    /// <summary>
    /// The same kind of progress serves both events; only the type and the wish differ.
    /// </summary>
    private sealed class Wanting(ActivityType type, bool isWanted) : ActivityController
    {
        private readonly ToyCarRacingActivityUserModel progress = new();

        public override ActivityType GetActivityType() => type;
        public override void Init() { }
        public override ActivityUserModel GetUserModel() => progress;
        public override bool GetIsShowAwardsInLevel() => isWanted;
    }
}
