namespace Velvet.BoardCore;

/// <summary>The cells around a cell, row by row; what lies off the board is left out.</summary>
public sealed partial class Board
{
    /// <summary>The square that reaches <paramref name="range"/> cells out, or only its outer ring.</summary>
    public List<Board> GetBoardAround(int range, bool onlyboundary) => Square(range, range, onlyboundary);

    /// <summary>The same around a block of four cells, of which this is the upper left one.</summary>
    public List<Board> GetBoardAround2X2(int range, bool onlyboundary) => Square(range, range + 1, onlyboundary);

    /// <summary>The cell and those in one direction to the edge; <paramref name="rimit"/> above 0 ends the list at that many.</summary>
    public List<Board> GetBoardDir(SQR_DIR dir, int rimit = 0)
    {
        List<Board> cells = [];
        for (var cell = this; cell is not null && (rimit <= 0 || cells.Count < rimit); cell = cell[dir]) cells.Add(cell);
        return cells;
    }

    private List<Board> Square(int before, int after, bool onlyboundary)
    {
        List<Board> cells = [];
        for (var y = -before; y <= after; y++)
        {
            for (var x = -before; x <= after; x++)
            {
                if (onlyboundary && x != -before && x != after && y != -before && y != after) continue;
                if (At(x, y) is { } cell) cells.Add(cell);
            }
        }
        return cells;
    }
}
