namespace Velvet.GridCore;

/// <summary>What lies in front of what. Nearer things have a smaller depth: first the layer counts, then the cell.</summary>
public sealed partial class Grid
{
    private readonly Dictionary<GridHolderType, Transform> gridHolders = [];

    /// <summary>The object that holds a layer.</summary>
    public Transform GetHolder(GridHolderType hType)
    {
        if (gridHolders.TryGetValue(hType, out var known)) return known;
        var holder = new SceneObject($"{hType}_Holder");
        holder.Transform.HangIn(Transform, new(0, 0, -(int)hType));
        return gridHolders[hType] = holder.Transform;
    }

    /// <summary>Lower rows lie in front of higher ones, and in a row the right cells in front of the left ones.</summary>
    public float GetZOrder(int row, int col)
    {
        var area = model.activeRange;
        var step = LevelController.current?.GridZInterval ?? 0;
        return step * ((area.maxRow - row) * area.colSpan + col - area.minCol);
    }

    public void ResetItemZOrder(ItemView? view) => view?.AdjustZOrder(this);

    public void ResetElementZOrders()
    {
        var area = model.activeRange;
        for (var row = area.maxRow; row >= area.minRow; row--)
            for (var col = area.minCol; col <= area.maxCol; col++)
                GetElement(model.GetActiveCellAt(row, col)?.element)?.AdjustZOrder(this);
    }

    /// <summary>What stands beside the board is seen with the cell that it belongs to; no mask can cut it off there.</summary>
    private readonly List<(GridPosition Cell, SceneObject Item)> beside = [];

    private void FollowCamera()
    {
        if (GridCamera.current is not { } camera) return;
        camera.MoveStartEvent += MaskAll;
        camera.MovingEvent += ShowWhatStandsBeside;
        camera.MoveCompleteEvent += ShowWhatStandsBeside;
        ShowWhatStandsBeside(default);
    }

    /// <summary>Masks all views: once the camera moves, what was wholly seen may leave the window.</summary>
    private void MaskAll(Vector3 place)
    {
        if (this == null) return;
        foreach (var (item, view) in views)
            if (!view.isGridMasked && item is not (OutBubbleNozzleModel or ElementModel { IsGridUnMasked: true })) view.isGridMasked = true;
    }

    private void ShowWhatStandsBeside(Vector3 place)
    {
        if (this == null || GridCamera.current?.viewport is not { } view) return;
        foreach (var (cell, item) in beside) item.Active = view.IsIn(cell.row, cell.col);
    }

    /// <summary>In front of all things on the board, behind its effects.</summary>
    public float GetZBetweenItemTopAndEffect() => GetHolder(GridHolderType.GridEffects).Position.Z + 0.01f;

    public void SetBetweenItemTopAndEffect(Transform item) => item.Position = item.Position.WithZ(GetZBetweenItemTopAndEffect());
}
