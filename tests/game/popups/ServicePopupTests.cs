/*
 * Checks popups that depend on something outside the game or on both kinds of board: waiting for a
 * network, buying hammers and thanking for a visit to a page. The constructor loads the saved
 * model, and Player then reads the current data anew each time. Open gives a popup 40 steps to
 * come in, so later step counts start from there.
 */
using System.IO;
using System.Threading;
using Popup;
using Velvet.Popups;
using Velvet.Sessions;
using Velvet.Shop;
using Velvet.Tests.App;

namespace Velvet.Tests.Popups;

public sealed class ServicePopupTests : SaveTest
{
    public ServicePopupTests()
    {
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        Model.Instance.Load();
    }

    private static PlayerData Player => PlayerData.current!;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoWaitsForANetworkCanGoAndNeedNotWaitLonger(bool comesBack)
    {
        Network.Pretend(Reach.None);
        var popup = Open<PopupNoConnection>(PopupType.PopupNoConnection);
        Steps(120);
        // Waiting alone does not close the popup; only the network or the player does.
        Assert.True(popup != null);
        if (comesBack) Network.Pretend(Reach.Local);
        else popup!.StopAndClose();
        Steps(60);
        Assert.True(popup == null);
    }

    [Fact]
    public void AHammerGoesToTheBoardThatAsked()
    {
        GameManager_N.Instance!.InitUser();
        var user = UserModel.Current!;
        var (hammers, props) = (Player.match3Data.GetIngameBoosterCount(BoosterType.Hammer), user.GetProp(PropsType.Spoon, correct: true));
        // The purchase without a kind gives 5 hammers to the match-three board, and the two with
        // Spoon give 5 each to the house. The gems are filled up for each round, because one
        // purchase takes the whole 100.
        foreach (var prop in new[] { PropsType.None, PropsType.Spoon, PropsType.Spoon })
        {
            Player.gemCount = 100;
            PopupBuyMagicWand.Offer(prop);
            Steps(40);
            World.First<PopupBuyMagicWand>()!.Buy();
            Assert.Equal(0, Player.gemCount);
            // The old popup has to be gone before the next round, which looks for the first one in
            // the world.
            PopupSystem.Instance!.CloseAllPopupsImmediately();
            Steps(2);
        }
        Assert.Equal((hammers + 5, props + 10), (Player.match3Data.GetIngameBoosterCount(BoosterType.Hammer), user.GetProp(PropsType.Spoon, correct: true)));
    }

    [Fact]
    public void NobodyIsThankedForAPageThatDoesNotOpen()
    {
        Settings.Set("socialPage", "");
        var popup = Open<PopupLikeFb>(PopupType.PopupLikeFb);
        // The window loses and regains focus before the button is pressed; such a return must not
        // pass for a visit to the page.
        World.SetFocus(false);
        World.SetFocus(true);
        popup.ButtonPress();
        Steps(120);
        Assert.Equal((PlayerData.FirstCoins, false), (Player.cointCount, Player.fbLiked));
    }

    /// <summary>The system's opener gives up the first time, and the second time it shows the page.</summary>
    [Fact]
    public void WhoTriesAgainIsThankedForThePageThatOpens()
    {
        if (!OperatingSystem.IsLinux()) return;
        var (folder, path) = (Directory.CreateTempSubdirectory("velvet-opener-").FullName, Environment.GetEnvironmentVariable("PATH"));
        var opener = Path.Combine(folder, "xdg-open");
        // The first run can make the directory and so exits with 3. The second finds it there,
        // mkdir fails, and the script exits with 0.
        File.WriteAllText(opener, $"#!/bin/sh\nmkdir '{folder}/tried' && exit 3\nexit 0\n");
        File.SetUnixFileMode(opener, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        // The folder comes first in the path, so this script is found before the system's own.
        Environment.SetEnvironmentVariable("PATH", $"{folder}:{path}");
        Settings.Set("socialPage", "https://page.example");
        var popup = Open<PopupLikeFb>(PopupType.PopupLikeFb);
        popup.ButtonPress();
        Steps(50);
        // However long the opener takes, the seconds of the game stand still.
        Clock.TimeScale = 0;
        // Waits for the script in real time, 20 seconds at most, and steps the world meanwhile so
        // that it can notice the result.
        SpinWait.SpinUntil(static () => { World.Step(); return PopupUtility.IsTelling; }, TimeSpan.FromSeconds(20));
        Clock.TimeScale = 1;
        popup.ButtonPress();
        Steps(40);
        // The thanks come neither at once nor for the first try: after 40 steps there are none,
        // after 70 the coins are paid.
        Assert.False(Player.fbLiked);
        Steps(30);
        Assert.Equal((PlayerData.FirstCoins + SocialPopup.Coins, true), (Player.cointCount, Player.fbLiked));
        // The path belongs to the whole process, so it is put back for the tests that follow.
        Environment.SetEnvironmentVariable("PATH", path);
        Directory.Delete(folder, recursive: true);
    }

    private static T Open<T>(PopupType type) where T : PopupBase
    {
        var popup = PopupSystem.GetOpenBuilder().SetType(type).Open<T>()!;
        Steps(40);
        return popup;
    }
}
