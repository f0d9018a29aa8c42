namespace VelvetEngine;

/// <summary>A point of a band: its place in the world, and how wide and in which colour the band is there.</summary>
internal readonly record struct Joint(Vector3 Place, float Width, Color Color);

/// <summary>Draws a band through joints without gaps. The picture lies along it, with its right end at the first joint.</summary>
internal static class Ribbon
{
    /// <summary>Sharp corners do not reach out farther than so many half widths.</summary>
    private const float LongestCorner = 2;

    /// <summary>With a fringe the band fades across its edges, so far inwards and outwards.</summary>
    public static void Draw(DrawBatch batch, Sprite picture, Material material, List<Joint> joints, float fringe = 0)
    {
        if (joints.Count < 2) return;
        var rows = fringe > 0 ? 4 : 2;
        batch.Reserve(picture.Texture, material, joints.Count * rows, (joints.Count - 1) * (rows - 1) * 6, out var vertices, out var indices, out var first);
        var uv = picture.Uv;
        var before = DirectionFrom(joints, 0);
        for (var i = 0; i < joints.Count; i++)
        {
            var after = i < joints.Count - 1 ? DirectionFrom(joints, i) : before;
            if (after == Vector2.Zero) after = before;
            var (side, half) = (SideBetween(before, after), joints[i].Width / 2);
            var tint = ((Color32)joints[i].Color).Premultiplied;
            var x = uv.Right - uv.Width * i / (joints.Count - 1);
            var across = vertices.Slice(i * rows, rows);
            var core = side * MathF.Max(half - fringe, 0);
            across[1] = new(joints[i].Place + core, tint, new(x, uv.Top));
            across[^2] = new(joints[i].Place - core, tint, new(x, uv.Y));
            across[0] = new(joints[i].Place + side * (half + fringe), fringe > 0 ? default : tint, new(x, uv.Top));
            across[^1] = new(joints[i].Place - side * (half + fringe), fringe > 0 ? default : tint, new(x, uv.Y));
            before = after;
        }
        for (var i = 0; i < joints.Count - 1; i++)
            for (var row = 0; row < rows - 1; row++)
                Join(indices.Slice((i * (rows - 1) + row) * 6, 6), first + i * rows + row, rows);
    }

    /// <summary>Two triangles between a vertex, the next in its row across, and the same two of the next joint.</summary>
    private static void Join(Span<ushort> piece, int at, int rows)
    {
        piece[0] = (ushort)at;
        piece[1] = piece[3] = (ushort)(at + rows);
        piece[2] = piece[5] = (ushort)(at + 1);
        piece[4] = (ushort)(at + rows + 1);
    }

    public static Bounds BoundsOf(List<Joint> joints, Vector3 place)
    {
        var bounds = new Bounds(place, Vector3.Zero);
        for (var i = 0; i < joints.Count; i++)
        {
            var (at, width) = (joints[i].Place, joints[i].Width * LongestCorner);
            bounds = i == 0 ? new(at, new(width, width)) : Bounds.Around(bounds, new(at, new(width, width)));
        }
        return bounds;
    }

    private static Vector2 DirectionFrom(List<Joint> joints, int index) => ((Vector2)(joints[index + 1].Place - joints[index].Place)).Normalized;

    /// <summary>Across the band where two directions meet; longer at a corner, so that the band keeps its width.</summary>
    private static Vector3 SideBetween(Vector2 before, Vector2 after)
    {
        var along = (before + after).Normalized;
        if (along == Vector2.Zero) along = after;
        var bend = Vector2.Dot(along, after);
        return new Vector3(-along.Y, along.X) * MathF.Min(LongestCorner, 1 / MathF.Max(bend, 0.01f));
    }
}
