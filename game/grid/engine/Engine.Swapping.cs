using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>Swaps, and shuffling a board that has none.</summary>
public sealed partial class Engine
{
    public SwapablePair? TrySwapping(CellModel activeCell, CellModel passiveCell) => null;

    public void DoSwapping(SwapablePair pair)
    {
    }

    public bool CheckSwappable() => GetRandomSwapablePairs(_grid, _grid.activeRange) != null;

    public SwapablePair? GetRandomSwapablePairs(GridModel grid, GridRange range) => null;
    public List<SwapablePair>? GetAllSwapablePairs(GridRange range) => null;

    public void SwapCell(CellModel? cell1, CellModel? cell2, bool obstacle, bool element)
    {
    }

    public void ReplaceCellElement(CellModel cell, ElementModel? element)
    {
    }

    /// <summary>The cells whose pieces changed places; none when there is no way.</summary>
    public List<CellModel> Shuffle() => [];
}
