namespace Velvet.ChipCore;

/// <summary>A straight way to the rim of the board.</summary>
internal static class RollingWay
{
    /// <summary>How the picture of what rolls is turned; it is drawn going up.</summary>
    public static readonly IReadOnlyDictionary<Side, float> Angles = new Dictionary<Side, float>
    {
        [Side.Top] = 0,
        [Side.Bottom] = 180,
        [Side.Right] = -90,
        [Side.Left] = 90,
    };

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
