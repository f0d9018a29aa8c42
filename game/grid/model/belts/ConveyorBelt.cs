namespace Velvet.GridCore;

/// <summary>Cells whose things move on by one cell at the end of a round, the last one's to the first.</summary>
public sealed class ConveyorBelt
{
    public List<CellModel> conveyorCells { get; } = [];
    public bool isActive { get; private set; } = true;

    /// <summary>It runs while some of it can be seen.</summary>
    public void RefreshActive(GridModel grid) => isActive = conveyorCells.Exists(grid.IsActiveCell);
}
