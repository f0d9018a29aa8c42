namespace Velvet.Players;

/// <summary>Things of one room that share their free looks, and the sets of numbers that may be free together.</summary>
public sealed class SkinGroupItem(string id)
{
    public string id = id;
    public List<string> skinIds = [];

    public List<HashSet<int>> AllIndexGroups { get; } = [];

    /// <summary>Finds all sets, in the order of the table, that hold no two numbers which exclude each other.</summary>
    public void GenerateAllIndexGroups(IReadOnlyList<int> indexList, IReadOnlySet<(int, int)> mutex)
    {
        AllIndexGroups.Clear();
        FormIndexGroup([], 0, indexList, mutex);
    }

    /// <summary>Fills a set with one of the allowed ones.</summary>
    public void RandomIndexGroups(HashSet<int> set)
    {
        set.Clear();
        if (AllIndexGroups.Count > 0) set.UnionWith(AllIndexGroups[JxRandom.Next(AllIndexGroups.Count)]);
    }

    public override string ToString() => $"[SkinGroupItem] ToString id = {id}, skinIds = {Joined(skinIds)}, _allIndexGroups = {Joined(AllIndexGroups.Select(Joined))}";

    private static string Joined<T>(IEnumerable<T> entries) => string.Concat(entries.Select(static entry => "," + entry));

    private void FormIndexGroup(List<int> chosen, int start, IReadOnlyList<int> indexList, IReadOnlySet<(int, int)> mutex)
    {
        if (chosen.Count == GameConfig.SKINGROUP_INIT_COUNT)
        {
            AllIndexGroups.Add([.. chosen]);
            return;
        }
        for (var i = start; i < indexList.Count; i++)
        {
            var index = indexList[i];
            if (chosen.Any(other => mutex.Contains((other, index)) || mutex.Contains((index, other)))) continue;
            chosen.Add(index);
            FormIndexGroup(chosen, i + 1, indexList, mutex);
            chosen.RemoveAt(chosen.Count - 1);
        }
    }
}
