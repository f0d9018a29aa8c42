/*
 * Searches depth first, putting pieces on the board and taking them back where a branch fails.
 * ChooseAvailbeFormUnit picks base cells, PlaceUnit fills a pattern around one and calls it again
 * a level deeper, and when no further move is prepared UnmatchCellsIntoGrid fills what is open.
 * Placements and banned colours both go onto the changes stack, so a failed branch returns to its
 * mark. The steps it used up in stepsLeft are not given back, which bounds the whole search.
 */
namespace Velvet.GridCore;

public sealed partial class ShufflePlanner
{
    /// <summary>Prepares one move more, where most are still possible; then fills the rest.</summary>
    private bool ChooseAvailbeFormUnit(int depth)
    {
        var chosen = depth < Matcher.MAX_SHUFFLE_MATCH_CHECK ? GetMaxAvaibleCellInfos() : [];
        // At depth 0 no move has been prepared, so filling the board would leave the player stuck.
        if (chosen.Count == 0) return depth > 0 && UnmatchCellsIntoGrid();
        foreach (var candidate in chosen)
        {
            // Taken out while it is tried, so that deeper levels do not refresh its units, whose
            // freeCells PlaceUnit still needs.
            candidates.Remove(candidate);
            if (candidate.matchUnitFormInfos.Exists(unit => PlaceUnit(unit, depth))) return true;
            candidates.Add(candidate);
            if (stepsLeft <= 0) return false;
        }
        return false;
    }

    private List<MatchCellInfo> GetMaxAvaibleCellInfos()
    {
        // Starting at 1 keeps out candidates without a possible unit; counts of 1, 3, 2, 3 leave
        // the two with 3.
        var (best, chosen) = (1, new List<MatchCellInfo>());
        foreach (var candidate in candidates)
        {
            var count = candidate.matchUnitFormInfos.Count(unit => unit.UpdateFreeCellsAndLimitInfo(this));
            if (count > best) chosen.Clear();
            if (count < best) continue;
            best = count;
            chosen.Add(candidate);
        }
        return chosen;
    }

    private bool PlaceUnit(MatchUnitFormInfo unit, int depth)
    {
        if (stepsLeft <= 0 || !unit.UpdateFreeCellsAndLimitInfo(this)) return false;
        foreach (var key in OrderKeyList(unit.availyKeys))
        {
            var mark = changes.Count;
            foreach (var cell in unit.freeCells) Place(cell, key);
            if (!unit.freeCells.Exists(IsMatched) && UpdateListBanElements() && ChooseAvailbeFormUnit(depth + 1)) return true;
            TakeBack(mark);
        }
        return false;
    }

    /// <summary>The cell that can take most colours comes first.</summary>
    private bool UnmatchCellsIntoGrid()
    {
        if (checkCells.Count == 0) return true;
        var cell = checkCells[0];
        foreach (var other in checkCells)
        {
            if (KeysOf(other).Count >= KeysOf(cell).Count) cell = other;
        }
        foreach (var key in OrderKeyList(KeysOf(cell)))
        {
            if (stepsLeft <= 0) return false;
            var mark = changes.Count;
            // The colour needs no check for a match, because the last UpdateListBanElements
            // removed those that would match here.
            Place(cell, key);
            if (UpdateListBanElements() && UnmatchCellsIntoGrid()) return true;
            TakeBack(mark);
        }
        return false;
    }

    /// <summary>The colours that have pieces left, those with most first.</summary>
    private ElementColor[] OrderKeyList(List<ElementColor> keys) => [.. keys.Where(key => PiecesLeft(key) > 0).OrderByDescending(PiecesLeft)];

    private void Place(CellModel cell, ElementColor key)
    {
        stepsLeft--;
        var piece = keyElements[key][0];
        keyElements[key].RemoveAt(0);
        checkCells.Remove(cell);
        shuffleInfos[cell].newElement = piece;
        Engine.ReplaceCellElement(cell, piece);
        changes.Push(new(cell, key, piece));
    }

    /// <summary>
    /// The piece stays on the board, but without a newElement its cell counts as open again and is
    /// ignored when matches are sought.
    /// </summary>
    private void TakeBack(int mark)
    {
        while (changes.Count > mark)
        {
            var change = changes.Pop();
            var info = shuffleInfos[change.Cell];
            if (change.Placed is not { } piece)
            {
                info.AddAvailyableKey(change.Key);
                continue;
            }
            info.newElement = null;
            keyElements[change.Key].Add(piece);
            checkCells.Add(change.Cell);
        }
    }

    /// <summary>A piece that was put down, or a colour that a cell could not take any more.</summary>
    private readonly record struct Change(CellModel Cell, ElementColor Key, ElementModel? Placed);
}
