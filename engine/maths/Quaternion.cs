/*
 * Turns vectors, and joins, blends and compares rotations held as four numbers. AboutZ, About and
 * Euler make them from degrees and store the sine and cosine of half the angle. Inverse,
 * EulerAngles and the turning of vectors count on length 1; Lerp restores it through Normalized,
 * and Slerp hands nearly equal rotations to Lerp.
 */
namespace VelvetEngine;

/// <summary>A rotation. A positive angle about z turns counter-clockwise.</summary>
public readonly struct Quaternion(float x, float y, float z, float w) : IEquatable<Quaternion>
{
    public readonly float X = x;
    public readonly float Y = y;
    public readonly float Z = z;
    public readonly float W = w;

    public static Quaternion Identity => new(0, 0, 0, 1);

    /// <summary>Angles in degrees about z, then x, then y, each read back from 0 to below 360.</summary>
    public Vector3 EulerAngles
    {
        get
        {
            var sinX = 2 * (W * X - Y * Z);
            // With x close to 90 or -90 the turns about y and z share one axis and can't be told
            // apart. The whole turn goes to y and z reads 0: Euler(90, 50, 20) reads back as about
            // (90, 30, 0).
            if (MathF.Abs(sinX) > 0.99999f)
            {
                var turn = 2 * MathF.Atan2(Y, W) * Numbers.Degrees;
                return new(Numbers.WrapDegrees(MathF.CopySign(90, sinX)), Numbers.WrapDegrees(turn), 0);
            }
            return new(
                Numbers.WrapDegrees(MathF.Asin(sinX) * Numbers.Degrees),
                Numbers.WrapDegrees(MathF.Atan2(2 * (W * Y + X * Z), 1 - 2 * (X * X + Y * Y)) * Numbers.Degrees),
                Numbers.WrapDegrees(MathF.Atan2(2 * (W * Z + X * Y), 1 - 2 * (X * X + Z * Z)) * Numbers.Degrees));
        }
    }

    /// <summary>
    /// Reverses the axis and keeps the angle. It undoes the rotation only at length 1, as nothing
    /// is divided by the length.
    /// </summary>
    public Quaternion Inverse => new(-X, -Y, -Z, W);

    public Quaternion Normalized
    {
        get
        {
            var length = MathF.Sqrt(Dot(this, this));
            // Four zeros, as in a default value, have no direction to keep and become Identity
            // instead of being divided by zero.
            return length < 1e-15f ? Identity : new(X / length, Y / length, Z / length, W / length);
        }
    }

    public static Quaternion Euler(Vector3 degrees) => Euler(degrees.X, degrees.Y, degrees.Z);

    public static Quaternion Euler(float x, float y, float z)
    {
        // Keeps X and Y at exactly 0, which Matrix.Place tests for its flat path.
        if (x == 0 && y == 0) return AboutZ(z);
        return About(Vector3.Up, y) * About(Vector3.Right, x) * AboutZ(z);
    }

    public static Quaternion AboutZ(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * Numbers.Radians / 2);
        return new(0, 0, sin, cos);
    }

    public static Quaternion About(Vector3 axis, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * Numbers.Radians / 2);
        var unit = axis.Normalized;
        return new(unit.X * sin, unit.Y * sin, unit.Z * sin, cos);
    }

    public static float Dot(Quaternion a, Quaternion b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z + a.W * b.W;

    /// <summary>The angle between two rotations in degrees.</summary>
    public static float Angle(Quaternion a, Quaternion b) =>
        2 * MathF.Acos(MathF.Min(1, MathF.Abs(Dot(a, b)))) * Numbers.Degrees;

    /// <summary>A normalised blend on the shorter arc.</summary>
    public static Quaternion Lerp(Quaternion a, Quaternion b, float t)
    {
        t = Numbers.Clamp01(t);
        var rest = 1 - t;
        // b and -b are the same rotation, so a negative weight takes the nearer of the two. rest
        // is computed before the flip, so the weight of a stays 1 - t.
        if (Dot(a, b) < 0) t = -t;
        return new Quaternion(a.X * rest + b.X * t, a.Y * rest + b.Y * t, a.Z * rest + b.Z * t, a.W * rest + b.W * t).Normalized;
    }

    /// <summary>A blend of even speed on the shorter arc.</summary>
    public static Quaternion Slerp(Quaternion a, Quaternion b, float t)
    {
        t = Numbers.Clamp01(t);
        var dot = Dot(a, b);
        // Here the rotations are less than about 3.6 degrees apart, and the sine divided by below
        // would be close to zero.
        if (MathF.Abs(dot) > 0.9995f) return Lerp(a, b, t);
        var angle = MathF.Acos(MathF.Abs(dot));
        var sin = MathF.Sin(angle);
        var first = MathF.Sin((1 - t) * angle) / sin;
        var second = MathF.Sin(t * angle) / sin * (dot < 0 ? -1 : 1);
        return new(a.X * first + b.X * second, a.Y * first + b.Y * second, a.Z * first + b.Z * second, a.W * first + b.W * second);
    }

    /// <summary>
    /// b acts first, then a; exchanging them generally gives another rotation.
    /// </summary>
    public static Quaternion operator *(Quaternion a, Quaternion b) => new(
        a.W * b.X + a.X * b.W + a.Y * b.Z - a.Z * b.Y,
        a.W * b.Y + a.Y * b.W + a.Z * b.X - a.X * b.Z,
        a.W * b.Z + a.Z * b.W + a.X * b.Y - a.Y * b.X,
        a.W * b.W - a.X * b.X - a.Y * b.Y - a.Z * b.Z);

    public static Vector3 operator *(Quaternion q, Vector3 v)
    {
        var axis = new Vector3(q.X, q.Y, q.Z);
        // A quarter turn about z of (1, 0, 0): cross is (0, 1.414, 0), its share by W is (0, 1,
        // 0), the last term is (-1, 0, 0), and the sum is (0, 1, 0).
        var cross = Vector3.Cross(axis, v) * 2;
        return v + cross * q.W + Vector3.Cross(axis, cross);
    }

    /// <summary>
    /// At length 1 this accepts turns up to about 0.16 degrees apart. Equals compares the numbers
    /// exactly and is the one that matches GetHashCode.
    /// </summary>
    public static bool operator ==(Quaternion a, Quaternion b) => Dot(a, b) > 0.999999f;
    public static bool operator !=(Quaternion a, Quaternion b) => !(a == b);

    public bool Equals(Quaternion other) => X.Equals(other.X) && Y.Equals(other.Y) && Z.Equals(other.Z) && W.Equals(other.W);
    public override bool Equals(object? obj) => obj is Quaternion other && Equals(other);
    public override int GetHashCode() => HashCode.Combine(X, Y, Z, W);
    public override string ToString() => $"{EulerAngles}";
}
