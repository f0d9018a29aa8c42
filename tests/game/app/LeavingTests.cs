/*
 * Checks that progress survives quitting, that play time follows the window's focus, and that a
 * failed save is reported. The constructor loads a small start scene, then the saved model, and
 * then sets up the user. Tests of what was kept restart and load again, so that they read the disk
 * and not memory. Saves are made to fail by a folder in the place of the new file, and work again
 * once it is deleted.
 */
using System.IO;
using Popup;
using Velvet.Activities;
using Velvet.App;
using Velvet.Popups;
using Velvet.Sessions;

namespace Velvet.Tests.App;

/// <summary>What is kept when the game goes to the background or ends.</summary>
public sealed class LeavingTests : SaveTest
{
    /// <summary>
    /// Steps in one second of game time.
    /// </summary>
    private const int Second = 60;

    public LeavingTests()
    {
        Scenes.Register(LoadSceneUtility.DressupScene, static () => { });
        Scenes.Register(LoadSceneUtility.StartScene, static () => _ = new SceneObject { new SerializeEventHandler(), new LoadSceneManager() });
        Scenes.Load(LoadSceneUtility.StartScene);
        Steps(2);
        Model.Instance.Load();
        GameManager_N.Instance!.InitUser();
    }

    /// <summary>Time is played in every scene.</summary>
    [Theory]
    [InlineData(LoadSceneUtility.DressupScene)]
    [InlineData(LoadSceneUtility.StoryScene)]
    [InlineData(LoadSceneUtility.MiniGameScene)]
    public void TimePlayedIsKeptWhereverTheWindowIsClosed(string scene)
    {
        // An empty scene is enough, since only the time and the saving on quitting matter here.
        Scenes.Register(scene, static () => { });
        _ = RewardOnlineBonusUtility.Online;
        PlayerData.current!.start = 517;
        Scenes.Load(scene);
        Steps(2);
        GameManager_N.QuitGame();
        Steps(2);
        Restart();
        Model.Instance.Load();
        // A second of tolerance, because time goes on counting during the steps between setting
        // the value and quitting.
        Assert.Equal(517, RewardOnlineBonusUtility.Online, 1f);
        Assert.True(File.Exists(Folders.PlayerData + "/user.db"));
    }

    [Fact]
    public void TheButtonThatSavesSavesAndSaysSo()
    {
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        var settings = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupSetting).Open<PopupSetting>()!;
        PlayerData.current!.cointCount = 517;
        var obstacle = Directory.CreateDirectory(PlayerData.GetFilePath() + ".new");
        settings.SaveProgress();
        // The folder blocks the save, so the warning must appear and the message of success must
        // not.
        Assert.Equal((true, false), (Told is not null, World.First<PopupLiteMessage>() is not null));
        Told!.PlayOn();
        Steps(Second);
        // It may have come over something that has no other way on.
        Assert.True(PopupSystem.Instance!.IsOnTop(settings));
        obstacle.Delete();
        settings.SaveProgress();
        Assert.NotNull(World.First<PopupLiteMessage>());
        Restart();
        Model.Instance.Load();
        Assert.Equal(517, PlayerData.current!.cointCount);
    }

    [Fact]
    public void PlayTimeCountsOnceAndStandsStillInTheBackground()
    {
        var game = GameManager_N.Instance!;
        WallClock.Set(Noon.AddMinutes(10));
        World.SetFocus(false);
        var counted = game.CurrSceneTimeCount;
        WallClock.Set(Noon.AddMinutes(30));
        Assert.Equal(counted, game.CurrSceneTimeCount);
        World.SetFocus(true);
        World.SetFocus(false);
        // The scene's count stays at 600 s, the ten minutes before focus was first lost, while
        // durationPlay comes to 1800 s, as much as the whole half hour. Focus returns and goes
        // again with no time between, which must add nothing.
        Assert.Equal((600, 1800), ((int)counted, (int)PlayerData.current!.durationPlay));
    }

    [Fact]
    public void QuittingTellsOthersFirst()
    {
        var order = "";
        EventManager.RegisterEvent("Application_Will_Quit", () => order += "will quit, ");
        EventManager.RegisterEvent(GameManager_N.EVENT_ON_PREPARE_QUIT_GAME, () => order += "prepare");
        GameManager_N.QuitGame();
        Steps(1);
        // Both handlers append to one string, so the order counts as well as the number of calls.
        Assert.Equal("will quit, prepare", order);
    }

    /// <summary>A folder that stands where the new file would be written makes each save fail.</summary>
    [Fact]
    public void WhoCannotBeSavedHearsItOnceAndIsAskedBeforeLeaving()
    {
        Scenes.Load(LoadSceneUtility.DressupScene);
        Steps(2);
        var obstacle = Directory.CreateDirectory(PlayerData.GetFilePath() + ".new");
        Save();
        Told!.PlayOn();
        Steps(Second);
        Save();
        // The second failure opens no popup, but the sign named "Not saved" is still in the world.
        Assert.Null(Told);
        Assert.NotNull(World.Find("Not saved"));

        GameManager_N.QuitGame();
        Steps(Second);
        // Quitting saves first; as that fails, the game stays open and the popup returns, now in
        // its form for leaving.
        Assert.Equal((false, true), (World.HasQuit, Told!.IsLeaving));
        Told.TryAgain();
        Steps(Second);
        // The folder is still in the way, so trying again by hand fails too and must not let the
        // game quit.
        Assert.False(World.HasQuit);
        obstacle.Delete();
        // It is tried again every few seconds.
        Until(static () => World.HasQuit);
    }

    private static PopupNotSaved? Told => World.First<PopupNotSaved>();

    /// <summary>
    /// Expects the save to fail, so the obstacle must be in place before the call; the steps give
    /// the warning time to appear.
    /// </summary>
    private static void Save()
    {
        Assert.False(PlayerFiles.Save());
        Steps(Second);
    }
}
