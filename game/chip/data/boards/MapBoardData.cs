namespace Velvet.ChipCore;

/// <summary>
/// One board of a level as grids of its cells, [x, y] from the lower left. Play changes them, so a level makes its boards afresh
/// each time it is entered.
/// </summary>
public sealed partial class MapBoardData
{
    public int width = MapData.MaxWidth;
    public int height = MapData.MaxHeight;

    /// <summary>It was made for a level without boards.</summary>
    public bool isNewMap;

    /// <summary>Whether there is a cell.</summary>
    public bool[,] slots = NewGrid(true);

    /// <summary>-1 none, 0 a random one, else the colour: in levels from 1 on, in play from 0 on.</summary>
    public int[,] chips = NewGrid(0);

    public Powerup[,] powerUps = NewGrid(Powerup.None);
    public IBlockType[,] blocks = NewGrid(IBlockType.None);

    /// <summary>Of a pastry bag: turns between two shots, and chocolates a shot.</summary>
    public int[,] param1 = NewGrid(0);

    public int[,] param2 = NewGrid(0);

    /// <summary>When a number chocolate opens, from 1 on.</summary>
    public int[,] inOrder = NewGrid(0);

    public DropDirection[,] dropDirection = NewGrid(DropDirection.Down);

    /// <summary>Chips never slide sideways out of the cell.</summary>
    public bool[,] dropLock = NewGrid(false);

    /// <summary>The number of the cell that chips are sent on to; 0 for none.</summary>
    public int[,] teleport = NewGrid(0);

    /// <summary>Walls above a cell, and to the right of it.</summary>
    public bool[,] wallsH = NewGrid(false);

    public bool[,] wallsV = NewGrid(false);
    public bool[,] dropWallsH = NewGrid(false);
    public bool[,] dropWallsV = NewGrid(false);

    /// <summary>Where things to bring down come in, and where they leave.</summary>
    public bool[,] bringDownGenerator = NewGrid(false);

    public bool[,] bringDownGoal = NewGrid(false);

    public int[,] rockCandyTile = NewGrid(0);
    public bool[,] jellyTile = NewGrid(false);
    public bool[,] milkTile = NewGrid(false);

    /// <summary>Gingermen by their upper left cell.</summary>
    public RescueGingerManSize[,] rescueGinerManSize = NewGrid(RescueGingerManSize.Null);

    public int[,] rescueGingerManSubPosX = NewGrid(0);
    public int[,] rescueGingerManSubPosY = NewGrid(0);

    /// <summary>Cells to which nothing is thrown.</summary>
    public bool[,] safeObsSlot = NewGrid(false);

    public int[,] tunnel = NewGrid(0);
    public bool[,] rail = NewGrid(false);
    public int[,] railImage = NewGrid(0);
    public Dictionary<BoardPosition, BoardPosition> dicRailNextPosition = [];

    public int[,] ribbon = NewGrid(0);
    public int[,] knot = NewGrid(0);
    public bool[,] yarn = NewGrid(false);

    /// <summary>The button at the end of a yarn, with its hits.</summary>
    public int[,] clothButton = NewGrid(0);

    public Dictionary<BoardPosition, MapDataGeneratorDrop> dicGeneratorDropBlock = [];
    public Dictionary<BoardPosition, MapDataGeneratorSpecialDrop> dicGeneratorSpecialDropBlock = [];
    public List<MapDataMovingSlot> listMovingSlot = [];
    public List<MapDataRotationSlot> listRotationSlot = [];

    /// <summary>Where the road of milk begins and ends; -1 without one.</summary>
    public int gateEnterX = -1;

    public int gateEnterY = -1;
    public int gateExitX = -1;
    public int gateExitY = -1;

    /// <summary>The two chips that a tutorial points at; -1 without one.</summary>
    public int tutorial1X = -1;

    public int tutorial1Y = -1;
    public int tutorial2X = -1;
    public int tutorial2Y = -1;

    /// <summary>A blank board.</summary>
    public MapBoardData() { }

    /// <summary>A board of the table; a damaged one cannot be made.</summary>
    public MapBoardData(PacketGameMapData board)
    {
        ReadRoad(board.road);
        ReadCells(board.board_data);
        ReadMoving(board.moving);
        ReadRotation(board.rotation);
        ReadColours(board.drop_block_prob);
        ReadDrops(board.drop);
        ReadParameters(board.map_param);
    }

    public bool GetSlot(int x, int y) => Has(x, y) && slots[x, y];

    /// <summary>0 outside the board.</summary>
    public int GetChip(int x, int y) => Has(x, y) ? chips[x, y] : 0;

    /// <summary>The same on the map that a digging level brings in.</summary>
    public int GetChipDig(int x, int y) => x >= 0 && y >= 0 && x < MapData.main.widthDig && y < MapData.main.heightDig ? MapData.main.chipsDig[x, y] : 0;

    public bool IsExitPosition(int x, int y) => x == gateExitX && y == gateExitY;

    private bool Has(int x, int y) => x >= 0 && y >= 0 && x < width && y < height;

    private static T[,] NewGrid<T>(T value)
    {
        var grid = new T[MapData.MaxWidth, MapData.MaxHeight];
        for (var x = 0; x < MapData.MaxWidth; x++)
            for (var y = 0; y < MapData.MaxHeight; y++) grid[x, y] = value;
        return grid;
    }
}
