using System;

namespace VelvetEngine;

/// <summary>Makes glyphs thicker: outlines and bold letters.</summary>
internal static class GlyphShapes
{
    /// <summary>Grows a shape by a radius in pixels, round at the corners.</summary>
    public static GlyphShape Thickened(this GlyphShape shape, float radius)
    {
        if (shape.Coverage is null || radius <= 0) return shape;
        var reach = (int)MathF.Ceiling(radius);
        var (width, height) = (shape.Width + 2 * reach, shape.Height + 2 * reach);
        var grown = new byte[width * height];
        for (var dy = -reach; dy <= reach; dy++)
        {
            for (var dx = -reach; dx <= reach; dx++)
            {
                var strength = Math.Clamp(radius + 0.5f - MathF.Sqrt(dx * dx + dy * dy), 0, 1);
                if (strength > 0) Stamp(shape, grown, width, reach + dx, reach + dy, (int)(strength * 256));
            }
        }
        return new(shape.Left - reach, shape.Top - reach, width, height, grown);
    }

    private static void Stamp(in GlyphShape shape, byte[] onto, int width, int x, int y, int strength)
    {
        for (var row = 0; row < shape.Height; row++)
        {
            var from = shape.Coverage.AsSpan(row * shape.Width, shape.Width);
            var to = onto.AsSpan((row + y) * width + x, shape.Width);
            for (var i = 0; i < from.Length; i++)
            {
                var value = (byte)(from[i] * strength >> 8);
                if (value > to[i]) to[i] = value;
            }
        }
    }
}
