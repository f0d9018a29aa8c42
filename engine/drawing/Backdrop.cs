/*
 * Paints the whole window, the portrait's area included, in three layers whose order matters: a
 * vertical gradient, translucent discs over it, then a shadow along each side of the portrait.
 * Draw works in window pixels with y counted upwards and hands Quad colours that are already
 * premultiplied. The disc texture is made once, from computed pixels, and every disc is that one
 * texture, scaled and tinted.
 */
using System;

namespace VelvetEngine;

/// <summary>What a window shows beside the portrait view: a calm plum evening with large dim discs, so that nothing looks cut off.</summary>
internal static class Backdrop
{
    private const int DiscSize = 512;
    private const float ShadowWidth = 0.035f;

    internal static readonly Color32 Top = Color.Hex("5B3273");
    private static readonly Color32 Bottom = Color.Hex("2A1140");
    /// <summary>
    /// Static fields are set up together, so reading Top from elsewhere can also be what creates
    /// this texture.
    /// </summary>
    private static readonly Texture Disc = Texture.FromPixels("disc", DiscSize, DiscSize, DiscPixels(), mipmaps: true);

    /// <summary>Middle and radius in window heights, the middle counted from the window's own middle; and how much they lighten.</summary>
    private static readonly (float X, float Y, float Radius, float Light)[] Discs =
    [
        (-0.78f, -0.52f, 0.62f, 0.07f), (0.80f, -0.62f, 0.70f, 0.055f), (-0.56f, 0.30f, 0.24f, 0.045f),
        (0.62f, 0.36f, 0.30f, 0.05f), (0.44f, 0.02f, 0.12f, 0.04f), (-0.92f, 0.12f, 0.16f, 0.035f),
    ];

    public static void Draw(DrawBatch batch, int width, int height, Portrait portrait)
    {
        Band(batch, 0, width, 0, height, Bottom, Top, Bottom, Top);
        // Both offsets scale with the height, so a wider window leaves the discs round and equally
        // far from the middle. At 1920 by 1080 the first has its middle at (117.6, -21.6) and a
        // radius of 669.6, so the lower edge cuts it.
        foreach (var (x, y, radius, light) in Discs)
            DrawDisc(batch, new(width / 2f + x * height, height / 2f + y * height), radius * height, new(1, 0.75f, 0.95f, light));

        var (left, shadow) = (portrait.X, ShadowWidth * height);
        // Black stays the same when premultiplied, so neither colour needs converting.
        var (clear, dark) = (default(Color32), new Color32(0, 0, 0, 90));
        Band(batch, left - shadow, left, 0, height, clear, clear, dark, dark);
        Band(batch, left + portrait.Width, left + portrait.Width + shadow, 0, height, dark, dark, clear, clear);
    }

    /// <summary>An upright rectangle with a premultiplied colour in each corner.</summary>
    private static void Band(DrawBatch batch, float left, float right, float bottom, float top,
        Color32 lowerLeft, Color32 upperLeft, Color32 lowerRight, Color32 upperRight) =>
        batch.Quad(Texture.White, Material.Sprite,
            new(new(left, bottom), lowerLeft, Vector2.Half),
            new(new(left, top), upperLeft, Vector2.Half),
            new(new(right, top), upperRight, Vector2.Half),
            new(new(right, bottom), lowerRight, Vector2.Half));

    private static void DrawDisc(DrawBatch batch, Vector2 middle, float radius, Color color)
    {
        var tint = ((Color32)color).Premultiplied;
        batch.Quad(Disc, Material.Sprite,
            new(middle + new Vector2(-radius, -radius), tint, new(0, 0)),
            new(middle + new Vector2(-radius, radius), tint, new(0, 1)),
            new(middle + new Vector2(radius, radius), tint, new(1, 1)),
            new(middle + new Vector2(radius, -radius), tint, new(1, 0)));
    }

    private static Color32[] DiscPixels()
    {
        var pixels = new Color32[DiscSize * DiscSize];
        var half = DiscSize / 2f;
        for (var i = 0; i < pixels.Length; i++)
        {
            var (x, y) = (i % DiscSize + 0.5f - half, i / DiscSize + 0.5f - half);
            // Alpha is full up to 254 pixels from the middle and falls to 0 at 255, which smooths
            // the rim. The outermost pixels lie at least 255.5 away and stay clear.
            pixels[i] = new(255, 255, 255, (byte)(255 * Numbers.Clamp01(half - 1 - MathF.Sqrt(x * x + y * y))));
        }
        return pixels;
    }
}
