/*
 * Checks the slot machine: what a result pays, that a spin is paid and credited at once, and that
 * further input cannot pay twice. One test presses the popup's buttons by direct calls, while two
 * send taps to the screen through OpenForTouches. Steps moves the game on between actions, so the
 * step counts have to leave time for the reels and the popups.
 */
using Popup;
using Velvet.Activities;
using Velvet.Popups;
using Velvet.Tests.App;

namespace Velvet.Tests.Events;

public sealed class SlotsTests : SaveTest
{
    /// <summary>
    /// The first number is the prize and the rest are the reels. Symbol 5 pays 100 for each reel
    /// that shows it, so 5, 5, 2 gives 200. Another symbol pays only when all three are alike.
    /// </summary>
    [Theory]
    [InlineData(5000, 0, 0, 0)]
    [InlineData(200, 5, 5, 2)]
    [InlineData(100, 5, 1, 3)]
    [InlineData(300, 5, 5, 5)]
    [InlineData(0, 1, 1, 2)]
    public void ThreeAlikePayAndLipsticksAlways(int coins, params int[] results) => Assert.Equal(coins, SlotsUtility.PrizeOf(results));

    [Fact]
    public void TheReelsStopAtWhatWasPaidWhenTheyBegan()
    {
        Model.Instance.Load();
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        var player = PlayerData.current!;
        var popup = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupSlotMachine).Open<PopupSlotsMachine>()!;
        Steps(30);
        for (var spin = 0; spin < 8; spin++)
        {
            player.gemCount = popup.spinGemCost;
            var before = player.cointCount;
            popup.ButtonSpinGem();
            // The win is credited as the reels begin, so it can be read before they have moved.
            var won = player.cointCount - before;
            // Refills the gems, so that a second spin would be affordable and is refused only
            // because the reels run.
            player.gemCount = popup.spinGemCost;
            popup.ButtonSpinGem();
            popup.GoBack();
            Steps(320);
            Assert.Equal((popup.spinGemCost, before + won), (player.gemCount, player.cointCount));
            Assert.Equal(won, SlotsUtility.PrizeOf([.. popup.items.Select(static reel => reel.Reslut)]));
            Steps(200);
            // SingleOrDefault gives null after a loss and throws if more than one reward has
            // opened.
            var gift = World.All<PopupReward>().SingleOrDefault();
            Assert.Equal(won > 0, gift is not null);
            gift?.PlayCollectItems();
            Steps(100);
        }
        // Sixteen presses, but only the eight real spins are counted.
        Assert.Equal(8, player.PlaySlotsNumber);
        popup.GoBack();
        Steps(15);
        Assert.Empty(World.All<PopupSlotsMachine>());
    }

    [Fact]
    public void WhoHasTakenAPrizeSpinsAgainWithoutAPause()
    {
        var popup = OpenForTouches();
        PopupReward.Open(CurrentPopupBehaviour.KeepShowing, [(RewardType.CurrencyCoin, 10)]);
        // The first touch comes too early for the prize, and the second takes it.
        for (var tap = 0; tap < 2; tap++)
        {
            Steps(65);
            Tap(new(Screen.Width / 2, Screen.Height / 2));
        }
        Steps(65);
        Tap(ScreenPlace.InPixels(popup.BtnSpin.Rect).Center);
        Steps(15);
        // Exactly one spin is paid: the first two taps went to the reward, and the third reached
        // the button without waiting longer.
        Assert.Equal(100 - popup.spinGemCost, PlayerData.current!.gemCount);
    }

    /// <summary>The player wins here, and one of the taps takes the prize.</summary>
    [Fact]
    public void WhoTapsOnWhileTheReelsRunPaysOnce()
    {
        World.Begin(1);
        var popup = OpenForTouches();
        var coins = PlayerData.current!.cointCount;
        for (var tap = 0; tap < 80; tap++)
        {
            Tap(ScreenPlace.InPixels(popup.BtnSpin.Rect).Center);
            Steps(15);
        }
        Assert.Equal(100 - popup.spinGemCost, PlayerData.current.gemCount);
        Assert.True(PlayerData.current.cointCount > coins);
    }

    /// <summary>
    /// Loads the player before setting the gems, as loading could replace them. The EventSystem has
    /// to exist for taps, and the steps let the popup finish opening.
    /// </summary>
    private static PopupSlotsMachine OpenForTouches()
    {
        Model.Instance.Load();
        PlayerData.current!.gemCount = 100;
        _ = new SceneObject("Events") { new EventSystem() };
        var popup = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupSlotMachine).Open<PopupSlotsMachine>()!;
        Steps(90);
        return popup;
    }
}
