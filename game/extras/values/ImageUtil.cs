using System.IO;

namespace Velvet.Extras;

/// <summary>Sizes of pictures, and textures made of others.</summary>
public static class ImageUtil
{
    /// <summary>Gives an image the size of its picture and ties it to one point of the parent.</summary>
    public static void SetSizeAsSpriteNativeSize(Image? image)
    {
        if (image == null || image.Sprite is null) return;
        image.Rect.AnchorMax = image.Rect.AnchorMin;
        image.SetNativeSize();
    }

    public static void SetImageWithSpriteNativeSize(Image? image, Sprite? sprite)
    {
        if (image == null) return;
        image.Sprite = sprite;
        SetSizeAsSpriteNativeSize(image);
    }

    /// <summary>Reads the size of a PNG, JPEG or GIF file from its head.</summary>
    public static bool GetImageSize(string imgPath, out int width, out int height)
    {
        (width, height) = (0, 0);
        if (!File.Exists(imgPath)) return false;
        using var file = File.OpenRead(imgPath);
        if (ImageHeader.SizeOf(file) is not { } size) return false;
        (width, height) = size;
        return true;
    }

    /// <summary>A copy of another size, each pixel the mean of those it covers; the texture itself when the size stays.</summary>
    /// <param name="srcTex">The texture that stays as it is.</param>
    /// <param name="wScale">How many times as wide.</param>
    /// <param name="hScale">How many times as high.</param>
    /// <param name="mipmap">With all smaller sizes.</param>
    /// <param name="apply">Ready to be drawn at once.</param>
    /// <param name="makeNoLongerReadable">Without a copy in memory, and so ready to be drawn at once as well.</param>
    public static Texture ScaleTexture2D(
        Texture srcTex, float wScale, float hScale, bool mipmap = false, bool apply = false, bool makeNoLongerReadable = false)
    {
        var (width, height) = (Numbers.Round(srcTex.Width * wScale), Numbers.Round(srcTex.Height * hScale));
        if (width == srcTex.Width && height == srcTex.Height) return srcTex;
        var (columns, rows) = (Footprint.All(srcTex.Width, width), Footprint.All(srcTex.Height, height));
        var source = srcTex.GetPixels();
        var pixels = new Color32[width * height];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++) pixels[y * width + x] = Mean(source, srcTex.Width, columns[x], rows[y]);
        return New(srcTex, width, height, pixels, mipmap, apply || makeNoLongerReadable);
    }

    /// <summary>
    /// A copy without the transparent margins; a symmetric one loses the same on opposite sides. Without any visible pixel the texture itself.
    /// </summary>
    public static Texture TrimTexture2D(Texture srcTex, bool symmetric, bool mipmap = false, bool apply = false, bool makeNoLongerReadable = false)
    {
        var source = srcTex.GetPixels();
        var (width, height) = (srcTex.Width, srcTex.Height);
        var (left, bottom, right, top) = (width, height, -1, -1);
        for (var i = 0; i < source.Length; i++)
        {
            if (source[i].A == 0) continue;
            var (x, y) = (i % width, i / width);
            (left, bottom, right, top) = (Math.Min(left, x), Math.Min(bottom, y), Math.Max(right, x), Math.Max(top, y));
        }
        if (right < 0) return srcTex;
        if (symmetric)
        {
            (left, bottom) = (Math.Min(left, width - 1 - right), Math.Min(bottom, height - 1 - top));
            (right, top) = (width - 1 - left, height - 1 - bottom);
        }
        var (newWidth, newHeight) = (right - left + 1, top - bottom + 1);
        var pixels = new Color32[newWidth * newHeight];
        for (var y = 0; y < newHeight; y++) source.AsSpan((bottom + y) * width + left, newWidth).CopyTo(pixels.AsSpan(y * newWidth));
        return New(srcTex, newWidth, newHeight, pixels, mipmap, apply || makeNoLongerReadable);
    }

    private static Texture New(Texture source, int width, int height, Color32[] pixels, bool mipmap, bool isOnDevice)
    {
        var texture = Texture.FromPixels(source.Name, width, height, pixels, mipmap);
        if (isOnDevice) texture.Apply();
        return texture;
    }

    /// <summary>Clear pixels have no colour of their own, so that they count for the opacity only.</summary>
    private static Color32 Mean(Color32[] source, int width, Footprint column, Footprint row)
    {
        var sum = Color.Clear;
        for (var y = 0; y < row.Shares.Length; y++)
        {
            for (var x = 0; x < column.Shares.Length; x++)
            {
                Color color = source[(row.First + y) * width + column.First + x];
                sum += new Color(color.R * color.A, color.G * color.A, color.B * color.A, color.A) * (row.Shares[y] * column.Shares[x]);
            }
        }
        return sum.A == 0 ? Color.Clear : new Color(sum.R / sum.A, sum.G / sum.A, sum.B / sum.A, sum.A);
    }

    /// <summary>The old pixels that a new one covers along one side, each with its share of the whole.</summary>
    private readonly record struct Footprint(int First, float[] Shares)
    {
        public static Footprint[] All(int from, int to)
        {
            var all = new Footprint[to];
            var step = (float)from / to;
            for (var i = 0; i < to; i++)
            {
                var (start, end) = (i * step, MathF.Min((i + 1) * step, from));
                var first = Math.Min((int)start, from - 1);
                var shares = new float[Math.Max(1, (int)MathF.Ceiling(end) - first)];
                for (var j = 0; j < shares.Length; j++) shares[j] = (MathF.Min(end, first + j + 1) - MathF.Max(start, first + j)) / step;
                all[i] = new(first, shares);
            }
            return all;
        }
    }
}
