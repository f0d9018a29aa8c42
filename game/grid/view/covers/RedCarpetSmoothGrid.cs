using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>Draws the red carpet of a level in quarters of cells, so that it can be laid half a cell at a time.</summary>
public sealed class RedCarpetSmoothGrid
{
    private const string Quarter = "Level/RedCarpetSmooth/RedCarpetSmooth{0}";

    /// <summary>From the middle of the cell to the middle of a quarter, the number of its picture, and whether the carpet lies there.</summary>
    private static readonly (Vector2 Offset, int Picture, Func<ItemView, bool> IsLaid)[] Quarters =
    [
        (new(0.25f, -0.25f), 1, static view => view.leftUpActive),
        (new(-0.25f, -0.25f), 2, static view => view.rightUpActive),
        (new(0.25f, 0.25f), 4, static view => view.leftDownActive),
        (new(-0.25f, 0.25f), 8, static view => view.rightDownActive),
    ];

    private readonly Dictionary<GridPosition, ItemView> views = [];
    private readonly Dictionary<(GridPosition, int), SceneObject> sprites = [];

    private static Transform? Holder => LevelController.current?.currGridView?.GetHolder(GridHolderType.RedCarpet);

    public void AddView(GridPosition cell, ItemView view)
    {
        if (cell.row < 0 || cell.col < 0 || !views.TryAdd(cell, view)) return;
        if (view.childNode != null) view.childNode.Owner.Active = false;
        UpdateView(cell);
    }

    public void RemoveView(GridPosition cell)
    {
        if (views.Remove(cell)) UpdateView(cell);
    }

    public void UpdateView(GridPosition cell)
    {
        var view = views.GetValueOrDefault(cell);
        foreach (var (offset, picture, isLaid) in Quarters) Show(cell, offset, picture, view != null && isLaid(view));
    }

    private void Show(GridPosition cell, Vector2 offset, int picture, bool laid)
    {
        if (sprites.TryGetValue((cell, picture), out var sprite) && sprite != null)
        {
            sprite.Active = laid;
            return;
        }
        if (!laid || Holder is not { } holder || AssetUtility.InstantiatePrefab(string.Format(Quarter, picture)) is not { } made) return;
        made.Transform.HangIn(holder, new(cell.col + offset.X, cell.row + offset.Y, 0));
        made.Active = true;
        sprites[(cell, picture)] = made;
    }
}
