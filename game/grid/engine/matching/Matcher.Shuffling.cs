using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>Finds new places for the pieces when there is no swap left.</summary>
public sealed partial class Matcher
{
    public bool Shuffle(GridModel grid, out List<CellModel> swappedCellModels)
    {
        swappedCellModels = [];
        return false;
    }
}
