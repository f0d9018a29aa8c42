namespace Velvet.Tools.Sounds;

/// <summary>Lowers a loud sound gradually around its few highest peaks, where clipping would crackle.</summary>
internal static class Limiter
{
    private const float Ceiling = 0.84f;
    private const int Block = 64;

    /// <summary>Blocks over which the sound grows softer before a peak, and loud again after it: 12 milliseconds.</summary>
    private const int Bow = 8;

    /// <summary>Raises samples by a gain; the end of a loop looks ahead to its beginning.</summary>
    public static float[] Raise(float[] samples, int channels, float gain)
    {
        var peaks = samples.Chunk(Block * channels).Select(block => block.Max(Math.Abs) * gain).ToArray();
        var needed = peaks.Select(peak => Math.Min(1, Ceiling / peak)).ToArray();
        var lowest = Around(needed, Enumerable.Min);
        var bowed = Around(lowest, Enumerable.Average);
        return [.. samples.Select((sample, i) => sample * gain * At(bowed, (double)i / channels / Block - 0.5))];
    }

    private static float[] Around(float[] blocks, Func<float[], float> sum)
    {
        var window = new float[2 * Bow + 1];
        return [.. blocks.Select((_, i) =>
        {
            for (var j = 0; j < window.Length; j++) window[j] = blocks[Wrap(i + j - Bow, blocks.Length)];
            return sum(window);
        })];
    }

    private static float At(float[] blocks, double place)
    {
        var first = (int)Math.Floor(place);
        var (a, b) = (blocks[Wrap(first, blocks.Length)], blocks[Wrap(first + 1, blocks.Length)]);
        return a + (b - a) * (float)(place - first);
    }

    private static int Wrap(int index, int length) => (index % length + length) % length;
}
