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

    /// <summary>Not every board has orange and purple.</summary>
    [Theory, InlineData(ColorType.ORANGE), InlineData(ColorType.PURPLE), InlineData(ColorType.GREEN)]
    public void AnEventOfAnOlderGameGetsAColourOfAllBoardsAndKeepsItsCount(ColorType color)
    {
        (player.collectorData.colorType, player.collectorData.itemCount) = (color, 341);
        Model.Instance.Save();
        Restart();
        Model.Instance.Load();
        var data = PlayerData.current!.collectorData;
        Assert.Equal(341, data.itemCount);
        Assert.InRange(data.colorType, ColorType.RED, ColorType.BLUE);
        if (color is ColorType.GREEN) Assert.Equal(color, data.colorType);
    }

    /// <summary>
    /// What was won comes in with the popup, opens two presents, and each of them is paid once, also in the file.
    /// The button at home tells of the one that is left.
    /// </summary>
    [Fact]
    public void WhatWasGatheredOpensPresentsThatPayOnce()
    {
        var popup = OpenWith(160);
        popup.OnCollectorPackClaim(0);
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

    /// <summary>Nobody has to wait for the gold: a touch brings it at once, and the back key closes the popup, too.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void ATouchBringsAtOnceWhatWasGathered(bool isLeft)
    {
        var popup = OpenWith(160);
        if (isLeft) popup.GoBack();
        else Pointer.Push(new(InputKind.Down, new(Screen.Width / 2, 20)));
        Steps(2);
        Assert.Equal((true, 160), (popup.canClick, player.collectorData.claimedItemCount));
        Steps(60);
        Assert.Equal(!isLeft, PopupSystem.Instance!.IsShowingPopup());
        if (isLeft) return;
        popup.OnCollectorPackClaim(1);
        Assert.Equal([1], player.collectorData.claimedPacks);
    }

    /// <summary>It still goes to the first present by itself then.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void TheListFollowsWhoMovesItAtOnce(bool isTurned)
    {
        new SceneObject("Events") { new EventSystem() };
        var list = OpenWith(160).View;
        var hand = ScreenPlace.InPixels(list.Rect).Center;
        InputEvent[] pulled = [new(InputKind.Down, hand), new(InputKind.Move, hand + new Vector2(0, 60)), new(InputKind.Move, hand + new Vector2(0, 400))];
        foreach (var move in isTurned ? [new(InputKind.Move, hand), new(InputKind.Wheel, new(0, -3))] : pulled)
        {
            Pointer.Push(move);
            Steps(2);
        }
        Steps(60);
        Assert.InRange(list.Position.Y, 0, 0.95f);
    }

    /// <summary>Its presents are over, whether it ends before the player's eyes or while the computer sleeps through the pause after it.</summary>
    [Theory, InlineData(1), InlineData(40)]
    public void ThePopupGoesWithItsEvent(int minutes)
    {
        OpenWith(160);
        Steps(500);
        WallClock.Set(WallClock.Now + (DateTimeUtility.Get(player.collectorData.collectorExpiredTime).AddMinutes(minutes) - WallClock.UtcNow));
        Steps(300);
        Assert.False(PopupSystem.Instance!.IsShowingPopup() || CollectorUtility.Available() && player.collectorData.itemCount > 0);
    }

    [Fact]
    public void WhatWasGatheredGrowsBeforeItFlies()
    {
        var piece = OpenWith(160).collectorItem;
        Until(() => piece.Item.Active);
        Assert.InRange(piece.Rect.LocalScale.X, 0, 0.5f);
    }

    /// <summary>Its card is there, and what was gathered has not come in yet.</summary>
    private PopupCollector OpenWith(int gathered)
    {
        player.collectorData.itemCountTmp = gathered;
        player.collectorData.ApplyItemCount();
        CollectorUtility.GetRemainingTimeInSeconds();
        var popup = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupCollector).Open<PopupCollector>()!;
        Steps(60);
        return popup;
    }
}
