namespace Velvet.Levels;

/// <summary>The quests that a day's list is drawn from, in groups.</summary>
public sealed partial class QuestPool : Singleton<QuestPool>
{
    private readonly Dictionary<string, QuestConfig> dict = [];

    /// <summary>Of two quests with one name the first counts.</summary>
    public void BuildDictionary()
    {
        dict.Clear();
        foreach (var config in questGroups.SelectMany(static group => group)) dict.TryAdd(config.Name, config);
    }

    public QuestConfig? GetQuestConfig(string name) => dict.GetValueOrDefault(name);

    /// <summary>Ten quests: one each of the first three groups, two of the next four and five of the rest. What cannot be done is left out.</summary>
    public List<Quest> BuildQuestList(List<int> groupIndices, List<int> poolIndices)
    {
        int[] groups = [0, 1, 2, .. GetRandoms(Possible([3, 4, 5, 6]), 2), .. GetRandoms(Possible(Enumerable.Range(7, questGroups.Count - 7)), 5)];
        var quests = new List<Quest>();
        foreach (var group in groups)
        {
            var index = GetRandoms(PossibleIn(group).Where(at => !IsAsked(questGroups[group][at], quests)), 1)[0];
            quests.Add(questGroups[group][index].CreateQuestInstance());
            groupIndices.Add(index);
            poolIndices.Add(group);
        }
        return quests;
    }

    /// <summary>Another task for one of a list: rather of a group that is not on it and was not refused today, of another kind, and for about as many gems.</summary>
    public Quest GetNewQuest(QuestConfig old, IReadOnlyCollection<Quest> list, out int poolIndex, out int groupIndex)
    {
        var listed = list.Select(static quest => quest.GetConfig()).ToHashSet();
        var refused = list.SelectMany(static quest => quest.refused).Select(GetQuestConfig).ToHashSet();
        (poolIndex, groupIndex) = (
            from pool in GetRandoms(Enumerable.Range(0, questGroups.Count), questGroups.Count)
            from index in PossibleIn(pool)
            let config = questGroups[pool][index]
            where !listed.Contains(config)
            orderby
                IsAsked(config, list) || listed.Overlaps(questGroups[pool]),
                refused.Overlaps(questGroups[pool]),
                config.GetType() == old.GetType(),
                Math.Abs(config.rewardGemCount - old.rewardGemCount)
            select (pool, index)).First();
        return questGroups[poolIndex][groupIndex].CreateQuestInstance();
    }

    /// <summary>Some of a list, each only once, in any order.</summary>
    public static List<T> GetRandoms<T>(IEnumerable<T> inList, int count)
    {
        var (left, drawn) = (inList.ToList(), new List<T>());
        while (drawn.Count < count && left.Count > 0)
        {
            var index = JxRandom.Next(left.Count);
            drawn.Add(left[index]);
            left.RemoveAt(index);
        }
        return drawn;
    }

    /// <summary>A list asks for the same already, if in another number.</summary>
    private static bool IsAsked(QuestConfig config, IEnumerable<Quest> list) =>
        list.Any(quest => (quest.GetConfig() as QuestConfigIntTarget)?.Description == (config as QuestConfigIntTarget)?.Description);

    private IEnumerable<int> Possible(IEnumerable<int> groups) => groups.Where(group => Array.Exists(questGroups[group], static config => config.IsPossible));

    /// <summary>Which quests of a group can be done.</summary>
    private List<int> PossibleIn(int poolIndex) => [.. questGroups[poolIndex].Index().Where(static config => config.Item.IsPossible).Select(static config => config.Index)];
}
