using SkiaSharp;
using Picture = Velvet.Tools.Pictures.Picture;

namespace Velvet.Tools.Skeletons;

/// <summary>One drawn part: its picture without empty edges, and where the upper left corner stood in the drawing.</summary>
public sealed record Part(Picture Picture, float X, float Y)
{
    /// <summary>How long a stored pixel is on the skeleton; parts can be stored smaller than they are drawn.</summary>
    public float Scale { get; init; } = 1;

    public string Name => Picture.Path;

    public int Width => Picture.Pixels.Width;

    public int Height => Picture.Pixels.Height;

    /// <summary>Draws a part and keeps only what it fills. A small sketch first tells where that is: filters over a whole sheet take long.</summary>
    public static Part Draw(string name, SKPicture drawing)
    {
        const int small = 8;
        var sheet = SKRectI.Ceiling(drawing.CullRect);
        using var sketch = Render(drawing, new(0, 0, sheet.Width / small + 1, sheet.Height / small + 1), 1f / small);
        var rough = Filled(sketch);
        var around = new SKRectI(rough.Left * small - small, rough.Top * small - small, rough.Right * small + small, rough.Bottom * small + small);
        using var large = Render(drawing, around, 1);
        var box = Filled(large);
        box.Offset(around.Left, around.Top);
        return new(new(name, Render(drawing, box, 1)), box.Left, box.Top);
    }

    /// <summary>What of it lies on each side of an upright line, where the drawing shows a pair.</summary>
    public (Part Left, Part Right) Halves(float x)
    {
        var cut = int.Clamp((int)(x - X), 1, Width - 1);
        return (Side("-left", 0, cut), Side("-right", cut, Width));

        Part Side(string name, int from, int to)
        {
            var pixels = Picture.NewPixels(to - from, Height);
            Picture.Pixels.ExtractSubset(pixels, new(from, 0, to, Height));
            return new(new(Name + name, pixels.Copy()), X + from, Y);
        }
    }

    private static SKBitmap Render(SKPicture drawing, SKRectI box, float scale)
    {
        var pixels = Picture.NewPixels(box.Width, box.Height);
        using var canvas = new SKCanvas(pixels);
        canvas.Translate(-box.Left, -box.Top);
        canvas.Scale(scale);
        canvas.DrawPicture(drawing);
        return pixels;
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
