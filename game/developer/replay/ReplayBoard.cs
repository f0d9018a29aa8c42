/*
 * Turns a recorded GridStateItem into scene objects, with one local unit for a cell, x for its
 * column and y for its row. ReplayScene calls Show for a board, which clears the last one, scales
 * the owner and hangs cells and toys below one container; marks for swaps and boosters hang below
 * a second one, so they can go while the board stays. PieceAt hands the drawn pieces to the
 * animation of a swap.
 */
using Velvet.Assets;
using Velvet.GridCore;

namespace Velvet.Developer;

/// <summary>Draws a board that was written down, with the level's own pieces.</summary>
public sealed class ReplayBoard : Component
{
    /// <summary>The place of its middle, and units of the world across the widest board.</summary>
    private const float Middle = 0.4f, Width = 10.1f;

    /// <summary>
    /// Keyed by the cell that a piece was drawn on. A swap moves the objects but not the keys; the
    /// next Show fills them anew.
    /// </summary>
    private readonly Dictionary<(int Row, int Col), SceneObject> pieces = [];
    private readonly SceneObject all = new("Board");
    private readonly SceneObject marks = new("Marks", new Transform { LocalPosition = new(0, 0, -1) });

    public SceneObject? PieceAt(int row, int col) => pieces.GetValueOrDefault((row, col));

    public void Show(GridStateItem state, int rows, int columns)
    {
        Clear();
        // Fewer than 9 columns keep the cell size of 9, 10.1 / 9 = 1.12 units, so a small board is
        // not blown up. With 9 columns the first lies at -1.12 * 8 / 2 = -4.49, which puts the
        // middle one at 0.
        var size = Width / Math.Max(columns, 9);
        (Transform.LocalScale, Transform.LocalPosition) = (new(size, size, 1), new(-size * (columns - 1) / 2, Middle - size * (rows - 1) / 2, 0));
        // Goes one past the last row and column, because a rim sits on the lower left corner of
        // its cell and the far edges need corners too.
        for (var row = 0; row <= rows; row++)
            for (var col = 0; col <= columns; col++)
            {
                AddRim(state, row, col);
                if (At(state, row, col) is { Exists: true } cell) Draw(cell, row, col);
            }
        foreach (var toy in state.collection) Draw(toy, state.Start);
    }

    public void Clear()
    {
        pieces.Clear();
        HideMarks();
        // Walks a copy, since destroying a child may change the list of children.
        foreach (var child in all.Transform.Children.ToArray()) World.Destroy(child.Owner);
    }

    /// <summary>Marks two neighbours: the next swap in gold, others paler.</summary>
    public void Mark((int Column, int Row) one, (int Column, int Row) other, bool isNext)
    {
        // The picture stands upright over two cells, so neighbours in one row need it turned.
        // Columns come first here: (2, 3) and (3, 3) give the middle (2.5, 3).
        var (middle, isLying) = (new Vector3((one.Column + other.Column) / 2f, (one.Row + other.Row) / 2f, 0), one.Row == other.Row);
        marks.Add(new SceneObject("Swap", new Transform { LocalPosition = middle, LocalAngles = new(0, 0, isLying ? 90 : 0) })
        {
            new SpriteRenderer { Sprite = Resources.Picture(isNext ? "workshop/next-swap" : "workshop/other-swap"), Height = 2, SortingOrder = 5 },
        });
    }

    /// <summary>Shows a booster on the cell that it was used on, until the marks go.</summary>
    public void ShowProp(int row, int col, PropsType type) => marks.Add(new SceneObject($"Prop{type}", new Transform { LocalPosition = new(col, row, 0) })
    {
        new SpriteRenderer { Sprite = AssetUtility.CreateGamePropImage(type), Height = 1.2f, SortingOrder = 6 },
    });

    public void HideMarks()
    {
        foreach (var child in marks.Transform.Children.ToArray()) World.Destroy(child.Owner);
    }

    protected override void OnCreate()
    {
        Owner.Add(all);
        Owner.Add(marks);
    }

    /// <summary>
    /// The cells lie row by row, MAX_COL to a row however narrow the level is. Outside the grid a
    /// default cell comes back, so AddRim may ask for row -1.
    /// </summary>
    private static CellWord At(GridStateItem state, int row, int col) =>
        row is >= 0 and < GridStateItem.MAX_ROW && col is >= 0 and < GridStateItem.MAX_COL ? state.State[row * GridStateItem.MAX_COL + col] : default;

