using SkiaSharp;
using Velvet.Tools.Pictures;

namespace Velvet.Tools.Skeletons;

/// <summary>One drawn part: its picture without empty edges, and where the upper left corner stood in the drawing.</summary>
public sealed record Part(Picture Picture, float X, float Y)
{
    public string Name => Picture.Path;

    public int Width => Picture.Pixels.Width;

    public int Height => Picture.Pixels.Height;

    /// <summary>Cuts the empty edges off a part that was drawn on a sheet as large as the whole drawing.</summary>
    public static Part Cut(string name, SKBitmap sheet)
    {
        var box = Filled(sheet);
        var pixels = Picture.NewPixels(box.Width, box.Height);
        using var canvas = new SKCanvas(pixels);
        canvas.DrawBitmap(sheet, -box.Left, -box.Top, SKSamplingOptions.Default);
        return new(new(name, pixels), box.Left, box.Top);
    }

    /// <summary>What is drawn upon, with one empty pixel around it: a turned part needs it for a smooth edge.</summary>
    private static unsafe SKRectI Filled(SKBitmap sheet)
    {
        var (left, top, right, bottom) = (sheet.Width, sheet.Height, 0, 0);
        var bytes = (byte*)sheet.GetPixels();
        for (var y = 0; y < sheet.Height; y++)
            for (var x = 0; x < sheet.Width; x++)
            {
                if (bytes[y * sheet.RowBytes + x * 4 + 3] < 3) continue;
                (left, top, right, bottom) = (int.Min(left, x), int.Min(top, y), int.Max(right, x), int.Max(bottom, y));
            }

        return left > right ? new(0, 0, 1, 1) : new(left - 1, top - 1, right + 2, bottom + 2);
    }
}
