using System.Collections;

namespace Velvet.Assets;

/// <summary>Opening bundles with what they depend on, loading assets out of them, and letting go.</summary>
public sealed partial class AssetBundleManager
{
    private readonly Dictionary<string, LoadedAssetBundle> loadedBundles = [];
    private readonly SharedLoads<Delegate> loadingAssets = new();

    /// <summary>Opens a bundle after those it needs; none when one of them does not open.</summary>
    public LoadedAssetBundle? LoadAssetBundle(string bundleName, string? tag = null)
    {
        foreach (var name in WithNeeds(bundleName))
        {
            if (!loadedBundles.TryGetValue(name, out var loaded))
            {
                if (Bundle.Open(GetLocalAssetFile(name)) is not { } bundle) return null;
                loadedBundles[name] = loaded = new(name, bundle);
            }
            loaded.AddTag(tag);
        }
        return loadedBundles[bundleName];
    }

    /// <summary>Does the same over frames.</summary>
    public IEnumerator LoadAssetBundleAsync(string bundleName, string? tag = null)
    {
        foreach (var name in WithNeeds(bundleName))
        {
            if (!loadedBundles.ContainsKey(name))
            {
                var request = Bundle.OpenLater(GetLocalAssetFile(name));
                yield return request;
                if (request.Asset is null) yield break;
                loadedBundles.TryAdd(name, new(name, request.Asset));
            }
            loadedBundles[name].AddTag(tag);
        }
    }

    /// <summary>An asset by full path or short key; a component comes from its template, a texture from its sprite.</summary>
    public T? LoadAsset<T>(string assetPath, string? tag = null) where T : class
    {
        var path = GetBundleAssetFullPath(assetPath);
        var bundleName = GetAssetBundleName(path, true);
        var bundle = bundleName is null ? null : LoadAssetBundle(bundleName, TagOr(tag, path));
        var asset = bundle is null ? null : LoadFrom<T>(bundle.bundle, path);
        if (asset is null) JxDebug.LogErrorFormat("[ABM] Load asset failed!\n{0}({1}) : {2}", bundleName, bundle is not null, path);
        return asset;
    }

    /// <summary>Starts a load or joins the one under way; the callback gets the asset or none.</summary>
    public void LoadAssetAsync<T>(string assetPath, Action<T?> onLoadDone, string? tag = null) where T : class
    {
        var path = GetBundleAssetFullPath(assetPath);
        if (loadingAssets.Join(path, onLoadDone)) StartRoutine(LoadAssetRoutine<T>(path, tag));
    }

    /// <summary>
    /// Takes a tag from every bundle and closes those that nobody holds any more.
    /// What was loaded from them is never torn out of the hands of its users, whatever the flag says: it goes with the last of them.
    /// </summary>
    public void UnloadBundlesByTag(string tag, bool unloadAllLoadedObjects, bool isCustomTag = false)
    {
        if (!isCustomTag)
        {
            var path = GetBundleAssetFullPath(tag);
            tag = path == tag ? GetBundleScenePath(tag) : path;
        }
        var left = new List<string>();
        foreach (var (name, loaded) in loadedBundles)
            if (loaded.RemoveTag(tag) && loaded.unloadable) left.Add(name);
        foreach (var name in left) Close(name);
    }

    public void UnloadAssetsByTag(string tag, bool isCustomTag = false) => UnloadBundlesByTag(tag, true, isCustomTag);

    /// <summary>Closes one bundle by its short name, whatever its tags.</summary>
    public void UnloadBundle(string bundleName, bool unloadAllLoadedObjects) => Close(GetBundleName(true, bundleName)!);

    /// <summary>A shipped bundle by file name, opened once and kept.</summary>
    public LoadedAssetBundle? LoadCustomBundle(string bundleName)
    {
        if (loadedBundles.TryGetValue(bundleName, out var known)) return known;
        if (OpenShipped(GetPackAssetFile(bundleName), bundleName) is not { } bundle) return null;
        return loadedBundles[bundleName] = new(bundleName, bundle);
    }

    private static Bundle? OpenShipped(string file, string name)
    {
        var bundle = Bundle.Open(file);
        if (bundle is null) JxDebug.LogError("Load assetbundle failed: " + name);
        else JxDebug.Log("Load assetbundle successful: " + name);
        return bundle;
    }

    private IEnumerator LoadAssetRoutine<T>(string path, string? tag) where T : class
    {
        var bundleName = GetAssetBundleName(path, true);
        LoadedAssetBundle? loaded = null;
        if (bundleName is not null)
        {
            yield return LoadAssetBundleAsync(bundleName, TagOr(tag, path));
            loaded = loadedBundles.GetValueOrDefault(bundleName);
        }
        yield return null;
        var asset = loaded is null ? null : LoadFrom<T>(loaded.bundle, path);
        if (asset is null) JxDebug.LogErrorFormat("[ABM] Load asset async failed!\n{0}({1}) : {2}", bundleName, loaded is not null, path);
        loadingAssets.Finish(path, callback => Tell(callback, asset));
    }

    /// <summary>Callers of one path may ask for different types: each gets the asset as its own, or none.</summary>
    private static void Tell<T>(Delegate callback, T? asset) where T : class
    {
        if (callback is Action<T?> typed) typed(asset);
        else callback.DynamicInvoke(callback.Method.GetParameters()[0].ParameterType.IsInstanceOfType(asset) ? asset : null);
    }

    private static T? LoadFrom<T>(Bundle bundle, string path) where T : class
    {
        if (typeof(T).IsAssignableTo(typeof(Component))) return bundle.Load<SceneObject>(path)?.Get<T>();
        if (typeof(T).IsAssignableTo(typeof(Texture))) return bundle.Load<Sprite>(path)?.Texture as T;
        return bundle.Load<T>(path);
    }

    private IEnumerable<string> WithNeeds(string bundleName)
    {
        if (Table("bundles")?.TryGetValue(bundleName, out var needs) == true && needs?.list is { } names)
            foreach (var name in names) yield return name!.s;
        yield return bundleName;
    }

    private void Close(string name)
    {
        if (loadedBundles.Remove(name, out var loaded)) loaded.bundle.Close();
    }

    private static string TagOr(string? tag, string path) => string.IsNullOrEmpty(tag) ? path : tag;
}
