namespace Velvet.GridCore;

/// <summary>What cannot be filled from above is filled from beside it.</summary>
public sealed partial class Engine
{
    /// <summary>A piece slides into the first cell down the stream that has one beside it, unless something is still to come from above.</summary>
    private MoveElementInfo? FindFlankElement(CellModel targetCell)
    {
        for (var cell = targetCell; cell is { isAllowReceive: true }; cell = cell.next)
        {
            if (GetSideSlideInCell(cell) is { } source) return new(source.element!, cell, new(cell.col - source.col, cell.row - source.row), true);
            if (WillAnyElementMoveTo(cell)) return null;
        }
        return null;
    }

    /// <summary>One of the two cells obliquely above; which one is drawn when both have something.</summary>
    private CellModel? GetSideSlideInCell(CellModel targetCell)
    {
        var (back, side) = (-targetCell.direction, new Vector2(MathF.Abs(targetCell.direction.Y), MathF.Abs(targetCell.direction.X)));
        var first = board.GetCellByDirection(targetCell.row, targetCell.col, back - side);
        var second = board.GetCellByDirection(targetCell.row, targetCell.col, back + side);

        // At the edge of what the camera shows, pieces stay on their side.
        var isShown = board.IsActiveCell(targetCell);
        var (isFirstAlike, isSecondAlike) = (board.IsActiveCell(first) == isShown, board.IsActiveCell(second) == isShown);
        if (!CanSlideInto(targetCell, first) || isSecondAlike && !isFirstAlike) first = null;
        if (!CanSlideInto(targetCell, second) || isFirstAlike && !isSecondAlike) second = null;
        return first is null ? second : second is null || RandomSource.Value() < 0.5f ? first : second;
    }

    private bool CanSlideInto(CellModel targetCell, CellModel? cell) =>
        cell is { moveable: true, isDropLocked: false, Reverse: false }
        && !board.IsBorderBlock(cell, targetCell)
        && !FallsStraight(cell)
        && targetCell.HasValidDirectionTobeSlideBy(cell)
        && FitsInto(targetCell, cell.element!);

    private bool FallsStraight(CellModel cell) => cell.next is { isEmpty: true } next && !board.IsBorderBlock(cell, next);

    /// <summary>No piece goes back up a stream that it has fallen along, and what is heavy does not rise in water.</summary>
    private static bool FitsInto(CellModel targetCell, ElementModel piece)
    {
        var lowest = piece.GetMinPosWeight(targetCell);
        return (lowest < 0 || lowest >= targetCell.posWeight) && !(targetCell.isFill && piece.isHeavy);
    }

    /// <summary>Whether something higher up the stream is still going to fall here.</summary>
    private bool WillAnyElementMoveTo(CellModel targetCell)
    {
        for (var cell = targetCell; cell.prev is { isBlockMove: false } above; cell = above)
        {
            if (board.IsBorderBlock(cell, false) || board.IsBorderBlock(above, true)) return false;
            if (above.isWaitReceive || above is { HasGenerator: true, generatorEnable: true } && !board.IsBorderBlock(above, false)) return true;
            if (above.moveable && !above.isDropLocked) return !above.Reverse && FitsInto(cell, above.element!);
        }
        return false;
    }
}
