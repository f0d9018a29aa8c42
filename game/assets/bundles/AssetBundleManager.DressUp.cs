/*
 * Opens bundles straight from the raw files folder and keeps each by name in a table apart from
 * loadedBundles, so unloading by tag does not reach them.
 */
using System.IO;

namespace Velvet.Assets;

/// <summary>The dress-up side's own cache: shipped bundles by file name.</summary>
public sealed partial class AssetBundleManager
{
    private readonly Dictionary<string, Bundle> dressupABDict = [];

    /// <summary>Whether a bundle is shipped with the game.</summary>
    public static bool HasAssetBundle(string name) => name.Length > 0 && Path.Exists(Path.Combine(Folders.RawFiles, name));

    public Bundle? GetAssetBundle(string name)
    {
        if (dressupABDict.TryGetValue(name, out var known)) return known;
        // A failure is logged in OpenShipped but not remembered, so the next call tries the file
        // again.
        if (OpenShipped(Path.Combine(Folders.RawFiles, name), name) is not { } bundle) return null;
        return dressupABDict[name] = bundle;
    }

    /// <summary>
    /// Callers are not counted: one call closes the bundle for all who got it.
    /// </summary>
    public void UnloadAssetBundle(string name, bool unloadAllObjects)
    {
        if (!dressupABDict.Remove(name, out var bundle))
        {
            JxDebug.LogError("Assetbundle has not been loaded before: " + name);
            return;
        }
        bundle.Close();
        JxDebug.Log("Assetbundle has been unloaded: " + name);
    }
}
