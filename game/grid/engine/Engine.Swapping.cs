/*
 * Finds the swaps a board allows and carries one out. TrySwapping is the judge: it sorts out
 * blocked borders and kinds missing from SwapActions, and for kinds that depend on matches it
 * exchanges the cells, asks the matcher and exchanges them back. The two searches put neighbouring
 * cells to it through SwapWith, one stopping at the first swap found, the other collecting them by
 * weight. DoSwapping takes such a pair, exchanges the cells for good and runs the action for its
 * kind, which therefore sees the pieces in their new places.
 */
namespace Velvet.GridCore;

/// <summary>Swaps: which ones there are, and what each sets off.</summary>
public sealed partial class Engine
{
    /// <summary>What a swap sets off once its pieces have changed places. A kind that is not named here is no swap.</summary>
    private static readonly Dictionary<SwapType, Action<Engine, SwapablePair>> SwapActions = new()
    {
        [SwapType.Normal] = static (engine, pair) => engine.EliminateSwapMatches(MatchesOf(pair)),
        [SwapType.Square_Normal] = static (engine, pair) => EliminateWithNormal(pair, static piece => piece.isSquareBomb, engine.EliminateSquareAndNormal),
        [SwapType.Striped_Normal] = static (engine, pair) => EliminateWithNormal(pair, static piece => piece.isStripedBomb, engine.EliminateStripedAndNormal),
        [SwapType.Cross_Normal] = static (engine, pair) => EliminateWithNormal(pair, static piece => piece.isCrossBomb, engine.EliminateCrossAndNormal),
        [SwapType.Striped_Striped] = static (engine, pair) => engine.EliminateStripedAndStriped(pair.passiveCell, pair.activeCell),
        [SwapType.Square_Square] = static (engine, pair) => engine.EliminateSquareAndSquare(pair.passiveCell, pair.activeCell),
        [SwapType.Square_Striped] = static (engine, pair) => engine.EliminateStripedAndStriped(pair.passiveCell, pair.activeCell),
        [SwapType.Cross_Square] = static (engine, pair) => engine.EliminateSquareAndStriped(pair.passiveCell, pair.activeCell),
        [SwapType.Cross_Striped] = static (engine, pair) => engine.EliminateSquareAndStriped(pair.passiveCell, pair.activeCell),
        [SwapType.Cross_Cross] = static (engine, pair) => engine.EliminateCrossAndCross(pair.passiveCell, pair.activeCell),
        [SwapType.Color] = EliminateWithColor,
        [SwapType.Color_Fish] = EliminateWithColor,
        [SwapType.Color_Square] = EliminateWithColor,
        [SwapType.Color_Striped] = EliminateWithColor,
        [SwapType.Color_Cross] = EliminateWithColor,
        [SwapType.Color_Color] = static (engine, pair) => engine.EliminateColorAndColor(pair.passiveCell, pair.activeCell),
    };

    /// <summary>What a swap of two cells would do; none when they cannot be swapped. The board is left as it was.</summary>
    public SwapablePair? TrySwapping(CellModel activeCell, CellModel passiveCell)
    {
        if (board.IsBorderBlock(activeCell, passiveCell)) return null;
        var type = SwapablePair.GetSwapType(activeCell, passiveCell);
        if (!SwapActions.ContainsKey(type)) return null;
        // Two special pieces go off together whether or not they form a match, so no trial
        // exchange is needed and the pair carries no matches.
        if (!LooksForMatches(type)) return new(type, activeCell, passiveCell, null, null);

        // The matcher reads the board itself, so the pieces must really lie in their new cells
        // while it looks. Nothing may return between the two exchanges, and both need the same
        // flags, or the trial would stay on the board.
        SwapCell(activeCell, passiveCell, true, true);
        // The piece from the active cell now lies in the passive one, so this is the match that
        // the active piece makes.
        var match = matcher.GetMatchAt(board, passiveCell, passiveCell.pos);
        var otherMatch = matcher.GetMatchAt(board, activeCell, activeCell.pos);
        SwapCell(activeCell, passiveCell, true, true);

        // When just the passive piece makes a match, the two cells trade roles, so a lone match is
        // handed over as that of the active cell.
        if (match is null && otherMatch is not null) return new(type, passiveCell, activeCell, otherMatch, null);
        // Two ordinary pieces without a match are no swap. A bomb or colour bomb with an ordinary
        // piece is one even when both matches are null.
        return match is null && type == SwapType.Normal ? null : new(type, activeCell, passiveCell, match, otherMatch);
    }

