namespace Velvet.GridCore;

/// <summary>The quarters of a cell, each named after the opposite corner. Their pictures are numbered 1, 2, 4 and 8.</summary>
public enum LocationDivision
{
    UpLeft,
    UpRight,
    DownLeft,
    DownRight,
}

/// <summary>
/// Draws what covers areas of a board in quarters of cells, so that it can be laid half a cell at a time. Points are a quarter of a cell off its middle.
/// </summary>
public abstract class BaseSmoothGrid
{
    private const float Quarter = 0.25f;

    private static readonly (LocationDivision Corner, float Row, float Col, Func<ItemView, bool> IsLaid)[] Corners =
    [
        (LocationDivision.UpLeft, -Quarter, Quarter, static view => view.leftUpActive),
        (LocationDivision.UpRight, -Quarter, -Quarter, static view => view.rightUpActive),
        (LocationDivision.DownLeft, Quarter, Quarter, static view => view.leftDownActive),
        (LocationDivision.DownRight, Quarter, -Quarter, static view => view.rightDownActive),
    ];

    private readonly Dictionary<GridPosition, ItemView> views = [];

    /// <summary>The picture at each point; 0 for none.</summary>
    private readonly Dictionary<Vector2, int> pictures = [];
    private readonly Dictionary<Vector2, SceneObject> sprites = [];

    /// <summary>What the pictures hang in.</summary>
    protected abstract Transform? Holder { get; }

    public virtual void Init()
    {
        views.Clear();
        pictures.Clear();
        sprites.Clear();
    }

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
        foreach (var (corner, row, col, _) in Corners) UpdateSmoothView(new(cell.row + row, cell.col + col), corner);
    }

    public void UpdateSmoothView(Vector2 point, LocationDivision corner)
    {
        pictures[point] = CornerActive(new((int)MathF.Round(point.X), (int)MathF.Round(point.Y)), corner) ? 1 << (int)corner : 0;
        UpdateSprite(point);
    }

    public bool CornerActive(GridPosition cell, LocationDivision corner) => views.TryGetValue(cell, out var view) && Corners[(int)corner].IsLaid(view);

    public void UpdateSprite(Vector2 point)
    {
        var picture = pictures.GetValueOrDefault(point);
        if (!sprites.TryGetValue(point, out var sprite) || sprite == null)
        {
            if (Holder is not { } holder || CreateSprite(picture) is not { } made) return;
            made.Transform.HangIn(holder, new(point.Y, point.X, 0));
            sprites[point] = sprite = made;
        }
        sprite.Active = picture > 0;
        if (sprite.Active) PlayAnimation(sprite);
    }

    public SceneObject? CreateSprite(int assetID) => assetID > 0 ? Assets.AssetUtility.InstantiatePrefab(GetAssetPath(assetID)) : null;

    protected abstract string GetAssetPath(int assetID);

    /// <summary>Called when a picture is shown.</summary>
    protected virtual void PlayAnimation(SceneObject sprite) { }
}
