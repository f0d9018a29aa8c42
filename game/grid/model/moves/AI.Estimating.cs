namespace Velvet.GridCore;

/// <summary>What a match would do for the goals.</summary>
public sealed partial class AI
{
    /// <summary>The first use that is found: jam that spreads, then the cells themselves, then those beside them.</summary>
    public EliminateResult EstimateEliminateResult(List<CellModel> cells, LevelModel level)
    {
        if (level.grids.Count == 0) return EliminateResult.None;
        if (GetJamSpreadResult(cells) is var jam and not EliminateResult.None) return jam;
        return FirstResult(cells, level, side: false) is var own and not EliminateResult.None
            ? own
            : FirstResult(NeighboursOf(cells, level.currGrid), level, side: true);
    }

    /// <summary>Jam spreads from some of the cells to the others.</summary>
    public EliminateResult GetJamSpreadResult(List<CellModel> cells)
    {
        var jammed = cells.Count(static cell => cell.hasJam);
        return jammed > 0 && jammed < cells.Count ? EliminateResult.JamSpread : EliminateResult.None;
    }

    /// <param name="side">The cell lies beside the match, so that its piece is not collected with it.</param>
    public EliminateResult GetEliminateResult(CellModel cell, List<TargetModel> goals, LevelModel level, bool side)
    {
        if (cell is { addition.isDead: false, collectionModel: not null }) return EliminateResult.CollectionCollect;
        if (cell.HasObstacle()) return EliminateResult.ObstacleBreak;
        return cell.element switch
        {
            { isCottonCandy: true } => EliminateResult.CottonCandyCollect,
            { isFlyMob: true } => EliminateResult.FlyMobCollect,
            { } piece when !side
                && goals.Exists(goal => goal.EqualItem(ItemType_N.Element, (int)piece.type, piece.color)) => EliminateResult.TargetElementCollect,
            _ => EliminateResult.None,
        };
    }

    /// <summary>Whether a music note on a cell can still get to an exit. What was found is remembered, also for ways that lead in circles.</summary>
    public bool GetEligibleCellsFromMusicNoteCellToExit(CellModel cell, Dictionary<CellModel, bool> memo)
    {
        if (memo.TryGetValue(cell, out var known)) return known;
        memo[cell] = cell.isExit;
        return memo[cell] = cell.isExit || Engine.Instance!.GetNextCellsForMusicNote(cell).Exists(next => GetEligibleCellsFromMusicNoteCellToExit(next, memo));
    }

    private EliminateResult FirstResult(IEnumerable<CellModel> cells, LevelModel level, bool side) =>
        cells.Select(cell => GetEliminateResult(cell, level.targets, level, side)).FirstOrDefault(static result => result != EliminateResult.None);

    private static List<CellModel> NeighboursOf(List<CellModel> cells, GridModel grid)
    {
        var found = new List<CellModel>();
        foreach (var cell in cells)
            foreach (var side in Engine.SIDE_DIRECTIONS)
                if (grid.GetCellByDirection(cell.row, cell.col, side) is { eliminateable: true } next && !cells.Contains(next) && !found.Contains(next))
                    found.Add(next);
        return found;
    }
}
