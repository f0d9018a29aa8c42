namespace Velvet.GridCore;

/// <summary>
/// A veil over the board while a prop is aimed, with holes over the cells that it can be used on. On each meeting point of four cells
/// lies a tile, whose code says which of them stay lit, as in the board's frame.
/// </summary>
public sealed class GridMaskForUseProp : Component
{
    private const float FadeTime = 0.2f;

    /// <summary>What the veil covers beside the board, in cells.</summary>
    private const float Beyond = 30;

    private static readonly Color Ink = Color.Hex("1D0733B3");

    private readonly List<SpriteRenderer> tiles = [], sides = [];
    private readonly HashSet<GridPosition> lit = [];
    private GridModel grid = null!;

    /// <summary>How dark it is, from 0 to 1.</summary>
    private float shade;
    private Tween fade;

    public void Init(GridModel gridModel)
    {
        grid = gridModel;
        var (low, high) = (new Vector2(grid.range.minCol - 1, grid.range.minRow - 1), new Vector2(grid.range.maxCol + 1, grid.range.maxRow + 1));
        AddSide(low - new Vector2(Beyond, Beyond), new(high.X + Beyond, low.Y));
        AddSide(new(low.X - Beyond, high.Y), high + new Vector2(Beyond, Beyond));
        AddSide(new(low.X - Beyond, low.Y), new(low.X, high.Y));
        AddSide(new(high.X, low.Y), new(high.X + Beyond, high.Y));
        Owner.Active = false;
    }

    /// <summary>Lights the cells that a prop can be used on.</summary>
    public void Show(PropsType prop) => Show(from cell in grid.AllCells(grid.activeRange) where cell.CanUseProp(prop) select cell.pos);

    /// <summary>Lights some cells beside those that are lit.</summary>
    public void Show(IEnumerable<GridPosition> highlightPoses)
    {
        lit.UnionWith(highlightPoses);
        var area = grid.range;
        var used = 0;
        for (var row = area.minRow; row <= area.maxRow + 1; row++)
            for (var col = area.minCol; col <= area.maxCol + 1; col++)
                if (CodeOf(row, col) is not (GridBorderNode.Codes - 1) and var code) Place(used++, code, row, col);
        for (var i = used; i < tiles.Count; i++) tiles[i].Owner.Active = false;
        Owner.Active = true;
        Fade(1);
    }

    public void Hide()
    {
        lit.Clear();
        Fade(0).Then(() => Owner.Active = false);
    }

    private int CodeOf(int row, int col) =>
        (Lit(row, col - 1) ? 1 : 0) + (Lit(row, col) ? 2 : 0) + (Lit(row - 1, col - 1) ? 4 : 0) + (Lit(row - 1, col) ? 8 : 0);

    private bool Lit(int row, int col) => lit.Contains(new(row, col));

    private void Place(int index, int code, int row, int col)
    {
        if (index == tiles.Count)
        {
            tiles.Add(new() { Height = 1 });
            Owner.Add(new SceneObject("Tile") { tiles[index] });
        }
        tiles[index].Sprite = Resources.Picture($"grid/cover-{code}");
        tiles[index].Transform.LocalPosition = new(col - 0.5f, row - 0.5f, 0);
        tiles[index].Owner.Active = true;
    }

    private void AddSide(Vector2 low, Vector2 high)
    {
        var middle = (low + high) / 2;
        var side = new SpriteRenderer { Sprite = Resources.Picture("kit/pixel"), Height = 1 };
        sides.Add(side);
        Owner.Add(new SceneObject("Side", new Transform { LocalPosition = middle, LocalScale = new(high.X - low.X, high.Y - low.Y, 1) }) { side });
    }

    private Tween Fade(float goal)
    {
        fade.Kill();
        var from = shade;
        return fade = Tween.Run(FadeTime, way => Shade(Numbers.Lerp(from, goal, way))).On(this);
    }

    private void Shade(float share)
    {
        shade = share;
        foreach (var tile in tiles) tile.Color = Color.White.WithA(share);
        foreach (var side in sides) side.Color = Ink.WithA(Ink.A * share);
    }
}
