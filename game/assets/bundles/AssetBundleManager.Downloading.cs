namespace Velvet.Assets;

/// <summary>Keeps a few downloaders busy until everything that is wanted is there, and tells of it by named events.</summary>
public sealed partial class AssetBundleManager
{
    public const string DownloadMissingAssetsStart = "AssetBundleManager.DownloadMissingAssetsStart";
    public const string DownloadMissingAssetsStopped = "AssetBundleManager.DownloadMissingAssetsStopped";
    public const string DownloadMissingAssetsFailed = "AssetBundleManager.DownloadMissingAssetsFailed";
    public const string DownloadMissingAssetsProgress = "AssetBundleManager.DownloadMissingAssetsProgress";
    public const string DownloadMissingAssetsComplete = "AssetBundleManager.DownloadMissingAssetsComplete";

    private const string OneStarted = "AssetBundleManager.DownloadMissingAssetStart";
    private const string OneMoved = "AssetBundleManager.DownloadMissingAssetProgress";
    private const string OneComplete = "AssetBundleManager.DownloadMissingAssetComplete";
    private const string OneFailed = "AssetBundleManager.DownloadMissingAssetFailed";

    /// <summary>Seconds without anything new after which a download has failed, and after which the other kind of downloader takes its turn.</summary>
    private const int Patience = 15;
    private const float TimeUntilOtherKind = 60;

    private readonly List<AssetDownloader> assetDownloaders = [];
    private readonly HashSet<AssetInfo> downloadingAssets = [];
    private readonly HashSet<AssetDownloader> idleDownloaders = [];
    private int mostDownloaders = 2;

    /// <summary>The bytes on hand when a fault was first seen; -1 without one.</summary>
    private long bytesDownloadedWhenError = -1;

    /// <summary>The progress that was told last, in millionths; -1 before.</summary>
    private int lastDlProgressInt = -1;

    /// <summary>Seconds of trying since something new arrived.</summary>
    private float noDownloadTime;

    /// <summary>Which kind of downloader comes next: where one does not get through, the other may.</summary>
    private bool switchDownloader;

    public bool isDownloadingMissingAssets { get; private set; }

    [Fresh]
    public int maxAssetDownloaders
    {
        get => mostDownloaders;
        set => mostDownloaders = Math.Max(1, value);
    }

    /// <summary>Begins or goes on. Without a value it fetches what it was told to fetch last: only what callers have named, or all that is missing.</summary>
    public void StartDownloadMissingAssets(bool? onlyUserSpecified = null)
    {
        this.onlyUserSpecified = onlyUserSpecified ?? isOnlyUserSpecified;
        if (isDownloadingMissingAssets || HasNothingToFetch) return;
        isDownloadingMissingAssets = true;
        lastDlProgressInt = -1;
        EventManager.ExecuteEvent(DownloadMissingAssetsStart, isOnlyUserSpecified);
    }

    /// <summary>Ends all downloads, or only those that no caller has named.</summary>
    public void StopDownloadMissingAssets(bool excludeUserSpecified)
    {
        if (!isDownloadingMissingAssets) return;
        isDownloadingMissingAssets = excludeUserSpecified;
        var stopped = assetDownloaders.FindAll(downloader =>
            downloader.Asset is { } asset && !(excludeUserSpecified && userMissingAssets.Contains(asset)));
        // When nothing is left to fetch, the idle ones go too, with their threads.
        foreach (var downloader in HasNothingToFetch ? assetDownloaders : stopped) downloader.Quit();
        if (stopped.Count == 0) return;
        bytesDownloadedWhenError = -1;
        EventManager.ExecuteEvent(DownloadMissingAssetsStopped, excludeUserSpecified);
    }

    protected override void OnFrame()
    {
        if (!isDownloadingMissingAssets) return;
        if (HasNothingToFetch)
        {
            StopDownloadMissingAssets(excludeUserSpecified: false);
            return;
        }
        noDownloadTime += Clock.UnscaledDelta;
        if (!LookAtDownloaders(out var failed)) return;
        if (failed > 0 && !TryAgain()) return;
        TellProgress();
        if (End()) return;
        SizePool();
        GiveWork();
    }

    protected override void OnDestroyed()
    {
        foreach (var downloader in assetDownloaders) downloader.Quit();
        base.OnDestroyed();
    }

