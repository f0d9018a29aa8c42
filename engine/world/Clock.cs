namespace VelvetEngine;

/// <summary>
/// The world's clocks. Each keeps one value for a whole step. They are summed in double precision and handed out in single precision.
/// </summary>
public static class Clock
{
    /// <summary>Unscaled length of a step in seconds.</summary>
    public const float StepLength = 1f / 60;

    /// <summary>Scaled seconds between two fixed-interval notices.</summary>
    public const float FixedInterval = 0.02f;

    /// <summary>Sums of steps miss a time by less than this.</summary>
    internal const double Hair = 1e-5;

    private static double now;
    private static float timeScale = 1;
    private static double unscaledNow;
    private static double realNow;
    private static double sceneStart;

    /// <summary>Speed of scaled time; what is set during a step holds from the next one on.</summary>
    public static float TimeScale
    {
        get => timeScale;
        set => timeScale = value > 0 ? value : 0;
    }

    /// <summary>Scaled length of this step in seconds.</summary>
    public static float Delta { get; private set; } = StepLength;

    public static float UnscaledDelta => StepLength;

    /// <summary>Scaled seconds since the world began.</summary>
    public static float Now => (float)now;

    /// <summary>The same, not rounded: what is due later is worked out with it.</summary>
    public static double ExactNow => now;

    public static float UnscaledNow => (float)unscaledNow;

    /// <summary>Scaled seconds since the active scene was loaded.</summary>
    public static float SceneNow => (float)(now - sceneStart);

    /// <summary>Seconds since the program began, those spent minimised included.</summary>
    public static float RealNow => (float)realNow;

    /// <summary>Steps since the world began.</summary>
    public static long Step { get; private set; }

    internal static double ExactRealNow => realNow;

    /// <summary>The moment at which so many scaled seconds will have passed: in the next step at the earliest.</summary>
    internal static double After(float seconds) => now + Math.Max(Hair, seconds - Hair);

    /// <summary>The same in real seconds.</summary>
    internal static double AfterReal(float seconds) => realNow + Math.Max(Hair, seconds - Hair);

    internal static void Advance()
    {
        Delta = StepLength * TimeScale;
        now += Delta;
        unscaledNow += StepLength;
        realNow += StepLength;
        Step++;
    }

    /// <summary>Adds the time that the program spent minimised.</summary>
    internal static void AddPause(double seconds) => realNow += seconds;

    internal static void SceneLoaded() => sceneStart = now;

    internal static void Reset()
    {
        now = unscaledNow = realNow = sceneStart = 0;
        Step = 0;
        TimeScale = 1;
        Delta = StepLength;
    }
}
