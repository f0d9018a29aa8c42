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
}
