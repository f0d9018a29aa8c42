using System.Collections.Generic;

namespace Velvet.GridCore;

public sealed partial class Engine
{
    /// <summary>Gives pieces new places when there is no swap left. The cells that took part; none when there is no way.</summary>
    public List<CellModel> Shuffle()
    {
        if (!_matcher.Shuffle(_grid, out var swappedCellModels)) return [];
        _grid.InitPosWeights();
        return swappedCellModels;
    }
}
