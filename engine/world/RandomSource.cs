namespace VelvetEngine;

/// <summary>A stream of random numbers that is the same for the same seed on every machine.</summary>
public sealed class RandomStream(ulong seed)
{
    private ulong state = seed;

    internal ulong State => state;

    public uint Next()
    {
        state += 0x9E3779B97F4A7C15;
        var mixed = (state ^ state >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        return (uint)((mixed ^ mixed >> 31) >> 32);
    }

    /// <summary>From 0 to 1, both ends possible.</summary>
    public float Value() => Next() / (float)uint.MaxValue;

    /// <summary>From 0 up to but without 1.</summary>
    public double Fraction() => Next() / 4294967296.0;

    /// <summary>From a up to but without b; a when b is not above it.</summary>
    public int Range(int a, int b) => Below(a, b);

    /// <summary>From a to b, both ends included.</summary>
    public int RangeWithEnd(int a, int b) => Below(a, b + 1L);

    /// <summary>From a to b, both ends possible.</summary>
    public float Range(float a, float b) => a + (b - a) * Value();

    private int Below(int a, long end) => end <= a ? a : (int)(a + (long)((ulong)Next() * (ulong)(end - a) >> 32));

    public void Fill(Span<byte> bytes)
    {
        foreach (ref var one in bytes) one = (byte)(Next() >> 24);
    }
}

/// <summary>The one source behind every draw: the same seed and the same input replay to the same step.</summary>
public static class RandomSource
{
    private static RandomStream stream = new(0);

    /// <summary>What the source was last seeded with.</summary>
    public static int Seed { get; private set; }

    public static void SetSeed(int seed)
    {
        Seed = seed;
        stream = new((ulong)seed);
    }

    /// <summary>Where the source stands: equal when all draws since the seed were equal in number.</summary>
    internal static ulong State => stream.State;

    public static float Value() => stream.Value();
    public static uint Next() => stream.Next();

    /// <summary>From a up to but without b; a when b is not above it.</summary>
    public static int Range(int a, int b) => stream.Range(a, b);

    /// <summary>From a to b, both ends included.</summary>
    public static int RangeWithEnd(int a, int b) => stream.RangeWithEnd(a, b);

    /// <summary>From a to b, both ends possible.</summary>
    public static float Range(float a, float b) => stream.Range(a, b);

    /// <summary>A generator of its own, seeded from this source.</summary>
    public static RandomStream NewStream() => new((ulong)Next() << 32 | Next());
}
