/*
 * Gives tweens and clips one shape of four doubles, so that the same blending code serves numbers,
 * vectors and colours. Implicit conversions fill unused parts with 0 on the way in, and on the way
 * out narrow to float and drop the parts that the target type lacks. Lerp and the operators treat
 * each part alone, so angles get no wrap at 360 here.
 */
namespace VelvetEngine;

/// <summary>What moves: a number, a place, angles or a colour in up to four parts. Large whole numbers keep their last digit.</summary>
public readonly record struct MotionValue(double X, double Y = 0, double Z = 0, double W = 0)
{
    /// <summary>The distance from zero over all parts.</summary>
    public double Length => Math.Sqrt(X * X + Y * Y + Z * Z + W * W);

    /// <summary>
    /// Halves go to the even neighbour: 2.5 becomes 2.
    /// </summary>
    public MotionValue Rounded => new(Math.Round(X), Math.Round(Y), Math.Round(Z), Math.Round(W));

    /// <summary>
    /// An index other than 0, 1 or 2 gives W; nothing throws.
    /// </summary>
    public double this[int part] => part switch { 0 => X, 1 => Y, 2 => Z, _ => W };

    /// <summary>
    /// At exactly 1 it returns b itself, which the sum can lose to rounding: from 1e20 to 1 it
    /// would give 0.
    /// </summary>
    public static MotionValue Lerp(in MotionValue a, in MotionValue b, double t) => t == 1 ? b : a + (b - a) * t;

    public static MotionValue operator +(in MotionValue a, in MotionValue b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z, a.W + b.W);
    public static MotionValue operator -(in MotionValue a, in MotionValue b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z, a.W - b.W);
    public static MotionValue operator *(in MotionValue a, double s) => new(a.X * s, a.Y * s, a.Z * s, a.W * s);

    public static implicit operator MotionValue(float number) => new(number);
    public static implicit operator MotionValue(Vector2 v) => new(v.X, v.Y);
    public static implicit operator MotionValue(Vector3 v) => new(v.X, v.Y, v.Z);
    public static implicit operator MotionValue(Vector4 v) => new(v.X, v.Y, v.Z, v.W);
    public static implicit operator MotionValue(Color c) => new(c.R, c.G, c.B, c.A);

    public static implicit operator float(in MotionValue value) => (float)value.X;
    public static implicit operator Vector2(in MotionValue value) => new((float)value.X, (float)value.Y);
    public static implicit operator Vector3(in MotionValue value) => new((float)value.X, (float)value.Y, (float)value.Z);
    public static implicit operator Vector4(in MotionValue value) => new((float)value.X, (float)value.Y, (float)value.Z, (float)value.W);
    public static implicit operator Color(in MotionValue value) => new((float)value.X, (float)value.Y, (float)value.Z, (float)value.W);
}
