using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>The pictures at the corners of a board.</summary>
public sealed class CornerItemGrid(Transform itemHolder, CornerItemGridModel model)
{
    private static readonly Vector2 FromCellToCorner = (-0.5f, -0.5f);

    private readonly Dictionary<GridPosition, CornerItemView> cornerItemViews = [];

    /// <summary>Call it after the model has been refreshed. Only corners that have changed get a new picture.</summary>
    public void RefreshViews(GridRange range)
    {
        foreach (var corner in CornerItemGridModel.CornersOf(range)) Refresh(corner, model.GetItemID(corner));
    }

    private void Refresh(GridPosition corner, int id)
    {
        if (cornerItemViews.TryGetValue(corner, out var shown))
        {
            if (shown.id == id) return;
            cornerItemViews.Remove(corner);
            if (shown.itemView is not null) AssetUtility.PoolDestroy(shown.itemView);
        }
        if (id != 0) cornerItemViews[corner] = new(id, Show(corner, id));
    }

    private SceneObject? Show(GridPosition corner, int id)
    {
        if (model.itemChecker.CreateCornerItem(id) is not { } item) return null;
        item.Transform.HangIn(itemHolder, new Vector2(corner.col, corner.row) + FromCellToCorner);
        item.Active = true;
        return item;
    }
}
