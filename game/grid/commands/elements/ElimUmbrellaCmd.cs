namespace Velvet.GridCore;

/// <summary>An umbrella takes a colour. With the last one it opens and clears the board in rings.</summary>
public sealed partial class ElimUmbrellaCmd(ElementModel element, ElementColor color, int targetIndex) : BaseCommand
{
    private const float ElIM_ANIM_DURATION = 0.78f;
    private const float COLOR_BOMB_DELAY = 1.31f;
    private const float BOOM_DELAY = 0.2f;
    private const float CloseTime = 1.2f;

    private readonly GridModel _gridModel = Controller.level.currGrid;
    private int _elimRange = 1;

    /// <summary>The farthest ring; below the first one nothing blows up.</summary>
    private int _maxRange;
    private float _delay;

    public override void Start()
    {
        if (color != ElementColor.None && element.umbrellaColorsToGet.Remove(color)) element.umbrellaColorsGot.Add(color);
        if (element.hp != element.lastHp)
        {
            _view?.OnHPChange();
            element.umbrellaColorsNum = element.umbrellaColorsGot.Count;
        }
        if (!element.isDead) return;
        Engine.SetCellRecvDelayTime(element.range, BOOM_DELAY + COLOR_BOMB_DELAY + ElIM_ANIM_DURATION);
        var (board, umbrella) = (_gridModel.activeRange, element.range);
        _maxRange = Math.Max(
            Math.Max(board.maxRow - umbrella.maxRow, umbrella.minRow - board.minRow),
            Math.Max(board.maxCol - umbrella.maxCol, umbrella.minCol - board.minCol));
        _delay = ElIM_ANIM_DURATION + COLOR_BOMB_DELAY;
        _viewCount = ElIM_ANIM_DURATION;
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        var isShowing = GoOnShowing(deltaTime);
        if (_elimRange > _maxRange)
        {
            if (!isShowing) Done();
            return;
        }
        _delay -= deltaTime;
        if (_delay >= 0) return;
        ElimCurRange();
        _delay = BOOM_DELAY;
    }

    private void ElimCurRange()
    {
        var range = element.range;
        var (minRow, maxRow, minCol, maxCol) = (range.minRow - _elimRange, range.maxRow + _elimRange, range.minCol - _elimRange, range.maxCol + _elimRange);
        for (var row = minRow; row <= maxRow; row++)
        {
            var apart = row == minRow || row == maxRow ? 1 : maxCol - minCol;
            for (var col = minCol; col <= maxCol; col += apart)
            {
                if (_gridModel.GetActiveCellAt(row, col) is not { } cell) continue;
                Engine.EliminateCell(cell, ElimSource.Umbrella, false, null, null);
                Engine.SetCellRecvDelayTime(cell, CloseTime);
            }
        }
        Engine.StartSideEliminate();
        _elimRange++;
    }
}
