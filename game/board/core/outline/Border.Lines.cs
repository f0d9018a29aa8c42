namespace Velvet.BoardCore;

/// <summary>Turns outlines into a broad line.</summary>
public sealed partial class Border
{
    /// <summary>Parts of a rounded corner.</summary>
    private const int CornerSteps = 6;

    /// <summary>The line around all regions and around the gaps that they enclose, with its outer side at the lower end of the texture.</summary>
    public static Mesh CreateBorderMesh(List<Point> data, float blockSize, float round, float lineWidth, float lineUVScale)
    {
        var grid = new ListMeshInfo();
        var (right, top, bottom) = (data.Max(static cell => cell.x), data.Min(static cell => cell.y), data.Max(static cell => cell.y));
        for (var y = top; y <= bottom; y++)
        {
            for (var x = 0; x <= right; x++) grid.Add(new(x, y) { Exist = data.Contains(new(x, y)) });
        }

        var lines = Enumerable.Range(1, ConnectedComponentLabeling(grid, dir8: true)).Select(region => LineAround(region, isGap: false)).ToList();
        foreach (var cell in grid) (cell.Label, cell.Exist) = (0, !cell.Exist);
        var gaps = Enumerable.Range(1, ConnectedComponentLabeling(grid, dir8: false));
        var outside = grid.Where(cell => cell.x == 0 || cell.x == right || cell.y == top || cell.y == bottom).Select(static cell => cell.Label).ToHashSet();
        lines.AddRange(gaps.Where(region => !outside.Contains(region)).Select(region => LineAround(region, isGap: true)));
        return Join(lines);

        Mesh LineAround(int region, bool isGap)
        {
            var outline =
                DetectingMarchingSquares(grid, region)!.Select(point => new Vector3(blockSize * (point.x + 0.5f), blockSize * (point.y + 0.5f), 0))
                .ToList();
            // Where the line's outer side is the shorter one, it needs a wider turn.
            var wide = round + lineWidth / 3;
            return CreateLineMesh(isGap ? MakeRound(outline, wide, round) : MakeRound(outline, round, wide), lineWidth, lineUVScale, flipY: isGap);
        }
    }

    /// <summary>Replaces each corner of a closed outline by a curve.</summary>
    public static List<Vector3> MakeRound(List<Vector3> points, float radius) => MakeRound(points, radius, radius);

    /// <summary>Replaces each corner of a closed outline by a curve; <paramref name="hollow"/> is the radius of corners that reach into the outline.</summary>
    public static List<Vector3> MakeRound(List<Vector3> points, float radius, float hollow)
    {
        List<Vector3> rounded = [];
        for (var i = 0; i < points.Count - 1; i++)
        {
            var back = (points[i == 0 ? ^2 : i - 1] - points[i]).Normalized;
            var on = (points[i + 1] - points[i]).Normalized;
            if (MathF.Abs(Vector3.Dot(back, on)) >= 0.1f)
            {
                rounded.Add(points[i]);
                continue;
            }
            var reach = Vector3.Cross(back, on).Z > 0 ? hollow : radius;
            for (var step = 0; step <= CornerSteps; step++)
                rounded.Add(Bezier.Bezier2(points[i] + back * reach, points[i], points[i] + on * reach, (float)step / CornerSteps));
        }
        rounded.Add(rounded[0]);
        return rounded;
    }

    /// <summary>
    /// A line along points that keeps its width around corners; the last point of a closed one is the first again. The texture lies across it,
    /// the other way round with <paramref name="flipY"/>, and along it <paramref name="uvScale"/> times a unit.
    /// </summary>
    public static Mesh CreateLineMesh(
        List<Vector3> points, float lineWidth, float uvScale, bool flipY, bool closed = true, LineOffset offset = LineOffset.Centered)
    {
        var lengths = new float[points.Count];
        for (var i = 1; i < points.Count; i++) lengths[i] = lengths[i - 1] + Vector3.Distance(points[i - 1], points[i]);
        // Whole units, so that the texture closes.
        var along = MathF.Round(lengths[^1]) * uvScale / lengths[^1];

        var (vertices, uvs, triangles) = (new Vector3[points.Count * 2], new Vector2[points.Count * 2], new int[(points.Count - 1) * 6]);
        var last = points[^1] - points[^2];
        var previous = closed ? SideOf(last) : Vector3.Zero;
        for (var i = 0; i < points.Count; i++)
        {
            var way = i + 1 < points.Count ? points[i + 1] - points[i] : closed ? points[1] - points[i] : last;
            var side = SideOf(way);
            var middle = (previous + side).Normalized;
            var reach = middle * (offset == LineOffset.Centered ? lineWidth / 2 / Vector3.Dot(middle, side) : lineWidth);
            vertices[2 * i] = offset == LineOffset.Outer ? points[i] : points[i] - reach;
            vertices[2 * i + 1] = offset == LineOffset.Inner ? points[i] : points[i] + reach;
            (uvs[2 * i], uvs[2 * i + 1]) = (new(lengths[i] * along, flipY ? 1 : 0), new(lengths[i] * along, flipY ? 0 : 1));
            previous = side;
        }
        for (var i = 0; i < points.Count - 1; i++) new[] { 2 * i, 2 * i + 1, 2 * i + 2, 2 * i + 1, 2 * i + 3, 2 * i + 2 }.CopyTo(triangles, i * 6);
        return NewMesh(vertices, uvs, triangles);
    }

    private static Vector3 SideOf(Vector3 way) => new Vector3(-way.Y, way.X, 0).Normalized;

    private static Mesh Join(List<Mesh> meshes)
    {
        var triangles = new List<int>();
        var first = 0;
        foreach (var mesh in meshes)
        {
            triangles.AddRange(mesh.TrianglesOf(0).Select(index => first + index));
            first += mesh.Vertices.Length;
        }
        return NewMesh([.. meshes.SelectMany(static mesh => mesh.Vertices)], [.. meshes.SelectMany(static mesh => mesh.Uvs)], [.. triangles]);
    }

    private static Mesh NewMesh(Vector3[] vertices, Vector2[] uvs, int[] triangles)
    {
        var (left, low) = (vertices.Min(static corner => corner.X), vertices.Min(static corner => corner.Y));
        var size = new Vector3(vertices.Max(static corner => corner.X) - left, vertices.Max(static corner => corner.Y) - low, 0);
        var mesh = new Mesh("border") { Vertices = vertices, Uvs = uvs, PartCount = 1, Bounds = new(new Vector3(left, low, 0) + size / 2, size) };
        mesh.SetTriangles(0, triangles);
        return mesh;
    }
}
