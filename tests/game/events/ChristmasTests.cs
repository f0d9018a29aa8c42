/*
 * Covers the winter tree: when it stands, what a streak of wins earns and how the popups show it.
 * CountWin and CountLoss keep the streak, and every second win in a row earns a parcel, which is
 * paid once whether the player sees it or not. Claim, the reward popup and Endings are the ways in
 * which a parcel is met. Each test starts with a loaded player at level 20, the lowest at which
 * the tree stands.
 */
using Popup;
using Velvet.Activities;
using Velvet.Home;
using Velvet.Popups;
using Velvet.Tests.App;
using Tree = Velvet.Activities.ChristmasPanel.ChristmasEventUtility;

namespace Velvet.Tests.Events;

public sealed class ChristmasTests : SaveTest
{
    private readonly PlayerData player;

    public ChristmasTests()
    {
        Model.Instance.Load();
        player = PlayerData.current!;
        player.match3Data.level = 20;
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
    }

    /// <summary>
    /// The winter reaches over the new year, from the start of 1 October to the end of 14 January.
    /// The date alone is not enough: at level 19 there is no tree even on 24 December.
    /// </summary>
    [Theory]
    [InlineData("2026-09-30T23:59:59", 20, false)]
    [InlineData("2026-10-01T00:00:00", 20, true)]
    [InlineData("2026-12-24T12:00:00", 19, false)]
    [InlineData("2027-01-14T23:59:00", 20, true)]
    [InlineData("2027-01-15T00:00:01", 20, false)]
    [InlineData("2027-02-20T12:00:00", 20, false)]
    public void TheTreeStandsInWinter(string now, int level, bool isThere)
    {
        WallClock.Set(DateTime.Parse(now, System.Globalization.CultureInfo.InvariantCulture));
        player.match3Data.level = level;
        Assert.Equal(isThere, Tree.Available());
    }

    /// <summary>Wins (W), losses (L), visits at home (H) that see the parcel, and the end of the winter (E): coins, bombs and hammers come once each.</summary>
    [Theory]
    [InlineData("WWH", 200, 0, 0, 2)]
    [InlineData("WWHHWWH", 200, 1, 0, 4)]
    [InlineData("WWHWWHWWHW", 200, 1, 1, 1)]
    [InlineData("WWWWWWW", 200, 1, 1, 1)]
    [InlineData("WWWLH", 200, 0, 0, 0)]
    [InlineData("WLWLH", 0, 0, 0, 0)]
    [InlineData("WWEWW", 200, 0, 0, 2)]
    public void EverySecondWinInARowPaysOnceSeenOrNot(string evening, int coins, int bombs, int hammers, int streak)
    {
        int[] Belongings() =>
        [
            player.cointCount,
            player.match3Data.GetHeadStartBoosterCount(Match3.HeadStartBoosterType.Bomb),
            player.match3Data.GetIngameBoosterCount(BoosterType.Hammer),
        ];
        var before = Belongings();
        // In "WWWWWWW" wins 2, 4 and 6 earn coins, a bomb and a hammer without a single visit, and
        // the seventh begins a new round with a streak of 1. In "WWWLH" the loss ends the streak
        // but not the coins. After E wins no longer count, so "WWEWW" stays at 2.
        foreach (var moment in evening)
        {
            if (moment == 'W') Tree.CountWin(player);
            else if (moment == 'L') Tree.CountLoss(player);
            else if (moment == 'E') WallClock.Set(new(2027, 1, 20));
            else Tree.Claim(1);
        }
        Assert.Equal([coins, bombs, hammers], Belongings().Zip(before, static (now, then) => now - then));
        Assert.Equal(streak, player.WinStreakCount);
    }

    [Fact]
    public void ALostStreakLeavesWhatItHadEarned()
    {
        for (var wins = 0; wins < 2; wins++) Tree.CountWin(player);
        Tree.CountLoss(player);
        Assert.True(Endings.Tell());
        Assert.Equal(PlayerData.FirstCoins + 200, player.cointCount);
    }

    [Fact]
    public void TheParcelIsShownOnceAndWithNothingToShowThePopupCloses()
    {
        for (var i = 0; i < 2; i++) Tree.CountWin(player);
        var popup = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupChristmasReward).Open<PopupChristmasReward>()!;
        // Too early: the popup is still opening, so this call must pay nothing.
        popup.PlayCollectItems();
        Assert.Equal(PlayerData.FirstCoins, player.cointCount);
        Steps(300);
        // Two calls, as from a double touch, and the coins come only once.
        for (var i = 0; i < 2; i++) popup.PlayCollectItems();
        Assert.Equal((PlayerData.FirstCoins + 200, 2), (player.cointCount, player.WinStreakCount));
        Steps(120);
        // Nothing waits any more, so this popup has to close by itself.
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupChristmasReward).Open();
        Steps(120);
        Assert.Empty(World.All<PopupChristmasReward>());
    }

    /// <summary>Also when the greeting was missed.</summary>
    [Theory]
    [InlineData(1, typeof(PopupChristmasEvent))]
    [InlineData(2, typeof(PopupChristmasReward))]
    [InlineData(3, typeof(PopupChristmasReward))]
    public void TheButtonOfTheTreeLeadsToAParcelThatWaits(int wins, Type popup)
    {
        // One win earns nothing yet, so the button opens the greeting. The parcel of the second
        // win still waits after a third.
        for (var i = 0; i < wins; i++) Tree.CountWin(player);
        Assert.IsType(popup, HomeEvent.All.Single(static row => row.Popup is PopupType.PopupChristmasEvent).Open());
    }

    [Fact]
    public void TheTreeIsPutAwayWhenTheWinterEndsBeforeTheEyesOfThePlayer()
    {
        // Five seconds before the end. The popup is still there after 120 steps, and the 420 that
        // follow carry the clock past midnight.
        WallClock.Set(new(2027, 1, 14, 23, 59, 55), 1);
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupChristmasEvent).Open();
        Steps(120);
        Assert.Single(World.All<PopupChristmasEvent>());
        Steps(420);
        Assert.Empty(World.All<PopupChristmasEvent>());
    }
}
