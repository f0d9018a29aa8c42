namespace Velvet.BoardCore;

/// <summary>Finds connected cells and walks around them.</summary>
public sealed partial class Border
{
    private static readonly Point Left = new(-1, 0);
    private static readonly Point Right = new(1, 0);
    private static readonly Point Up = new(0, -1);
    private static readonly Point Down = new(0, 1);

    private static readonly Point[] Straight = [Left, Right, Up, Down];
    private static readonly Point[] Slanted = [new(-1, -1), new(1, -1), new(-1, 1), new(1, 1)];

    /// <summary>
    /// Numbers the regions of existing cells; with <paramref name="dir8"/> cells that touch at a corner belong together. Answers how many there are.
    /// </summary>
    public static int ConnectedComponentLabeling(ListMeshInfo grid, bool dir8)
    {
        var regions = 0;
        var open = new Stack<MeshInfo>();
        foreach (var first in grid)
        {
            if (!first.Exist || first.Label > 0) continue;
            first.Label = ++regions;
            open.Push(first);
            while (open.TryPop(out var cell))
            {
                foreach (var way in dir8 ? [.. Straight, .. Slanted] : Straight)
                {
                    if (grid[cell.x + way.x, cell.y + way.y] is not { Exist: true, Label: 0 } beside) continue;
                    beside.Label = regions;
                    open.Push(beside);
                }
            }
        }
        return regions;
    }

    /// <summary>
    /// The outline of a region as points between the cells, (x, y) being the lower right corner of cell (x, y); the last one is the first again.
    /// None when the region has no cells.
    /// </summary>
    public static List<Point>? DetectingMarchingSquares(ListMeshInfo grid, int label)
    {
        if (grid.Find(cell => cell.Label == label) is not { } first) return null;
        var (start, last) = (new Point(first.x - 1, first.y - 1), default(Point));
        var (at, outline) = (start, new List<Point> { start });
        do
        {
            var way = CheckMarchingSquare(grid, at.x, at.y, label) switch
            {
                1 or 3 or 7 => Left,
                2 or 6 or 14 => Up,
                4 or 12 or 13 => Right,
                8 or 9 or 11 => Down,
                // Two cells touch at the point: it keeps to the one that it came along.
                5 => last == Down ? Right : Left,
                _ => last == Left ? Down : Up,
            };
            at = new(at.x + way.x, at.y + way.y);
            outline.Add(at);
            last = way;
        }
        while (at != start);
        return outline;
    }

    /// <summary>
    /// Which of the four cells around a point belong to a region: 1 the upper left, 2 the upper right, 4 the lower right, 8 the lower left one.
    /// </summary>
    public static int CheckMarchingSquare(ListMeshInfo grid, int x, int y, int label)
    {
        int Bit(int columns, int rows, int bit) => grid[x + columns, y + rows]?.Label == label ? bit : 0;
        return Bit(0, 0, 1) + Bit(1, 0, 2) + Bit(1, 1, 4) + Bit(0, 1, 8);
    }
}
