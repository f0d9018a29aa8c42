namespace MySkel;

/// <summary>Angles by table: every skeleton is posed with these, on each machine alike.</summary>
public static class MathUtils
{
    public const float PI = 3.1415927f;
    public const float PI2 = PI * 2;
    public const float RadDeg = 57.295776f;
    public const float DegRad = 0.017453292f;

    private const int SinBits = 14;
    private const int SinCount = 1 << SinBits;
    private const int SinMask = SinCount - 1;
    private const float RadToIndex = SinCount / PI2;
    private const float DegToIndex = SinCount / 360f;

    private static readonly float[] Sines = NewTable();

    public static float SinDeg(float degrees) => Sines[(int)(degrees * DegToIndex) & SinMask];
    public static float CosDeg(float degrees) => Sines[(int)((degrees + 90) * DegToIndex) & SinMask];
    public static float Sin(float radians) => Sines[(int)(radians * RadToIndex) & SinMask];
    public static float Cos(float radians) => Sines[(int)((radians + PI / 2) * RadToIndex) & SinMask];

    /// <summary>A quick arc tangent, off by at most a third of a degree.</summary>
    public static float Atan2(float y, float x)
    {
        if (x == 0) return y > 0 ? PI / 2 : y == 0 ? 0 : -PI / 2;
        var z = y / x;
        if (MathF.Abs(z) >= 1)
        {
            var steep = PI / 2 - z / (z * z + 0.28f);
            return y < 0 ? steep - PI : steep;
        }
        var flat = z / (1 + 0.28f * z * z);
        if (x > 0) return flat;
        return y < 0 ? flat - PI : flat + PI;
    }

    /// <summary>Brings an angle in degrees into -180 up to but without 180.</summary>
    public static float WrapDegrees(float angle) => angle - (16384 - (int)(16384.499999999996 - angle / 360)) * 360;

    /// <summary>Brings an angle that is off by one turn at most back into -180 to 180.</summary>
    public static float WrapDegreesOnce(float angle) => angle > 180 ? angle - 360 : angle < -180 ? angle + 360 : angle;

    /// <summary>The same in radians.</summary>
    public static float WrapOnce(float angle) => angle > PI ? angle - PI2 : angle < -PI ? angle + PI2 : angle;

    /// <summary>A remainder that keeps the sign of the dividend and is 0 for a length of 0.</summary>
    public static float Remainder(float value, float length) => length == 0 ? 0 : value % length;

    private static float[] NewTable()
    {
        var table = new float[SinCount];
        for (var i = 0; i < SinCount; i++) table[i] = (float)Math.Sin((i + 0.5f) / SinCount * PI2);
        // Right angles have to be exact, or upright pictures are blurred.
        for (var degrees = 0; degrees < 360; degrees += 90) table[(int)(degrees * DegToIndex) & SinMask] = (float)Math.Sin(degrees * DegRad);
        return table;
    }
}
