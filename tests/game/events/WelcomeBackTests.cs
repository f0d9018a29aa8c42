/*
 * Checks when a player counts as having been away for long, and the gift that greets one who has.
 * The first test plays a list of starts, given in days from Noon, and asks LastVisit at each. The
 * second sets the time of the gift directly and lets Greeting show the popup and pay.
 */
using System.Globalization;
using Velvet.Activities;
using Velvet.Home;
using Velvet.Tests.App;

namespace Velvet.Tests.Events;

public sealed class WelcomeBackTests : SaveTest
{
    /// <summary>The latest visit counts that does not lie ahead of the clock. Each start is one.</summary>
    [Theory]
    [InlineData("0 1 2 4", false)]
    [InlineData("0 1 2 6", true)]
    [InlineData("0 0.01 0.005", false)]
    [InlineData("-60 0 0.01 0.005", false)]
    [InlineData("0 -30 0", false)]
    [InlineData("0 -30 -29 1", false)]
    [InlineData("0 -30 5", true)]
    [InlineData("0 30 1", false)]
    [InlineData("0 30 5", true)]
    [InlineData("0 30 0 30", false)]
    [InlineData("30 0 1 2 3", false)]
    public void AWrongClockMakesNobodyComeBack(string days, bool isBack)
    {
        Model.Instance.Load();
        var isLongAgo = false;
        foreach (var day in days.Split(' '))
        {
            WallClock.Set(Noon.AddDays(double.Parse(day, CultureInfo.InvariantCulture)));
            // Asked before this visit is noted, or the visit would be compared with itself. Only
            // the answer of the last start is checked. For "0 30 5" the visit on day 30 lies ahead
            // of day 5, so day 0 counts: five days, long ago. For "0 30 1" it is one day, and not
            // long.
            isLongAgo = LastVisit.IsLongAgo(PlayerData.current!);
            LastVisit.Note(PlayerData.current!);
        }
        Assert.Equal(isBack, isLongAgo);
    }

    [Fact]
    public void WhoWasAwayForThreeDaysIsGreetedOnceWithAGift()
    {
        Model.Instance.Load();
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        var player = PlayerData.current!;
        // One second too early brings nothing, while the exact moment below already counts.
        player.next3DaysGiftTime = DateTimeUtility.ToText(Noon.AddSeconds(1));
        Assert.False(Greeting.ShowNext(player, isOffer: false));
        player.next3DaysGiftTime = DateTimeUtility.ToText(Noon);
        Assert.True(Greeting.ShowNext(player, isOffer: false));
        Assert.False(Greeting.ShowNext(player, isOffer: false));
        Assert.Single(World.All<PopupWelcomeBack>());
        // The gift is in the purse while its popup is still open: 500 coins, 50 gems and an hour
        // of endless lives.
        Assert.Equal((PlayerData.FirstCoins + 500, 50, 3600), (player.cointCount, player.gemCount, player.stamina.GetInfinityRemainingTime()));
        // The test does not save by itself before this, yet the gift must still be there after
        // loading, and must not be offered again.
        Restart();
        Model.Instance.Load();
        Assert.Equal((50, false), (PlayerData.current!.gemCount, WelcomeBackUtility.Available()));
    }
}
