using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>When an emptied cell takes a piece again, and what is born in it.</summary>
public sealed partial class Engine
{
    private readonly Dictionary<ElementModel, ElementModel> _delayBornElems = [];

    /// <summary>Keeps an emptied cell closed for at least this many seconds.</summary>
    public void SetCellRecvDelayTime(CellModel? cell, float delayTime)
    {
        if (cell is { isForbidReceive: true } && cell.element is null or { isMoving: true }) _commander.SetCellRecvDelayTime(cell, delayTime);
    }

    public void SetCellRecvDelayTime(GridRange range, float delayTime)
    {
        for (var row = range.minRow; row <= range.maxRow; row++)
        {
            for (var col = range.minCol; col <= range.maxCol; col++) SetCellRecvDelayTime(_grid.GetCellAt(row, col), delayTime);
        }
    }

    public void SetCellAllowReceive(CellModel cell)
    {
        if (cell is { isForbidReceive: true, obstacle: null } && cell.element is null or { isMoving: true }) cell.AllowToReceive();
    }

    /// <summary>The latest birth counts.</summary>
    public void AddDelayBornElement(ElementModel elimElement, ElementModel bornElement) => _delayBornElems[elimElement] = bornElement;

    /// <summary>What is born where this piece went, once.</summary>
    public ElementModel? GetDelayBornElement(ElementModel element) => _delayBornElems.Remove(element, out var born) ? born : null;
}
