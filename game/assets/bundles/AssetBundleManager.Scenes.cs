using System.Collections;

namespace Velvet.Assets;

/// <summary>Scenes that come with bundles.</summary>
public sealed partial class AssetBundleManager
{
    private readonly SharedLoads<Action<bool, SceneLoad?>> loadingScenes = new();

    /// <summary>Opens the bundle of a scene and loads the scene.</summary>
    public void LoadScene(string sceneName, string? tag = null)
    {
        var path = GetBundleScenePath(sceneName);
        if (GetSceneBundleName(path, true) is { } bundle && LoadAssetBundle(bundle, TagOr(tag, path)) is not null) Scenes.Load(NameOf(path));
    }

    /// <summary>Does the same over frames. With activation held back the callback gets the pending load, to let it begin later.</summary>
    public void LoadSceneAsync(string sceneName, bool allowSceneActivation, Action<bool, SceneLoad?> onLoadDone, string? tag = null)
    {
        var path = GetBundleScenePath(sceneName);
        if (loadingScenes.Join(path, onLoadDone)) StartRoutine(LoadSceneRoutine(path, allowSceneActivation, tag));
    }

    private IEnumerator LoadSceneRoutine(string path, bool allowSceneActivation, string? tag)
    {
        var bundle = GetSceneBundleName(path, true);
        if (bundle is not null) yield return LoadAssetBundleAsync(bundle, TagOr(tag, path));
        var load = bundle is not null && loadedBundles.ContainsKey(bundle) ? Scenes.Load(NameOf(path)) : null;
        if (load is not null) load.MayBegin = allowSceneActivation;
        if (load is not null && allowSceneActivation) yield return load;
        yield return null;
        var pending = allowSceneActivation ? null : load;
        loadingScenes.Finish(path, callback => callback(load is not null, pending));
    }

    private static string NameOf(string scenePath) => System.IO.Path.GetFileNameWithoutExtension(scenePath);
}
