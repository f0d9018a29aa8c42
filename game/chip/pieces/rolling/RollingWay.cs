namespace Velvet.ChipCore;

/// <summary>A straight way to the rim of the board.</summary>
internal static class RollingWay
{
    /// <summary>The last cell of the way; what is larger than a cell stops so many cells before the rim.</summary>
    public static (int X, int Y) EndOf(int x, int y, Side side, int margin = 0)
    {
        var board = BoardManager.main.boardData;
        return side switch
        {
            Side.Top => (x, int.Min(board.height - 1 - margin, y + MapData.MaxWidth)),
            Side.Bottom => (x, int.Max(margin, y - MapData.MaxWidth)),
            Side.Right => (int.Min(board.width - 1 - margin, x + MapData.MaxWidth), y),
            Side.Left => (int.Max(margin, x - MapData.MaxWidth), y),
            _ => (x, y),
        };
    }
}
