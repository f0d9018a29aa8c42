namespace Velvet.ChipCore;

/// <summary>The two ways in which a blast runs along a row or a column.</summary>
internal sealed record BlastLine(Side First, Side Second)
{
    public static readonly BlastLine Row = new(Side.Left, Side.Right);
    public static readonly BlastLine Column = new(Side.Top, Side.Bottom);

    /// <summary>Cells from one end of the board to the other.</summary>
    public int Length => this == Row ? BoardManager.main.boardData.width : BoardManager.main.boardData.height;

    /// <summary>The cell so many steps from another one.</summary>
    public static (int X, int Y) Step(int x, int y, Side way, int steps) => (x + steps * Utils.SideOffsetX(way), y + steps * Utils.SideOffsetY(way));

    /// <summary>The same place in a line beside this one.</summary>
    public (int X, int Y) Beside(int x, int y, int lines) => this == Row ? (x, y + lines) : (x + lines, y);
}
