namespace Velvet.GridCore;

/// <summary>
/// A pattern that leaves one move to the player: three pieces of one colour around a base cell, of which one only has to be swapped
/// into it. Two lie in a line with the base, or one on either side of it.
/// </summary>
public sealed class MatchUnitFormInfo
{
    private readonly int baseRow;
    private readonly int baseCol;

    /// <summary>The line, and where the third piece comes from.</summary>
    private readonly Direction mainDir, subDir;

    /// <summary>The side of the base that is left out when the pieces lie around it.</summary>
    private readonly Direction refuseDir;

    private readonly GridPosition partner;
    private readonly GridPosition[] pattern;

    private MatchUnitFormInfo(MatchCellInfo cell, Direction mainDir, Direction subDir, Direction refuseDir)
    {
        (baseRow, baseCol, this.mainDir, this.subDir, this.refuseDir) = (cell.row, cell.col, mainDir, subDir, refuseDir);
        partner = At(refuseDir == Direction.None ? subDir : DirectionUtil.GetOppositeDiretion(refuseDir), 1);
        pattern = refuseDir == Direction.None
            ? [partner, At(mainDir, 1), At(mainDir, 2)]
            : [.. MatchCellInfo.Directions.Where(dir => dir != refuseDir).Select(dir => At(dir, 1))];
    }

    /// <summary>The colours that can complete it.</summary>
    public List<ElementColor> availyKeys { get; } = [];

    /// <summary>Its cells that have no piece yet.</summary>
    public List<CellModel> freeCells { get; } = [];

    public static MatchUnitFormInfo Line(MatchCellInfo cell, Direction main, Direction sub) => new(cell, main, sub, Direction.None);
    public static MatchUnitFormInfo Bridge(MatchCellInfo cell, Direction refused) => new(cell, Direction.None, Direction.None, refused);

    /// <summary>Looks again at what it lacks. False when it cannot come about any more.</summary>
    public bool UpdateFreeCellsAndLimitInfo(ShufflePlanner planner)
    {
        freeCells.Clear();
        availyKeys.Clear();
        if (!IsSwapable(planner)) return false;
        ElementModel? settled = null;
        foreach (var position in pattern.Reverse())
        {
            if (planner.Grid.GetActiveCellAt(position) is not { } cell) return false;
            if (planner.IsOpen(cell)) freeCells.Add(cell);
            else if (!cell.matchable || settled is not null && !cell.CanMatch(settled.type, settled.color)) return false;
            else settled ??= cell.element;
        }
        if (freeCells.Count == 0) return false;
        var banned = GetBanColors(planner);
        var keys = settled is not null ? [settled.color] : freeCells.SelectMany(planner.KeysOf).Distinct();
        availyKeys.AddRange(keys.Where(key => !banned.Contains(key) && CanTake(planner, key)));
        return availyKeys.Count > 0;
    }

    public override string ToString() =>
        $"[MatchUnitFormInfo][baseRow = {baseRow}, baseCol = {baseCol}, mainDir = {mainDir}, subDir = {subDir}, refuseDir = {refuseDir}]";

    private bool CanTake(ShufflePlanner planner, ElementColor key) =>
        planner.PiecesLeft(key) >= freeCells.Count && freeCells.TrueForAll(cell => planner.KeysOf(cell).Contains(key));

    private bool IsSwapable(ShufflePlanner planner) =>
        planner.Grid.GetActiveCellAt(baseRow, baseCol) is { } cell && planner.Grid.GetActiveCellAt(partner) is { } other
        && planner.CanBeSwapped(cell) && planner.CanBeSwapped(other) && !planner.Grid.IsBorderBlock(cell, other);

    /// <summary>These would match before the move.</summary>
    private List<ElementColor> GetBanColors(ShufflePlanner planner)
    {
        var banned = new List<ElementColor>();
        Ban(planner.Grid.GetActiveCellAt(baseRow, baseCol));
        if (mainDir != Direction.None) Ban(planner.Grid.GetActiveCellAt(At(mainDir, 3)));
        return banned;

        void Ban(CellModel? cell)
        {
            if (cell is { matchable: true } && !planner.IsOpen(cell)) banned.Add(cell.element!.color);
        }
    }

    private GridPosition At(Direction dir, int distance)
    {
        var step = DirectionUtil.dirToV2(dir) * distance;
        return new(baseRow + (int)step.Y, baseCol + (int)step.X);
    }
}
