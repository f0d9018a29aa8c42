namespace VelvetEngine;

/// <summary>How a movement spreads over its time; a <see cref="Curve"/> serves where none of these does.</summary>
public enum Ease
{
    Linear,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InSine, OutSine, InOutSine,
    InBack, OutBack, InOutBack,
    OutBounce,
}

public static class Eases
{
    private const float Overshoot = 1.70158f;

    /// <summary>In the order of the enumeration.</summary>
    private static readonly Func<float, float>[] Functions =
    [
        static t => t,
        Quad, Out(Quad), InOut(Quad),
        Cubic, Out(Cubic), InOut(Cubic),
        Quart, Out(Quart), InOut(Quart),
        Sine, Out(Sine), InOut(Sine),
        static t => Back(t, Overshoot), Out(static t => Back(t, Overshoot)), InOut(static t => Back(t, Overshoot * 1.525f)),
        OutBounce,
    ];

    /// <summary>The share of the way after a share of the time; it may leave 0 to 1 on the way.</summary>
    public static float At(this Ease ease, float t) => Functions[(int)ease](t);

    internal static Func<float, float> FunctionOf(Ease ease) => Functions[(int)ease];

    private static float Quad(float t) => t * t;
    private static float Cubic(float t) => t * t * t;
    private static float Quart(float t) => t * t * t * t;
    private static float Sine(float t) => 1 - MathF.Cos(t * MathF.PI / 2);
    private static float Back(float t, float overshoot) => t * t * ((overshoot + 1) * t - overshoot);

    /// <summary>A ball that falls and bounces three times, each time lower.</summary>
    private static float OutBounce(float t)
    {
        const float strength = 7.5625f;
        var (landing, height) = t switch
        {
            < 1 / 2.75f => (0f, 0f),
            < 2 / 2.75f => (1.5f, 0.75f),
            < 2.5f / 2.75f => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        t -= landing / 2.75f;
        return strength * t * t + height;
    }

    private static Func<float, float> Out(Func<float, float> ease) => t => 1 - ease(1 - t);

    private static Func<float, float> InOut(Func<float, float> ease) =>
        t => t < 0.5f ? ease(t * 2) / 2 : 1 - ease(2 - t * 2) / 2;
}
