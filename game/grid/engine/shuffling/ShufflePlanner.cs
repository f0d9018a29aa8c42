using UnMatch;

namespace Velvet.GridCore;

/// <summary>
/// Gives the jellies of a board new places, so that nothing matches and there are moves again: first it prepares some moves, then it
/// fills the other cells, and takes steps back where it gets stuck. It tries on the board itself, which it leaves as it was
/// when there is no way.
/// </summary>
public sealed partial class ShufflePlanner(GridModel grid)
{
    /// <summary>Pieces that one search may put down. A new one in another order is quicker than a long way back.</summary>
    private const int Budget = 3000;
    private const int Searches = 8;

    private readonly Dictionary<CellModel, ShuffleInfo> shuffleInfos = [];

    /// <summary>Cells that wait for a piece.</summary>
    private readonly List<CellModel> checkCells = [];

    /// <summary>Pieces that wait for a cell, by colour.</summary>
    private readonly Dictionary<ElementColor, List<ElementModel>> keyElements = [];
    private readonly Dictionary<CellModel, MatchCellInfo> matchCellInfos = [];
    private List<MatchCellInfo> candidates = [];

    /// <summary>What to take back, the latest last.</summary>
    private readonly Stack<Change> changes = [];
    private int stepsLeft;

    internal GridModel Grid => grid;

    /// <summary>Whether there was a way.</summary>
    /// <param name="swappedCellModels">All cells that took part, also those that keep their piece.</param>
    public bool Shuffle(out List<CellModel> swappedCellModels)
    {
        CollectCells();
        swappedCellModels = [.. checkCells];
        InitMatchCellInfos();
        FixSettledCells();
        if (checkCells.Count == 0 || candidates.Count == 0) return false;
        for (var search = 0; search < Searches; search++)
        {
            stepsLeft = Budget;
            if (ChooseAvailbeFormUnit(0)) return true;
            if (stepsLeft > 0) break;
            ShuffleOrder();
        }
        foreach (var (cell, info) in shuffleInfos) Engine.ReplaceCellElement(cell, info.oldElement);
        return false;
    }

    internal bool IsOpen(CellModel cell) => shuffleInfos.TryGetValue(cell, out var info) && info.newElement is null;
    internal List<ElementColor> KeysOf(CellModel cell) => shuffleInfos[cell].availyableKey;
    internal int PiecesLeft(ElementColor key) => keyElements.TryGetValue(key, out var pieces) ? pieces.Count : 0;
    internal bool CanBeSwapped(CellModel cell) => cell.Curtain is null or { isOpen: true } && (shuffleInfos.ContainsKey(cell) || cell.swapable);

    private void CollectCells()
    {
        foreach (var cell in grid.AllCells(grid.activeRange))
        {
            if (!cell.CanShuffle() || cell.element is not { combo: ElementCombo.Normal } element) continue;
            if (!keyElements.TryGetValue(element.color, out var pieces)) keyElements.Add(element.color, pieces = []);
            pieces.Add(element);
            checkCells.Add(cell);
            shuffleInfos.Add(cell, new(element));
        }
        foreach (var info in shuffleInfos.Values) info.availyableKey.AddRange(keyElements.Keys);
    }

    private void InitMatchCellInfos()
    {
        foreach (var cell in grid.AllCells(grid.activeRange))
        {
            if (cell.matchable || cell.swapable) matchCellInfos.Add(cell, new(cell.row, cell.col));
        }
        foreach (var dir in MatchCellInfo.Directions)
        {
            // From the far end, so that each neighbour is counted before.
            var infos = dir is Foundation.Direction.Up or Foundation.Direction.Right ? matchCellInfos.Values.Reverse() : matchCellInfos.Values;
            foreach (var info in infos) info.Extend(dir, Next(info.row, info.col, dir) is { } next ? matchCellInfos.GetValueOrDefault(next) : null);
        }
        foreach (var info in matchCellInfos.Values) info.FindUnits();
        candidates = [.. matchCellInfos.Values.Where(static info => info.matchUnitFormInfos.Count > 0)];
    }

    /// <summary>A cell to which its surroundings leave a single colour keeps its piece.</summary>
    private void FixSettledCells()
    {
        bool found;
        do
        {
            found = false;
            for (var i = checkCells.Count - 1; i >= 0; i--)
            {
                var cell = checkCells[i];
                if (!UpdateBanElements(cell) || KeysOf(cell).Count != 1) continue;
                found = true;
                keyElements[cell.element!.color].Remove(cell.element);
                checkCells.RemoveAt(i);
                shuffleInfos.Remove(cell);
            }
        }
        while (found);
        changes.Clear();
    }

    private void ShuffleOrder()
    {
        candidates.Shuffle();
        checkCells.Shuffle();
        foreach (var info in shuffleInfos.Values) info.availyableKey.Shuffle();
        foreach (var pieces in keyElements.Values) pieces.Shuffle();
    }
}
