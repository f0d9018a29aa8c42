namespace Velvet.Players;

/// <summary>A story event: once its tasks are finished, characters and facts are known.</summary>
public sealed record EventConfigItem(string id, List<string> conditions, string[] unlockCharactors, string[] unlockFacts);

/// <summary>The events of the story.</summary>
public sealed class EventConfig : Singleton<EventConfig>
{
    public static EventConfig Current => Instance;

    public List<EventConfigItem> Items { get; } = [];

    public void Init()
    {
        Items.Clear();
        ConfigTable.Read("EventConfig", "EventConfig::Init: Config", (id, row) =>
            Items.Add(new(id, [.. row["conditions"].Texts()], [.. row["unLockCharactor"].Texts()], [.. row["unLockFunFact"].Texts()])));
    }

    public List<EventConfigItem> GetAllEventsMayTriggerdBy(string taskId) => Items.FindAll(item => item.conditions.Contains(taskId));
    public EventConfigItem? GetConfigItem(string eventId) => Items.Find(item => item.id == eventId);
}
