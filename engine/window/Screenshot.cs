using System.IO;
using SkiaSharp;

namespace VelvetEngine;

/// <summary>Pictures of the window as files.</summary>
public static class Screenshot
{
    /// <summary>Writes what was drawn last as a PNG file.</summary>
    public static void Save(string file)
    {
        if (Gpu.Device is not { } device) return;
        var size = device.PresentationParameters;
        var pixels = new byte[size.BackBufferWidth * size.BackBufferHeight * 4];
        device.GetBackBufferData(pixels);
        Write(file, pixels, size.BackBufferWidth, size.BackBufferHeight);
    }

    private static unsafe void Write(string file, byte[] pixels, int width, int height)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var stream = File.Create(file);
        fixed (byte* from = pixels)
        {
            using var pixmap = new SKPixmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque), (nint)from);
            pixmap.Encode(stream, SKEncodedImageFormat.Png, 100);
        }
    }
}
