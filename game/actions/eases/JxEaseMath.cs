/*
 * Pure functions of time that JxCurveEase takes as delegates. Out curves mirror the In curves, and
 * InOut curves join a half-size In and a half-size Out at 0.5. The elastic ones also need a
 * period, so they do not fit the one-argument delegate as they are.
 */
namespace Velvet.Actions;

/// <summary>Curves from the share of a time to the share of a change. Results may leave the range from 0 to 1.</summary>
public static class JxEaseMath
{
    private const float Overshoot = 1.70158f;
    /// <summary>
    /// Halving the curve would halve its dip below 0; the larger factor keeps the dip near 0.1 in
    /// BackInOut as well.
    /// </summary>
    private const float OvershootInOut = Overshoot * 1.525f;

    public static float SineIn(float t) => 1 - (float)Math.Cos(t * Math.PI / 2);
    public static float SineOut(float t) => (float)Math.Sin(t * Math.PI / 2);
    public static float SineInOut(float t) => -0.5f * ((float)Math.Cos(Math.PI * t) - 1);

    public static float QuadIn(float t) => t * t;
    public static float QuadOut(float t) => -t * (t - 2);
    public static float QuadInOut(float t) => 2 * t < 1 ? 2 * t * t : -0.5f * ((2 * t - 1) * (2 * t - 3) - 1);

    public static float CubicIn(float t) => t * t * t;
    public static float CubicOut(float t) => CubicIn(t - 1) + 1;
    public static float CubicInOut(float t) => 2 * t < 1 ? 0.5f * CubicIn(2 * t) : 0.5f * (CubicIn(2 * t - 2) + 2);

    public static float QuartIn(float t) => t * t * t * t;
    /// <summary>
    /// An even power loses the sign of t - 1, so it is subtracted where CubicOut adds:
    /// QuartOut(0.5) = 1 - 0.0625 = 0.9375.
    /// </summary>
    public static float QuartOut(float t) => -(QuartIn(t - 1) - 1);
    public static float QuartInOut(float t) => 2 * t < 1 ? 0.5f * QuartIn(2 * t) : -0.5f * (QuartIn(2 * t - 2) - 2);

    public static float QuintIn(float t) => t * t * t * t * t;
    public static float QuintOut(float t) => QuintIn(t - 1) + 1;
    public static float QuintInOut(float t) => 2 * t < 1 ? 0.5f * QuintIn(2 * t) : 0.5f * (QuintIn(2 * t - 2) + 2);

    /// <summary>Ends at 0.999.</summary>
    public static float ExpoIn(float t) => t == 0 ? 0 : Power(10 * (t - 1)) - 0.001f;
    /// <summary>
    /// Without the check for 1 the curve would stop at 1 - 2^-10, about 0.999.
    /// </summary>
    public static float ExpoOut(float t) => t == 1 ? 1 : 1 - Power(-10 * t);

    /// <summary>Begins a little above 0 and ends as much below 1.</summary>
    public static float ExpoInOut(float t) => 2 * t < 1 ? 0.5f * Power(10 * (2 * t - 1)) : 0.5f * (2 - Power(-10 * (2 * t - 1)));

    /// <summary>
    /// A t beyond 1 makes the number under the root negative and the result NaN.
    /// </summary>
    public static float CircIn(float t) => -(MathF.Sqrt(1 - t * t) - 1);
    public static float CircOut(float t) => MathF.Sqrt(1 - (t - 1) * (t - 1));
    public static float CircInOut(float t) => 2 * t < 1 ? 0.5f * CircIn(2 * t) : 0.5f * (CircOut(2 * t - 1) + 1);

    public static float BackIn(float t) => BackIn(t, Overshoot);
    public static float BackOut(float t) => BackOut(t, Overshoot);
    public static float BackInOut(float t) =>
        2 * t < 1 ? 0.5f * BackIn(2 * t, OvershootInOut) : 0.5f * (BackOut(2 * t - 1, OvershootInOut) + 1);

    /// <summary>
    /// Returning t at 0 and 1 makes both ends exact. The period must not be 0, since Swing divides
    /// by it.
    /// </summary>
    public static float ElasticIn(float t, float period) => t is 0 or 1 ? t : -Power(10 * (t - 1)) * Swing(t - 1, period);
    public static float ElasticOut(float t, float period) => t is 0 or 1 ? t : Power(-10 * t) * Swing(t, period) + 1;

    public static float ElasticInOut(float t, float period)
    {
        if (t is 0 or 1) return t;
        if (period == 0) period = 0.45f;
        var v = 2 * t - 1;
        // Swing is -1 where v is 0, so both branches meet at 0.5.
        return v < 0 ? -0.5f * Power(10 * v) * Swing(v, period) : Power(-10 * v) * Swing(v, period) * 0.5f + 1;
    }

    /// <summary>A ball that falls, and bounces three times, each time lower.</summary>
    public static float BounceTime(float t) => (double)t switch
    {
        < 1 / 2.75 => 7.5625f * t * t,
        < 2 / 2.75 => Bounce(t - 1.5f / 2.75f, 0.75f),
        < 2.5 / 2.75 => Bounce(t - 2.25f / 2.75f, 0.9375f),
        _ => Bounce(t - 2.625f / 2.75f, 0.984375f),
    };

    public static float BounceIn(float t) => 1 - BounceTime(1 - t);
    public static float BounceOut(float t) => BounceTime(t);
    public static float BounceInOut(float t) => t < 0.5f ? BounceIn(2 * t) * 0.5f : BounceTime(2 * t - 1) * 0.5f + 0.5f;

    /// <summary>
    /// The bracket is negative until t = overshoot / (overshoot + 1), about 0.63 for 1.70158, and
    /// comes to 1 at t = 1.
    /// </summary>
    private static float BackIn(float t, float overshoot) => t * t * ((overshoot + 1) * t - overshoot);
    private static float BackOut(float t, float overshoot) => (t - 1) * (t - 1) * ((overshoot + 1) * (t - 1) + overshoot) + 1;
    /// <summary>
    /// Here t counts from the middle of a bounce, where the curve is at its lowest, bottom.
    /// </summary>
    private static float Bounce(float t, float bottom) => 7.5625f * t * t + bottom;
    private static float Power(float exponent) => (float)Math.Pow(2, exponent);
    private static float Swing(float t, float period) => (float)Math.Sin((t - period / 4) * Math.Tau / period);
}
