/*
 * Carries points and directions from a thing's own space into the space around it. Place builds
 * the three axes from rotation and scale. Direction sums those axes weighted by a vector, Point
 * adds the origin to that, and the product joins two maps by sending the axes through Direction
 * and the origin through Point.
 */
namespace VelvetEngine;

/// <summary>An affine map of space: three axes and an origin.</summary>
public readonly struct Matrix(Vector3 x, Vector3 y, Vector3 z, Vector3 origin)
{
    public readonly Vector3 X = x;
    public readonly Vector3 Y = y;
    public readonly Vector3 Z = z;
    public readonly Vector3 Origin = origin;

    public static Matrix Identity => new(Vector3.Right, Vector3.Up, Vector3.Forward, Vector3.Zero);

    public static Matrix Place(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        if (rotation.X != 0 || rotation.Y != 0) return PlaceInSpace(position, rotation, scale);
        // Most things lie flat and turn about z only.
        var (sin, cos) = (2 * rotation.Z * rotation.W, 1 - 2 * rotation.Z * rotation.Z);
        // A quarter turn has Z = W = 0.7071, so sin is 1, cos is 0 and the X axis becomes (0,
        // scale.X, 0). The formulas count on a rotation of length 1.
        return new(new(cos * scale.X, sin * scale.X), new(-sin * scale.Y, cos * scale.Y), new(0, 0, scale.Z), position);
    }

    private static Matrix PlaceInSpace(Vector3 position, Quaternion rotation, Vector3 scale) =>
        new(rotation * new Vector3(scale.X, 0), rotation * new Vector3(0, scale.Y), rotation * new Vector3(0, 0, scale.Z), position);

    public Vector3 Direction(Vector3 v) => new(
        X.X * v.X + Y.X * v.Y + Z.X * v.Z,
        X.Y * v.X + Y.Y * v.Y + Z.Y * v.Z,
        X.Z * v.X + Y.Z * v.Y + Z.Z * v.Z);

    public Vector3 Point(Vector3 v) => Direction(v) + Origin;

    public Matrix Moved(Vector3 by) => new(X, Y, Z, Origin + by);

    /// <summary>First b, then a.</summary>
    public static Matrix operator *(Matrix a, Matrix b) =>
        new(a.Direction(b.X), a.Direction(b.Y), a.Direction(b.Z), a.Point(b.Origin));
}
