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
            var index = GetRandoms(PossibleIn(group), 1)[0];
            quests.Add(questGroups[group][index].CreateQuestInstance());
            groupIndices.Add(index);
            poolIndices.Add(group);
        }
        return quests;
    }

    /// <summary>The next quest of a group that can be done.</summary>
    public Quest GetNewQuest(int poolIndex, ref int groupIndex)
    {
        var (after, possible) = (groupIndex, PossibleIn(poolIndex));
        groupIndex = possible.FirstOrDefault(index => index > after, possible[0]);
        return GroupAt(poolIndex)[groupIndex].CreateQuestInstance();
    }

    /// <summary>Any group that can be done and is not on a list yet, rather of another kind than a quest; none when there is no such group.</summary>
    public int? GetGroupBeside(IEnumerable<int> poolIndices, QuestConfig? quest) =>
        GetRandoms(Possible(Enumerable.Range(0, questGroups.Count).Except(poolIndices)), questGroups.Count)
            .OrderBy(group => questGroups[group][0].GetType() == quest?.GetType()).Cast<int?>().FirstOrDefault();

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

    private QuestConfig[] GroupAt(int poolIndex) => questGroups[Math.Clamp(poolIndex, 0, questGroups.Count - 1)];
    private IEnumerable<int> Possible(IEnumerable<int> groups) => groups.Where(group => Array.Exists(questGroups[group], static config => config.IsPossible));

    /// <summary>Which quests of a group can be done.</summary>
    private List<int> PossibleIn(int poolIndex) => [.. GroupAt(poolIndex).Index().Where(static config => config.Item.IsPossible).Select(static config => config.Index)];
}
