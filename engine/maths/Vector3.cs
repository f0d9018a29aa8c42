/*
 * Does the arithmetic of space for places, directions and scales. Normalized and == each have a
 * limit of their own, and Vector2 uses the same two. Slerp brings the parts together: it
 * normalises both vectors, takes the angle from Dot and the axis from Cross, and lets a Quaternion
 * do the turning. Operators return new values, and blends clamp t unless their name says
 * otherwise.
 */
namespace VelvetEngine;

/// <summary>Three numbers: x right, y up, a smaller z is nearer to the viewer. Equal when they differ by next to nothing.</summary>
public readonly struct Vector3(float x, float y, float z = 0) : IEquatable<Vector3>
{
    /// <summary>
    /// A squared distance, compared with LengthSquared; it stands for about 0.00001.
    /// </summary>
    internal const float SameSquaredDistance = 9.9999994e-11f;
    /// <summary>
    /// A plain length, compared with Length and not with its square.
    /// </summary>
    internal const float ShortestDirection = 0.00001f;

    public readonly float X = x;
    public readonly float Y = y;
    public readonly float Z = z;

    public static Vector3 Zero => default;
    public static Vector3 One => new(1, 1, 1);
    public static Vector3 Up => new(0, 1, 0);
    public static Vector3 Right => new(1, 0, 0);
    public static Vector3 Forward => new(0, 0, 1);

    public float LengthSquared => X * X + Y * Y + Z * Z;
    public float Length => MathF.Sqrt(LengthSquared);

    /// <summary>Length 1 in the same direction; zero for a vector too short to have one.</summary>
    public Vector3 Normalized => Length > ShortestDirection ? this / Length : Zero;

    public Vector2 XY => new(X, Y);
    /// <summary>
    /// One NaN part makes the sum NaN. A single infinite part still passes, but infinities of
    /// opposite sign add up to NaN and fail.
    /// </summary>
    public bool IsNumber => !float.IsNaN(X + Y + Z);

    public Vector3 WithX(float x) => new(x, Y, Z);
    public Vector3 WithY(float y) => new(X, y, Z);
    public Vector3 WithZ(float z) => new(X, Y, z);

    public static Vector3 operator +(Vector3 a, Vector3 b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);
    public static Vector3 operator -(Vector3 a, Vector3 b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);
    public static Vector3 operator -(Vector3 a) => new(-a.X, -a.Y, -a.Z);
    public static Vector3 operator *(Vector3 a, float s) => new(a.X * s, a.Y * s, a.Z * s);
    public static Vector3 operator *(float s, Vector3 a) => a * s;
    public static Vector3 operator *(Vector3 a, Vector3 b) => new(a.X * b.X, a.Y * b.Y, a.Z * b.Z);
    public static Vector3 operator /(Vector3 a, float s) => new(a.X / s, a.Y / s, a.Z / s);
    /// <summary>
    /// Being equal does not carry over: a == b and b == c can hold while a and c lie too far apart.
    /// A vector with a NaN part is not == to itself, though Equals says it is.
    /// </summary>
    public static bool operator ==(Vector3 a, Vector3 b) => (a - b).LengthSquared < SameSquaredDistance;
    public static bool operator !=(Vector3 a, Vector3 b) => !(a == b);
    public static implicit operator Vector3((float X, float Y, float Z) v) => new(v.X, v.Y, v.Z);
    public static explicit operator Vector2(Vector3 v) => new(v.X, v.Y);

    public static float Dot(Vector3 a, Vector3 b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;
    /// <summary>
    /// The order sets the sign: Right with Up gives Forward, Up with Right gives its opposite.
    /// </summary>
    public static Vector3 Cross(Vector3 a, Vector3 b) =>
        new(a.Y * b.Z - a.Z * b.Y, a.Z * b.X - a.X * b.Z, a.X * b.Y - a.Y * b.X);
    public static float Distance(Vector3 a, Vector3 b) => (a - b).Length;
    public static Vector3 Lerp(Vector3 a, Vector3 b, float t) => LerpUnclamped(a, b, Numbers.Clamp01(t));
    public static Vector3 LerpUnclamped(Vector3 a, Vector3 b, float t) => a + (b - a) * t;

    /// <summary>Turns evenly from a to b while the length changes evenly too.</summary>
    public static Vector3 Slerp(Vector3 a, Vector3 b, float t)
    {
        t = Numbers.Clamp01(t);
        var (from, to) = (a.Normalized, b.Normalized);
        var angle = MathF.Acos(Math.Clamp(Dot(from, to), -1, 1)) * Numbers.Degrees;
        var axis = Cross(from, to).Normalized;
        // Vectors in line, opposite or too short leave no axis to turn about, so the blend goes
        // straight. Normalized returns either length 1 or exact zero, which makes the tolerant ==
        // certain here.
        if (axis == Zero) return Lerp(a, b, t);
        // from has length 1, so the last factor alone sets the length. Halfway from (2, 0, 0) to
        // (0, 4, 0) it turns 45 degrees at length 3, about (2.12, 2.12, 0).
        return Quaternion.About(axis, angle * t) * from * Numbers.LerpUnclamped(a.Length, b.Length, t);
    }

    public bool Equals(Vector3 other) => X.Equals(other.X) && Y.Equals(other.Y) && Z.Equals(other.Z);
    public override bool Equals(object? obj) => obj is Vector3 other && Equals(other);
    public override int GetHashCode() => HashCode.Combine(X, Y, Z);
    public override string ToString() => $"({X}, {Y}, {Z})";
}
