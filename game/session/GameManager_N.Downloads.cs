using System.Collections;
using Velvet.Assets;

namespace Velvet.Sessions;

/// <summary>
/// Says whether parts of the game may be downloaded now: always over the player's own network, over mobile data only if the player allows it.
/// </summary>
public sealed partial class GameManager_N
{
    /// <summary>Seconds until a service that does not answer is asked again.</summary>
    private const float RetryDelay = 5;

    private bool canDownloadAtCarrierData;
    private bool hasDownloadSmallNecessaryAssetBundle;
    private Routine? retry;

    public bool CanDownloadAtCarrierData
    {
        get => canDownloadAtCarrierData;
        set
        {
            canDownloadAtCarrierData = value;
            UpdateDownloadResourceStatus();
        }
    }

    /// <summary>What the home map needs at its start is there; until then nothing holds downloads up.</summary>
    public bool HasDownloadSmallNecessaryAssetBundle
    {
        get => hasDownloadSmallNecessaryAssetBundle;
        set
        {
            hasDownloadSmallNecessaryAssetBundle = value;
            UpdateDownloadResourceStatus();
        }
    }

    private static string DownloadServer => Settings.Has("assetServer") ? Settings.Get("assetServer")! : "";

    private bool MayDownload =>
        !hasDownloadSmallNecessaryAssetBundle
        || NetworkStatus.IsConnectivity && (canDownloadAtCarrierData || NetworkStatus.Instance is { ConnectType: NetworkStatusConnectType.Wifi });

    private void FollowDownloads()
    {
        NetworkStatus.Instance?.UpdateConnectType();
        Network.Changed += static _ => NetworkStatus.Instance?.UpdateConnectType();
        EventManager.RegisterEvent(NetworkStatus.ConnectivityChange, UpdateDownloadResourceStatus);
        EventManager.RegisterEvent(NetworkStatus.ConnectTypeChange, UpdateDownloadResourceStatus);
        EventManager.RegisterEvent<bool>(AssetBundleManager.DownloadMissingAssetsStart, _ => UpdateDownloadResourceStatus());
        EventManager.RegisterEvent<AssetDownloader.ErrorType>(AssetBundleManager.DownloadMissingAssetsFailed, OnDownloadFailed);
    }

    private void UpdateDownloadResourceStatus()
    {
        if (!isLaunched || AssetBundleManager.Instance is not { } bundles) return;
        if (MayDownload) bundles.StartDownloadMissingAssets(onlyUserSpecified: true);
        else bundles.StopDownloadMissingAssets(excludeUserSpecified: false);
        EventManager.ExecuteEvent(ResourceDownloadStatusChange);
    }

    /// <summary>A silent service is asked again after a while. With a full disk only the player can help.</summary>
    private void OnDownloadFailed(AssetDownloader.ErrorType error)
    {
        if (error != AssetDownloader.ErrorType.Network) return;
        StopRoutine(retry);
        retry = StartRoutine(TryDownloadsAgain());
    }

    private IEnumerator TryDownloadsAgain()
    {
        yield return Wait.RealSeconds(RetryDelay);
        UpdateDownloadResourceStatus();
    }
}
