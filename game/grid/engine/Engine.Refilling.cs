using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>
/// Pieces fall, one cell at a time, along the streams of the board. Each stream is walked from its tail upwards once a frame, so a whole column begins
/// to fall together, and whatever has no stream above it is filled from the sides.
/// </summary>
public sealed partial class Engine
{
    /// <summary>Cells that nothing can fall into from above.</summary>
    private readonly List<CellModel> cellsWaitingForFlank = [];

    /// <summary>The latest piece of each generator.</summary>
    private readonly Dictionary<CellModel, MoveElementCmd> newElems = [];

    public void NewMoveElements()
    {
        cellsWaitingForFlank.Clear();
        foreach (var tail in board.tails)
        {
            for (var cell = tail; cell is not null; cell = cell.prev)
            {
                if (cell.isAllowReceive && NewFindPrevMovableElement(cell) is { } pull) MoveElement(pull);
            }
        }
        foreach (var cell in cellsWaitingForFlank)
        {
            if (FindFlankElement(cell) is { } slide) MoveElement(slide);
        }
    }

    /// <summary>What comes next from above, or from the cell's generator. Where that can be nothing, the cell waits for a slide.</summary>
    private MoveElementInfo? NewFindPrevMovableElement(CellModel targetCell)
    {
        if (targetCell.prev is { } above)
        {
            // The piece that is on its way there comes on later.
            if (above.isWaitReceive) return null;
            if (!above.isBlockMove && !board.IsBorderBlock(above, targetCell))
                return above.moveable && !above.element!.isDead && !above.isDropLocked ? new(above.element, targetCell, above.direction, false) : null;
        }
        else if (targetCell.HasGenerator && !board.IsBorderBlock(targetCell, false))
        {
            return level.GenerateOneElement(targetCell) is { } born ? new(born, targetCell, targetCell.direction, false, targetCell) : null;
        }
        cellsWaitingForFlank.Add(targetCell);
        return null;
    }

    private void MoveElement(MoveElementInfo info)
    {
        var (element, target) = (info.element, info.targetCell);
        var start = info.generatorCell is null ? new(element.col, element.row) : PlaceNewElement(info);
        if (info.generatorCell is null) board.GetCellAt(element.row, element.col)!.AllowToReceive();
        target.WaitToReceive();
        var command = new MoveElementCmd(element, info.direction, target, info.generatorCell) { currViewPos = start };
        if (info.generatorCell is not null) newElems[info.generatorCell] = command;
        commander.AddCommand(command);
    }

    /// <summary>New pieces come from outside, each a cell behind the one before while that has not entered.</summary>
    /// <returns>Where it is seen first.</returns>
    private Vector2 PlaceNewElement(MoveElementInfo info)
    {
        var generator = info.generatorCell!;
        var (row, col, place) = (generator.row, generator.col, new Vector2(generator.col, generator.row));
        if (newElems.TryGetValue(generator, out var latest) && !latest.isGenCellArrived)
            (row, col, place) = (latest.currRow, latest.currCol, latest.currViewPos);
        info.element.SetPosition(row - (int)info.direction.Y, col - (int)info.direction.X);
        currGridView?.AddItem(AssetUtility.CreateElement(info.element, true));
        return place - info.direction;
    }
}
