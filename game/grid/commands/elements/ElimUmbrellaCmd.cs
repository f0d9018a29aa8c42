/*
 * Records a colour that an umbrella has received and, once the umbrella is dead, eliminates the
 * board around it ring by ring. Start works out how many rings there are, and Update counts down
 * to each one while the opening is shown in parallel. The command ends when both the rings and the
 * show are over. For a living umbrella neither begins, so the first Update ends it.
 */
namespace Velvet.GridCore;

/// <summary>An umbrella takes a colour. With the last one it opens and clears the board in rings.</summary>
public sealed partial class ElimUmbrellaCmd(ElementModel element, ElementColor color, int targetIndex) : BaseCommand
{
    private const float ElIMANIMDURATION = 0.78f;
    private const float ColorBombDelay = 1.31f;
    private const float BoomDelay = 0.2f;
    private const float CloseTime = 1.2f;

    private readonly GridModel gridModel = Controller.level.currGrid;
    private int elimRange = 1;

    /// <summary>The farthest ring; below the first one nothing blows up.</summary>
    private int maxRange;
    private float delay;

    public override void Start()
    {
        // Remove fails for a colour that is no longer wanted, so none is counted twice.
        if (color != ElementColor.None && element.umbrellaColorsToGet.Remove(color)) element.umbrellaColorsGot.Add(color);
        if (element.hp != element.lastHp)
        {
            view?.OnHPChange();
            element.umbrellaColorsNum = element.umbrellaColorsGot.Count;
        }
        if (!element.isDead) return;
        Engine.SetCellRecvDelayTime(element.range, BoomDelay + ColorBombDelay + ElIMANIMDURATION);
        var (board, umbrella) = (gridModel.activeRange, element.range);
        // The widest gap between umbrella and board edge: rows 2-3 and columns 2-3 on a board of
        // rows 0-9 and columns 0-8 give gaps of 6, 2, 5 and 2, so 6 rings.
        maxRange = Math.Max(
            Math.Max(board.maxRow - umbrella.maxRow, umbrella.minRow - board.minRow),
            Math.Max(board.maxCol - umbrella.maxCol, umbrella.minCol - board.minCol));
        delay = ElIMANIMDURATION + ColorBombDelay;
        viewCount = ElIMANIMDURATION;
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        var isShowing = GoOnShowing(deltaTime);
        if (elimRange > maxRange)
        {
            if (!isShowing) Done();
            return;
        }
        delay -= deltaTime;
        if (delay >= 0) return;
        ElimCurRange();
        delay = BoomDelay;
    }

    private void ElimCurRange()
    {
        var range = element.range;
        var (minRow, maxRow, minCol, maxCol) = (range.minRow - elimRange, range.maxRow + elimRange, range.minCol - elimRange, range.maxCol + elimRange);
        for (var row = minRow; row <= maxRow; row++)
        {
            // The top and bottom rows are walked cell by cell, the others just at their two ends.
            // As elimRange starts at 1, the step is at least 2 and the loop moves on.
            var apart = row == minRow || row == maxRow ? 1 : maxCol - minCol;
            for (var col = minCol; col <= maxCol; col += apart)
            {
                // Rings reach past the nearer board edges; what is not an active cell there is
                // skipped.
                if (gridModel.GetActiveCellAt(row, col) is not { } cell) continue;
                Engine.EliminateCell(cell, ElimSource.Umbrella, false, null, null);
                Engine.SetCellRecvDelayTime(cell, CloseTime);
            }
        }
        Engine.StartSideEliminate();
        elimRange++;
    }
}
