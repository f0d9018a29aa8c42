namespace Velvet.GridCore;

/// <summary>The conveyor belts, each a closed way over cells and portals.</summary>
public sealed partial class GridModel
{
    /// <summary>None on a board without conveyors.</summary>
    public List<ConveyorBelt>? conveyorBelts { get; private set; }

    /// <summary>Only belts that the camera shows run.</summary>
    public void RefreshConveyorBelts()
    {
        foreach (var belt in conveyorBelts ?? []) belt.RefreshActive(this);
    }

    public void OnCameraMoveFinished()
    {
        RefreshConveyorBelts();
        UpdateWater();
    }

    private void InitConveyorBelts()
    {
        foreach (var cell in CellsIn(range))
        {
            if (!HasBelt(cell)) continue;
            if (cell.conveyor!.id < 0) AddBeltFrom(cell);
            cell.conveyor.isLowered = HasBelt(NeighbourOfPortal(cell));
        }
        RefreshConveyorBelts();
    }

    /// <summary>Follows a belt until it comes back. One that ends or runs into itself is left out.</summary>
    private void AddBeltFrom(CellModel starter)
    {
        var belt = new ConveyorBelt();
        var seen = new HashSet<CellModel>();
        var cell = starter;
        while (HasBelt(cell) && seen.Add(cell!))
        {
            belt.conveyorCells.Add(cell!);
            cell = GetNextConveyorCell(cell!);
        }
        if (cell != starter || belt.conveyorCells.Count == 1)
        {
            JxDebug.LogError($"Wrong conveyor belt at {starter.pos}");
            return;
        }
        conveyorBelts ??= [];
        foreach (var part in belt.conveyorCells) part.conveyor!.id = conveyorBelts.Count;
        conveyorBelts.Add(belt);
    }

    private CellModel? GetNextConveyorCell(CellModel cell) => cell.conveyor is { isTeleIn: true } entrance
        ? GetConveyPortalByTeleId(entrance.teleInId).teleOut
        : GetCellByDirection(cell.row, cell.col, cell.conveyor!.outDirection);

    /// <summary>The cell behind an entrance, or before an exit: a belt there crosses over this one.</summary>
    private CellModel? NeighbourOfPortal(CellModel cell) => cell.conveyor switch
    {
        { isTeleIn: true } entrance => GetCellByDirection(cell.row, cell.col, entrance.outDirection),
        { isTeleOut: true } exit => GetCellByDirection(cell.row, cell.col, -exit.inDirection),
        _ => null,
    };

    private static bool HasBelt(CellModel? cell) => cell is { isShaft: false, conveyor: not null };
}
