/*
 * Paints one ice picture in layers, each over the last: a tinted gradient, bands of light, snow
 * for strength 3 only, and a rim. The steps share one canvas, whose clip rounds the corners for
 * all of them, and one paint, whose settings carry over from step to step. Strength must be 1 to
 * 3.
 */
using SkiaSharp;

namespace Velvet.Tools.Pictures.Kit;

/// <summary>Layers of ice over a board cell, in three strengths: clear, clouded, and thick with snow on top.</summary>
public static class Ice
{
    private const float Side = 102, Radius = 20;

    public static Picture Draw(int strength)
    {
        var pixels = Picture.NewPixels((int)Side, (int)Side);
        using var canvas = new SKCanvas(pixels);
        using var block = new SKRoundRect(SKRect.Create(Side, Side), Radius);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.ClipRoundRect(block, SKClipOperation.Intersect, true);

        paint.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, 0),
            new SKPoint(Side, Side),
            [Cloud("#d6f4ff", 0.58f, strength), Cloud("#8fd8ff", 0.25f, strength), Cloud("#c9f0ff", 0.48f, strength)],
            [0, 0.45f, 1],
            SKShaderTileMode.Clamp);
        canvas.DrawPaint(paint);
        // A shader left in place would override the plain colours that the next steps set.
        paint.Shader = null;

        DrawGlints(canvas, paint, strength);
        if (strength == 3) DrawSnow(canvas, paint);
        DrawRim(canvas, paint, strength);
        return new Picture($"kit/ice-{strength}", pixels);
    }

    /// <summary>
    /// Strength 1 keeps the given opacity and 2 multiplies it by 1.3; 3 tints no more than 2. So
    /// 0.58 becomes 0.754, an alpha of 192.
    /// </summary>
    private static SKColor Cloud(string color, float clear, int strength) =>
        Css.Color(color).WithAlpha((byte)(255 * Math.Min(clear * (0.7f + 0.3f * Math.Min(strength, 2)), 0.9f)));

    /// <summary>Slanting bands of light, more of them in thicker ice.</summary>
    private static void DrawGlints(SKCanvas canvas, SKPaint paint, int strength)
    {
        paint.Color = SKColors.White.WithAlpha(64);
        ReadOnlySpan<(float Start, float Width)> bands = [(38, 16), (62, 7), (118, 22), (148, 8)];
        // Strength 1 takes two bands and 3 takes all four; a higher one would reach past the list
        // and throw.
        foreach (var (start, width) in bands[..(strength + 1)])
        {
            using var band = new SKPathBuilder();
            band.MoveTo(start, 0);
            band.LineTo(start + width, 0);
            // Each band moves left by a full side on its way down. Those that start at 118 and
            // 148, right of the picture, therefore still cross its lower right part.
            band.LineTo(start + width - Side, Side);
            band.LineTo(start - Side, Side);
            using var path = band.Detach();
            canvas.DrawPath(path, paint);
        }
    }

    private static void DrawSnow(SKCanvas canvas, SKPaint paint)
    {
        ReadOnlySpan<(float X, float Y, float Size)> heaps = [(8, 4, 16), (30, 0, 15), (54, 2, 18), (78, -1, 16), (98, 5, 15)];
        paint.Color = Css.Color("#9fd4f2aa");
        // All shades are drawn before any snow, 4 pixels lower, so they show only along the lower
        // edge of the whole heap and not between its circles.
        foreach (var (x, y, size) in heaps) canvas.DrawCircle(x, y + 4, size, paint);
        paint.Color = Css.Color("#fafeff");
        foreach (var (x, y, size) in heaps) canvas.DrawCircle(x, y, size, paint);
    }

    private static void DrawRim(SKCanvas canvas, SKPaint paint, int strength)
    {
        // A stroke lies half on each side of its path, so the path moves in by half the width. At
        // strength 1 the width is 3 and the path runs from 1.5 to 100.5, which puts the rim's
        // outer edge exactly on the block's. The paint stays set to stroke, so filled layers must
        // come earlier.
        var width = 2 + strength;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.Color = SKColors.White.WithAlpha((byte)(120 + 40 * strength));
        canvas.DrawRoundRect(SKRect.Create(width / 2f, width / 2f, Side - width, Side - width), Radius - width / 2f, Radius - width / 2f, paint);
    }
}
