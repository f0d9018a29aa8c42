using System.IO;

namespace Velvet.Extras;

/// <summary>Keeps open what was loaded from the shipped files by name.</summary>
public sealed class RoomAssetBundleManager : Singleton<RoomAssetBundleManager>
{
    private readonly Dictionary<string, Bundle> assetBundleDict = [];

    /// <summary>None, and a line in the log, when there is no such bundle.</summary>
    public Bundle? GetRoomAssetBundle(string name)
    {
        if (assetBundleDict.TryGetValue(name, out var known)) return known;
        if (Bundle.Open(Path.Combine(Folders.RawFiles, name)) is { } bundle) return assetBundleDict[name] = bundle;
        JxDebug.LogError("Load assetbundle failed : " + name);
        return null;
    }

    public void UnloadRoomAssetBundle(string name, bool unloadAllObjects)
    {
        if (assetBundleDict.Remove(name, out var bundle)) bundle.Close();
        else JxDebug.LogError("Assetbundle not been loaded before : " + name);
    }
}
