/*
 * Shows the progress of the missing assets and switches downloads over mobile data on or off.
 * While the box is shown it listens to four events of the game and the asset manager; they lead to
 * Refresh, ShowProgress, OnFailed or OnComplete. Refresh reads the current state and closes the
 * box when nothing is missing, otherwise ShowProgress draws it. The buttons only change the
 * permission and refresh; they start no download themselves.
 */
using System.Globalization;
using JxCore;
using Velvet.Assets;
using Velvet.Sessions;

namespace Velvet.Extras;

/// <summary>Shows how much of the game is still to come, and lets the player say whether it may come over mobile data.</summary>
public sealed partial class ResourcesDownloadBox : PopupPanel
{
    /// <summary>Megabytes that count as one thing to fetch.</summary>
    public const double GROUP_SIZE = 3;

    private const double Megabyte = 1024 * 1024;

    public required SceneObject disconnectView { get; init; }
    public required SceneObject downloadInfoView { get; init; }
    public required Label downloadSize { get; init; }
    public required Label downloadCount { get; init; }
    public required ProgressBar downloadProgress { get; init; }
    public required SceneObject downloadStartButton { get; init; }
    public required SceneObject downloadPauseButton { get; init; }

    /// <summary>
    /// Bytes still missing, or 0 without an asset manager, which makes Refresh close the box.
    /// </summary>
    private static long Total => AssetBundleManager.Instance?.GetMissingAssetsBytesTotal() ?? 0;
    /// <summary>
    /// An exact fit counts as too small as well.
    /// </summary>
    private static bool IsDiskTooSmall => Total >= NativeUtil.GetFreeDiskSpace();

    public void OnStart()
    {
        if (IsDiskTooSmall) PopupPanelManager.Show<NotEnoughStorageBox>(wayType: PopupPanelWayType.SLIDE_UP);
        else AllowCarrierData(true);
    }

    public void OnPause() => AllowCarrierData(false);

    public void OnClose() => Close();

    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        Refresh();
        EventManager.RegisterEvent(GameManager_N.ResourceDownloadStatusChange, Refresh);
        EventManager.RegisterEvent<AssetDownloader.ErrorType>(AssetBundleManager.DownloadMissingAssetsFailed, OnFailed);
        EventManager.RegisterEvent<float, long>(AssetBundleManager.DownloadMissingAssetsProgress, ShowProgress);
        EventManager.RegisterEvent<bool>(AssetBundleManager.DownloadMissingAssetsComplete, OnComplete);
    }

    protected override void OnHideEffectStart()
    {
        StopListening();
        base.OnHideEffectStart();
    }

    protected override void OnDestroyed()
    {
        StopListening();
        base.OnDestroyed();
    }

    /// <summary>
    /// Mirrors the registrations in OnShowEffectStart; an event added there must be removed here
    /// too. Both hiding and destruction call it, so a box destroyed without being hidden also stops
    /// listening.
    /// </summary>
    private void StopListening()
    {
        EventManager.UnregisterEvent(GameManager_N.ResourceDownloadStatusChange, Refresh);
        EventManager.UnregisterEvent<AssetDownloader.ErrorType>(AssetBundleManager.DownloadMissingAssetsFailed, OnFailed);
        EventManager.UnregisterEvent<float, long>(AssetBundleManager.DownloadMissingAssetsProgress, ShowProgress);
        EventManager.UnregisterEvent<bool>(AssetBundleManager.DownloadMissingAssetsComplete, OnComplete);
    }

    private void AllowCarrierData(bool isAllowed)
    {
        // Without a game manager nothing is set, but the view is still refreshed.
        GameManager_N.Instance?.CanDownloadAtCarrierData = isAllowed;
        Refresh();
    }

    private void OnComplete(bool isOnlyUserSpecified) => OnClose();

    private void OnFailed(AssetDownloader.ErrorType error)
    {
        // Only a disk error with too little space now leads to the storage notice. After any other
        // failure the box stays and shows the current state.
        if (error != AssetDownloader.ErrorType.Disk || !IsDiskTooSmall)
        {
            Refresh();
            return;
        }
        PopupPanelManager.Show<NotEnoughStorageBox>(wayType: PopupPanelWayType.SLIDE_UP);
        OnClose();
    }

    /// <summary>With nothing left to fetch there is nothing to show.</summary>
    private void Refresh()
    {
        // A total of 1 or more proves that there is a manager, as Total is 0 without one; the
        // branch below relies on that.
        if (Total < 1) OnClose();
        else ShowProgress(AssetBundleManager.Instance!.GetMissingAssetsDownloadProgress(), Total);
    }

    private void ShowProgress(float progress, long total)
    {
        if (!GameManager_N.GameIsActive) return;
        // Offline, the views are swapped and the numbers stay as they were.
        var isConnected = NetworkStatus.IsConnectivity;
        (disconnectView.Active, downloadInfoView.Active) = (!isConnected, isConnected);
        if (!isConnected) return;
        progress = Math.Min(progress, 1);
        var megabytes = total / Megabyte;
        // Rounded up, so a started group counts: 10 megabytes make 4 groups. At a progress of 0.6
        // the texts read 6.0 of 10.0 and, as done groups are rounded down from 2.4, 2/4.
        var groups = (int)Math.Ceiling(megabytes / GROUP_SIZE);
        downloadSize.Text = string.Create(StringUtil.Numbers, $"{megabytes * progress:F1}/{megabytes:F1}M");
        downloadCount.Text = string.Create(CultureInfo.InvariantCulture, $"{(int)(groups * progress)}/{groups}");
        downloadProgress.Value = progress;
        var isRunning = AssetBundleManager.Instance is { isDownloadingMissingAssets: true };
        // Over the player's own network there is nothing to save.
        downloadPauseButton.Active = progress < 1 && isRunning && NetworkStatus.Instance is not { ConnectType: NetworkStatusConnectType.Wifi };
        // At full progress both buttons are hidden. A stopped download can be started on any
        // connection, while pause is left out on Wifi.
        downloadStartButton.Active = progress < 1 && !isRunning;
    }
}
