namespace Velvet.GridCore;

/// <summary>
/// Who comes to this board behind the levels that teach it, as from an older game, learns there: the first levels in which a swap makes a special piece
/// ask for that swap, and then for what can be done with the piece.
/// </summary>
public sealed partial class TutorManager
{
    /// <summary>A player who has made so many moves already is not told which one to make.</summary>
    private const int LatestMove = 3;

    /// <summary>Special pieces, the step that makes each and the one that uses it.</summary>
    private static readonly (Predicate<ElementModel> Is, int Making, int Using)[] SpecialPieces =
    [
        (static piece => piece.isVerticalBomb, 201, 202),
        (static piece => piece.isHorizontalBomb, 203, 202),
        (static piece => piece.isSquareBomb, 301, 302),
        (static piece => piece.isCrossBomb, 401, 402),
        (static piece => piece.isColorBomb, 501, 502),
    ];

    /// <summary>What the player has been asked to make in this level, and whether it has been used: one new thing is enough.</summary>
    private (Predicate<ElementModel> Is, int Making, int Using)? made;
    private bool isUsed;

    /// <summary>The level has taught something although it has no lesson of its own.</summary>
    public bool HasTaughtLate => made is not null;

    private TutorStep? FindLate(GridModel board, int level, int moves)
    {
        if (!AreOn || isUsed || firstOfLevel.Count == 0 || level <= firstOfLevel.Keys.Max() + 1 || level > LevelRoad.LastLevel) return null;
        if (made is { } piece)
        {
            isUsed = true;
            return Use(board, piece.Is) is { } cells ? steps[piece.Using].On(cells, isLast: true) : null;
        }
        if (moves >= LatestMove || Engine.Instance!.GetAllSwapablePairs(board.activeRange) is not { } swaps) return null;
        foreach (var special in SpecialPieces)
        {
            if (User?.IsTutorPassed(steps[special.Making].Level) != false || swaps.Find(swap => Makes(swap, special.Is)) is not { } swap) continue;
            made = special;
            return steps[special.Making].On([swap.activeCell.pos, swap.passiveCell.pos], isLast: false);
        }
        return null;
    }

    private static bool Makes(SwapablePair swap, Predicate<ElementModel> isIt) =>
        swap.activeMatchInfo?.complex is { } one && isIt(one) || swap.passiveMatchInfo?.complex is { } other && isIt(other);

    /// <summary>A touch sets a piece off; the rainbow is swapped with a colour. None when it has gone off already, or when the move has drawn a curtain over it.</summary>
    private static GridPosition[]? Use(GridModel board, Predicate<ElementModel> isIt)
    {
        var free = board.AllCells(board.activeRange).Where(static cell => !cell.IsUnderClosedCurtain && !cell.HasObstacle());
        if (free.FirstOrDefault(cell => cell.element is { } piece && isIt(piece)) is not { } cell) return null;
        if (cell.HasTriggerableBomb) return [cell.pos];
        var swap = Engine.Instance!.GetAllSwapablePairs(board.activeRange)?.Find(swap => swap.activeCell == cell || swap.passiveCell == cell);
        return swap is null ? null : [cell.pos, swap.activeCell == cell ? swap.passiveCell.pos : swap.activeCell.pos];
    }
}
