namespace Velvet.GridCore;

/// <summary>One direction of a blast that runs over the board. Jam follows it from cell to cell.</summary>
internal sealed class BlastRay(Direction side)
{
    private readonly Vector2 step = DirectionUtil.dirToV2(side);

    public Direction Side => side;
    public int RowStep => (int)step.Y;
    public int ColStep => (int)step.X;
    public bool IsDone { get; set; }
    public CellModel? JamSource { get; private set; }

    public void Begin(CellModel? jamSource, bool runs) => (JamSource, IsDone) = (jamSource, !runs);

    /// <summary>Holes keep the source where it was.</summary>
    public void MoveJamSource(CellModel? cell)
    {
        if (cell is { available: true }) JamSource = cell;
    }
}
