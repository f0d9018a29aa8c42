namespace Velvet.GridCore;

/// <summary>Where a chain goes on from one cell to its neighbour.</summary>
public sealed record ChainLink(GridPosition from, GridPosition to, ElementColor color)
{
    public bool isUpright => from.col == to.col;

    public bool Joins(GridPosition one, GridPosition other) => (from, to) == (one, other) || (from, to) == (other, one);
}
