using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>What fish and fireworks fly to.</summary>
public sealed partial class Engine
{
    private readonly List<TargetFinder> _sharedFishFinders = [];
    private readonly List<TargetFinder> _sharedFireWorkFinders = [];

    internal List<TargetFinder> FishFinders => _sharedFishFinders;
    internal List<TargetFinder> FireWorkFinders => _sharedFireWorkFinders;

    public void InitAllTargetFinders()
    {
    }

    /// <summary>Cells that hold such a piece, from the top row down; none instead of an empty array. No colour stands for any.</summary>
    public CellModel[]? GetActiveCells(GridModel grid, ElementType type, ElementColor color, bool randomOrder, int amount) => null;

    public CellModel[]? GetActiveCells(GridModel grid, CellFilter? filter, bool randomOrder, int amount) => null;
}
