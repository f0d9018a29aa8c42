namespace Velvet.GridCore;

/// <summary>A piece of which some always have to be on the board.</summary>
public sealed class ItemGenerateConditionKeepConfig
{
    public ItemGenerateConditionKeepConfig() { }

    public ItemGenerateConditionKeepConfig(JxJSONObject dict)
    {
        if (dict["element"] is { } piece) element = new(piece);
        minOnBoard = dict.Number("minOnBoard", 1);
        maxOnBoard = RecordList.OrUnlimited(dict.GetInt("maxOnBoard"));
        startSpawn = dict.GetInt("startSpawn");
        expectedMoves = [.. dict["expectedMoves"].Numbers()];
    }

    public ElementConfig element { get; } = new(ElementType.MusicNote, ElementColor.Red, 1, 0);
    public int minOnBoard { get; } = 1;
    public int maxOnBoard { get; } = RecordList.Unlimited;

    /// <summary>Other pieces that have to come in a round before the next of these.</summary>
    public int startSpawn { get; }

    /// <summary>By one of these moves the goal should be reached.</summary>
    public List<int> expectedMoves { get; } = [];

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json["element"] = element.GetJsonData();
        json.SetAbove0("minOnBoard", minOnBoard);
        json.SetAbove0("maxOnBoard", maxOnBoard);
        json.SetAbove0("startSpawn", startSpawn);
        if (expectedMoves.Count > 0) json["expectedMoves"] = JsonParts.From(expectedMoves);
        return json;
    }
}
