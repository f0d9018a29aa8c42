using System.Collections;
using Velvet.Assets;
using Velvet.Sessions;

namespace Velvet.App;

/// <summary>Starts the side of the home map, and fills the pools that the map takes its things from.</summary>
public sealed class Launcher_N : Component
{
    static Launcher_N() => World.OnReset(static () => active = false);

    /// <summary>The home can be shown.</summary>
    public static bool active { get; private set; }

    protected override void OnFirstFrame()
    {
        if (GameManager_N.Instance is not { } game) return;
        if (game.isLaunched)
        {
            active = true;
            return;
        }
        game.LaunchComplete.Add(OnLaunched);
        game.Launch();
    }

    private void OnLaunched()
    {
        if (GameManager_N.Instance is not { } game) return;
        game.LaunchComplete.Remove(OnLaunched);
        game.HasDownloadSmallNecessaryAssetBundle = true;
        StartRoutine(FillPools());
    }

    private static IEnumerator FillPools()
    {
        if (SceneObjectPoolManager.instance is { } pools)
        {
            pools.OnSceneLoad(PoolPlace.Map, null);
            yield return Wait.Until(() => pools.preloadProgress == 1);
        }
        active = true;
    }
}