    /// <summary>False when a fault of the disk has ended everything.</summary>
    private bool LookAtDownloaders(out int failed)
    {
        failed = 0;
        downloadingAssets.Clear();
        idleDownloaders.Clear();
        foreach (var downloader in assetDownloaders)
        {
            downloader.Update();
            var (asset, error) = (downloader.Asset, downloader.Error);
            if (error != AssetDownloader.ErrorType.None)
            {
                EventManager.ExecuteEvent(OneFailed, error, asset!, downloader.ErrorMessage!);
                if (error == AssetDownloader.ErrorType.Disk)
                {
                    GiveUp(error);
                    return false;
                }
                failed++;
            }
            else if (downloader.IsComplete)
            {
                priorMissingAssets.Remove(asset!);
                downloader.Reset();
                EventManager.ExecuteEvent(OneComplete, asset!);
            }
            else if (downloader.IsDownloading) EventManager.ExecuteEvent(OneMoved, asset!);
            if (downloader.IsIdle) idleDownloaders.Add(downloader);
            else if (downloader.Asset is { } busyWith) downloadingAssets.Add(busyWith);
        }
        return true;
    }

    /// <summary>What has failed waits until another download shows that the way is free. False when none is left to show it.</summary>
    private bool TryAgain()
    {
        if (assetDownloaders.TrueForAll(downloader => downloader.IsError || idleDownloaders.Contains(downloader)))
        {
            GiveUp(AssetDownloader.ErrorType.Network);
            return false;
        }
        var bytes = GetMissingAssetsBytesDownloaded();
        if (bytesDownloadedWhenError < 0) bytesDownloadedWhenError = bytes;
        else if (bytesDownloadedWhenError != bytes)
        {
            bytesDownloadedWhenError = -1;
            foreach (var downloader in assetDownloaders)
                if (downloader.Error != AssetDownloader.ErrorType.None) downloader.Start();
        }
        return true;
    }

    private void GiveUp(AssetDownloader.ErrorType error)
    {
        StopDownloadMissingAssets(excludeUserSpecified: false);
        if (error == AssetDownloader.ErrorType.Network && noDownloadTime > TimeUntilOtherKind) ChangeKind();
        EventManager.ExecuteEvent(DownloadMissingAssetsFailed, error);
    }

    private void ChangeKind()
    {
        noDownloadTime = 0;
        switchDownloader = !switchDownloader;
        // Idle ones have threads too.
        foreach (var downloader in assetDownloaders) downloader.Quit();
        assetDownloaders.Clear();
    }

    private void TellProgress()
    {
        var total = GetMissingAssetsBytesTotal();
        var progress = GetMissingAssetsDownloadProgress();
        var millionths = (int)(progress * 1_000_000);
        if (millionths == lastDlProgressInt) return;
        if (lastDlProgressInt >= 0) noDownloadTime = 0;
        lastDlProgressInt = millionths;
        EventManager.ExecuteEvent(DownloadMissingAssetsProgress, progress, total);
    }

    /// <summary>Ends the downloads once everything is there. False while something is still missing.</summary>
    private bool End()
    {
        if (idleDownloaders.Count < assetDownloaders.Count || WorkingList(null).Exists(static info => !info.exists)) return false;
        userMissingAssets.Clear();
        if (!isOnlyUserSpecified) missingAssets.Clear();
        StopDownloadMissingAssets(excludeUserSpecified: false);
        EventManager.ExecuteEvent(DownloadMissingAssetsComplete, isOnlyUserSpecified);
        return true;
    }

    /// <summary>Busy ones stay until they are done.</summary>
    private void SizePool()
    {
        for (var i = assetDownloaders.Count - 1; i >= 0 && assetDownloaders.Count > mostDownloaders; i--)
        {
            if (!idleDownloaders.Remove(assetDownloaders[i])) continue;
            assetDownloaders[i].Quit();
            assetDownloaders.RemoveAt(i);
        }
        while (assetDownloaders.Count < mostDownloaders)
            assetDownloaders.Add(switchDownloader ? new UWRAssetDownloader(null, Patience) : new ThreadAssetDownloader(null, Patience));
    }

    private void GiveWork()
    {
        foreach (var downloader in assetDownloaders)
        {
            if (!idleDownloaders.Contains(downloader)) continue;
            if (NextMissing() is not { } asset) return;
            downloader.StartNew(asset, Patience);
            EventManager.ExecuteEvent(OneStarted, asset);
            downloadingAssets.Add(asset);
        }
    }

    private AssetInfo? NextMissing() =>
        priorMissingAssets.Find(info => IsWaiting(info) && (!isOnlyUserSpecified || userMissingAssets.Contains(info)))
        ?? userMissingAssets.Find(IsWaiting)
        ?? (isOnlyUserSpecified ? null : missingAssets.Find(IsWaiting));

    private bool IsWaiting(AssetInfo info) => !info.exists && !downloadingAssets.Contains(info);
}
