using JxCore;

namespace Velvet.GridCore;

/// <summary>What neighbours of a blast or match do: they are hit too, or they wobble.</summary>
public sealed partial class Engine
{
    /// <summary>Wobbles so strong that soft pieces answer with a movement of their own.</summary>
    private const float Strong = 0.01f;

    private readonly List<CellModel> sideElimCells = [];
    private readonly List<SideElimData?> sideElimSourceData = [];
    private readonly Dictionary<CellModel, ElementShakeInfo[]> sideShakeCells = [];

    /// <summary>Hits all neighbours of pieces that went, and the neighbours of those that go by it.</summary>
    public void StartSideEliminate()
    {
        ModelBinder.OnPropChanged(GenerateConditionElim.ON_START_SIDE_ELIM, sideElimCells);
        for (var i = 0; i < sideElimCells.Count; i++)
        {
            EliminateCell(sideElimCells[i], ElimSource.Side, false, null, sideElimSourceData[i]);
            SetCellRecvDelayTime(sideElimCells[i], GameConfig.ELIMINATE_TIME);
        }
        sideElimCells.Clear();
        sideElimSourceData.Clear();
    }

    /// <summary>Pieces beside a cell will swing away from it and back.</summary>
    /// <param name="sideDirs">None stands for all four sides.</param>
    public void TryAddSideShake(GridPosition startPos, Vector2[]? sideDirs, float magnitude, float time)
    {
        foreach (var direction in sideDirs ?? SIDE_DIRECTIONS)
        {
            if (board.GetActiveCellAt(startPos.row + (int)direction.Y, startPos.col + (int)direction.X) is not { } cell || !CanShake(cell)) continue;
            sideShakeCells.Add(cell, [new(direction * magnitude, time), new(direction * -magnitude, time)]);
        }
    }

    /// <summary>The first wobble that is asked for counts.</summary>
    public void TryShakeElementOnCell(CellModel? cell, ElementShakeInfo[] shakeInfos)
    {
        if (cell != null && CanShake(cell)) sideShakeCells.Add(cell, shakeInfos);
    }

    public void StartSideShake()
    {
        foreach (var (cell, shakes) in sideShakeCells)
        {
            if (cell.element is { isDead: false } element && currGridView?.GetElement(element) is { } view) Shake(element, view, shakes);
        }
        sideShakeCells.Clear();
    }

    /// <summary>One blast at a time shakes the whole board.</summary>
    public void PlayShakeSquareEffect(GridPosition pos)
    {
        if (!SquareElementShakeCmd.isCommandActive) commander.AddCommand(new SquareElementShakeCmd(pos));
    }

    private static void Shake(ElementModel element, Element view, ElementShakeInfo[] shakes)
    {
        if (view.Look.Sways && shakes[0].direction.LengthSquared > Strong) view.PlayAffectedAni();
        if (element is { isMovable: true, isMoving: false }) view.ShakeSlightly(shakes);
    }

    /// <summary>Without a view nothing wobbles.</summary>
    private bool CanShake(CellModel cell) =>
        cell is { isForbidReceive: true, obstacle: null } && currGridView != null && !sideShakeCells.ContainsKey(cell);
}
