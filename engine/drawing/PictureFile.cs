using System;
using System.IO;
using SkiaSharp;

namespace VelvetEngine;

/// <summary>Writes pixels as files that other programs read.</summary>
internal static class PictureFile
{
    private const int BestQuality = 100;

    public static byte[] Png(ReadOnlySpan<Color32> pixels, int width, int height, bool isOpaque = false) =>
        Encode(pixels, width, height, isOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul, SKEncodedImageFormat.Png, BestQuality);

    public static byte[] Jpeg(ReadOnlySpan<Color32> pixels, int width, int height, int quality) =>
        Encode(pixels, width, height, SKAlphaType.Opaque, SKEncodedImageFormat.Jpeg, quality);

    /// <summary>The pixels are premultiplied, top row first.</summary>
    private static unsafe byte[] Encode(ReadOnlySpan<Color32> pixels, int width, int height, SKAlphaType alpha, SKEncodedImageFormat format, int quality)
    {
        using var stream = new MemoryStream();
        fixed (Color32* from = pixels)
        {
            using var pixmap = new SKPixmap(new SKImageInfo(width, height, SKColorType.Rgba8888, alpha), (nint)from);
            pixmap.Encode(stream, format, quality);
        }
        return stream.ToArray();
    }
}
