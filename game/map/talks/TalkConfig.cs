namespace Velvet.HomeMap;

/// <summary>What people say in passing. Whoever comes to a place says something there, and then hardly ever again before going elsewhere.</summary>
public sealed class TalkConfig : Singleton<TalkConfig>
{
    private const int Always = 100;

    public static TalkConfig Current => Instance;

    public OrderedDictionary<string, TalkItem> items { get; } = [];

    /// <summary>How probably somebody says something at their present place, in percent.</summary>
    public Dictionary<string, int> TalkProbabilityDic { get; } = [];

    /// <summary>Where somebody has said something last.</summary>
    public Dictionary<string, string> TalkPointDic { get; } = [];
    public string lastKey { get; private set; } = "";

    public TalkItem? GetItem(string key) => items.GetValueOrDefault(key);

    public void Init()
    {
        items.Clear();
        ConfigTable.Read("TalkConfig", "[TalkConfig] Init Config", (id, row) => items.Add(
            id,
            new(id, row.GetString("obj", ""), [.. row["actions"].Texts()], [.. row["points"].Texts()], row.GetString("image", ""), row.GetInt("delay") / 1000f)));
    }

    /// <summary>Something to say now; none when it is better to be silent.</summary>
    public TalkItem? GetTalkId(string objId, string action, string pointId)
    {
        var lines = items.Values.Where(item => item.objectId == objId && item.actions.Contains(action)).ToList();
        var ofPoint = lines.FindAll(item => item.points.Contains(pointId));
        if (ofPoint.Count == 0) ofPoint = lines.FindAll(static item => item.points.Count == 0);
        if (ofPoint.Count == 0) return null;
        var chosen = ofPoint[RandomSource.Range(0, ofPoint.Count)];
        while (ofPoint.Count > 1 && chosen.id == lastKey) chosen = ofPoint[RandomSource.Range(0, ofPoint.Count)];
        if (RandomSource.Range(0, Always) >= ChanceAt(objId, pointId)) return null;
        lastKey = chosen.id;
        return chosen;
    }

    private int ChanceAt(string objId, string pointId)
    {
        var stays = TalkPointDic.GetValueOrDefault(objId) == pointId;
        TalkPointDic[objId] = pointId;
        return TalkProbabilityDic[objId] = stays ? TalkProbabilityDic[objId] / 10 : Always;
    }
}
