using System.IO;

namespace VelvetEngine;

/// <summary>A picture of the window, which routines can wait for.</summary>
public sealed class WindowPicture : IWaitable
{
    public bool IsDone { get; internal set; }

    /// <summary>As the bytes of a PNG file.</summary>
    public byte[] Png { get; internal set; } = [];
}

/// <summary>Pictures of the window as files.</summary>
public static class Screenshot
{
    private static readonly List<WindowPicture> Waiting = [];

    static Screenshot() => World.OnReset(Waiting.Clear);

    /// <summary>The picture that is drawn next; an empty one where there is no window.</summary>
    public static WindowPicture Next()
    {
        var picture = new WindowPicture { IsDone = Gpu.Device is null };
        if (!picture.IsDone) Waiting.Add(picture);
        return picture;
    }

    /// <summary>Writes what was drawn last as a PNG file.</summary>
    public static void Save(string file)
    {
        if (Gpu.Device is null) return;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, Take());
    }

    /// <summary>A picture has been drawn, and is not shown yet.</summary>
    internal static void TellDrawn()
    {
        if (Waiting.Count == 0) return;
        var taken = Take();
        foreach (var picture in Waiting) (picture.Png, picture.IsDone) = (taken, true);
        Waiting.Clear();
    }

    private static byte[] Take()
    {
        var device = Gpu.Device!;
        var size = device.PresentationParameters;
        var pixels = new Color32[size.BackBufferWidth * size.BackBufferHeight];
        device.GetBackBufferData(pixels);
        return PictureFile.Png(pixels, size.BackBufferWidth, size.BackBufferHeight, isOpaque: true);
    }
}
