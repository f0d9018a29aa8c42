/*
 * Checks the wheel of prizes: when a turn is free, paid or earned by an advert, and that the wheel
 * stops at the prize already credited. The constructor loads the player and sets up a camera, and
 * both tests then change the gems of that one player directly.
 */
using Popup;
using Velvet.Activities;
using Velvet.Popups;
using Velvet.Tests.App;

namespace Velvet.Tests.Events;

public sealed class SpinTests : SaveTest
{
    /// <summary>
    /// Taken once after loading; it stays valid because no test here loads again or restarts.
    /// </summary>
    private readonly PlayerData player;

    public SpinTests()
    {
        Model.Instance.Load();
        player = PlayerData.current!;
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
    }

    [Fact]
    public void ATurnIsFreeOnceADayAndCostsGemsOrAnAdvertAfterwards()
    {
        Assert.NotNull(SpinUtility.TurnFree(Noon));
        player.gemCount = 49;
        Assert.Null(SpinUtility.TurnFree(Noon));
        Assert.Null(SpinUtility.TurnFor(50));
        player.gemCount = 50;
        // The turn runs while the expected value is worked out, before gemCount is read. It costs
        // all 50 gems, and only the first segment gives gems back, 100 of them.
        Assert.Equal(SpinUtility.TurnFor(50) == SpinUtility.Segments[0] ? 100 : 0, player.gemCount);
        Deals.CarryOut(Deals.Open(SpinUtility.NewClaim()));
        Assert.Equal(4 * 3600, SpinUtility.GetRemainingFreeSpinAdsDuration());
        WallClock.Set(Noon.Date.AddDays(1));
        Assert.True(SpinUtility.Available());
    }

    /// <summary>Wherever the wheel stops, the prize below the pointer is the one that was credited when it began to turn.</summary>
    [Fact]
    public void TheWheelStopsAtWhatWasCreditedAndNothingElseHappensMeanwhile()
    {
        for (var turn = 0; turn < 6; turn++)
        {
            player.gemCount = 50;
            var before = Belongings();
            var popup = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupSpin).Open<PopupSpin>()!;
            Steps(30);
            if (turn == 0) popup.StartSpin();
            else popup.ButtonSpinGem();
            var after = Belongings();
            // None of these three calls may have an effect while the wheel turns.
            popup.StartSpin();
            popup.ButtonSpinGem();
            popup.GoBack();
            Steps(560);
            Assert.Equal(after, Belongings());
            // Eight segments of 45 degrees each: an angle of 100 gives 2.2, cut down to segment 2.
            var prize = SpinUtility.Segments[(int)(popup.spinCircle.LocalAngles.Z / 45)].Rewards[0];
            // Takes the prize away again and returns the price of a paid turn. If the wheel showed
            // another prize than the credited one, the belongings would not match those from
            // before.
            player.Receive(prize.Type, -prize.Count);
            player.gemCount += turn == 0 ? 0 : 50;
            Assert.Equal(before, Belongings());
            Steps(60);
            var gift = World.All<PopupReward>().Single();
            Steps(200);
            gift.PlayCollectItems();
            Steps(200);
            Assert.Empty(World.All<PopupBase>());
        }
    }

    /// <summary>
    /// Copies all counts into one array in a fixed order, so that two moments can be compared as a
    /// whole.
    /// </summary>
    private int[] Belongings() => [player.cointCount, player.gemCount, .. player.match3Data.ingameBooster, .. player.match3Data.headStartBoosterCounts];
}
