using Popup;
using Velvet.Activities;

namespace Velvet.Sessions;

/// <summary>The ways between the home and the levels, and out of the game.</summary>
public sealed partial class GameManager_N
{
    private readonly SceneTimer sceneTimer = new();

    /// <summary>False once the game is on its way out.</summary>
    public static bool GameIsActive { get; private set; } = true;

    static GameManager_N() => World.OnReset(static () => (GameIsActive, IsCheat) = (true, false));

    /// <summary>Seconds in the current scene, without those in the background.</summary>
    public long CurrSceneTimeCount => sceneTimer.Seconds;

    /// <summary>How often the player has come home.</summary>
    public ulong intoMapCount { get; private set; }

    /// <summary>The level that is entered begins with more moves.</summary>
    public bool ExtraMoves { get; private set; }

    /// <summary>Back to where the player has come from.</summary>
    public void GotoMapScene()
    {
        intoMapCount++;
        ChangeScene(SceneType.DressupScene, LoadSceneUtility.HomeSceneName);
    }

    /// <summary>The one way into levels of the third board: it sees to their record, their boards and what has to lie ready for them.</summary>
    public void GotoLevelScene(int level, bool extraMoves)
    {
        ExtraMoves = extraMoves;
        CurrLevelStatus = GetLevelStatus(level);
        LevelOrder.Ask(level);
        ActivityManager.Instance?.OnLevelStart();
        ChangeScene(SceneType.LevelScene, LoadSceneUtility.LoadingScene);
    }

    /// <summary>The player's record of a main or bonus level, or of one of an activity; any other level gets a new one.</summary>
    public LevelStatus? GetLevelStatus(int level)
    {
        if (User is not { } user) return null;
        user.LevelStatus.Follow();
        if (user.LevelStatus.Level == level) return user.LevelStatus;
        if (BonusDataManager.Instance.BonusLevelStatus is { } bonus && bonus.Level == level) return bonus;
        return ActivityManager.Instance?.GetLevelStatus(level) ?? new(user, level, LevelGroupType.Other);
    }

    /// <summary>Whether the level begins with more moves; they are given once.</summary>
    public bool TakeExtraMoves()
    {
        var given = ExtraMoves;
        ExtraMoves = false;
        return given;
    }

    public static void QuitGame()
    {
        GameIsActive = false;
        EventManager.ExecuteEvent("Application_Will_Quit");
        World.RequestQuit();
    }

    private void ChangeScene(SceneType type, string sceneName)
    {
        LastSceneType = CurrSceneType;
        sceneTimer.Restart();
        SaveData();
        LoadSceneUtility.LoadScene(sceneName, preLoadAction: () =>
        {
            PopupSystem.Instance?.CloseAllPopupsImmediately();
            if (type != SceneType.LevelScene) return;
            // The counters of the map would lie over those of the level; each map brings its own.
            World.Destroy(UserInfo.Current?.Owner);
            UIManager_N.Instance?.ResetUIHierarchy();
        });
    }
}
