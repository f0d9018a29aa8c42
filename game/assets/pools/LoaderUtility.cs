using System.Collections;
using System.IO;

namespace Velvet.Assets;

/// <summary>Packaged assets by file name, remembered in groups that can be forgotten at once.</summary>
public sealed class LoaderUtility : SingletonBehaviour<LoaderUtility>
{
    private const string CommonScene = "Application";

    private readonly List<AssetData> loadeds = [];

    public T? GetAsset<T>(string fileName) where T : class => GetAsset<T>(CommonScene, fileName);

    /// <summary>The asset that the group remembers, or else a new load, which it remembers whatever came of it.</summary>
    public T? GetAsset<T>(string scene, string fileName) where T : class
    {
        if (TryGetAsset<T>(scene, fileName) is { } known) return known;
        var asset = Load<T>(fileName);
        loadeds.Add(new(scene, fileName, asset));
        return asset;
    }

    public T? GetAssetComponent<T>(string fileName) where T : Component => GetAssetComponent<T>(CommonScene, fileName);

    /// <summary>The same for a component of a template.</summary>
    public T? GetAssetComponent<T>(string scene, string fileName) where T : Component
    {
        if (TryGetAsset<T>(scene, fileName) is { } known) return known;
        if (Load<SceneObject>(fileName) is not { } template) return null;
        var component = template.Get<T>();
        loadeds.Add(new(scene, fileName, component));
        return component;
    }

    public string GetText(string path) => GetText(CommonScene, path);

    /// <summary>The text of a packaged file; empty when there is none.</summary>
    public string GetText(string scene, string path) => GetAsset<TextAsset>(scene, path)?.Text ?? "";

    /// <summary>Loads what no group remembers yet, then calls back.</summary>
    public void LoadAsync(List<AssetPath> datas, Action? callback)
    {
        var (started, completed) = (0, 0);
        foreach (var (scene, path) in datas)
        {
            if (HasAsset(path)) continue;
            started++;
            StartRoutine(GetAsync(scene, path, () =>
            {
                if (++completed >= started) callback?.Invoke();
            }));
        }
        if (started == 0) callback?.Invoke();
    }

    public bool HasAsset(string path) => loadeds.Exists(data => data.IsMatch(path));
    public bool HasAsset(string scene, string path) => loadeds.Exists(data => data.IsMatch(scene, path));

    public void UnLoad(object asset) => loadeds.RemoveAll(data => ReferenceEquals(data.asset, asset));
    public void UnLoad(AssetData assetData) => loadeds.Remove(assetData);
    public void UnLoad(string scene, string path) => loadeds.RemoveAll(data => data.IsMatch(scene, path));

    /// <summary>Forgets a group and frees what nothing uses any more.</summary>
    public void UnLoadScene(string scene)
    {
        loadeds.RemoveAll(data => data.scene == scene);
        Resources.FreeUnused();
    }

    private IEnumerator GetAsync(string scene, string path, Action callback)
    {
        if (!HasAsset(scene, path)) loadeds.Add(new(scene, path, FindAny(PackagedName(path))));
        yield return Wait.Seconds(0.1f);
        callback();
    }

    /// <summary>An asset of another type under the same name counts as missing.</summary>
    private T? TryGetAsset<T>(string scene, string fileName) where T : class =>
        loadeds.Find(data => data.IsMatch(scene, fileName) && data.asset is T)?.asset as T;

    private static T? Load<T>(string path) where T : class => Resources.Load<T>(PackagedName(path));

    /// <summary>A template, a sound, a picture or a data file.</summary>
    private static object? FindAny(string path) =>
        Resources.Find<SceneObject>(path) ?? Resources.Find<SoundClip>(path) ?? Resources.Find<Sprite>(path) ?? (object?)Resources.Find<TextAsset>(path);

    private static string PackagedName(string path) => Path.ChangeExtension(path, null).Replace('\\', '/');
}

/// <summary>An asset that a group remembers; none when there was nothing to load.</summary>
public sealed record AssetData(string scene, string path, object? asset)
{
    public bool IsMatch(string path) => this.path == path;
    public bool IsMatch(string scene, string path) => this.scene == scene && this.path == path;
}

/// <summary>An asset to load for a group.</summary>
public readonly record struct AssetPath(string scene, string path);
