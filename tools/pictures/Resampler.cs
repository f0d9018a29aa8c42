using SkiaSharp;

namespace Velvet.Tools.Pictures;

/// <summary>Makes pictures smaller and keeps them crisp: every source pixel counts, which ready-made scaling skips below half the size.</summary>
public static class Resampler
{
    private const int Channels = 4;

    public static SKBitmap Shrink(SKBitmap source, int width, int height)
    {
        var wide = Pass(source.GetPixelSpan(), source.Width, source.Height, width);
        var turned = Pass(wide, source.Height, width, height);
        var result = Picture.NewPixels(width, height);
        turned.CopyTo(result.GetPixelSpan());
        return result;
    }

    /// <summary>Scales each row to a new width and writes it as a column, so that two passes give the upright picture.</summary>
    private static byte[] Pass(ReadOnlySpan<byte> source, int width, int height, int newWidth)
    {
        var result = new byte[newWidth * height * Channels];
        var scale = (float)width / newWidth;
        Span<float> sum = stackalloc float[Channels];
        for (var x = 0; x < newWidth; x++)
        {
            var centre = (x + 0.5f) * scale;
            int first = (int)MathF.Floor(centre - 2 * scale), last = (int)MathF.Ceiling(centre + 2 * scale);
            for (var y = 0; y < height; y++)
            {
                sum.Clear();
                var total = 0f;
                for (var i = first; i <= last; i++)
                {
                    var weight = Weight((i + 0.5f - centre) / scale);
                    var pixel = source.Slice((y * width + Math.Clamp(i, 0, width - 1)) * Channels, Channels);
                    for (var c = 0; c < Channels; c++) sum[c] += weight * pixel[c];
                    total += weight;
                }
                Store(result.AsSpan((x * height + y) * Channels, Channels), sum, total);
            }
        }
        return result;
    }

    /// <summary>Colours stay below their alpha: the sharpening lobes would push them over it at bright edges.</summary>
    private static void Store(Span<byte> pixel, ReadOnlySpan<float> sum, float total)
    {
        var alpha = Math.Clamp(sum[3] / total, 0, 255);
        for (var c = 0; c < 3; c++) pixel[c] = (byte)MathF.Round(Math.Clamp(sum[c] / total, 0, alpha));
        pixel[3] = (byte)MathF.Round(alpha);
    }

    /// <summary>The Catmull-Rom curve: sharp, with little ringing.</summary>
    private static float Weight(float x)
    {
        x = MathF.Abs(x);
        if (x >= 2) return 0;
        return x < 1 ? 1 + x * x * (1.5f * x - 2.5f) : 2 + x * (-4 + x * (2.5f - 0.5f * x));
    }
}
