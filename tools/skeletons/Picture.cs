using SkiaSharp;

namespace Velvet.Tools.Skeletons;

/// <summary>One drawn part: its pixels without empty edges, and where its upper left corner stood in the drawing.</summary>
public sealed record Picture(string Name, SKBitmap Pixels, float X, float Y)
{
    public int Width => Pixels.Width;

    public int Height => Pixels.Height;

    /// <summary>Cuts the empty edges off a part that was drawn on a sheet as large as the whole drawing.</summary>
    public static Picture Cut(string name, SKBitmap sheet)
    {
        var box = Filled(sheet);
        var pixels = new SKBitmap(new SKImageInfo(box.Width, box.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(pixels);
        canvas.DrawBitmap(sheet, -box.Left, -box.Top);
        return new(name, pixels, box.Left, box.Top);
    }

    private static unsafe SKRectI Filled(SKBitmap sheet)
    {
        var box = new SKRectI(sheet.Width, sheet.Height, 0, 0);
        var bytes = (byte*)sheet.GetPixels();
        for (var y = 0; y < sheet.Height; y++)
        {
            var row = bytes + y * sheet.RowBytes;
            for (var x = 0; x < sheet.Width; x++)
            {
                if (row[x * 4 + 3] < 3) continue;
                box = new(int.Min(box.Left, x), int.Min(box.Top, y), int.Max(box.Right, x + 1), int.Max(box.Bottom, y + 1));
            }
        }

        return box.Width <= 0 ? new(0, 0, 1, 1) : box;
    }
}
