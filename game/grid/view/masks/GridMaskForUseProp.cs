using System.Collections.Generic;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>Darkens the board but for some cells.</summary>
public sealed partial class GridMaskForUseProp : Component
{
    public void Init(GridModel gridModel) { }
    public void Show() { }
    public void Show(List<GridPosition> highlightPoses) { }
    public void Hide() { }
}
