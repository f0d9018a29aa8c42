namespace Velvet.GridCore;

public sealed partial class ShufflePlanner
{
    private readonly List<ElementColor> banned = [];
    private readonly List<(CellModel Cell, Direction Side)> neighbours = [];

    /// <summary>Cells to which a single colour is left take it at once. False when one has none left.</summary>
    private bool UpdateListBanElements()
    {
        bool found;
        do
        {
            found = false;
            for (var i = checkCells.Count - 1; i >= 0; i--)
            {
                var cell = checkCells[i];
                if (!UpdateBanElements(cell)) continue;
                var keys = OrderKeyList(KeysOf(cell));
                if (keys.Length == 0) return false;
                if (keys.Length > 1) continue;
                Place(cell, keys[0]);
                found = true;
            }
        }
        while (found);
        return true;
    }

    /// <summary>Takes away the colours that would match there. Tells whether there was one.</summary>
    private bool UpdateBanElements(CellModel cell)
    {
        FindMatchingColors(cell);
        var before = changes.Count;
        foreach (var key in banned)
        {
            if (shuffleInfos[cell].RemoveAvailyableKey(key)) changes.Push(new(cell, key, null));
        }
        return changes.Count > before;
    }

    private bool IsMatched(CellModel cell)
    {
        FindMatchingColors(cell);
        return banned.Contains(cell.element!.color);
    }

    /// <summary>The colours that would complete a line or a square with pieces that have their place.</summary>
    private void FindMatchingColors(CellModel cell)
    {
        banned.Clear();
        neighbours.Clear();
        if (!matchCellInfos.TryGetValue(cell, out var info)) return;
        foreach (var dir in MatchCellInfo.Directions)
        {
            if (info.LengthTo(dir) == 0 || Settled(cell, dir) is not { } next) continue;
            neighbours.Add((next, dir));
            if (Matches(Settled(cell, DirectionUtil.GetOppositeDiretion(dir)), next) || Matches(Settled(next, dir), next)) banned.Add(next.element!.color);
        }
        if (GameConfig.MATCH_FOURSQUARE) FindSquares();
    }

    private void FindSquares()
    {
        foreach (var (one, side) in neighbours)
        {
            foreach (var (other, otherSide) in neighbours)
            {
                if (!DirectionUtil.isSameLine(side, otherSide) && Matches(other, one) && Matches(Settled(other, side), one)) banned.Add(one.element!.color);
            }
        }
    }

    private CellModel? Next(int row, int col, Direction dir) => grid.GetActiveCellByDirection(row, col, DirectionUtil.dirToV2(dir));

    /// <summary>The next cell if its piece stays there.</summary>
    private CellModel? Settled(CellModel cell, Direction dir) => Next(cell.row, cell.col, dir) is { element: not null } next && !IsOpen(next) ? next : null;

    private static bool Matches(CellModel? cell, CellModel other) => cell?.CanMatch(other.element!.type, other.element.color) == true;
}