    /// <summary>Begins a round with a swap.</summary>
    public void DoSwapping(SwapablePair pair)
    {
        // The check for a failed operation must come before the exchange, because it reads the
        // piece in each cell as it lay when the matches were worked out. The type must be a key of
        // SwapActions, which holds for pairs from TrySwapping.
        round.isSwapDoneThisRound = true;
        if (CheckIfSwapFailedOperation(pair)) Controller.levelLog.failedOperation++;
        isStable = false;
        SwapCell(pair.activeCell, pair.passiveCell, true, true);
        SwapActions[pair.type](this, pair);
    }

    /// <summary>
    /// Stops at the first swap found, but still draws a random starting cell and so moves JxRandom
    /// on.
    /// </summary>
    public bool CheckSwappable() => GetRandomSwapablePairs(board, board.activeRange) != null;

    /// <summary>Some swap that is possible, looked for from a drawn cell on.</summary>
    public SwapablePair? GetRandomSwapablePairs(GridModel grid, GridRange range)
    {
        if (!CanHoldSwaps(grid, range)) return null;
        var (startRow, startCol) = (JxRandom.Next() % range.rowSpan, JxRandom.Next() % range.colSpan);
        for (var i = 0; i < range.rowSpan; i++)
        {
            for (var j = 0; j < range.colSpan; j++)
            {
                // The scan wraps round, so each cell of the range comes up once wherever it
                // starts. With minRow 2, rowSpan 5 and startRow 3 the rows are 5, 6, 2, 3, 4.
                var (row, col) = (range.minRow + (startRow + i) % range.rowSpan, range.minCol + (startCol + j) % range.colSpan);
                // Looking just up and to the right is enough: the neighbours below and to the left
                // meet this cell when their own turn comes.
                if ((SwapUp(grid, range, row, col) ?? SwapRight(grid, range, row, col)) is { } pair) return pair;
            }
        }
        return null;
    }

    /// <summary>Every swap that is possible, the best ones first; none instead of an empty list.</summary>
    public List<SwapablePair>? GetAllSwapablePairs(GridRange range)
    {
        if (!CanHoldSwaps(board, range)) return null;
        var pairs = new List<SwapablePair>();
        for (var row = range.minRow; row <= range.maxRow; row++)
        {
            for (var col = range.minCol; col <= range.maxCol; col++)
            {
                if (SwapUp(board, range, row, col) is { } upwards) pairs.Add(upwards);
                if (SwapRight(board, range, row, col) is { } sideways) pairs.Add(sideways);
            }
        }
        if (pairs.Count == 0) return null;
        // The sort is stable, so swaps of equal weight keep the order of the scan, upward before
        // sideways.
        return [.. pairs.OrderByDescending(static pair => pair.weight)];
    }

    /// <summary>Two cells exchange what lies on them.</summary>
    public void SwapCell(CellModel? cell1, CellModel? cell2, bool obstacle, bool element)
    {
        if (cell1 is null || cell2 is null) return;
        if (obstacle) SwapObstacles(cell1, cell2);
        if (element) SwapElements(cell1, cell2);
    }

    /// <summary>
    /// Unlike SwapCell this leaves the position weights alone. Null empties the cell, and the piece
    /// that lay there keeps its old position.
    /// </summary>
    public static void ReplaceCellElement(CellModel cell, ElementModel? element)
    {
        cell.element = element;
        element?.SetPosition(cell.row, cell.col);
    }

    /// <summary>
    /// Kinds for which TrySwapping asks the matcher. For Normal a match is a condition; for the
    /// others it is extra information in the pair.
    /// </summary>
    private static bool LooksForMatches(SwapType type) =>
        type is SwapType.Normal or SwapType.Square_Normal or SwapType.Striped_Normal or SwapType.Cross_Normal or SwapType.Color;

