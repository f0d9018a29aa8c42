namespace Velvet.HomeMap;

/// <summary>What the player may give a name to, and from which task on.</summary>
public sealed class ObjectNameConfig : Singleton<ObjectNameConfig>
{
    private readonly OrderedDictionary<string, string> tasks = [];

    public static ObjectNameConfig Current => Instance;

    public void Init()
    {
        tasks.Clear();
        ConfigTable.Read(
            "ObjectNameConfig",
            "[ObjectNameConfig] Init ObjectConfig",
            (key, row) => tasks.Add(key, row.GetString(nameof(KeyObjectNameConfigEnum.active), "")));
    }

    public bool IsUnlocked(string key, UserModel model) => tasks.TryGetValue(key, out var task) && model.IsActive(task);

    /// <summary>What wants a name at the end of a task.</summary>
    public IEnumerable<string> NamedAfter(string task) => tasks.Where(pair => pair.Value == task).Select(static pair => pair.Key);
}
