namespace Velvet.GridCore;

/// <summary>One board of a level: its cells, what lies between and beside them, and who waits for what.</summary>
public sealed partial class GridModel
{
    private readonly GridConfig conf;

    private GridModel(GridConfig conf)
    {
        this.conf = conf;
        range = new(conf.startRow, conf.startCol, conf.rowSpan, conf.colSpan);
        cells = new CellModel?[range.maxRow + 1][];
        cameraInfo.InitPoints(conf);
        cameraInfo.InitCameraSequenceLevelBegin(conf.cameraMoveSequenceLevelBegin);
    }

    public int id => conf.id;
    public GridRange range { get; }

    /// <summary>The part that the camera shows, and that is played on.</summary>
    public GridRange activeRange { get; set; }

    /// <summary>By row and column. Places that are not part of the board hold none.</summary>
    public CellModel?[][] cells { get; }

    /// <summary>The first cells of the streams that pieces fall along.</summary>
    public List<CellModel> heads { get; } = [];

    /// <summary>The last cells of the streams.</summary>
    public List<CellModel> tails { get; } = [];
    public List<CellModel> generators { get; } = [];
    public List<CellModel> exits { get; } = [];

    /// <summary>Cells that held a climber at the start.</summary>
    public List<CellModel> climbers { get; } = [];
    public List<OutBubbleNozzleModel> outBubbleNozzles { get; } = [];

    /// <summary>The fairy, whose road the player clears.</summary>
    public ElementModel? ship { get; private set; }
    public WaterModel water { get; } = new();
    public ToyTrainModel trainModel { get; private set; } = null!;

    /// <summary>Where cotton candy grows together; none on a board without.</summary>
    public CornerItemGridModel? cornerModel { get; private set; }
    public CameraTrackPath cameraInfo { get; } = new();

    public int rowSpan => range.rowSpan;
    public int colSpan => range.colSpan;
    public int maxActiveBubbleNum => conf.maxActiveBubbleNum;
    public int maxActiveFlyMobNum => conf.maxActiveFlyMobNum;
    public int maxHoneyNum => conf.maxHoneyNum;
    public int cameraRowCount => conf.cameraRowCount;
    public int cameraColCount => conf.cameraColCount;
    public CameraTrackType cameraTrackType => conf.cameraTrackType;
    public Dictionary<int, GridCameraPointConfig> cameraTargets => conf.cameraTargets;
    public List<int> cameraSequenceLevelBegin => cameraInfo.cameraSequenceLevelBegin;

    public CellModel? this[int row, int col] => GetCellAt(row, col);

    public static GridModel Create(GridConfig conf)
    {
        var grid = new GridModel(conf);
        grid.Init();
        return grid;
    }

    public CellModel? GetCellAt(int row, int col) => range.Contains(row, col) ? cells[row][col] : null;
    public CellModel? GetCellAt(GridPosition position) => GetCellAt(position.row, position.col);
    public bool IsValidCell(int row, int col) => range.Contains(row, col);
    public bool IsValidCell(CellModel? cell) => cell != null && IsValidCell(cell.row, cell.col);
    public bool IsActiveCell(int row, int col) => range.Contains(row, col) && activeRange.Contains(row, col);
    public bool IsActiveCell(CellModel? cell) => cell != null && IsActiveCell(cell.row, cell.col);
    public CellModel? GetActiveCellAt(int row, int col) => activeRange.Contains(row, col) ? GetCellAt(row, col) : null;
    public CellModel? GetActiveCellAt(GridPosition position) => GetActiveCellAt(position.row, position.col);
    public CellModel? GetCellByDirection(int row, int col, Vector2 dir) => GetCellAt(row + (int)dir.Y, col + (int)dir.X);
    public CellModel? GetActiveCellByDirection(int row, int col, Vector2 dir) => GetActiveCellAt(row + (int)dir.Y, col + (int)dir.X);
    public CellModel? GetActiveCellByDirection(int row, int col, int x, int y) => GetActiveCellAt(row + y, col + x);

    /// <summary>Row by row from below, each from the left.</summary>
    public IEnumerable<CellModel> AllCells() => CellsIn(range);
    public IEnumerable<CellModel> AllCells(GridRange part) => CellsIn(part);

    /// <summary>The first cell on the way at which pieces rest.</summary>
    public CellModel? GetCellThroughShafts(CellModel? cell, Vector2 dir)
    {
        while (cell is { isShaft: true } or { couldBeCross: true }) cell = GetCellByDirection(cell.row, cell.col, dir);
        return cell;
    }

    public bool IsVisibleAt(int row, int col) => GetCellAt(row, col) is { available: true };

    /// <summary>Whether one can go from a cell in a direction; a slanted one needs both cells beside it.</summary>
    public bool IsVisibleAt(int row, int col, Vector2 dir)
    {
        var (dRow, dCol) = ((int)dir.Y, (int)dir.X);
        if (dRow == 0 && dCol == 0) return IsVisibleAt(row, col);
        return (dRow == 0 || IsVisibleAt(row + dRow, col)) && (dCol == 0 || IsVisibleAt(row, col + dCol));
    }

    public bool HasVisibleAngle(int row, int col) =>
        IsVisibleAt(row, col, new(1, 1)) || IsVisibleAt(row, col, new(-1, 1)) || IsVisibleAt(row, col, new(1, -1)) || IsVisibleAt(row, col, new(-1, -1));

    /// <summary>All bombs, the greatest first.</summary>
    public List<CellModel> GetSortedBombs()
    {
        var bombs = new List<CellModel>();
        foreach (var cell in CellsIn(range))
        {
            if (cell.element is { isBomb: true }) bombs.Add(cell);
        }
        bombs.Sort(static (a, b) => b.weight.CompareTo(a.weight));
        return bombs;
    }

    /// <summary>Whether a tap could set a bomb off.</summary>
    public bool HasAnyTriggerableElement() => BombToTap is not null;

    /// <summary>The greatest bomb that goes off at a touch, without a swap. One that stayed behind on another screen can't be touched.</summary>
    public CellModel? BombToTap =>
        GetSortedBombs().Find(cell => IsActiveCell(cell) && cell.HasTriggerableBomb && !cell.HasObstacle() && cell.Curtain is null or { isOpen: true });

    /// <summary>The mushrooms that are not full-grown.</summary>
    public List<ElementModel> GetAllLittleMushroomModels()
    {
        var little = new List<ElementModel>();
        foreach (var cell in CellsIn(range))
        {
            if (cell.element is { type: ElementType.Mushroom, subType: > 0 } mushroom) little.Add(mushroom);
        }
        return little;
    }
}
