using FontStashSharp;
using Microsoft.Xna.Framework.Graphics;

namespace VelvetEngine;

/// <summary>A texture that fills up with glyphs; only what is new is uploaded.</summary>
internal sealed class GlyphPage() : Texture("glyphs", Side, Side)
{
    private const int UsualSide = 1008;

    /// <summary>Keeps the filter from reaching into the neighbour.</summary>
    private const int Gap = 1;

    /// <summary>In a small window letters are about half as large, so a quarter of the room is enough.</summary>
    private static int Side => IsWindowSmall ? UsualSide / 2 : UsualSide;

    private readonly FontAtlas room = new(Side, Side, 256, null);
    private readonly List<(int X, int Y, GlyphShape Shape)> waiting = [];
    private Texture2D? texture;

    /// <summary>Finds room for a shape; false when the page is full.</summary>
    public bool TryAdd(in GlyphShape shape, out int x, out int y)
    {
        (x, y) = (0, 0);
        if (!room.AddRect(shape.Width + 2 * Gap, shape.Height + 2 * Gap, ref x, ref y)) return false;
        x += Gap;
        y += Gap;
        waiting.Add((x, y, shape));
        return true;
    }

    /// <summary>A place in the page, counted from its upper left corner, as texture coordinates.</summary>
    public Vector2 Uv(float x, float y) => new(x / Width, 1 - y / Height);

    internal override Texture2D OnDevice(GraphicsDevice device)
    {
        if (texture is null || texture.GraphicsDevice != device) texture = NewEmpty(device);
        foreach (var (x, y, shape) in waiting) Upload(texture, x, y, shape);
        waiting.Clear();
        return texture;
    }

    public override void Release()
    {
        texture?.Dispose();
        texture = null;
    }

    private Texture2D NewEmpty(GraphicsDevice device)
    {
        const int Rows = 12;
        var (page, nothing) = (new Texture2D(device, Width, Height), new Color32[Width * Rows]);
        for (var y = 0; y < Height; y += Rows) page.SetData(0, new(0, y, Width, Rows), nothing, 0, nothing.Length);
        return page;
    }

    private static void Upload(Texture2D to, int x, int y, in GlyphShape shape)
    {
        var pixels = new Color32[shape.Width * shape.Height];
        for (var i = 0; i < pixels.Length; i++)
        {
            var value = shape.Coverage![i];
            pixels[i] = new(value, value, value, value);
        }
        to.SetData(0, new(x, y, shape.Width, shape.Height), pixels, 0, pixels.Length);
    }
}
