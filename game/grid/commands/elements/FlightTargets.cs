namespace Velvet.GridCore;

/// <summary>Where pieces of one kind are flying to: others of them choose other cells while there are any.</summary>
internal sealed class FlightTargets
{
    /// <summary>Added for a cell that no piece flies to yet. It is more than any finder gives.</summary>
    private const int UntouchedCellBonus = 2000;

    private readonly Dictionary<CellModel, int> marked = [];

    public FlightTargets() => World.OnReset(Clear);

    /// <summary>The best cells first, equal ones in the order in which they came.</summary>
    /// <param name="from">The cell of the piece, for finders that look at it.</param>
    public IEnumerable<CellModel> Rank(CellModel[] cells, List<TargetFinder> finders, CellModel? from)
    {
        foreach (var finder in finders) finder.Setup();
        return cells.OrderByDescending(cell => Score(cell, finders, from));
    }

    public void Mark(CellModel cell) => marked[cell] = marked.GetValueOrDefault(cell) + 1;

    public void Land(CellModel cell)
    {
        if (!marked.TryGetValue(cell, out var count)) return;
        if (count > 1) marked[cell] = count - 1;
        else marked.Remove(cell);
    }

    public void Clear() => marked.Clear();

    /// <summary>The first finder that wants a cell decides.</summary>
    private int Score(CellModel cell, List<TargetFinder> finders, CellModel? from)
    {
        var bonus = marked.ContainsKey(cell) ? 0 : UntouchedCellBonus;
        foreach (var finder in finders)
        {
            if (finder.GetCellPriority(cell, from) is > 0 and var priority) return bonus + priority;
        }
        return bonus;
    }
}
