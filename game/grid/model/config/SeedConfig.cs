/*
 * Builds the boards and generators of a seed from one record, and writes them back. The
 * constructor hands each sub-record to the class that reads it, then gives the level's colour
 * weights to the generators. Parts without a record stay null, and GetJsonData leaves them out,
 * except for the generators.
 */
using System.Globalization;

namespace Velvet.GridCore;

/// <summary>One way to begin a level: its boards, and what falls onto them.</summary>
public sealed class SeedConfig
{
    public SeedConfig(JxJSONObject json)
    {
        id = json.GetInt("id");
        // Gets the whole record, as its keys lie beside "id" and "grids" and not in a part of
        // their own.
        collectRandom.ParseJson(json);
        grids = [.. json.Required("grids").Entries().Select(static grid => new GridConfig(grid))];
        levelGenerator = json.Part("levelGenerator", static part => new LevelGenerateWeightConfig(part));
        // Null when the key is missing, unlike an empty list.
        generators = json["generators"]?.Records(static record => new GeneratorConfig(record));
        // Has to follow both reads above; without a "levelGenerator" the generators are given
        // null.
        foreach (var generator in generators ?? []) generator.SetLevelColorWeight(levelGenerator);
        fishTargetFinder = json.Part("fishTargetFinder", static part => new FishTargetFinderConfig(part));
        itemGeneratorManager = json.Part("itemGeneratorManager", static part => new ItemGeneratorManagerConfig(part));
        initUnmatch = json.Part("initUnmatch", static part => new InitUnmatchConfig(part));
    }

    /// <summary>
    /// The empty list is named because Required throws without "grids".
    /// </summary>
    public SeedConfig() : this(ConfigJson.Of("""{"grids": []}""")) { }

    public int id { get; }
    public CollectRandomConfig collectRandom { get; } = new();
    public List<GridConfig> grids { get; }
    public LevelGenerateWeightConfig? levelGenerator { get; }
    public List<GeneratorConfig>? generators { get; }
    public FishTargetFinderConfig? fishTargetFinder { get; }
    public ItemGeneratorManagerConfig? itemGeneratorManager { get; }
    public InitUnmatchConfig? initUnmatch { get; }

    /// <summary>
    /// Gives the first board with this id, or null when there is none.
    /// </summary>
    public GridConfig? GetGridConfig(int id) => grids.Find(grid => grid.id == id);

    /// <summary>
    /// The id is not compared with those of the other boards; of two equal ones GetGridConfig finds
    /// the earlier.
    /// </summary>
    public void AddGridConfig(GridConfig grid) => grids.Add(grid);

    /// <summary>The numbers of its boards, as text.</summary>
    public List<string> GetGridList() => [.. grids.Select(static grid => grid.id.ToString(CultureInfo.InvariantCulture))];

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json["id"] = id;
        collectRandom.UpdateJsonData(json);
        json["grids"] = grids.Json(static grid => grid.GetJsonData());
        if (levelGenerator != null) json["levelGenerator"] = levelGenerator.GetJsonData();
        // Written even when there are none, so a seed read without the key has an empty list in
        // its new record.
        json["generators"] = (generators ?? []).Json(static generator => generator.GetJsonData());
        if (fishTargetFinder != null) json["fishTargetFinder"] = fishTargetFinder.GetJsonData();
        if (itemGeneratorManager != null) json["itemGeneratorManager"] = itemGeneratorManager.GetJsonData();
        if (initUnmatch != null) json["initUnmatch"] = initUnmatch.GetJsonData();
        return json;
    }
}
