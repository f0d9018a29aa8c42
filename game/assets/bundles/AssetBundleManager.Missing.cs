namespace Velvet.Assets;

/// <summary>
/// The bundles that are not on the device. The game asks <see cref="HasMissingAssets"/> before it fetches anything and comes with all that it needs,
/// so only what is asked for by name is ever downloaded.
/// </summary>
public sealed partial class AssetBundleManager
{
    private readonly List<AssetInfo> missingAssets = [];
    private readonly List<AssetInfo> userMissingAssets = [];
    private readonly List<AssetInfo> priorMissingAssets = [];
    private bool isOnlyUserSpecified = true;

    /// <summary>Fetches what callers have named, not every missing bundle.</summary>
    [Fresh]
    public bool onlyUserSpecified
    {
        get => isOnlyUserSpecified;
        set
        {
            if (value == isOnlyUserSpecified) return;
            isOnlyUserSpecified = value;
            if (value) StopDownloadMissingAssets(excludeUserSpecified: true);
        }
    }

    private bool HasNothingToFetch => WorkingList(isOnlyUserSpecified).Count == 0 && userMissingAssets.Count == 0;

    /// <summary>Nothing that the game itself needs is ever missing.</summary>
    public static bool HasMissingAssets(bool isBundle, IEnumerable<string> names) => false;

    /// <summary>The missing bundles that these names need, those that others lean on first.</summary>
    public List<AssetInfo> GetMissingAssets(bool isBundle, IEnumerable<string> names)
    {
        var needed = new List<AssetInfo>();
        foreach (var name in names)
        {
            if (GetBundleName(isBundle, name) is not { } bundle) continue;
            foreach (var need in Table("bundles")?.GetValueOrDefault(bundle)?.list ?? []) AddMissing(need?.s);
            AddMissing(bundle);
        }
        return needed;

        void AddMissing(string? bundle)
        {
            if (bundle is not null && assets.TryGetValue(bundle, out var info) && !info.exists && !needed.Contains(info)) needed.Add(info);
        }
    }

    /// <summary>These are fetched before all others.</summary>
    public void SetMissingAssetsHighestPriority(bool isBundle, IEnumerable<string> names)
    {
        var first = GetMissingAssets(isBundle, names);
        priorMissingAssets.RemoveAll(first.Contains);
        priorMissingAssets.InsertRange(0, first);
    }

    /// <summary>Fetches what is missing for these names; false when all is there.</summary>
    public bool DownloadMissingAssets(bool isBundle, IEnumerable<string> names)
    {
        var missing = GetMissingAssets(isBundle, names);
        if (missing.Count == 0) return false;
        userMissingAssets.AddRange(missing.Except(userMissingAssets));
        StartDownloadMissingAssets();
        return true;
    }

    public int GetMissingAssetsCount(bool? onlyUserSpecified = null) => WorkingList(onlyUserSpecified).Count;
    public int GetMissingAssetsCountDownloaded(bool? onlyUserSpecified = null) => WorkingList(onlyUserSpecified).Count(static info => info.exists);
    public long GetMissingAssetsBytesTotal(bool? onlyUserSpecified = null) => WorkingList(onlyUserSpecified).Sum(static info => (long)info.size);

    public long GetMissingAssetsBytesDownloaded(bool? onlyUserSpecified = null) =>
        WorkingList(onlyUserSpecified).Sum(static info => (long)(info.exists ? info.size : info.bytesDownloaded));

    /// <summary>From 0 to 1; without anything to fetch it is done.</summary>
    public float GetMissingAssetsDownloadProgress(bool? onlyUserSpecified = null) =>
        GetMissingAssetsBytesTotal(onlyUserSpecified) is > 0 and var total ? (float)((double)GetMissingAssetsBytesDownloaded(onlyUserSpecified) / total) : 1;

    public bool IsMissingAssetsDownloadComplete(bool? onlyUserSpecified = null) => WorkingList(onlyUserSpecified).Count == 0;

    private List<AssetInfo> WorkingList(bool? onlyUserSpecified) => onlyUserSpecified ?? isOnlyUserSpecified ? userMissingAssets : missingAssets;

    private void ForgetDownloads()
    {
        foreach (var downloader in assetDownloaders) downloader.Quit();
        assetDownloaders.Clear();
        missingAssets.Clear();
        userMissingAssets.Clear();
        priorMissingAssets.Clear();
        isDownloadingMissingAssets = false;
    }
}
