namespace VelvetEngine;

/// <summary>Random numbers that belong to one particle: it looks alike whenever and however its birth is reached.</summary>
internal struct Dice(uint seed, int source, int number)
{
    private uint state = Mix(Mix(seed ^ (uint)source * 0x9E3779B9) + (uint)number * 0x85EBCA6B);

    /// <summary>From 0 up to but without 1.</summary>
    public float Share()
    {
        state += 0x9E3779B9;
        return (Mix(state) >> 8) * (1f / (1 << 24));
    }

    public float In(Spread spread) => spread.At(Share());

    private static uint Mix(uint value)
    {
        value = (value ^ value >> 16) * 0x7FEB352D;
        value = (value ^ value >> 15) * 0x846CA68B;
        return value ^ value >> 16;
    }
}
