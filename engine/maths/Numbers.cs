namespace VelvetEngine;

/// <summary>The everyday arithmetic of the world, in single precision.</summary>
public static class Numbers
{
    /// <summary>Radians to degrees.</summary>
    public const float Degrees = 57.29578f;

    /// <summary>Degrees to radians.</summary>
    public const float Radians = 0.017453292f;

    /// <summary>The smallest positive number; a zero duration is stored as it.</summary>
    public const float Smallest = 1.401298e-45f;

    public static float Clamp01(float t) => t < 0 ? 0 : t > 1 ? 1 : t;
    public static float Lerp(float a, float b, float t) => a + (b - a) * Clamp01(t);
    public static float LerpUnclamped(float a, float b, float t) => a + (b - a) * t;

    /// <summary>Where a value lies between a and b, from 0 to 1.</summary>
    public static float InverseLerp(float a, float b, float value) => a == b ? 0 : Clamp01((value - a) / (b - a));

    /// <summary>The remainder with the sign of the length: always from 0 up to but without a positive length.</summary>
    public static float Wrap(float value, float length) => Math.Clamp(value - MathF.Floor(value / length) * length, 0, length);

    /// <summary>An angle from 0 up to but without 360.</summary>
    public static float WrapDegrees(float angle)
    {
        var wrapped = angle % 360f;
        if (wrapped < 0) wrapped += 360f;
        return wrapped >= 360f ? 0 : wrapped;
    }

    /// <summary>The shortest turn from one angle to another, in degrees from -180 to 180.</summary>
    public static float DeltaDegrees(float from, float to)
    {
        var delta = WrapDegrees(to - from);
        return delta > 180f ? delta - 360f : delta;
    }

    /// <summary>Nearest whole number, halves to even.</summary>
    public static int Round(float value) => (int)MathF.Round(value);

    /// <summary>A point of the quadratic Bezier curve.</summary>
    public static Vector3 Bezier(Vector3 start, Vector3 control, Vector3 end, float t)
    {
        var rest = 1 - t;
        return start * (rest * rest) + control * (2 * rest * t) + end * (t * t);
    }
}