    /// <summary>
    /// The range must lie wholly within the active part of the grid and have room for two cells: 1
    /// by 2 will do, 1 by 1 will not.
    /// </summary>
    private static bool CanHoldSwaps(GridModel grid, GridRange range) => grid.activeRange.Contains(range) && (range.rowSpan > 1 || range.colSpan > 1);

    private SwapablePair? SwapUp(GridModel grid, GridRange range, int row, int col) => SwapWith(grid, range, row, col, row + 1, col);

    private SwapablePair? SwapRight(GridModel grid, GridRange range, int row, int col) => SwapWith(grid, range, row, col, row, col + 1);

    /// <summary>
    /// A neighbour outside the range is not tried even if the grid has it. Just the first cell is
    /// tested for being swapable here; whether the other one suits is left to TrySwapping.
    /// </summary>
    private SwapablePair? SwapWith(GridModel grid, GridRange range, int row, int col, int otherRow, int otherCol) =>
        range.Contains(otherRow, otherCol) && grid.GetCellAt(row, col) is { swapable: true } cell && grid.GetCellAt(otherRow, otherCol) is { } other
            ? TrySwapping(cell, other)
            : null;

    private static void SwapObstacles(CellModel cell1, CellModel cell2)
    {
        (cell1.obstacle, cell2.obstacle) = (cell2.obstacle, cell1.obstacle);
        cell1.obstacle?.SetPosition(cell1.row, cell1.col);
        cell2.obstacle?.SetPosition(cell2.row, cell2.col);
    }

    private static void SwapElements(CellModel cell1, CellModel cell2)
    {
        (cell1.element, cell2.element) = (cell2.element, cell1.element);
        cell1.element?.SetPosition(cell1.row, cell1.col);
        cell2.element?.SetPosition(cell2.row, cell2.col);
        // FitsInto compares this weight with that of a cell to keep a piece from sliding back up
        // its stream. Two pieces trade weights along with their places; a piece that moved into an
        // empty cell has its weight updated for that cell.
        if (cell1.element is { } element && cell2.element is { } other) element.SwapMinPosWeights(other);
        else if (cell1.element is { } moved) moved.UpdateMinPosWeight(cell1);
        else cell2.element?.UpdateMinPosWeight(cell2);
    }

    /// <summary>Neither a bomb nor anything for a goal came of it.</summary>
    private bool CheckIfSwapFailedOperation(SwapablePair pair) =>
        !pair.activeCell.element!.isBomb && !pair.passiveCell.element!.isBomb
        && !IsUseful(pair.activeMatchInfo, pair.activeCell) && !IsUseful(pair.passiveMatchInfo, pair.passiveCell);

    /// <summary>
    /// A match counts when it makes a bomb or when the piece in the cell, by type and colour, is
    /// among the goals. No match is never useful.
    /// </summary>
    private bool IsUseful(MatchInfo? match, CellModel cell) =>
        match is not null
        && (match.complex is { isBomb: true } || level.GetTargetIndexByItem(ItemType_N.Element, (int)cell.element!.type, cell.element.color) >= 0);

    /// <summary>The bomb's cell comes first.</summary>
    private static void EliminateWithNormal(SwapablePair pair, Predicate<ElementModel> isBomb, Action<CellModel, CellModel, SwapablePair> eliminate)
    {
        // Runs after the exchange, so the bomb is looked for where it lies now, not where the
        // player picked it up.
        if (isBomb(pair.activeCell.element!)) eliminate(pair.activeCell, pair.passiveCell, pair);
        else eliminate(pair.passiveCell, pair.activeCell, pair);
    }

    /// <summary>
    /// Also serves a colour bomb with a fish or another bomb; the colour bomb's cell is passed
    /// first there too.
    /// </summary>
    private static void EliminateWithColor(Engine engine, SwapablePair pair) =>
        EliminateWithNormal(pair, static piece => piece.isColorBomb, engine.EliminateColorAndOther);
}
