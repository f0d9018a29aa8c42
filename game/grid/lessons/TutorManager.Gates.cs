namespace Velvet.GridCore;

/// <summary>What the player may touch while a step is shown.</summary>
public sealed partial class TutorManager
{
    /// <summary>Whether the lesson lets a cell be moved; true also where there is no cell.</summary>
    public bool IsAllowMove(CellModel? curModel) => curModel is null || CtrlList.Count == 0 || CtrlList.Contains(curModel);

    /// <summary>A bomb may go off between these cells: none of them is lit.</summary>
    public bool CheckCellClickable(IEnumerable<CellModel> adjacentCells) => !adjacentCells.Any(CheckCellHighlight);

    public bool CheckCellHighlight(CellModel cell) => layers.Exists(layer => layer.highlightPoses.Contains(cell.pos));
}
