namespace Velvet.GridCore;

/// <summary>The water of one area of a board, which rolls sideways: deep behind the pieces, thin in front of them, so that their colours stay clear.</summary>
public sealed class WaterView : Component
{
    private const float SecondsPerCell = 3;
    private const float RowsPerSecond = 1.5f;
    private const float BehindPieces = -((int)GridHolderType.Road + 0.5f);
    private const float BeforePieces = -((int)GridHolderType.Borders + 0.5f);

    private static readonly Material Rolling = new("GridWaterMaterial", "repeat");

    private readonly GridCameraPointConfig area;
    private readonly Sheet[] sheets;

    /// <summary>Rows of the area that are covered, and those that shall be.</summary>
    private float height, goal;

    /// <summary>How far it has rolled, in cells.</summary>
    private float shift;

    public WaterView(GridCameraPointConfig area, GridMask? mask)
    {
        this.area = area;
        var material = mask?.MaskedOf(Rolling) ?? Rolling;
        sheets =
        [
            new("grid/water-surface-back", BehindPieces, material), new("grid/water-back", BehindPieces, material),
            new("grid/water-surface", BeforePieces, material), new("grid/water", BeforePieces, material),
        ];
    }

    /// <summary>Where the board ends, its lower corners are round.</summary>
    /// <param name="cell">The cell with the corner.</param>
    /// <param name="side">-1 for the left one, 1 for the right one.</param>
    /// <param name="mask">Keeps it on the board.</param>
    public static SceneObject NewCorner(CellModel cell, int side, GridMask? mask)
    {
        const float Radius = 0.26f;
        var place = new Vector3(cell.col + side * (0.5f - Radius / 2), cell.row - 0.5f + Radius / 2, BeforePieces - 0.01f);
        var corner = new SceneObject("Corner", new Transform { LocalPosition = place, LocalScale = new(-side, 1, 1) })
        {
            new SpriteRenderer { Sprite = Resources.Picture("grid/water-corner"), Height = Radius },
        };
        mask?.MaskSceneObject(corner);
        return corner;
    }

    /// <summary>Begins to rise or sink to where the water of its area stands now.</summary>
    public void Follow() => goal = Math.Max(0, area.waterLevel - area.cellRangeBelongToThisPoint.minRow);

    protected override void OnCreate()
    {
        foreach (var sheet in sheets) Owner.Add(sheet.Item);
        Follow();
        height = goal;
    }

    protected override void OnFrame()
    {
        var way = RowsPerSecond * Clock.Delta;
        height += Math.Clamp(goal - height, -way, way);
        shift = (shift + Clock.Delta / SecondsPerCell) % 1;
        var cells = area.cellRangeBelongToThisPoint;
        var (left, bottom) = (cells.minCol - 0.5f, cells.minRow - 0.5f);
        for (var i = 0; i < sheets.Length; i += 2)
        {
            sheets[i].Cover(new(left, bottom + height - 1, cells.colSpan, height > 0 ? 1 : 0), shift);
            sheets[i + 1].Cover(new(left, bottom, cells.colSpan, Math.Max(0, height - 1)), shift);
        }
    }

    /// <summary>A picture of one cell, again and again.</summary>
    private sealed class Sheet
    {
        private readonly SpriteRenderer renderer;
        private readonly MaterialValues values = new();

        public Sheet([Names<Sprite>] string picture, float depth, Material material)
        {
            renderer = new() { Sprite = Resources.Picture(picture), Height = 1, SharedMaterial = material };
            Item = new("Water", new Transform { LocalPosition = new(0, 0, depth) }) { renderer };
        }

        public SceneObject Item { get; }

        public void Cover(Rect place, float shift)
        {
            Item.Active = place.Height > 0;
            if (!Item.Active) return;
            Item.Transform.LocalScale = new(place.Width, place.Height, 1);
            Item.Transform.LocalPosition = new(place.X + place.Width / 2, place.Y + place.Height / 2, Item.Transform.LocalPosition.Z);
            values.Set("RepeatX", place.Width);
            values.Set("RepeatY", place.Height);
            values.Set("OffsetX", shift);
            renderer.SetValues(values);
        }
    }
}
