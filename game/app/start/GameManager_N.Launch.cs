using Velvet.Activities;
using Velvet.App;
using Velvet.Assets;

namespace Velvet.Sessions;

/// <summary>The start of the home map's side: bundles, tables, and then what leans on them.</summary>
public sealed partial class GameManager_N
{
    /// <summary>All tables, the player's file, the quests and the activities.</summary>
    internal static int LaunchSteps => GameConfig.TableCount + 3;

    public void Launch()
    {
        if (!isLaunched) AssetBundleManager.Instance?.Init(GameConfig.AB_DEFAULT_POLICY, GameConfig.CurrABPolicy(), DownloadServer, "", LoadTables);
    }

    private void LoadTables(int code)
    {
        if (code != 0)
        {
            JxDebug.LogError("[GameManager]Launch: AssetBundleManager.Init Failed! code = " + code);
            LaunchFailure.Handle(code, Launch);
            return;
        }
        AssetBundleManager.Instance?.maxAssetDownloaders = 1;
        if (GameConfig.Instance is not { } tables) return;
        tables.LoadComplete.Add(FinishLaunch);
        tables.Load();
    }

    private void FinishLaunch()
    {
        GameConfig.Instance?.LoadComplete.Remove(FinishLaunch);
        SoundManager_N.InitInstance();
        StartSteps.Run("user.db", InitUser);
        // What a day asks for depends on what both records still lack.
        StartSteps.Run("quests", QuestUtility.Start);
        StartSteps.Run("activity_conf.db", static () => ActivityManager.Instance?.OnGameInited());
        isLaunched = true;
        LaunchComplete.Call();
        UpdateDownloadResourceStatus();
    }
}
