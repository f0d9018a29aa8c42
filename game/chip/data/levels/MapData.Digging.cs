namespace Velvet.ChipCore;

/// <summary>
/// A digging level: its further boards lie behind the first as one long map, of which each dug line brings in another. Directions:
/// 1 the board moves up, 2 down, 3 to the right, 4 to the left.
/// </summary>
public sealed partial class MapData
{
    public int diggingScrollDirection = 1;
    public int widthDig;
    public int heightDig;
    public IBlockType[,] blocksDig = new IBlockType[0, 0];
    public int[,] chipsDig = new int[0, 0];
    public int[,] tunnelDig = new int[0, 0];
    public DropDirection[,] dropDirectionDig = new DropDirection[0, 0];
    public bool[,] dropLockDig = new bool[0, 0];
    public int[,] rockCandyTileDig = new int[0, 0];
    public Powerup[,] powerUpsDig = new Powerup[0, 0];
    public int[,] param1Dig = new int[0, 0];
    public int[,] param2Dig = new int[0, 0];

    public void SetWidthDigAndHeightDig()
    {
        var boards = SubMapCount - 1;
        if (diggingScrollDirection is 1 or 2) (widthDig, heightDig) = (MaxWidth, MaxHeight * boards);
        else if (diggingScrollDirection is 3 or 4) (widthDig, heightDig) = (MaxWidth * boards, MaxHeight);
    }

    /// <summary>Joins all boards but the first to one map.</summary>
    public void InitForDiggingMode()
    {
        SetWidthDigAndHeightDig();
        blocksDig = new IBlockType[widthDig, heightDig];
        chipsDig = new int[widthDig, heightDig];
        tunnelDig = new int[widthDig, heightDig];
        dropDirectionDig = new DropDirection[widthDig, heightDig];
        dropLockDig = new bool[widthDig, heightDig];
        rockCandyTileDig = new int[widthDig, heightDig];
        powerUpsDig = new Powerup[widthDig, heightDig];
        param1Dig = new int[widthDig, heightDig];
        param2Dig = new int[widthDig, heightDig];
        if (diggingScrollDirection is < 1 or > 4) return;
        for (var board = 1; board < SubMapCount; board++) JoinToMap(board);
    }

    /// <summary>Whether a cell lies on the edge where dug lines come in.</summary>
    public bool DigCheckLastLine(int x, int y) => diggingScrollDirection switch
    {
        1 => y == 0,
        2 => y + 1 == MaxHeight,
        3 => x == 0,
        4 => x + 1 == MaxWidth,
        _ => false,
    };

    /// <summary>How the board moves with each dug line.</summary>
    public (int X, int Y) GetDiggingDirectionXYDelta() => diggingScrollDirection switch
    {
        1 => (0, 1),
        2 => (0, -1),
        3 => (1, 0),
        4 => (-1, 0),
        _ => (0, 0),
    };

    /// <summary>The cell of the map that comes in at a cell of the entering edge.</summary>
    public (int X, int Y) TransformXYConsiderCurrentLineDataIndex(int x, int y)
    {
        var line = main.currentLineDataIndex;
        return diggingScrollDirection switch
        {
            1 => (x, main.heightDig - line),
            2 => (x, line - 1),
            3 => (main.widthDig - line, y),
            4 => (line - 1, y),
            _ => (x, y),
        };
    }

    private void JoinToMap(int index)
    {
        var board = listBoardData[index];
        var (before, after) = (index - 1, SubMapCount - 1 - index);
        var (left, bottom) = diggingScrollDirection switch
        {
            1 => (0, MaxHeight * after),
            2 => (0, MaxHeight * before),
            3 => (MaxWidth * after, 0),
            _ => (MaxWidth * before, 0),
        };
        for (var x = 0; x < MaxWidth; x++)
        {
            for (var y = 0; y < MaxHeight; y++)
            {
                var (mapX, mapY) = (left + x, bottom + y);
                blocksDig[mapX, mapY] = board.slots[x, y] ? board.blocks[x, y] : IBlockType.DiggingBlank;
                chipsDig[mapX, mapY] = board.chips[x, y];
                tunnelDig[mapX, mapY] = board.tunnel[x, y];
                dropDirectionDig[mapX, mapY] = board.dropDirection[x, y];
                dropLockDig[mapX, mapY] = board.dropLock[x, y];
                rockCandyTileDig[mapX, mapY] = board.rockCandyTile[x, y];
                powerUpsDig[mapX, mapY] = board.powerUps[x, y];
                param1Dig[mapX, mapY] = board.param1[x, y];
                param2Dig[mapX, mapY] = board.param2[x, y];
            }
        }
    }
}
