namespace Velvet.GridCore;

/// <summary>Covers the camera's window with the mark of the board, and the places without cells with none.</summary>
public sealed partial class GridMask
{
    /// <summary>One unit across.</summary>
    private static readonly Sprite Square = new("mask", Texture.White, new(0, 0, 1, 1)) { PixelsPerUnit = 1 };

    private readonly List<SceneObject> maskHoles = [];
    private SceneObject? maskMain;

    /// <summary>Begins to follow the camera. The window takes its place with the camera's first look.</summary>
    public void Init()
    {
        var grid = LevelController.current!.level.currGrid;
        maskMain = NewQuad("Main", Window);
        maskMain.Transform.LocalScale = new(grid.cameraColCount, grid.cameraRowCount, 1);
        if (gridCamera is null) return;
        gridCamera.MovingEvent += Follow;
        gridCamera.MoveCompleteEvent += Follow;
    }

    private void Follow(Vector3 position)
    {
        var view = gridCamera!.viewport;
        maskMain!.Transform.LocalPosition = new(view.centerX, view.centerY, maskMain.Transform.LocalPosition.Z);
        var holes = HolesOf(view);
        for (var i = 0; i < holes.Count; i++)
        {
            if (i == maskHoles.Count) maskHoles.Add(NewQuad("Hole" + i, Hole));
            var (hole, area) = (maskHoles[i].Transform, holes[i]);
            hole.LocalScale = new(area.colSpan, area.rowSpan, 1);
            hole.LocalPosition = new((area.minCol + area.maxCol) / 2f, (area.minRow + area.maxRow) / 2f, -0.0001f);
            maskHoles[i].Active = true;
        }
        for (var i = holes.Count; i < maskHoles.Count; i++) maskHoles[i].Active = false;
    }

    private SceneObject NewQuad(string name, Material material)
    {
        var quad = new SceneObject(name) { new SpriteRenderer { Sprite = Square, SharedMaterial = material } };
        quad.Transform.SetParent(Transform, keepWorld: false);
        return quad;
    }

    /// <summary>
    /// Strips that cover all places without a cell: each as long as it can be, but at the corners of the board a place is covered by itself.
    /// </summary>
    public static List<GridRange> HolesOf(GridViewport view)
    {
        var holes = new List<GridRange>();
        var covered = new HashSet<(int, int)>();
        for (var row = view.start.row; row < view.end.row; row++)
            for (var col = view.start.col; col < view.end.col; col++)
            {
                if (covered.Contains((row, col)) || view.IsCellValid(row, col)) continue;
                var (across, up) = view.HasVisableAngle(row, col) ? (1, 1) : Measure(row, col);
                var hole = across <= up ? new GridRange(row, col, up, 1) : new GridRange(row, col, 1, across);
                for (var r = hole.minRow; r <= hole.maxRow; r++)
                    for (var c = hole.minCol; c <= hole.maxCol; c++)
                        covered.Add((r, c));
                holes.Add(hole);
            }
        return holes;

        // The lengths of a strip to the right and of one upwards. They grow side by side until both are blocked, so the longer one is the one to use.
        (int Across, int Up) Measure(int row, int col)
        {
            var (across, up) = (1, 1);
            while (true)
            {
                var (wasAcross, wasUp) = (across, up);
                if (wasAcross >= wasUp && IsFree(row, col + wasAcross)) across++;
                if (wasUp >= wasAcross && IsFree(row + wasUp, col)) up++;
                if (across == wasAcross && up == wasUp) return (across, up);
            }
        }

        bool IsFree(int row, int col) => view.IsIn(row, col) && !view.IsCellValid(row, col) && !view.HasVisableAngle(row, col) && !covered.Contains((row, col));
    }
}
