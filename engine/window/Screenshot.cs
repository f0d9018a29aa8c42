using System.IO;

namespace VelvetEngine;

/// <summary>Pictures of the window as files.</summary>
public static class Screenshot
{
    /// <summary>Writes what was drawn last as a PNG file.</summary>
    public static void Save(string file)
    {
        if (Gpu.Device is not { } device) return;
        var size = device.PresentationParameters;
        var pixels = new Color32[size.BackBufferWidth * size.BackBufferHeight];
        device.GetBackBufferData(pixels);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, PictureFile.Png(pixels, size.BackBufferWidth, size.BackBufferHeight, isOpaque: true));
    }
}
