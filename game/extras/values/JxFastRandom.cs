/*
 * Draws numbers, bytes and bits from four words of state that NextUInt moves on by one step. The
 * ranged draws scale its result through NextDouble or directly, and NextBool hands out one stored
 * word bit by bit.
 */
namespace Velvet.Extras;

/// <summary>A small generator with a seed: xorshift over four words.</summary>
public sealed class JxFastRandom
{
    private const uint Y = 842502087;
    private const uint Z = 3579807591;
    private const uint W = 273326509;
    private const double RealUnitInt = 1.0 / (1u << 31);
    private const double RealUnitUint = 1.0 / (1L << 32);

    private uint x;
    private uint y;
    private uint z;
    private uint w;
    private uint bitBuffer;
    /// <summary>
    /// Starting at 1 makes the first NextBool fetch a word.
    /// </summary>
    private uint bitMask = 1;

    public JxFastRandom() : this((int)RandomSource.Next())
    {
    }

    public JxFastRandom(int seed) => Reinitialise(seed);

    /// <summary>
    /// The constants keep the state from being all zero, even with seed 0; from all zeros xorshift
    /// would yield only zeros.
    /// </summary>
    public void Reinitialise(int seed) => (x, y, z, w) = ((uint)seed, Y, Z, W);

    public uint NextUInt()
    {
        // Shifts bind tighter than ^, and t must be taken before x is overwritten.
        var t = x ^ x << 11;
        (x, y, z) = (y, z, w);
        return w ^= w >> 19 ^ t ^ t >> 8;
    }

    public int NextInt() => (int)(NextUInt() & int.MaxValue);

    /// <summary>From 0 up to but without the largest whole number.</summary>
    public int Next()
    {
        int next;
        do next = NextInt();
        while (next == int.MaxValue);
        return next;
    }

    public int Next(int upperBound)
    {
        if (upperBound < 0) throw new ArgumentOutOfRangeException(nameof(upperBound), upperBound, "upperBound must be >=0");
        // The cast cuts off the fraction, so upperBound is never reached; 0 gives 0.
        return (int)(NextDouble() * upperBound);
    }

    public int Next(int lowerBound, int upperBound)
    {
        if (lowerBound > upperBound)
            throw new ArgumentOutOfRangeException(nameof(upperBound), upperBound, "upperBound must be >=lowerBound");
        // Taken as long, since from -2000000000 to 2000000000 it is 4000000000, too much for an
        // int. Equal bounds give lowerBound.
        var range = (long)upperBound - lowerBound;
        // 31 bits are too few for the widest ranges.
        return range <= int.MaxValue
            ? lowerBound + (int)(NextDouble() * range)
            : (int)(lowerBound + (long)(RealUnitUint * NextUInt() * range));
    }

    /// <summary>From 0 up to but without 1.</summary>
    public double NextDouble() => RealUnitInt * NextInt();

    public void NextBytes(byte[] buffer)
    {
        var word = 0u;
        for (var i = 0; i < buffer.Length; i++)
        {
            // Each word serves four bytes, lowest first; six bytes take two words.
            word = i % 4 == 0 ? NextUInt() : word >> 8;
            buffer[i] = (byte)word;
        }
    }

    /// <summary>One bit; a step of the generator serves for 32 of them.</summary>
    public bool NextBool()
    {
        if (bitMask == 1)
        {
            bitBuffer = NextUInt();
            bitMask = 1u << 31;
        }
        else
        {
            bitMask >>= 1;
        }
        // The mask runs from bit 31 down to bit 0, and a clear bit means true.
        return (bitBuffer & bitMask) == 0;
    }
}
