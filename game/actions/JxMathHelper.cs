/*
 * Sine, cosine and the angle conversions calculate in double and round to float at the end, while
 * Lerp leaves amount unlimited, so an eased share beyond 1 overshoots value2.
 */
namespace Velvet.Actions;

/// <summary>Short forms of everyday arithmetic in single precision.</summary>
public static class JxMathHelper
{
    public const float Pi = MathF.PI;
    public const float TwoPi = MathF.PI * 2;
    public const float Pi_2 = 1.5707964f;
    public const float Pi_4 = 0.7853982f;

    public static float Sin(float radian) => (float)Math.Sin(radian);
    public static float Cos(float radian) => (float)Math.Cos(radian);
    public static float ToDegrees(float radians) => (float)(radians * 57.29577951308232);
    public static float ToRadians(float degrees) => (float)(degrees * 0.017453292519943295);
    /// <summary>
    /// The cast cuts towards zero instead of rounding: from 0 to 10 at 0.39 gives 3, not 4.
    /// </summary>
    public static int Lerp(int value1, int value2, float amount) => (int)((value2 - value1) * amount + value1);
    public static float Lerp(float value1, float value2, float amount) => (value2 - value1) * amount + value1;

    /// <summary>The value within its limits; min holds when it is above max.</summary>
    public static float Clamp(float value, float min, float max) => Math.Max(Math.Min(value, max), min);

    /// <summary>
    /// Clamp(5, 10, 0) gives 10, where Math.Clamp would throw because min is above max.
    /// </summary>
    public static int Clamp(int value, int min, int max) => Math.Max(Math.Min(value, max), min);
}