    private void AddRim(GridStateItem state, int row, int col)
    {
        // Each of the four cells around the corner adds its own bit, and the sum names the
        // picture: only the two upper cells give 1 + 2 = 3, all four give 15. At 0 no cell touches
        // the corner and nothing is drawn.
        int Part(int up, int right, int code) => At(state, row + up, col + right).Exists ? code : 0;
        if (Part(0, -1, 1) + Part(0, 0, 2) + Part(-1, -1, 4) + Part(-1, 0, 8) is not (> 0 and var code)) return;
        Add("Rim", new(col - 0.5f, row - 0.5f, 3), new SpriteRenderer { Sprite = Resources.Picture($"grid/rim-{code}"), Height = GridBorderNode.Width });
    }

    private void Draw(CellWord cell, int row, int col)
    {
        var at = new GridPosition(row, col);
        Add("Tile", new(col, row, 2), new SpriteRenderer { Sprite = Resources.Picture((row + col) % 2 == 0 ? "grid/floor-a" : "grid/floor-b"), Height = 1 });
        if (cell.HasConveyor) Hang(AssetUtility.CreateConveyor("ConveyorForward", at, new(-1, 0), false, true), 1.5f);
        if (cell.IceLayer > 0) Hang(AssetUtility.CreateAddition(Placed(new AdditionModel(AdditionType.IceLayer, cell.IceLayer, 1, 1), at), false)?.Owner, 1);
        // Only a piece that got a view is entered, so PieceAt gives null for an empty cell and a
        // swap then moves nothing there.
        if (cell.Type is not ElementType.None && Piece(cell, at) is { } piece)
        {
            pieces[(row, col)] = piece;
            Hang(piece, 0.5f);
        }
        foreach (var (type, hp) in new[]
        {
            (ObstacleType.Pretzel, cell.Pretzel),
            (ObstacleType.Container, cell.Container),
            (ObstacleType.Chain, cell.HasChain ? 1 : 0),
            (ObstacleType.IceBlock, cell.IceBlock),
        })
            if (hp > 0) Hang(AssetUtility.CreateObstacle(Placed(new ObstacleModel(type, hp, 1, 1, ElementColor.Red), at), false)?.Owner, 0);
    }

    private static SceneObject? Piece(CellWord cell, GridPosition at)
    {
        // For some types the level of the cell counts hits: level 3 then becomes level 0 with 3
        // hits, and at least 1 hit is given. For the others it stays level 3 with 1 hit.
        var tellsHits = CellWord.TellsHits(cell.Type);
        var model = ElementModel.Create(cell.Type, cell.Color, tellsHits ? 0 : cell.Level, tellsHits ? Math.Max(1, cell.Level) : 1);
        var view = AssetUtility.CreateElement(Placed(model, at));
        if (view is not null) view.Owner.Active = true;
        return view?.Owner;
    }

    private void Draw(CollectionItem toy, GridPosition start)
    {
        // Boxes show what is in them.
        if ((CollectionType)toy.type is not (CollectionType.ToyUnicorn or CollectionType.ToyDuck)) return;
        // A toy wider than high lies to the left; a square one counts as upright.
        var direction = toy.rowSpan < toy.colSpan ? Direction.Left : Direction.Up;
        var record = JxJSONObject.CreateDict();
        foreach (var (key, value) in new[]
        {
            ("type", toy.type), ("direction", (int)direction), ("row", toy.row), ("col", toy.col), ("rowSpan", toy.rowSpan), ("colSpan", toy.colSpan),
        }) record.Add(key, (JxJSONObject)value);
        var look = CollectionLook.Of(new(new(record)));
        if (AssetUtility.CreateCollection(look.Path) is not { } item) return;
        (item.Transform.LocalScale, item.Transform.LocalAngles) = (look.Scale, new(0, 0, look.Turn));
        // Toys are placed in the whole grid, cells from the start of the level, so the start is
        // taken off. Column 4 with start 2 and a span of 2 gives 2.5, the middle of the toy.
        item.Transform.LocalPosition = new(toy.col - start.col + (toy.colSpan - 1) / 2f, toy.row - start.row + (toy.rowSpan - 1) / 2f, 0);
        Hang(item, 1.2f);
    }

    private static T Placed<T>(T model, GridPosition at) where T : ItemModel
    {
        model.SetPosition(at.row, at.col);
        return model;
    }

    /// <summary>
    /// Changes only the depth and keeps x and y, so the item must have its place before. Null is
    /// let through for views that could not be made.
    /// </summary>
    private void Hang(SceneObject? item, float depth)
    {
        if (item is null) return;
        item.Transform.SetParent(all.Transform, keepWorld: false);
        item.Transform.LocalPosition = item.Transform.LocalPosition.WithZ(depth);
    }

    private void Add(string name, Vector3 place, SpriteRenderer picture) => all.Add(new SceneObject(name, new Transform { LocalPosition = place }) { picture });
}
