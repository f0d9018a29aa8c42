using JxCore;

namespace Velvet.Extras;

/// <summary>Loads shipped files one after another and keeps what is in them by name, until somebody takes it.</summary>
public sealed partial class ResourceManagerSingletonN : Singleton_N<ResourceManagerSingletonN>
{
    private readonly Dictionary<(string Name, ResourceType Type), object> contents = [];
    private readonly Queue<ResourceItem> waitingItems = [];
    private (ResourceItem Item, WebRequest Request)? loading;

    /// <summary>Told of each item when it is done, also of one that could not be loaded: <see cref="IsResourceLoaded"/> says what came of it.</summary>
    public Handlers<ResourceItem> ItemLoadComplete { get; } = [];

    /// <summary>Told when nothing is left to load.</summary>
    public Handlers AllLoadComplete { get; } = [];

    public string streamingAssetsURL { get; } = AssetManager.GetFileURL(Folders.RawFiles) + "/";

    /// <summary>What encrypts shipped files.</summary>
    private static string Key => Settings.Get("configResourceKey") ?? "";

    public void LoadResources(IEnumerable<ResourceItem> items)
    {
        foreach (var item in items) waitingItems.Enqueue(item);
    }

    public bool IsResourceLoaded(string name, ResourceType type) => contents.ContainsKey((name, type));

    /// <summary>These give what is kept, or none; with <c>remove</c> it is kept no longer.</summary>
    public string? GetText(string name, bool remove) => Take<string>(name, ResourceType.Text, remove);
    public JxJSONObject? GetJson(string name, bool remove) => Take<JxJSONObject>(name, ResourceType.Json, remove);
    public byte[]? GetBytes(string name, bool remove) => Take<byte[]>(name, ResourceType.Bin, remove);
    public Texture? GetTexture(string name, bool remove) => Take<Texture>(name, ResourceType.Texture, remove);
    public SceneObject? GetPrefab(string name, bool remove) => Take<SceneObject>(name, ResourceType.Prefab, remove);

    protected override void OnFrame()
    {
        Refill();
        if (loading is not var (item, request) || !request.IsDone) return;
        loading = null;
        if (Read(item, request) is { } content) contents[(item.name, item.type)] = content;
        else JxDebug.LogError($"{item.url} cannot be loaded: {request.Error ?? "it is damaged"}");
        request.Dispose();
        ItemLoadComplete.Call(item);
        if (waitingItems.Count == 0) AllLoadComplete.Call();
        else Refill();
    }

    private void Refill()
    {
        if (loading is null && waitingItems.TryDequeue(out var item)) loading = (item, new WebRequest(item.url).Send());
    }

    private T? Take<T>(string name, ResourceType type, bool remove) where T : class
    {
        var content = contents.GetValueOrDefault((name, type));
        if (remove) contents.Remove((name, type));
        return (T?)content;
    }

    /// <summary>None when it did not come, or is not what it should be.</summary>
    private static object? Read(ResourceItem item, WebRequest request)
    {
        if (request.Error is not null || (item.isEncrypted ? JxXXTea.Decrypt(request.Bytes, Key) : request.Bytes) is not { } bytes) return null;
        return item.type switch
        {
            ResourceType.Text => FileUtil.ByteArrToString(bytes),
            ResourceType.Json => StringUtil.DeserializeFromStringToJxJson(FileUtil.ByteArrToString(bytes)),
            ResourceType.Bin => bytes,
            ResourceType.Texture => Texture.FromBytes(item.name, bytes),
            _ => null,
        };
    }
}
