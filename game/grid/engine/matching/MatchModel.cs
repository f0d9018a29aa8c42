namespace Velvet.GridCore;

/// <summary>One line or square of matching pieces around a cell. A line lists its cells from one end to the other.</summary>
public sealed record MatchModel(MatchType type, ElementColor color, List<CellModel> cells)
{
    public int count => cells.Count;
    public GridRange range => count > 0 ? GridRange.Get(cells[0].pos, cells[^1].pos) : GridRange.invalid;

    public override string ToString() => $"[MatchModel: type={type}, color={color}, count={count}, range={range}]";
}
