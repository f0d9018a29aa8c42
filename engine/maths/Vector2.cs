/*
 * Does the arithmetic of the plane: sums, scaling, lengths, blends and signed angles. Every
 * operation returns a new value. Its limits for "equal" and "too short" come from Vector3, so both
 * types judge alike, and a Vector2 passes as a Vector3 with z at 0 wherever one is wanted.
 */
namespace VelvetEngine;

/// <summary>Two numbers; equal when they differ by next to nothing.</summary>
public readonly struct Vector2(float x, float y) : IEquatable<Vector2>
{
    public readonly float X = x;
    public readonly float Y = y;

    public static Vector2 Zero => default;
    public static Vector2 One => new(1, 1);
    public static Vector2 Half => new(0.5f, 0.5f);
    public static Vector2 Up => new(0, 1);
    public static Vector2 Right => new(1, 0);

    public float LengthSquared => X * X + Y * Y;
    public float Length => MathF.Sqrt(LengthSquared);

    /// <summary>Length 1 in the same direction; zero for a vector too short to have one.</summary>
    public Vector2 Normalized => Length > Vector3.ShortestDirection ? this / Length : Zero;

    public Vector2 WithX(float x) => new(x, Y);
    public Vector2 WithY(float y) => new(X, y);

    public static Vector2 operator +(Vector2 a, Vector2 b) => new(a.X + b.X, a.Y + b.Y);
    public static Vector2 operator -(Vector2 a, Vector2 b) => new(a.X - b.X, a.Y - b.Y);
    public static Vector2 operator -(Vector2 a) => new(-a.X, -a.Y);
    public static Vector2 operator *(Vector2 a, float s) => new(a.X * s, a.Y * s);
    public static Vector2 operator *(float s, Vector2 a) => a * s;
    /// <summary>
    /// Multiplies part by part, as for a scale for each axis; the single number of two directions
    /// is Dot.
    /// </summary>
    public static Vector2 operator *(Vector2 a, Vector2 b) => new(a.X * b.X, a.Y * b.Y);
    public static Vector2 operator /(Vector2 a, float s) => new(a.X / s, a.Y / s);
    /// <summary>
    /// Compares squares and so needs no root: points less than about 0.00001 apart are equal.
    /// Equals is exact instead, so hashed collections can keep apart two values that == calls the
    /// same.
    /// </summary>
    public static bool operator ==(Vector2 a, Vector2 b) => (a - b).LengthSquared < Vector3.SameSquaredDistance;
    public static bool operator !=(Vector2 a, Vector2 b) => !(a == b);
    public static implicit operator Vector3(Vector2 v) => new(v.X, v.Y, 0);
    public static implicit operator Vector2((float X, float Y) v) => new(v.X, v.Y);

    public static float Dot(Vector2 a, Vector2 b) => a.X * b.X + a.Y * b.Y;
    public static float Distance(Vector2 a, Vector2 b) => (a - b).Length;
    public static Vector2 Lerp(Vector2 a, Vector2 b, float t) => a + (b - a) * Numbers.Clamp01(t);

    /// <summary>Angle in degrees from a to b, counter-clockwise positive; 0 when either is next to zero.</summary>
    public static float SignedAngle(Vector2 a, Vector2 b)
    {
        var scale = MathF.Sqrt(a.LengthSquared * b.LengthSquared);
        // Keeps the division below from running into zero when a vector has no usable length.
        if (scale < 1e-15f) return 0;
        // Rounding can push the cosine slightly past 1 or -1, where Acos would give NaN.
        var angle = MathF.Acos(Math.Clamp(Dot(a, b) / scale, -1f, 1f)) * Numbers.Degrees;
        // The sign of the cross product tells the side: from (1, 0) to (0, -1) it is -1, so the
        // result is -90. Exactly opposite vectors give a cross product of 0 and so 180.
        return a.X * b.Y - a.Y * b.X < 0 ? -angle : angle;
    }

    public bool Equals(Vector2 other) => X.Equals(other.X) && Y.Equals(other.Y);
    public override bool Equals(object? obj) => obj is Vector2 other && Equals(other);
    public override int GetHashCode() => HashCode.Combine(X, Y);
    public override string ToString() => $"({X}, {Y})";
}
