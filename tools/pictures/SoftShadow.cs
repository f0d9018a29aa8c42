using SkiaSharp;

namespace Velvet.Tools.Pictures;

/// <summary>The shadow that a thing drawn in the round throws on what lies behind it.</summary>
public static class SoftShadow
{
    private const float Down = 0.05f, Softness = 0.017f, Below = 0.05f;

    /// <summary>The picture with its shadow, which reaches a little below it.</summary>
    public static Picture Under(Picture picture, float strength)
    {
        var source = picture.Pixels;
        var size = Math.Max(source.Width, source.Height);
        var room = (int)MathF.Ceiling(size * Below);

        var pixels = Picture.NewPixels(source.Width, source.Height + room);
        using var canvas = new SKCanvas(pixels);
        using var paint = new SKPaint();
        paint.ImageFilter = SKImageFilter.CreateDropShadow(0, size * Down, size * Softness, size * Softness, new SKColor(0x2a, 0x10, 0x38, (byte)(255 * strength)));
        canvas.DrawBitmap(source, 0, 0, SKSamplingOptions.Default, paint);
        return picture with { Pixels = pixels, Pad = picture.Pad with { Bottom = picture.Pad.Bottom + room } };
    }
}
