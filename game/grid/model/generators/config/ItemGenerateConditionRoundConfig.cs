/*
 * Holds the piece, limits, first countdowns and interval from which GenerateConditionRoundBased
 * works. Apart from the contents of the countdown list, the values are set only while the object
 * is built.
 */
namespace Velvet.GridCore;

/// <summary>A piece that comes every few swaps.</summary>
public sealed class ItemGenerateConditionRoundConfig
{
    public ItemGenerateConditionRoundConfig() { }

    public ItemGenerateConditionRoundConfig(JxJSONObject dict)
    {
        // Without the key the blue jelly from the initializer stays.
        if (dict["element"] is { } piece) element = new(piece);
        // The JSON names differ from those of the properties: maxSpawnPerRound goes into
        // maxGenePerRound and maxSpawnTotal into maxGeneTotal. GetJsonData has to use the same
        // keys, or the limits are lost on the next load.
        maxGenePerRound = RecordList.OrUnlimited(dict.GetInt("maxSpawnPerRound"));
        maxGeneTotal = RecordList.OrUnlimited(dict.GetInt("maxSpawnTotal"));
        initCountDown = dict.Candidates("initCountDown");
        (minInterval, maxInterval) = RecordList.Interval(dict.GetInt("minInterval"), dict.GetInt("maxInterval"));
    }

    public ElementConfig element { get; } = new(ElementType.Jelly, ElementColor.Blue, 1, 0);
    public int maxGenePerRound { get; } = RecordList.Unlimited;
    public int maxGeneTotal { get; } = RecordList.Unlimited;

    /// <summary>One of these swaps brings the first.</summary>
    public List<int> initCountDown { get; } = [];
    public int minInterval { get; } = RecordList.Unlimited;
    public int maxInterval { get; } = RecordList.Unlimited;

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json["element"] = element.GetJsonData();
        json.SetAbove0("maxSpawnPerRound", maxGenePerRound);
        json.SetAbove0("maxSpawnTotal", maxGeneTotal);
        if (initCountDown.Count > 0) json["initCountDown"] = JsonParts.From(initCountDown);
        json.SetAbove0("minInterval", minInterval);
        json.SetAbove0("maxInterval", maxInterval);
        // Only reports the interval: the JSON is still returned.
        if (minInterval == 0) JxDebug.LogError("wrong minInterval/maxInterval with GenerateConditionRound !!!!");
        return json;
    }
}
