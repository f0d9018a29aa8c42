using System;
using System.IO;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace VelvetEngine;

/// <summary>Premultiplied pixels as the graphics device takes them: top row first, and if wanted each smaller size down to one pixel.</summary>
internal sealed class Pixels
{
    private Pixels(int width, int height, Color32[] pixels, bool mipmaps)
    {
        Width = width;
        Height = height;
        Levels = new Color32[mipmaps ? LevelsOf(width, height) : 1][];
        Levels[0] = pixels;
        for (var i = 1; i < Levels.Length; i++)
        {
            Levels[i] = Halve(Levels[i - 1], width, height);
            (width, height) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
        }
    }

    public int Width { get; }
    public int Height { get; }
    public Color32[][] Levels { get; }

    /// <summary>From colours that are not premultiplied, bottom row first.</summary>
    public static Pixels FromColors(int width, int height, ReadOnlySpan<Color32> colors, bool mipmaps)
    {
        if (colors.Length < width * height) throw new ArgumentException($"{width} x {height} pixels need more than {colors.Length} colours", nameof(colors));
        var pixels = new Color32[width * height];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                pixels[(height - 1 - y) * width + x] = colors[y * width + x].Premultiplied;
        return new Pixels(width, height, pixels, mipmaps);
    }

    /// <summary>The colours of premultiplied pixels, bottom row first.</summary>
    public static Color32[] ToColors(int width, int height, Color32[] pixels)
    {
        var colors = new Color32[width * height];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                colors[y * width + x] = pixels[(height - 1 - y) * width + x].Unmultiplied;
        return colors;
    }

    /// <summary>Size of a picture file, read from its head; none when it is no picture.</summary>
    public static (int Width, int Height)? SizeOf(string file)
    {
        using var codec = SKCodec.Create(file);
        return codec is null ? null : (codec.Info.Width, codec.Info.Height);
    }

    public static Pixels Decode(string file, bool mipmaps)
    {
        using var codec = SKCodec.Create(file) ?? throw new InvalidDataException($"\"{file}\" is no picture");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var pixels = GC.AllocateUninitializedArray<Color32>(info.Width * info.Height);
        var result = Decode(codec, info, pixels);
        if (result != SKCodecResult.Success) throw new InvalidDataException($"\"{file}\" cannot be decoded: {result}");
        return new Pixels(info.Width, info.Height, pixels, mipmaps);
    }

    private static unsafe SKCodecResult Decode(SKCodec codec, SKImageInfo info, Color32[] pixels)
    {
        fixed (Color32* to = pixels) return codec.GetPixels(info, (nint)to);
    }

    private static int LevelsOf(int width, int height) => 1 + (int)Math.Log2(Math.Max(width, height));

    private static Color32[] Halve(Color32[] from, int width, int height)
    {
        var (halfWidth, halfHeight) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
        var (right, down) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
        var to = GC.AllocateUninitializedArray<Color32>(halfWidth * halfHeight);
        var source = MemoryMarshal.Cast<Color32, uint>(from);
        var target = MemoryMarshal.Cast<Color32, uint>(to.AsSpan());
        for (var y = 0; y < halfHeight; y++)
            for (int x = 0, at = y * 2 * width; x < halfWidth; x++, at += 2)
                target[y * halfWidth + x] = Average(source[at], source[at + right], source[at + down], source[at + right + down]);
        return to;
    }

    /// <summary>The four channels of four pixels, two channels at a time.</summary>
    private static uint Average(uint a, uint b, uint c, uint d)
    {
        const uint Even = 0x00FF00FF;
        var low = (a & Even) + (b & Even) + (c & Even) + (d & Even) + 0x00020002;
        var high = (a >> 8 & Even) + (b >> 8 & Even) + (c >> 8 & Even) + (d >> 8 & Even) + 0x00020002;
        return low >> 2 & Even | (high >> 2 & Even) << 8;
    }
}
