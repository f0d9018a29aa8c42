namespace VelvetEngine;

/// <summary>Maps the world to the device's view: x and y from -1 to 1, z from the nearest to the farthest drawn place.</summary>
internal readonly record struct View
{
    private const float Near = 0.01f;
    private const float Far = 1000;

    public readonly Vector4 X;
    public readonly Vector4 Y;
    public readonly Vector4 Z;

    /// <summary>The visible part of a view that looks from a place along its forward direction.</summary>
    public View(Vector3 from, Quaternion rotation, float halfWidth, float halfHeight)
    {
        X = Row(rotation * Vector3.Right, from, 1 / halfWidth, 0);
        Y = Row(rotation * Vector3.Up, from, 1 / halfHeight, 0);
        Z = Row(rotation * Vector3.Forward, from, 2 / (Far - Near), -1 - 2 * Near / (Far - Near));
    }

    /// <summary>Whether a box can be seen at all.</summary>
    public bool Sees(in Bounds bounds) => Reaches(X, bounds) && Reaches(Y, bounds) && Reaches(Z, bounds);

    private static bool Reaches(in Vector4 row, in Bounds bounds)
    {
        var (at, size) = (bounds.Center, bounds.Size);
        var middle = row.X * at.X + row.Y * at.Y + row.Z * at.Z + row.W;
        var reach = (MathF.Abs(row.X * size.X) + MathF.Abs(row.Y * size.Y) + MathF.Abs(row.Z * size.Z)) / 2;
        return MathF.Abs(middle) <= 1 + reach;
    }

    private static Vector4 Row(Vector3 axis, Vector3 from, float scale, float shift)
    {
        var start = (double)axis.X * from.X + (double)axis.Y * from.Y + (double)axis.Z * from.Z;
        return new(axis.X * scale, axis.Y * scale, axis.Z * scale, (float)(shift - start * scale));
    }
}
