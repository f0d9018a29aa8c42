using System.Numerics;
using System.Runtime.CompilerServices;

namespace VelvetEngine;

/// <summary>Makes glyphs thicker: outlines and bold letters.</summary>
internal static class GlyphShapes
{
    private const int Whole = 256;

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
                if (strength > 0) Stamp(shape, grown, width, reach + dx, reach + dy, (int)(strength * Whole));
            }
        }
        return new(shape.Left - reach, shape.Top - reach, width, height, grown);
    }

    // The first title needs it fast, before the compiler has seen it run often.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Stamp(in GlyphShape shape, byte[] onto, int width, int x, int y, int strength)
    {
        for (var row = 0; row < shape.Height; row++)
        {
            ReadOnlySpan<byte> from = shape.Coverage.AsSpan(row * shape.Width, shape.Width);
            var to = onto.AsSpan((row + y) * width + x, shape.Width);
            // The last part may overlap the one before it: the larger of two values stays the larger.
            for (var i = 0; i < from.Length; i += Vector<byte>.Count)
            {
                if (from.Length < Vector<byte>.Count) Stamp(from, to, strength);
                else Stamp(from, to, Math.Min(i, from.Length - Vector<byte>.Count), strength);
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void Stamp(ReadOnlySpan<byte> from, Span<byte> to, int strength)
    {
        for (var i = 0; i < from.Length; i++) to[i] = Math.Max(to[i], (byte)(from[i] * strength >> 8));
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void Stamp(ReadOnlySpan<byte> from, Span<byte> to, int at, int strength)
    {
        var values = new Vector<byte>(from[at..]);
        if (strength < Whole)
        {
            Vector.Widen(values, out var low, out var high);
            values = Vector.Narrow(low * (ushort)strength >> 8, high * (ushort)strength >> 8);
        }
        Vector.Max(values, new Vector<byte>(to[at..])).CopyTo(to[at..]);
    }
}
