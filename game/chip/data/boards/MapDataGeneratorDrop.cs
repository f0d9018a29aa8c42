namespace Velvet.ChipCore;

/// <summary>Drops a list of chips in turn, and any others after it.</summary>
public sealed class MapDataGeneratorDrop(BoardPosition cell)
{
    public MapDataDropBlock[] dropBlocks = [.. Enumerable.Range(0, MapData.MaxDropList).Select(static _ => new MapDataDropBlock())];
    public int generatorParseX = cell.x;
    public int generatorParseY = cell.y;

    /// <summary>"45=N1:0:N2H:0:0:0:0"; empty when all are random.</summary>
    public string GetJsonFormat() => dropBlocks.All(static block => block.IsRandom)
        ? ""
        : $"{generatorParseX}{generatorParseY}={string.Join(':', dropBlocks.Select(FormatOf))}";

    private static string FormatOf(MapDataDropBlock block) => block.IsRandom ? "0" : MapData.GetChipJsonFormat(block.chipType, block.chipColor);
}
