namespace Velvet.GridCore;

/// <summary>A level as its table describes it. It is read once and shared by all attempts.</summary>
public sealed class LevelConfig(JxJSONObject json)
{
    private const string Empty = """{"id": 0, "moves": 0, "targets": [], "starScores": [], "seeds": []}""";

    private static readonly int[] DefaultScores = [1000, 3000, 7000];

    public LevelConfig() : this(ConfigJson.Of(Empty)) { }

    public int id { get; } = json.Number("id");
    public int moves { get; } = json.Number("moves");

    /// <summary>Which boards the first, second and later attempts begin with.</summary>
    public string diff { get; } = json.GetString("diff", "");

    /// <summary>The scores of one, two and three stars.</summary>
    public List<int> starScores { get; } = json["starScores"] is { } scores ? [.. scores.Numbers()] : [.. DefaultScores];

    public List<TargetConfig> targets { get; } =
    [
        .. json.Required("targets").Entries().Select(static goal => TargetConfig.Parse(goal)).Where(static goal => goal.type != ItemType_N.None),
    ];

    /// <summary>Boosters for the start, by the numbers of <see cref="StartPropType"/>.</summary>
    public List<int> items { get; } = [.. json["items"].Numbers()];

    /// <summary>The boosters that can be used during the level.</summary>
    public List<PropsType> props { get; } = Names<PropsType>(json["props"]);

    /// <summary>The boosters that the box before the level offers.</summary>
    public List<StartPropType> startProps { get; } = Names<StartPropType>(json["startProps"]);

    /// <summary>A guide shows which way the pieces fall.</summary>
    public bool isShowDirection { get; } = json.GetBool("isShowDirection");

    /// <summary>Special pieces come along when the camera goes on to the next area.</summary>
    public bool keepBombsToNextBoard { get; } = json.GetBool("keepBombsToNextBoard", true);

    /// <summary>The boards that an attempt can begin with; none until they are read from a table of their own.</summary>
    public List<SeedConfig>? seeds { get; private set; } = ReadSeeds(json["seeds"]);

    public void SetSeeds(JxJSONObject? list) => seeds = ReadSeeds(list);

    public SeedConfig? GetSeedConfigById(int id) => seeds?.Find(seed => seed.id == id);

    private static List<SeedConfig>? ReadSeeds(JxJSONObject? list) =>
        list is { isList: true } ? [.. list.Entries().Select(static seed => new SeedConfig(seed))] : null;

    private static List<T> Names<T>(JxJSONObject? list) where T : struct, Enum => [.. list.Entries().Select(static name => ConfigJson.Named<T>(name.s))];

    /// <summary>The whole level as text, on one line in any case.</summary>
    public string GetJsonData(bool pretty = false)
    {
        var json = JxJSONObject.CreateDict();
        (json["id"], json["moves"]) = (id, moves);
        if (diff != "") json["diff"] = diff;
        if (!starScores.SequenceEqual(DefaultScores)) json["starScores"] = JsonParts.From(starScores);
        json["targets"] = targets.Json(static goal => goal.GetJsonData());
        if (items.Count > 0) json["items"] = JsonParts.From(items);
        if (props.Count > 0) json["props"] = JsonParts.From(props.Select(static prop => prop.ToString()));
        if (startProps.Count > 0) json["startProps"] = JsonParts.From(startProps.Select(static prop => prop.ToString()));
        if (seeds != null) json["seeds"] = seeds.Json(static seed => seed.GetJsonData());
        if (isShowDirection) json["isShowDirection"] = true;
        if (!keepBombsToNextBoard) json["keepBombsToNextBoard"] = false;
        return JxJSON.Serialize(json, toUnicodeString: true);
    }
}
