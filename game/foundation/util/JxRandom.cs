namespace Velvet.Foundation;

/// <summary>The random source that game code shares.</summary>
public static class JxRandom
{
    private const float JustBelowOne = 0.99999994f;

    private static RandomStream? random;

    static JxRandom() => World.OnReset(() => random = null);

    private static RandomStream Source => random ??= RandomSource.NewStream();

    public static void Randomize(int seed) => random = new RandomStream((ulong)seed);

    /// <summary>A whole number from min to max, both included.</summary>
    public static int GetRandomInt(int min, int max) => Next(min, checked(max + 1));

    public static int Next() => Next(int.MaxValue);

    /// <summary>A whole number from 0 up to but without max.</summary>
    public static int Next(int max) => Next(0, max);

    /// <summary>A whole number from min up to but without max; min when both are the same.</summary>
    public static int Next(int min, int max)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(min, max);
        return Source.Range(min, max);
    }

    /// <summary>From 0 up to but without 1.</summary>
    public static double NextDouble() => Source.Fraction();

    /// <summary>From min up to but without max.</summary>
    public static float GetRandomFloat(float min, float max) => Float_0_1() * (max - min) + min;

    /// <summary>The largest fractions would round up to 1.</summary>
    public static float Float_0_1() => Math.Min((float)NextDouble(), JustBelowOne);

    public static float Float_Minus1_1() => Math.Min((float)(NextDouble() * 2 - 1), JustBelowOne);
}
