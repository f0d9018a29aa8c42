namespace Velvet.GridCore;

/// <summary>The goals, and what counts for them.</summary>
public sealed partial class LevelModel
{
    /// <summary>Told when the last goal is met, while pieces still fall.</summary>
    public event Action? Completed;

    /// <summary>There are goals, and all are met.</summary>
    public bool isComplete => targets.Count > 0 && targets.TrueForAll(static target => target.isComplete);

    /// <summary>Fly mobs that are still to come, by colour.</summary>
    public List<ElementColor> flyMobCreateList { get; } = [];

    public int GetTargetIndexByItem(ItemType_N kind, int subType, ElementColor color) => targets.FindIndex(target => target.EqualItem(kind, subType, color));

    public TargetModel? GetTargetModelByItem(ItemType_N kind, int subType, ElementColor color) => TargetAt(GetTargetIndexByItem(kind, subType, color));

    /// <summary>How many the goal of an item still needs; -1 when no goal takes it.</summary>
    public int CheckThenGetRemainNumOfTarget(ItemType_N kind, int subType, ElementColor color) =>
        TargetAt(GetTargetIndexOrJelly(kind, subType, color))?.GetRemainNum() ?? -1;

    /// <summary>Counts an item for its goal. Gives the goal's place, -1 when no goal takes it.</summary>
    public int TryAddElimItemToTargets(ItemType_N kind, int subType, ElementColor color)
    {
        var index = GetTargetIndexOrJelly(kind, subType, color);
        if (TargetAt(index) is not { } target) return index;
        target.AddNumElim(1);
        if (isComplete) Completed?.Invoke();
        JxDebug.Log($"[Quillon] Add Num Elim {kind} {subType} {color}");
        return index;
    }

    /// <summary>One more lies on the board of what a goal wants all of.</summary>
    public bool TryAddReqItemToTargets(ItemType_N kind, int subType, ElementColor color) => TryChangeRequired(kind, subType, color, 1);

    public bool TryReduceReqItemToTargets(ItemType_N kind, int subType, ElementColor color) => TryChangeRequired(kind, subType, color, -1);

    public int GetRemainTargetClimberNum() =>
        targets.Where(static target => target is { TypeN: ItemType_N.Element, subType: (int)ElementType.Climber }).Sum(static target => target.GetRemainNum());

    public string GetRemainTargetStr() => string.Concat(targets.Select(static target => target.GetRemain() + ","));

    /// <summary>The colour of the next fly mob that is due.</summary>
    public ElementColor CreateFlyMob()
    {
        if (flyMobCreateList.Count == 0) return ElementColor.None;
        var color = flyMobCreateList[0];
        flyMobCreateList.RemoveAt(0);
        return color;
    }

    public void CheatWin() => targets.ForEach(static target => target.SetCheatWin());

    private TargetModel? TargetAt(int index) => index < 0 ? null : targets[index];

    /// <summary>Special pieces that no goal asks for count as jellies of their colour.</summary>
    private int GetTargetIndexOrJelly(ItemType_N kind, int subType, ElementColor color)
    {
        var index = GetTargetIndexByItem(kind, subType, color);
        var isSpecial = kind is ItemType_N.Element && PieceKinds.Of((ElementType)subType).CountsAsJelly;
        return index < 0 && isSpecial ? GetTargetIndexByItem(kind, (int)ElementType.Jelly, color) : index;
    }

    private bool TryChangeRequired(ItemType_N kind, int subType, ElementColor color, int change)
    {
        if (GetTargetModelByItem(kind, subType, color) is not { isDynamic: true } target) return false;
        target.AddNumReq(change);
        return true;
    }

    private void CountWhatLiesThere(TargetModel target)
    {
        if (target.isDynamic)
        {
            foreach (var grid in grids) target.AddNumReq(CountTargetInGrid(target, grid));
        }
        if (target is { TypeN: ItemType_N.Element, subType: (int)ElementType.FlyMob }) PlanFlyMobs(target);
    }

    /// <summary>Those that do not lie there from the start come during the level.</summary>
    private void PlanFlyMobs(TargetModel target)
    {
        var missing = target.numReq - grids.Sum(grid => CountTargetInGrid(target, grid));
        for (var i = 0; i < missing; i++) flyMobCreateList.Add(target.color);
    }

    private static int CountTargetInGrid(TargetModel target, GridModel grid)
    {
        if (target.TypeN is ItemType_N.Collection) return grid.collections.Count;
        var sum = grid.AllCells().Sum(cell => CountInCell(target, cell));
        return IsCountedAsOne(target) ? Math.Min(sum, 1) : sum;
    }

    /// <summary>All carriages are one train.</summary>
    private static bool IsCountedAsOne(TargetModel target) => target is { TypeN: ItemType_N.Element, subType: (int)ElementType.TrainCarriage };

    private static int CountInCell(TargetModel target, CellModel cell) => target.TypeN switch
    {
        ItemType_N.Element => cell.element is { } piece && target.EqualItem(ItemType_N.Element, (int)piece.type, piece.color) ? CountPiece(piece, cell) : 0,
        ItemType_N.Addition when cell.addition is { } layer && (int)layer.type == target.subType => layer.IsTiles ? layer.hp : 1,
        ItemType_N.Obstacle when cell.obstacle is { } obstacle && (int)obstacle.type == target.subType => 1,
        ItemType_N.Jam when cell.CanJam => 1,
        _ => 0,
    };

    private static int CountPiece(ElementModel piece, CellModel cell)
    {
        if (cell.HasBigElementCellAndNotAnchor()) return 0;
        return piece.isWaffle ? piece.hp : 1;
    }
}
