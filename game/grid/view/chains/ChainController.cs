using System.Collections.Generic;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>Ties the chains of a board to their locks and shows them.</summary>
public sealed class ChainController
{
    public void Init(GridModel grid, Transform chainParent) { }
    public HashSet<CellModel>? GetConnectedObstacles(ElementModel lockElement) => null;
    public ChainView? GetChainViewByPos(GridPosition pos1, GridPosition pos2) => null;
}
