using Velvet.Assets;
using Velvet.Foundation;
using VelvetEngine;

namespace Velvet.App;

/// <summary>The start: what has to be there before anything can be played.</summary>
public sealed partial class GameManager_N
{
    private const string DefaultPolicy = "d";

    public bool isLaunched { get; private set; }

    /// <summary>Told once, when the game can begin.</summary>
    public Handlers LaunchComplete { get; } = [];

    /// <summary>Reads what the asset bundles hold. Without that the start ends with a message to the player.</summary>
    public void Launch()
    {
        if (!isLaunched) AssetBundleManager.Instance?.Init(DefaultPolicy, DefaultPolicy, "", "", GoOn);
    }

    private void GoOn(int code)
    {
        if (code != 0)
        {
            JxDebug.LogError("[GameManager]Launch: AssetBundleManager.Init Failed! code = " + code);
            LaunchFailure.Show(code);
            return;
        }
        isLaunched = true;
        LaunchComplete.Call();
    }
}
