namespace Velvet.Activities;

/// <summary>The quests that a day's list is drawn from, in groups.</summary>
public sealed partial class QuestPool : Singleton<QuestPool>
{
    private readonly Dictionary<string, QuestConfig> dict = [];

    public List<QuestConfig[]> questGroups { get; } = [];

    /// <summary>Of two quests with one name the first counts.</summary>
    public void BuildDictionary()
    {
        dict.Clear();
        foreach (var config in questGroups.SelectMany(static group => group)) dict.TryAdd(config.Name, config);
    }

    public QuestConfig? GetQuestConfig(string name) => dict.GetValueOrDefault(name);
}
