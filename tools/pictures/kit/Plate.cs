using SkiaSharp;

namespace Velvet.Tools.Pictures.Kit;

/// <summary>
/// The shape that the whole interface is made of: a round body with a soft gradient, a rim, light along
/// its upper edge, and below and around it lips, rings and shadows.
/// </summary>
public sealed record Plate(float Width, float Height, float Radius)
{
    /// <summary>How far from the edge a blurred shadow can still be seen, in blurs.</summary>
    private const float BlurReach = 1.2f;

    public string Top { get; init; } = "#fff";

    public string Bottom { get; init; } = "#fff";

    /// <summary>Halfway between both; none for an even gradient.</summary>
    public string? Middle { get; init; }

    /// <summary>Soft shades along the inner edge: from below when they go up, from above when they go down.</summary>
    public IReadOnlyList<Shade> Hollows { get; init; } = [];

    /// <summary>A bright reflection across the upper half.</summary>
    public bool Shines { get; init; }

    public Band Rim { get; init; }

    public Band Light { get; init; }

    /// <summary>Lips, rings and soft shadows, the uppermost first. Nothing of them shows through the body.</summary>
    public IReadOnlyList<Shade> Shades { get; init; } = [];

    /// <summary>How far the body is pressed down onto its lip.</summary>
    public float Sink { get; init; }

    /// <summary>Keeps the gradient out of the upper and lower borders, for plates that are stretched to many times their height.</summary>
    public bool Tall { get; init; }

    /// <summary>False for plates that are only shown as they are.</summary>
    public bool Stretches { get; init; } = true;

    /// <summary>Drawn on top, in the place of the body.</summary>
    public Action<SKCanvas, SKRect>? Mark { get; init; }

    private float Corner => Math.Min(Radius, Math.Min(Width, Height) / 2);

    private int AcrossSplit => (int)Math.Min(MathF.Ceiling(Corner) + 1, Width / 2 - 1);

    /// <summary>Borders that meet in the middle hold the whole gradient, and so show it unbroken at any height.</summary>
    private int DownSplit => (int)(Tall || Top == Bottom ? Math.Min(MathF.Ceiling(Corner) + 1, Height / 2 - 1) : Height / 2 - 1);

    public Picture Draw(string path)
    {
        var pad = Pad();
        var pixels = Picture.NewPixels((int)Width + pad.Left + pad.Right, (int)Height + pad.Top + pad.Bottom);
        using var canvas = new SKCanvas(pixels);
        var body = SKRect.Create(pad.Left, pad.Top + Sink, Width, Height);
        DrawShades(canvas, body);
        DrawBody(canvas, body);
        Mark?.Invoke(canvas, body);
        return new Picture(path, pixels) { Pad = pad, Split = Stretches ? new Insets(AcrossSplit, AcrossSplit, DownSplit, DownSplit) : null };
    }

    private Insets Pad()
    {
        int Reach(Func<Shade, float> side) => (int)MathF.Ceiling(Shades.Select(side).Append(0).Max());
        var around = Reach(s => s.Spread + s.Blur * BlurReach);
        return new Insets(around, around, Reach(s => s.Spread + s.Blur * BlurReach - s.Down), Reach(s => s.Spread + s.Blur * BlurReach + s.Down));
    }

