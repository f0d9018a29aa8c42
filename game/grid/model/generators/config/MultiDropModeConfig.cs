/*
 * Turns the JSON of the multi-drop into countdowns, an ordered interval and a spawn limit, and
 * writes them back in that settled form.
 */
namespace Velvet.GridCore;

/// <summary>The rounds in which jellies fall in pairs.</summary>
public sealed class MultiDropModeConfig
{
    private const int DefaultSpawns = 50;

    public MultiDropModeConfig() { }

    public MultiDropModeConfig(JxJSONObject dict)
    {
        // A single number such as 7 becomes the list [7]; without the key the list is empty.
        initCountDown = dict.Candidates("initCount");
        (minInterval, maxInterval) = RecordList.Interval(dict.GetInt("minInterval"), dict.GetInt("maxInterval"));
        maxSpawnPerRound = dict.Number("maxSpawnPerRound", DefaultSpawns);
    }

    public List<int> initCountDown { get; } = [];
    /// <summary>
    /// Never above maxInterval: 5 and 3 are kept as 3 and 5, while 0 and 0 make both 99999.
    /// </summary>
    public int minInterval { get; } = RecordList.Unlimited;
    public int maxInterval { get; } = RecordList.Unlimited;
    public int maxSpawnPerRound { get; } = DefaultSpawns;

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json["initCount"] = JsonParts.From(initCountDown);
        json["minInterval"] = minInterval;
        json["maxInterval"] = maxInterval;
        json["maxSpawnPerRound"] = maxSpawnPerRound;
        return json;
    }
}
