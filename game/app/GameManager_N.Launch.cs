using Velvet.Assets;
using Velvet.Foundation;
using VelvetEngine;

namespace Velvet.App;

/// <summary>The start of the home map's side: bundles, tables, and then what leans on them.</summary>
public sealed partial class GameManager_N
{
    public bool isLaunched { get; private set; }

    /// <summary>Told once, when the game can begin.</summary>
    public Handlers LaunchComplete { get; } = [];

    public void Launch()
    {
        if (!isLaunched) AssetBundleManager.Instance?.Init(GameConfig.AB_DEFAULT_POLICY, GameConfig.CurrABPolicy(), "", "", GoOn);
    }

    private void GoOn(int code)
    {
        if (code != 0)
        {
            JxDebug.LogError("[GameManager]Launch: AssetBundleManager.Init Failed! code = " + code);
            LaunchFailure.Handle(code, Launch);
            return;
        }
        isLaunched = true;
        LaunchComplete.Call();
    }
}
