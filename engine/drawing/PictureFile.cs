/*
 * Turns pixels into PNG or JPEG bytes and picture files back into pixels, both through SkiaSharp.
 * What Read returns is laid out for Pixels.FromColors, not for Encode, so it has to be converted
 * before it can be written again.
 */
using System.IO;
using SkiaSharp;

namespace VelvetEngine;

/// <summary>Pictures in the formats of other programs.</summary>
internal static class PictureFile
{
    private const int BestQuality = 100;

    public static byte[] Png(ReadOnlySpan<Color32> pixels, int width, int height, bool isOpaque = false) =>
        Encode(pixels, width, height, isOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul, SKEncodedImageFormat.Png, BestQuality);

    /// <summary>
    /// Taken as opaque, the premultiplied colours stand as they are, so half-transparent places
    /// come out as if over black.
    /// </summary>
    public static byte[] Jpeg(ReadOnlySpan<Color32> pixels, int width, int height, int quality) =>
        Encode(pixels, width, height, SKAlphaType.Opaque, SKEncodedImageFormat.Jpeg, quality);

    /// <summary>The pixels of a picture file, not premultiplied, bottom row first; none when it is no picture.</summary>
    public static (int Width, int Height, Color32[] Pixels)? Read(byte[] file)
    {
        using var decoded = SKBitmap.Decode(file);
        if (decoded is null) return null;
        var pixels = new Color32[decoded.Width * decoded.Height];
        for (var i = 0; i < pixels.Length; i++)
        {
            // GetPixel counts rows from the top and undoes premultiplying. In a picture of 2 x 3,
            // i = 5 reads column 1 of row 0.
            var color = decoded.GetPixel(i % decoded.Width, decoded.Height - 1 - i / decoded.Width);
            pixels[i] = new(color.Red, color.Green, color.Blue, color.Alpha);
        }
        return (decoded.Width, decoded.Height, pixels);
    }

    /// <summary>The pixels are premultiplied, top row first.</summary>
    private static unsafe byte[] Encode(ReadOnlySpan<Color32> pixels, int width, int height, SKAlphaType alpha, SKEncodedImageFormat format, int quality)
    {
        using var stream = new MemoryStream();
        // The pixmap only points at the span, so encoding has to end while it is pinned, and the
        // span must hold width * height pixels.
        fixed (Color32* from = pixels)
        {
            using var pixmap = new SKPixmap(new SKImageInfo(width, height, SKColorType.Rgba8888, alpha), (nint)from);
            pixmap.Encode(stream, format, quality);
        }
        return stream.ToArray();
    }
}
