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

    /// <summary>Ten quests: one each of the first three groups, two of the next four and five of the rest.</summary>
    public List<Quest> BuildQuestList(List<int> groupIndices, List<int> poolIndices)
    {
        int[] groups = [0, 1, 2, .. GetRandoms([3, 4, 5, 6], 2), .. GetRandoms(Enumerable.Range(7, questGroups.Count - 7), 5)];
        var quests = new List<Quest>();
        foreach (var group in groups)
        {
            var index = JxRandom.Next(questGroups[group].Length);
            quests.Add(questGroups[group][index].CreateQuestInstance());
            groupIndices.Add(index);
            poolIndices.Add(group);
        }
        return quests;
    }

    /// <summary>The next quest of a group.</summary>
    public Quest GetNewQuest(int poolIndex, ref int groupIndex)
    {
        var group = questGroups[Math.Clamp(poolIndex, 0, questGroups.Count - 1)];
        groupIndex = (groupIndex + 1) % group.Length;
        return group[groupIndex].CreateQuestInstance();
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
}
