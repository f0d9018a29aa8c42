namespace Velvet.GridCore;

/// <summary>What bombs look for on the board.</summary>
public sealed partial class Engine
{
    /// <summary>
    /// The cells around a place, row by row. Without corners, cells nearer than <paramref name="cornerSize"/> to a corner of the square
    /// stay out. An amount above 0 draws so many.
    /// </summary>
    public List<CellModel> GetAdjacentCells(
        int row, int col, int distance, int amount, CellFilter? filter, bool includeSelf, bool includeCorner, int cornerSize)
    {
        var cells = new List<CellModel>();
        for (var up = -distance; up <= distance; up++)
        {
            for (var right = -distance; right <= distance; right++)
            {
                if (up == 0 && right == 0 && !includeSelf) continue;
                var toCorner = distance - Math.Abs(up) + distance - Math.Abs(right);
                if (!includeCorner && toCorner < cornerSize) continue;
                if (board.GetActiveCellAt(row + up, col + right) is { } cell && filter?.Invoke(cell) != false) cells.Add(cell);
            }
        }
        if (amount <= 0 || amount >= cells.Count) return cells;
        DataUtil.ShuffleList(cells);
        return cells.GetRange(0, amount);
    }

    /// <summary>The colour that most jellies show; the one met first of equal ones.</summary>
    /// <param name="isOtherComplex">The jellies are to become special pieces, so nothing may lie over them.</param>
    public ElementColor GetMajorColor(List<ElementColor>? exceptColors, bool isOtherComplex)
    {
        var counts = new Dictionary<ElementColor, int>();
        foreach (var cell in ActiveCells())
        {
            var color = cell.showedJellyColor;
            if (color == ElementColor.None || cell.element!.isElimLocked || isOtherComplex && cell.HasObstacle()) continue;
            if (exceptColors?.Contains(color) != true) counts[color] = counts.GetValueOrDefault(color) + 1;
        }
        var (major, most) = (ElementColor.None, 0);
        foreach (var (color, count) in counts)
        {
            if (count > most) (major, most) = (color, count);
        }
        return major;
    }

    /// <summary>Adds every piece of a colour that is free to be hit.</summary>
    public List<ElementModel> GetColorBombTargets(ElementColor targetColor, List<ElementModel>? targets, bool isOtherComplex)
    {
        targets ??= [];
        if (targetColor == ElementColor.None) return targets;
        foreach (var cell in ActiveCells())
        {
            if (!cell.isElimByBomb || cell.showedColor != targetColor || cell.element is not { isElimLocked: false, isMatchElement: true } element) continue;
            if (!isOtherComplex || !cell.HasObstacle() && element.IsJellyOrMarkedJelly) targets.Add(element);
        }
        return targets;
    }

    /// <summary>Row by row from below.</summary>
    private IEnumerable<CellModel> ActiveCells()
    {
        var range = board.activeRange;
        for (var row = range.minRow; row <= range.maxRow; row++)
        {
            for (var col = range.minCol; col <= range.maxCol; col++)
            {
                if (board.GetActiveCellAt(row, col) is { } cell) yield return cell;
            }
        }
    }
}
