/*
 * Plays the beach event from the invitation on the map through one won level to its closing a week
 * later. GoToMap prepares a far advanced player and starts the map, and the test then works
 * through the real screens. Each action waits with Until for the state it needs, because scenes,
 * films and windows take their time to appear.
 */
using Velvet.Activities;
using Velvet.Assets;
using Velvet.GridCore;
using Velvet.HomeMap;
using Velvet.Sessions;

namespace Velvet.Tests;

/// <summary>The beach party from its opening to its end, with a real level in between.</summary>
public sealed class BeachTests : WithoutWindow
{
    private static readonly DateTime FirstDay = new(2026, 8, 1, 12, 0, 0);

    /// <summary>
    /// Read anew from the current controller at each use, so it needs one to exist.
    /// </summary>
    private static BeachActivityUserModel Progress => BeachActivityController.Current!.Progress;

    [Fact]
    public void ItOpensIsPlayedAndCloses()
    {
        GoToMap();
        // The host tells of it, and invites.
        Until(static () => BeachActivityMainUI.instance?.IsShowingOrHiding() is false);
        Assert.True(Progress.isOpenCutsceneFinished);
        BeachActivityMainUI.instance!.OnOkBtnClocked();
        Until(static () => BeachScreen.Current is not null && MapShow.Current is { IsPlaying: true });
        Until(static () => Progress.isBeachSceneOpenCutsceneFinished);

        Until(static () =>
        {
            // Called again at each check until the start window exists, so the test need not know
            // when the screen begins to accept it.
            BeachScreen.Current!.Play();
            return World.First<LevelStart>() is not null;
        });
        Assert.Equal((110001, Texts.Of("beach.level", "1-1")), (LevelStart.LevelId, World.First<LevelStart>()!.Title.Label.Text));
        World.First<LevelStart>()!.OnPlay();
        // What the road has not taught yet is shown by a film, which has to be looked at for a moment.
        Until(static () => World.First<ObstaclesIntroducePanel>() is { Film.IsPrepared: true, Continue.CanBeUsed: true });
        Assert.Equal((110001, LevelPlayStep.Start), (Progress.lastLevelShowVideoTutorial, LevelController.current!.PlayStep));
        World.First<ObstaclesIntroducePanel>()!.Close();
        Until(static () => LevelController.current is { PlayStep: LevelPlayStep.Playing } level && level.IsOperatable());
        // The ordinary stamina still has the 5 from GoToMap, so entering a beach level has not
        // spent it.
        Assert.Equal((3, 5), (Progress.energyLeft, PlayerData.current!.stamina.count));
        LevelController.current!.CheatShowJammingWin();
        Until(static () => World.First<PopupGameWin>()?.ContinueGroup.BlocksTouches is true);
        World.First<PopupGameWin>()!.OnPressContinue();
        Until(static () => BeachScreen.Current is not null && Progress.lastLevelWinCutsceneIndex == 0);
        // The win counts for the beach alone: the level on the ordinary road stays at 150.
        Assert.Equal((1, 3, 150), (Progress.winCount, Progress.energyLeft, PlayerData.current.match3Data.level));

        WallClock.Set(FirstDay.AddDays(7));
        Until(static () => World.First<Alert>()?.IsShowingOrHiding() is false);
        World.First<Alert>()!.onBtEnsure();
        Until(static () => MapScreen.Current is not null && MapShow.Current is { IsPlaying: true });
        // Also satisfied when there is no controller any more, since only an unfinished closing
        // scene keeps it waiting.
        Until(static () => BeachActivityController.Current is not { Progress.isCloseCutsceneFinished: false });
    }

    /// <summary>
    /// The order matters: the clock is set before the model loads, the player's values are changed
    /// after it, and the configuration is loaded before the user is set up from it.
    /// </summary>
    private static void GoToMap()
    {
        Begin();
        WallClock.Set(FirstDay, 1);
        Model.Instance.Load();
        var player = PlayerData.current!;
        (player.mainLevel, player.match3Data.level, player.stamina.count) = (150, 150, 5);
        AssetBundleManager.Instance!.Init(GameConfig.AB_DEFAULT_POLICY, GameConfig.AB_DEFAULT_POLICY, "", "", null);
        GameConfig.Instance!.LoadAtOnce();
        GameManager_N.Instance!.InitUser();
        var user = UserModel.Current!;
        // Finishes every task of the house without raising events, and the next line marks the
        // lessons as done, so that neither comes between the test and the beach.
        foreach (var id in TaskConfig.Current.items.Keys) user.GetTaskInfo(id).SetStatus(HomeMap.TaskStatus.Finish, triggerEvent: false);
        foreach (var lesson in Enumerable.Range(1, 20)) user.AddCompletedTutorialId(lesson);
        ActivityManager.Instance!.OnGameInited();
        Scenes.ComeToLife(static () => HomeScene.Begin(isMap: true));
    }
}
