namespace Velvet.Assets;

/// <summary>Which paths are pooled, and how many objects of each.</summary>
public partial class SceneObjectPoolManager
{
    /// <summary>The places with a list of their own, in the order of the authored lists.</summary>
    private static readonly PoolPlace[] Places = [PoolPlace.Map, PoolPlace.Level, PoolPlace.Global];

    /// <summary>The authored lists: map, level, global.</summary>
    public ArrayWrapper[] configArray = [];

    private readonly Dictionary<PoolPlace, PoolObjConfig[]> poolConfig = [];

    /// <summary>Adds entries to the list of a place.</summary>
    public void AddPoolConfig(PoolPlace place, List<PoolObjConfig>? neadAdded)
    {
        if (neadAdded is { Count: > 0 }) poolConfig[place] = [.. GetConfig(place), .. neadAdded];
    }

    /// <summary>The entries of the present place by feature, with an empty list for each feature that has none.</summary>
    public Dictionary<PoolGroup, LinkedList<PoolObjConfig>> GroupedPool()
    {
        var groups = new Dictionary<PoolGroup, LinkedList<PoolObjConfig>>();
        foreach (var group in Enum.GetValues<PoolGroup>()) groups[group] = new();
        foreach (var config in GetConfig(curPlace)) groups[config.pGroup].AddLast(config);
        return groups;
    }

    protected PoolObjConfig[] GetConfig(PoolPlace place) => poolConfig.GetValueOrDefault(place, []);

    protected override void OnFieldsRead()
    {
        for (var i = 0; i < Places.Length; i++) poolConfig[Places[i]] = i < configArray.Length ? configArray[i].array : [];
    }

    /// <summary>One pooled path.</summary>
    public sealed class PoolObjConfig
    {
        [Names<SceneObject>]
        public string path = "";

        /// <summary>Objects of a pool that serves all places.</summary>
        public int countConfig = 5;

        /// <summary>Objects for the place that is entered; 0 drops the pool.</summary>
        public int countReal;
        public PoolObjectResource resource;
        public PoolGroup pGroup;
    }

    /// <summary>The list of one place.</summary>
    public sealed class ArrayWrapper
    {
        public PoolObjConfig[] array = [];
    }
}
