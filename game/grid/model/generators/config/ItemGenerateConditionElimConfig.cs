namespace Velvet.GridCore;

/// <summary>A piece that comes unless one of its kind was eliminated in this round.</summary>
public sealed class ItemGenerateConditionElimConfig
{
    public ItemGenerateConditionElimConfig() { }

    public ItemGenerateConditionElimConfig(JxJSONObject dict)
    {
        if (dict["element"] is { } piece) element = new(piece);
        maxGenePerRound = RecordList.OrUnlimited(dict.GetInt("maxSpawnPerRound"));
        maxGeneTotal = RecordList.OrUnlimited(dict.GetInt("maxSpawnTotal"));
        maxOnBoard = RecordList.OrUnlimited(dict.GetInt("maxOnBoard"));
        continuesElimStop = dict.GetBool("continuesElimStop");
    }

    public ElementConfig element { get; } = new(ElementType.Jelly, ElementColor.Blue, 1, 0);
    public int maxGenePerRound { get; } = RecordList.Unlimited;
    public int maxGeneTotal { get; } = RecordList.Unlimited;
    public int maxOnBoard { get; } = RecordList.Unlimited;

    /// <summary>Hits in the whole round count, not only deaths in the matches of the swap.</summary>
    public bool continuesElimStop { get; }

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json["element"] = element.GetJsonData();
        json.SetAbove0("maxSpawnPerRound", maxGenePerRound);
        json.SetAbove0("maxSpawnTotal", maxGeneTotal);
        json.SetAbove0("maxOnBoard", maxOnBoard);
        if (continuesElimStop) json["continuesElimStop"] = true;
        return json;
    }
}
