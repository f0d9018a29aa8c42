using JxCore;
using Velvet.Assets;
using Velvet.Sessions;

namespace Velvet.Ui;

/// <summary>
/// Shares the canvas "UI" of a scene out into layers, and knows the parts of the interface that exist once.
/// What is to outlive the scene waits below the manager until the next canvas is there.
/// </summary>
public sealed class UIManager_N : Singleton_N<UIManager_N>
{
    private static readonly UIHolderType[] BackToFront = Enum.GetValues<UIHolderType>();
    private static readonly string[] FreshScenes = [LoadSceneUtility.FinishScene, LoadSceneUtility.StoryScene, LoadSceneUtility.DressupScene];

    private readonly Dictionary<UIHolderType, RectTransform> holders = [];
    private readonly Dictionary<Type, UICacheInfo> cacheObjects = [];
    private SceneObject? uiLoadingOverlay;
    private Scene? emptiedFor;

    /// <summary>Panels come into play with the first level: before that, a new player meets none, unless a saved game was lost.</summary>
    internal static bool IsInUse =>
        PlayerData.current is not { mainLevel: <= 1 } || SavedFiles.HasLost || LoadSceneUtility.CurrentSceneName == LoadSceneUtility.Match3SceneName;

    /// <summary>Takes over the canvas of the scene.</summary>
    public void CreateUIHierarchy()
    {
        if (IsInUse) SetCanvas(SceneRoot("UI")?.Get<Canvas>());
    }

    public void SetCanvas(Canvas? canvas)
    {
        if (canvas == null) return;
        if (holders.Count > 0) ResetUIHierarchy();
        foreach (var type in BackToFront)
        {
            var holder = holders[type] = FindOrAddHolder(canvas!.Transform, type);
            holder.MoveLast();
        }
        if (uiLoadingOverlay == null) uiLoadingOverlay = UILoadingOverlay.New();
        canvas!.Owner.Add(uiLoadingOverlay);
        foreach (var cached in cacheObjects.Values) AddToHolder(cached);
    }

    /// <summary>Lets go of the canvas before its scene goes.</summary>
    public void ResetUIHierarchy()
    {
        holders.Clear();
        if (uiLoadingOverlay != null) Owner.Add(uiLoadingOverlay);
        foreach (var (type, cached) in cacheObjects)
        {
            if (cached.GlobalCache) Owner.Add(cached.CacheSceneObject);
            else cacheObjects.Remove(type);
        }
    }

    /// <summary>None while no canvas is in use.</summary>
    public RectTransform? GetHolderByType(UIHolderType type) => holders.TryGetValue(type, out var holder) && holder != null ? holder : null;

    public void AddToHolder(UIHolderType type, Transform? child, bool worldStay)
    {
        if (child != null && GetHolderByType(type) is { } holder) child!.SetParent(holder, worldStay);
    }

    public void AddToHolder(UICacheInfo info) => AddToHolder(info.HolderType, info.CacheSceneObject.Transform, worldStay: false);

    /// <summary>Keeps the first of each kind; a later one is destroyed.</summary>
    public bool AddCacheSceneObject<T>(UICacheInfo info) where T : UICacheInfo
    {
        if (emptiedFor != Scenes.Active && Array.IndexOf(FreshScenes, Scenes.Active.Name) >= 0)
        {
            emptiedFor = Scenes.Active;
            cacheObjects.Clear();
        }
        if (GetCacheSceneObject(typeof(T)) is not null)
        {
            World.Destroy(info.CacheSceneObject);
            return false;
        }
        cacheObjects[typeof(T)] = info;
        AddToHolder(info);
        return true;
    }

    /// <summary>The one of its kind; none when it has gone with its scene.</summary>
    public UICacheInfo? GetCacheSceneObject(Type type) => cacheObjects.TryGetValue(type, out var known) && known.CacheSceneObject != null ? known : null;

    public T? GetCacheSceneObject<T>() where T : class, UICacheInfo => (T?)GetCacheSceneObject(typeof(T));

    /// <summary>Covers the whole screen and keeps touches from it.</summary>
    public void ShowUILoadingOverlay() => ShowLoading(true);

    public void HideUILoadingOverlay() => ShowLoading(false);

    private void ShowLoading(bool isShown)
    {
        if (uiLoadingOverlay != null) uiLoadingOverlay.Active = isShown;
    }

    /// <summary>What stands on the canvas without a layer belongs to the hindmost one.</summary>
    private static RectTransform FindOrAddHolder(Transform canvas, UIHolderType type)
    {
        if (canvas.Owner.Find(type.ToString()) is { } known) return (RectTransform)known.Transform;
        var holder = new RectTransform().Fill();
        canvas.Owner.Add(new SceneObject(type.ToString(), holder));
        if (type != BackToFront[0]) return holder;
        foreach (var child in (Transform[])[.. canvas.Children])
            if (child != holder && !Enum.TryParse<UIHolderType>(child.Owner.Name, out _)) child.SetParent(holder, keepWorld: false);
        return holder;
    }

    private static SceneObject? SceneRoot(string name)
    {
        foreach (var root in Scenes.Active.Roots)
            if (root.Owner.Name == name && root.Owner.ActiveInScene) return root.Owner;
        return null;
    }
}
