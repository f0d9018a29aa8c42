namespace Velvet.GridCore;

/// <summary>The things hidden on a board, and which of them an attempt has.</summary>
public sealed partial class GridModel
{
    private const int Tries = 50;

    /// <summary>Those that are still to be found.</summary>
    public List<CollectionModel> collections { get; private set; } = [];

    /// <summary>What came out when the last layer was cleared.</summary>
    public List<CollectionModel> cleanCollections { get; } = [];

    /// <summary>Chooses among the possible things as many of each kind and size as the seed asks for. The others are not there.</summary>
    public void SetRandomCollection(CollectRandomConfig? randColl)
    {
        if (randColl is not { confList.Count: > 0 }) return;
        var candidates = new Dictionary<string, List<CollectionModel>>();
        foreach (var possible in Enumerable.Reverse(collections).Where(static thing => thing.occurrence is OccurrenceType.Possible))
        {
            if (!candidates.TryGetValue(possible.groupKey, out var group)) candidates[possible.groupKey] = group = [];
            group.Add(possible);
        }
        collections.RemoveAll(static thing => thing.occurrence is OccurrenceType.Possible);
        var wanted = Clamped(randColl.collNumConf, candidates);
        if (!ShuffleCollection(wanted, candidates, out var chosen) && randColl.presetCollR is { Count: > 0 } preset)
            chosen = [.. candidates.Values.SelectMany(static group => group).Where(thing => preset.Contains(thing.pos))];
        collections.AddRange(chosen);
    }

    /// <summary>Leaves one thing, chosen by chance, in each area that the camera shows. An area without any leaves all as it is.</summary>
    public void SetRandomCollectionByViewport()
    {
        if (collections.Count == 0) return;
        var areas = collections.GroupBy(hidden => cameraTargets.Values.FirstOrDefault(area => area.cellRangeBelongToThisPoint.Contains(hidden.pos)))
            .Where(static area => area.Key != null).Select(static area => area.ToList()).ToList();
        if (areas.Count != cameraTargets.Count)
        {
            JxDebug.LogError($"[GridModel] SetRandomCollectionByViewport, posDict.Count = {areas.Count}, cameraTargets.Count = {cameraTargets.Count}");
            return;
        }
        foreach (var area in areas) area.RandomShuffle();
        collections = [.. areas.Select(static area => area[0])];
    }

    /// <summary>Tells the cells what lies hidden in them.</summary>
    public void ResetCellCollections()
    {
        foreach (var hidden in collections)
        {
            foreach (var cell in CellsIn(hidden.range)) cell.collectionModel = hidden;
        }
    }

    /// <summary>The layer of a cell is gone: whatever has no cover left is found, and counts at once.</summary>
    public void CleanAddition(CellModel cell)
    {
        cleanCollections.Clear();
        foreach (var hidden in collections)
        {
            if (!hidden.CleanAddition(cell)) continue;
            LevelController.current?.level?.TryAddElimItemToTargets(ItemType_N.Collection, (int)hidden.type, ElementColor.None);
            cleanCollections.Add(hidden);
        }
    }

    private static Dictionary<string, int> Clamped(Dictionary<string, int> wanted, Dictionary<string, List<CollectionModel>> candidates)
    {
        var possible = new Dictionary<string, int>();
        var report = "";
        foreach (var (key, count) in wanted)
        {
            if (!candidates.TryGetValue(key, out var group)) continue;
            if (group.Count < count) report += $"Random collection({key})'s amount({count}/{group.Count}) is too big.\n";
            possible[key] = System.Math.Min(count, group.Count);
        }
        if (report != "") JxDebug.LogError(report);
        return possible;
    }

    /// <summary>False when no choice without overlaps was found; the result then overlaps.</summary>
    private static bool ShuffleCollection(
        Dictionary<string, int> wanted, Dictionary<string, List<CollectionModel>> candidates, out List<CollectionModel> chosen)
    {
        chosen = [];
        for (var i = 0; i < Tries; i++)
        {
            foreach (var group in candidates.Values) group.RandomShuffle();
            chosen = [.. wanted.SelectMany(want => candidates[want.Key].Take(want.Value))];
            if (!CheckCollectionCollision(chosen)) continue;
            return true;
        }
        var keys = wanted.SelectMany(static want => Enumerable.Repeat(want.Key, want.Value)).ToList();
        for (var i = 0; i < Tries; i++)
        {
            if (ChooseOneByOne(keys, candidates) is not { } fitting) continue;
            chosen = fitting;
            return true;
        }
        JxDebug.LogError("Random collections failed.");
        return false;
    }

    /// <summary>Each chosen thing takes the places from those that it overlaps. None when one of the keys finds nothing left.</summary>
    private static List<CollectionModel>? ChooseOneByOne(List<string> keys, Dictionary<string, List<CollectionModel>> candidates)
    {
        keys.RandomShuffle();
        foreach (var group in candidates.Values) group.RandomShuffle();
        var chosen = new List<CollectionModel>();
        foreach (var key in keys)
        {
            if (candidates[key].Find(thing => !chosen.Exists(taken => Overlap(taken, thing))) is not { } next) return null;
            chosen.Add(next);
        }
        return chosen;
    }

    /// <summary>Whether all things lie apart.</summary>
    private static bool CheckCollectionCollision(List<CollectionModel> things)
    {
        for (var i = 0; i < things.Count; i++)
        {
            for (var j = i + 1; j < things.Count; j++)
            {
                if (Overlap(things[i], things[j])) return false;
            }
        }
        return true;
    }

    private static bool Overlap(CollectionModel a, CollectionModel b) => a.range.intersection(b.range).isValid();
}