    private void DrawShades(SKCanvas canvas, SKRect body)
    {
        canvas.Save();
        using (var hole = new SKRoundRect(
            SKRect.Inflate(body, -Rim.Size / 2, -Rim.Size / 2), Corner - Rim.Size / 2)) canvas.ClipRoundRect(hole, SKClipOperation.Difference, true);
        foreach (var shade in Shades.Reverse())
        {
            using var paint = new SKPaint { Color = Css.Color(shade.Color), IsAntialias = true };
            if (shade.Blur > 0) paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shade.Blur / 2);
            var place = SKRect.Inflate(body, shade.Spread, shade.Spread);
            place.Offset(0, Math.Max(shade.Down - Sink, 0));
            canvas.DrawRoundRect(place, Corner + shade.Spread, Corner + shade.Spread, paint);
        }
        canvas.Restore();
    }

    private void DrawBody(SKCanvas canvas, SKRect body)
    {
        using var fill = new SKPaint { IsAntialias = true, Shader = Gradient(body) };
        // An opaque rim hides the edge of the fill, which would else shine through the soft edge of the rim.
        var covered = Rim.IsOpaque ? Rim.Size / 2 : 0;
        canvas.DrawRoundRect(SKRect.Inflate(body, -covered, -covered), Corner - covered, Corner - covered, fill);

        using var inner = new SKRoundRect(SKRect.Inflate(body, -Rim.Size, -Rim.Size), Math.Max(Corner - Rim.Size, 0));
        foreach (var hollow in Hollows) DrawHollow(canvas, inner, hollow);
        if (Light.Size > 0) DrawLight(canvas, inner);
        if (Shines) DrawShine(canvas, inner);
        if (Rim.Size <= 0) return;

        using var outer = new SKRoundRect(body, Corner);
        using var rim = new SKPaint { Color = Css.Color(Rim.Color), IsAntialias = true };
        canvas.DrawRoundRectDifference(outer, inner, rim);
    }

    private SKShader Gradient(SKRect body)
    {
        var border = Tall ? DownSplit : 0;
        return SKShader.CreateLinearGradient(
            new SKPoint(0, body.Top + border),
            new SKPoint(0, body.Bottom - border),
            Middle is null ? [Css.Color(Top), Css.Color(Bottom)] : [Css.Color(Top), Css.Color(Middle), Css.Color(Bottom)],
            SKShaderTileMode.Clamp);
    }

    private static void DrawHollow(SKCanvas canvas, SKRoundRect inner, Shade hollow)
    {
        using var hole = new SKRoundRect(inner);
        hole.Deflate(hollow.Spread, hollow.Spread);
        hole.Offset(0, hollow.Down);
        using var around = new SKRoundRect(SKRect.Inflate(inner.Rect, 200, 200));
        using var paint = new SKPaint { Color = Css.Color(hollow.Color), IsAntialias = true, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, hollow.Blur / 2) };
        canvas.Save();
        canvas.ClipRoundRect(inner, SKClipOperation.Intersect, true);
        canvas.DrawRoundRectDifference(around, hole, paint);
        canvas.Restore();
    }

    private static void DrawShine(SKCanvas canvas, SKRoundRect inner)
    {
        const float gap = 6, share = 0.42f;
        var place = SKRect.Create(inner.Rect.Left + gap * 2, inner.Rect.Top + gap, inner.Rect.Width - gap * 4, inner.Rect.Height * share);
        var corner = Math.Max(inner.GetRadii(SKRoundRectCorner.UpperLeft).X - gap * 2, place.Height / 3);
        using var shine = new SKRoundRect();
        shine.SetRectRadii(
            place,
            [new(corner, place.Height * 0.6f), new(corner, place.Height * 0.6f), new(corner, place.Height * 0.4f), new(corner, place.Height * 0.4f)]);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(
                new(0, place.Top), new(0, place.Bottom), [SKColors.White.WithAlpha(140), SKColors.White.WithAlpha(16)], SKShaderTileMode.Clamp),
        };
        canvas.DrawRoundRect(shine, paint);
    }

    /// <summary>What is left of the inner body when a copy of it is moved down.</summary>
    private void DrawLight(SKCanvas canvas, SKRoundRect inner)
    {
        using var lower = new SKRoundRect(inner);
        lower.Offset(0, Light.Size);
        canvas.Save();
        canvas.ClipRoundRect(lower, SKClipOperation.Difference, true);
        using var paint = new SKPaint { Color = Css.Color(Light.Color), IsAntialias = true };
        canvas.DrawRoundRect(inner, paint);
        canvas.Restore();
    }
}

/// <summary>A band of one colour along an edge.</summary>
public readonly record struct Band(float Size, string Color)
{
    public bool IsOpaque => Size > 0 && Css.Color(Color).Alpha == 255;
}

/// <summary>A copy of the body behind it: a lip when it is moved down, a ring when it is spread, a shadow when it is blurred.</summary>
public readonly record struct Shade(float Down, float Blur, float Spread, string Color);
