namespace Velvet.GridCore;

/// <summary>A train that rolls on by a cell for each ticket, until it reaches its station. Most boards have an empty one.</summary>
public sealed class ToyTrainModel
{
    private readonly HashSet<CellModel> lockedCells = [];

    public ToyTrainModel(GridModel grid)
    {
        InitTracks(grid);
        InitCarrages();
    }

    /// <summary>Cells that it may still roll.</summary>
    public int ticketCount { get; set; }
    public bool collected { get; set; }

    /// <summary>It stands in front of its station and makes its last run.</summary>
    public bool win { get; private set; }

    /// <summary>The road from its first to its last cell.</summary>
    public LinkedList<CellModel> trainTracks { get; } = [];

    /// <summary>The front one first.</summary>
    public LinkedList<ElementModel> trainCarriages { get; } = [];
    public LinkedList<CellModel> trainCarriagesCells { get; } = [];

    public CellModel? NextTrack(CellModel track) => trainTracks.Find(track)?.Next?.Value;
    public CellModel? PreTrack(CellModel track) => trainTracks.Find(track)?.Previous?.Value;
    public ElementModel? GetTrainHead() => trainCarriages.First?.Value;
    public CellModel? GetTrainHeadCell() => trainCarriagesCells.First?.Value;
    public bool IsActive() => trainTracks.Count > 0 && trainCarriages.Count > 0 && !collected;

    /// <summary>Nothing falls in or out of a cell while the train rolls over it.</summary>
    public void AddLockedCell(CellModel cell)
    {
        if (!lockedCells.Add(cell)) return;
        cell.AddOneDropLocker();
        cell.AddOneRecieveLocker();
    }

    public void ClearLockedCells()
    {
        foreach (var cell in lockedCells)
        {
            cell.RemoveOneRecieveLocker();
            cell.RemoveOneDropLocker();
            if (cell.HasElement()) cell.ForbidToReceive();
            else cell.AllowToReceive();
        }
        lockedCells.Clear();
    }

    /// <summary>Whether the train can go onto a cell of its road now. In front of its station it has won.</summary>
    public bool TrackCanRoll(CellModel? cell)
    {
        if (cell is null || ticketCount <= 0 || cell.isShaft || cell.HasObstacle()) return false;
        if (cell.element is { type: ElementType.TrainStation })
        {
            win = true;
            return false;
        }
        return cell.element is null or { isMovable: true, isRanged: false };
    }

    /// <summary>Every carriage changes places with what lies in front of it, so that a piece in the way ends up behind the train.</summary>
    public bool MoveTrainFordwardOneCell()
    {
        foreach (var cell in trainCarriagesCells) AddLockedCell(cell);
        var track = GetTrainHeadCell() is { } head ? NextTrack(head) : null;
        if (track is null || !TrackCanRoll(track))
        {
            ticketCount = 0;
            return false;
        }
        AddLockedCell(track);
        var ahead = track;
        foreach (var cell in trainCarriagesCells)
        {
            Engine.Instance?.SwapCell(ahead, cell, true, true);
            ahead = cell;
        }
        trainCarriagesCells.AddFirst(track);
        trainCarriagesCells.RemoveLast();
        ticketCount--;
        return true;
    }

    private void InitTracks(GridModel grid)
    {
        if (FindRoad(grid) is not { } first) return;
        trainTracks.AddFirst(first);
        var seen = new HashSet<CellModel> { first };
        for (var next = Behind(first.roadNodeModel!.NextGridPos()); next != null; next = Behind(next.roadNodeModel!.NextGridPos()))
        {
            if (Closes(next)) return;
            trainTracks.AddLast(next);
        }
        for (var previous = Behind(first.roadNodeModel.PreGridPos()); previous != null; previous = Behind(previous.roadNodeModel!.PreGridPos()))
        {
            if (Closes(previous)) return;
            trainTracks.AddFirst(previous);
        }
        if (trainTracks.Last!.Value is { element: { } station } last) station.subType = SideOf(last.roadNodeModel!.entrySide);

        CellModel? Behind(GridPosition place) => grid.GetCellAt(place) is { roadNodeModel: not null } cell ? cell : null;

        bool Closes(CellModel cell)
        {
            if (seen.Add(cell)) return false;
            JxDebug.LogError($"[ToyTrainModel] a road that runs into itself is left out: {cell.pos}");
            trainTracks.Clear();
            return true;
        }
    }

    private static CellModel? FindRoad(GridModel grid)
    {
        for (var row = grid.range.minRow; row <= grid.range.maxRow; row++)
        {
            for (var col = grid.range.minCol; col <= grid.range.maxCol; col++)
            {
                if (grid.GetCellAt(row, col) is { roadNodeModel: not null } cell) return cell;
            }
        }
        return null;
    }

    /// <summary>Stations are drawn from the side on which the road reaches them.</summary>
    private static int SideOf(NextRoadNodeDirection entry) => entry switch
    {
        NextRoadNodeDirection.Left => 1,
        NextRoadNodeDirection.Up => 2,
        NextRoadNodeDirection.Right => 3,
        _ => 4,
    };

    private void InitCarrages()
    {
        foreach (var cell in trainTracks)
        {
            if (cell.element is not { type: ElementType.TrainCarriage } carriage) break;
            trainCarriagesCells.AddFirst(cell);
            trainCarriages.AddFirst(carriage);
        }
        var part = 0;
        foreach (var carriage in trainCarriages) carriage.subType = ++part;
    }
}
