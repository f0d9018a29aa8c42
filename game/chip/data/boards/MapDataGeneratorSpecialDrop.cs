namespace Velvet.ChipCore;

/// <summary>Draws each chip by weights, one for every name in <see cref="MapBoardData.blockListNames"/>.</summary>
public sealed class MapDataGeneratorSpecialDrop(BoardPosition cell)
{
    public MapDataDropProbBlock[] dropBlocks = [.. Enumerable.Range(0, MapData.MaxDropProbList).Select(static _ => new MapDataDropProbBlock())];
    public int generatorParseX = cell.x;
    public int generatorParseY = cell.y;

    /// <summary>All weights together, once the board was built.</summary>
    public int totalProb;

    /// <summary>"GS|45=N1B-30:N0W-10"; empty without a weight.</summary>
    public string GetJsonFormat()
    {
        var weighted = dropBlocks.Where(static block => block.prob > 0)
            .Select(static block => $"{MapData.GetChipJsonFormat(block.chipType, block.chipColor)}-{block.prob}");
        return weighted.Any() ? $"GS|{generatorParseX}{generatorParseY}={string.Join(':', weighted)}" : "";
    }
}
