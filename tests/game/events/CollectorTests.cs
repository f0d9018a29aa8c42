using Popup;
using Velvet.Home;
using Velvet.Popups;
using Velvet.Tests.App;

namespace Velvet.Tests.Events;

public sealed class CollectorTests : SaveTest
{
    private readonly PlayerData player;

    public CollectorTests()
    {
        Model.Instance.Load();
        player = PlayerData.current!;
        player.match3Data.level = 10;
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
    }

    [Theory]
    [InlineData(0, -1, 0, 0, 50)]
    [InlineData(49, -1, 0.049f, 49, 50)]
    [InlineData(50, 0, 0.05f, 0, 100)]
    [InlineData(10999, 18, 0.99997f, 1499, 1500)]
    [InlineData(11000, 19, 1, 1500, 1500)]
    [InlineData(20000, 19, 1, 1500, 1500)]
    public void TheTrackTellsHowFarThePlayerIs(int gathered, int pack, float progress, int count, int target)
    {
        var data = new PlayerCollectorData { itemCount = gathered };
        Assert.Equal((pack, count, target), (CollectorUtility.GetPackIndex(gathered), data.CountValue, data.TargetCountValue));
        Assert.Equal(progress, data.ProgressValue, 4);
    }

    [Fact]
    public void APauseFollowsTwoDaysAndThenAnotherEvent()
    {
        Assert.Equal(172800, CollectorUtility.GetRemainingTimeInSeconds());
        player.collectorData.itemCount = 60;
        var end = DateTimeUtility.Get(player.collectorData.collectorExpiredTime);
        foreach (var (minutes, left, gathered) in new[] { (-1, 60, 60), (20, 0, 60), (40, 172800, 0) })
        {
            WallClock.Set(WallClock.Now + (end.AddMinutes(minutes) - WallClock.UtcNow));
            Assert.Equal((left, gathered), (CollectorUtility.GetRemainingTimeInSeconds(), player.collectorData.itemCount));
            // In the pause nobody is called to presents that are over.
            Assert.Equal(left > 0, HomeEvent.All.First(static row => row.Popup is PopupType.PopupCollector).IsRunning(player));
        }
    }

    /// <summary>What was won comes in with the popup, opens two presents, and each of them is paid once, also in the file. The button at home tells of the one that is left.</summary>
    [Fact]
    public void WhatWasGatheredOpensPresentsThatPayOnce()
    {
        player.collectorData.itemCountTmp = 160;
        player.collectorData.ApplyItemCount();
        CollectorUtility.GetRemainingTimeInSeconds();
        var popup = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupCollector).Open<PopupCollector>()!;
        Steps(60);
        popup.OnCollectorPackClaim(0);
        popup.GoBack();
        Assert.Empty(player.collectorData.claimedPacks);
        Steps(500);
        Assert.Equal((true, 1, 160), (popup.canClick, player.collectorData.claimedPackIndex, player.collectorData.claimedItemCount));
        for (var i = 0; i < 2; i++) popup.OnCollectorPackClaim(0);
        popup.OnCollectorPackClaim(2);
        Assert.Single(World.All<PopupReward>());
        Assert.True(HomeEvent.All.Single(static row => row.Popup is PopupType.PopupCollector).IsWaiting!(player));
        Restart();
        Model.Instance.Load();
        Assert.Equal(PlayerData.FirstCoins + 100, PlayerData.current!.cointCount);
        Assert.Null(CollectorUtility.Claim(0));
    }
}
