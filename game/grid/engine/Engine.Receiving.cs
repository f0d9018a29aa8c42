namespace Velvet.GridCore;

/// <summary>When an emptied cell takes a piece again, and what is born in it.</summary>
public sealed partial class Engine
{
    private readonly Dictionary<ElementModel, ElementModel> delayBornElems = [];

    /// <summary>Keeps an emptied cell closed for at least this many seconds.</summary>
    public void SetCellRecvDelayTime(CellModel? cell, float delayTime)
    {
        if (cell is { isForbidReceive: true } && cell.element is null or { isMoving: true }) commander.SetCellRecvDelayTime(cell, delayTime);
    }

    public void SetCellRecvDelayTime(GridRange range, float delayTime)
    {
        for (var row = range.minRow; row <= range.maxRow; row++)
        {
            for (var col = range.minCol; col <= range.maxCol; col++) SetCellRecvDelayTime(board.GetCellAt(row, col), delayTime);
        }
    }

    public void SetCellAllowReceive(CellModel cell)
    {
        if (cell is { isForbidReceive: true, obstacle: null } && cell.element is null or { isMoving: true }) cell.AllowToReceive();
    }

    /// <summary>Notes what is to be born where a piece goes; of several the latest counts.</summary>
    public void AddDelayBornElement(ElementModel elimElement, ElementModel bornElement) => delayBornElems[elimElement] = bornElement;

    /// <summary>The piece that is to be born where this one went. It is handed out once.</summary>
    public ElementModel? GetDelayBornElement(ElementModel element) => delayBornElems.Remove(element, out var born) ? born : null;
}
