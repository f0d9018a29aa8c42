using System.Collections.Generic;
using JxCore;
using Velvet.Foundation;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>What neighbours of a blast or match do: they are hit too, or they wobble.</summary>
public sealed partial class Engine
{
    private const float SideHitDelay = 0.334f;

    /// <summary>Wobbles so strong that soft pieces answer with a movement of their own.</summary>
    private const float Strong = 0.01f;

    private readonly List<CellModel> _sideElimCells = [];
    private readonly List<SideElimData?> _sideElimSourceData = [];
    private readonly Dictionary<CellModel, ElementShakeInfo[]> _sideShakeCells = [];

    /// <summary>Hits all neighbours of pieces that went, and the neighbours of those that go by it.</summary>
    public void StartSideEliminate()
    {
        ModelBinder.OnPropChanged("OnStartSideEliminate", _sideElimCells);
        for (var i = 0; i < _sideElimCells.Count; i++)
        {
            EliminateCell(_sideElimCells[i], ElimSource.Side, false, null, _sideElimSourceData[i]);
            SetCellRecvDelayTime(_sideElimCells[i], SideHitDelay);
        }
        _sideElimCells.Clear();
        _sideElimSourceData.Clear();
    }

    /// <summary>Pieces beside a cell will swing away from it and back.</summary>
    /// <param name="sideDirs">None stands for all four sides.</param>
    public void TryAddSideShake(GridPosition startPos, Vector2[]? sideDirs, float magnitude, float time)
    {
        foreach (var direction in sideDirs ?? SIDE_DIRECTIONS)
        {
            if (_grid.GetActiveCellAt(startPos.row + (int)direction.Y, startPos.col + (int)direction.X) is not { } cell || !CanShake(cell)) continue;
            _sideShakeCells.Add(cell, [new(direction * magnitude, time), new(direction * -magnitude, time)]);
        }
    }

    /// <summary>The first wobble that is asked for counts.</summary>
    public void TryShakeElementOnCell(CellModel? cell, ElementShakeInfo[] shakeInfos)
    {
        if (cell != null && CanShake(cell)) _sideShakeCells.Add(cell, shakeInfos);
    }

    public void StartSideShake()
    {
        foreach (var (cell, shakes) in _sideShakeCells)
        {
            if (cell.element is { isDead: false } element && currGridView?.GetElement(element) is { } view) Shake(element, view, shakes);
        }
        _sideShakeCells.Clear();
    }

    /// <summary>One blast at a time shakes the whole board.</summary>
    public void PlayShakeSquareEffect(GridPosition pos)
    {
        if (!SquareElementShakeCmd.isCommandActive) _commander.AddCommand(new SquareElementShakeCmd(pos));
    }

    private static void Shake(ElementModel element, Element view, ElementShakeInfo[] shakes)
    {
        if ((element.isUmbrella || element.isTable) && shakes[0].direction.LengthSquared > Strong) view.PlayAffectedAni();
        if (element is { isMovable: true, isMoving: false }) view.ShakeSlightly(shakes);
    }

    /// <summary>Without a view nothing wobbles.</summary>
    private bool CanShake(CellModel cell) =>
        cell is { isForbidReceive: true, obstacle: null } && currGridView != null && !_sideShakeCells.ContainsKey(cell);
}
