using System.IO;
using JxCore;

namespace Velvet.Assets;

/// <summary>Where bundles lie, and which bundle holds what.</summary>
public sealed partial class AssetBundleManager
{
    /// <summary>The bundle of that short name under the device's policy, else under the default one; or the bundle that holds an asset or scene.</summary>
    public string? GetBundleName(bool isBundle, string assetName)
    {
        if (!isBundle) return GetAssetBundleName(assetName, false) ?? GetSceneBundleName(assetName, false);
        var own = $"{policyName}-{assetName}";
        return assets.ContainsKey(own) ? own : $"{defaultPolicyName}-{assetName}";
    }

    public AssetInfo? GetAssetInfo(bool isBundle, string assetName) =>
        GetBundleName(isBundle, assetName) is { } name && assets.TryGetValue(name, out var info) ? info : null;

    public bool IsBundleAsset(string assetName) => GetBundleName(false, assetName) is not null;

    public string? GetAssetBundleName(string assetPath, bool isFullPath) =>
        dependencies.Get("assets")?.GetString(isFullPath ? assetPath : GetBundleAssetFullPath(assetPath));

    public string? GetSceneBundleName(string sceneName, bool isPath) =>
        dependencies.Get("scenes")?.GetString(isPath ? sceneName : GetBundleScenePath(sceneName));

    /// <summary>The full path behind a short key; any other text comes back unchanged.</summary>
    public string GetBundleAssetFullPath(string assetPath) => abResPaths.GetValueOrDefault(assetPath, assetPath);

    public string GetBundleScenePath(string sceneName) => scenePaths.GetValueOrDefault(sceneName, sceneName);

    /// <summary>A usable copy is on the device: shipped, or downloaded with the right content.</summary>
    public bool LocalAssetExists(string assetName, string hash)
    {
        if (packAssets.Contains(assetName)) return true;
        var file = GetCurrentAssetFile(assetName);
        return File.Exists(file) && (hash.Length == 0 || JxSecurity.Md5File(file) == hash);
    }

    public string GetLocalAssetFile(string assetName)
    {
        var current = GetCurrentAssetFile(assetName);
        return File.Exists(current) ? current : GetPackAssetFile(assetName);
    }

    /// <summary>Where a downloaded bundle lies; the folder itself for an empty name.</summary>
    public string GetCurrentAssetFile(string assetName)
    {
        currentAssetsPath ??= NewCurrentFolder();
        return Path.Combine(currentAssetsPath, assetName);
    }

    public string GetPackAssetFile(string assetName) => Path.Combine(Folders.RawFiles, "AssetBundles", assetName);

    /// <summary>The address of a bundle: its hash stands before the ending of its name.</summary>
    public string GetServerAssetFile(string assetName, string assetHash)
    {
        var dot = assetName.LastIndexOf('.');
        return serverUrl + (dot < 0 ? $"{assetName}.{assetHash}" : $"{assetName[..dot]}.{assetHash}{assetName[dot..]}");
    }

    /// <summary>Without the folder nothing can be downloaded, but the shipped bundles are there.</summary>
    private string NewCurrentFolder()
    {
        var folder = Path.Combine(localPath, "Current");
        try
        {
            Directory.CreateDirectory(folder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            JxDebug.LogError($"There is no folder for downloads: {error.Message}");
        }
        return folder;
    }
}
