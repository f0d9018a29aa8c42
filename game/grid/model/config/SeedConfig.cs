using System.Globalization;

namespace Velvet.GridCore;

/// <summary>One way to begin a level: its boards, and what falls onto them.</summary>
public sealed class SeedConfig(JxJSONObject json)
{
    public int id { get; } = json.GetInt("id");
    public CollectRandomConfig collectRandom { get; } = new(json);
    public List<GridConfig> grids { get; } = [.. json.Required("grids").Entries().Select(static grid => new GridConfig(grid))];
    public LevelGenerateWeightConfig? levelGenerator { get; } = json.Part("levelGenerator", static part => new LevelGenerateWeightConfig(part));
    public List<GeneratorConfig>? generators { get; } = ReadGenerators(json);
    public FishTargetFinderConfig? fishTargetFinder { get; } = json.Part("fishTargetFinder", static part => new FishTargetFinderConfig(part));
    public ItemGeneratorManagerConfig? itemGeneratorManager { get; } = json.Part("itemGeneratorManager", static part => new ItemGeneratorManagerConfig(part));
    public InitUnmatchConfig? initUnmatch { get; } = json.Part("initUnmatch", static part => new InitUnmatchConfig(part));

    public GridConfig? GetGridConfig(int id) => grids.Find(grid => grid.id == id);

    private static List<GeneratorConfig>? ReadGenerators(JxJSONObject json)
    {
        if (json["generators"] is not { } list) return null;
        var colors = json.Part("levelGenerator", static part => new LevelGenerateWeightConfig(part));
        var generators = list.Records(static record => new GeneratorConfig(record));
        foreach (var generator in generators) generator.SetLevelColorWeight(colors);
        return generators;
    }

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
        json["generators"] = (generators ?? []).Json(static generator => generator.GetJsonData());
        if (fishTargetFinder != null) json["fishTargetFinder"] = fishTargetFinder.GetJsonData();
        if (itemGeneratorManager != null) json["itemGeneratorManager"] = itemGeneratorManager.GetJsonData();
        if (initUnmatch != null) json["initUnmatch"] = initUnmatch.GetJsonData();
        return json;
    }
}
