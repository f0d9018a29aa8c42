namespace Velvet.Developer;

public sealed partial class Level
{
    /// <summary>The blockers that come while the level is played.</summary>
    public ImpressionInfo[] blockerInfos { get; init; } = [];

    public ImpressionInfo chameleon { get; init; } = new();
    public ImpressionInfo mystery { get; init; } = new();
    public ImpressionInfo spiralSnow { get; init; } = new();
    public ImpressionInfo timeBomb { get; init; } = new();

    /// <summary>The columns in which treasures and yeti balls may come.</summary>
    public int[] treasureSpawnColumn { get; init; } = [];
    public int[] yetiSpawnColumn { get; init; } = [];
    public int treasureSpawnCountPerMove { get; init; }
    public int minTreasure { get; init; }
    public int maxTreasure { get; init; }
    public int movePerTreasure { get; init; }
}
