namespace Velvet.GridCore;

/// <summary>How many matches go through a cell: along its row, its column, and as squares.</summary>
public sealed class CellMatchInfo(int row, int col)
{
    public int row { get; } = row;
    public int col { get; } = col;
    public int hMatchCount;
    public int vMatchCount;
    public int fMatchCount;

    public int matchWeight => hMatchCount + vMatchCount + fMatchCount;
}
