using System.IO;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using SkiaSharp;

namespace VelvetEngine;

/// <summary>
/// Premultiplied pixels as the graphics device takes them: top row first, and if wanted each smaller size down to one pixel.
/// They lie outside of the collected memory, since most of them are needed for a moment only.
/// </summary>
internal sealed unsafe class Pixels : IDisposable
{
    /// <summary>Uploads go through this much at a time.</summary>
    private const int StripePixels = 1 << 16;

    [ThreadStatic] private static Color32[]? stripe;

    private readonly (int Width, int Height, int Start)[] levels;
    private Color32* memory;

    private Pixels(int width, int height, bool mipmaps)
    {
        levels = new (int, int, int)[mipmaps ? 1 + (int)Math.Log2(Math.Max(width, height)) : 1];
        var count = 0;
        for (var i = 0; i < levels.Length; i++)
        {
            levels[i] = (width, height, count);
            count += width * height;
            (width, height) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
        }
        memory = (Color32*)NativeMemory.Alloc((nuint)count, (nuint)sizeof(Color32));
    }

    ~Pixels() => Dispose();

    public int Width => levels[0].Width;
    public int Height => levels[0].Height;
    public bool HasMipmaps => levels.Length > 1;

    /// <summary>The pixels at full size.</summary>
    public Span<Color32> Full => Level(0);

    /// <summary>From colours that are not premultiplied, bottom row first.</summary>
    public static Pixels FromColors(int width, int height, ReadOnlySpan<Color32> colors, bool mipmaps)
    {
        if (colors.Length < width * height) throw new ArgumentException($"{width} x {height} pixels need more than {colors.Length} colours", nameof(colors));
        var pixels = new Pixels(width, height, mipmaps);
        var full = pixels.Full;
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                full[(height - 1 - y) * width + x] = colors[y * width + x].Premultiplied;
        pixels.FillMipmaps();
        return pixels;
    }

    /// <summary>The colours of premultiplied pixels, bottom row first.</summary>
    public static Color32[] ToColors(int width, int height, ReadOnlySpan<Color32> pixels)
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
        var pixels = new Pixels(info.Width, info.Height, mipmaps);
        var result = codec.GetPixels(info, (nint)pixels.memory);
        if (result != SKCodecResult.Success) throw new InvalidDataException($"\"{file}\" cannot be decoded: {result}");
        pixels.FillMipmaps();
        return pixels;
    }

    /// <summary>Hands all sizes to a texture of the device, or those from a smaller one on.</summary>
    public void Upload(Texture2D texture, int first = 0)
    {
        for (var i = first; i < levels.Length; i++)
        {
            var (width, height, _) = levels[i];
            var rows = Math.Clamp(StripePixels / width, 1, height);
            if (stripe is null || stripe.Length < rows * width) stripe = new Color32[Math.Max(StripePixels, width)];
            for (var y = 0; y < height; y += rows)
            {
                var part = Math.Min(rows, height - y);
                Level(i).Slice(y * width, part * width).CopyTo(stripe);
                texture.SetData(i - first, new(0, y, width, part), stripe, 0, part * width);
            }
        }
    }

    /// <summary>The same pixels without their largest size. This object gives its memory back.</summary>
    public Pixels WithoutLargest()
    {
        if (!HasMipmaps) return this;
        var (width, height, start) = levels[1];
        var smaller = new Pixels(width, height, mipmaps: true);
        var (_, _, last) = smaller.levels[^1];
        new Span<Color32>(memory + start, last + 1).CopyTo(new(smaller.memory, last + 1));
        Dispose();
        return smaller;
    }

    public void Dispose()
    {
        NativeMemory.Free(memory);
        memory = null;
        GC.SuppressFinalize(this);
    }

    private Span<Color32> Level(int number)
    {
        ObjectDisposedException.ThrowIf(memory is null, this);
        var (width, height, start) = levels[number];
        return new(memory + start, width * height);
    }

    private void FillMipmaps()
    {
        for (var i = 1; i < levels.Length; i++) Halve(Level(i - 1), levels[i - 1].Width, levels[i - 1].Height, Level(i), levels[i].Width, levels[i].Height);
    }

    private static void Halve(Span<Color32> from, int width, int height, Span<Color32> to, int halfWidth, int halfHeight)
    {
        var (right, down) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
        var source = MemoryMarshal.Cast<Color32, uint>(from);
        var target = MemoryMarshal.Cast<Color32, uint>(to);
        for (var y = 0; y < halfHeight; y++)
            for (int x = 0, at = y * 2 * width; x < halfWidth; x++, at += 2)
                target[y * halfWidth + x] = Average(source[at], source[at + right], source[at + down], source[at + right + down]);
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
