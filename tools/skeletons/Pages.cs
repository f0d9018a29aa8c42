using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text;
using SkiaSharp;

namespace Velvet.Tools.Skeletons;

/// <summary>The page pictures that a family of skeletons shares, with the place of each part on them.</summary>
public sealed class Pages
{
    private const int Gap = 2;

    private readonly List<(SKSizeI Size, List<(Picture Picture, SKPointI Place)> Parts)> _pages = [];

    /// <summary>Lays the pictures out, the tall ones first, on as few pages as hold them.</summary>
    public Pages(IEnumerable<Picture> pictures, int side)
    {
        var left = pictures.OrderByDescending(picture => picture.Height).ThenBy(picture => picture.Name, StringComparer.Ordinal).ToList();
        while (left.Count > 0)
        {
            var skyline = new int[side];
            var parts = new List<(Picture, SKPointI)>();
            left = left.Where(picture => !Place(picture, skyline, parts)).ToList();
            if (parts.Count == 0) throw new InvalidDataException($"{left[0].Name} is larger than a page of {side} pixels.");
            var used = new SKSizeI(Array.FindLastIndex(skyline, height => height > 0) + 1, skyline.Max());
            _pages.Add((new(PowerOfTwo(used.Width), PowerOfTwo(used.Height)), parts));
        }
    }

    /// <summary>How many pictures there are.</summary>
    public int Count => _pages.Count;

    /// <summary>Writes one page as a PNG.</summary>
    public void Save(int page, string file)
    {
        var (size, parts) = _pages[page];
        using var sheet = new SKBitmap(new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(sheet))
            foreach (var (picture, place) in parts) canvas.DrawBitmap(picture.Pixels, place.X, place.Y);
        using var stream = File.Create(file);
        sheet.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>The atlas of one skeleton: only the pages and parts that it shows.</summary>
    public string Atlas(IReadOnlySet<Picture> wanted, Func<int, string> pageName)
    {
        var text = new StringBuilder();
        for (var i = 0; i < _pages.Count; i++)
        {
            var (size, parts) = _pages[i];
            if (!parts.Any(part => wanted.Contains(part.Picture))) continue;
            text.Append($"\n{pageName(i)}\nsize: {size.Width},{size.Height}\nformat: RGBA8888\nfilter: Linear,Linear\nrepeat: none\n");
            foreach (var (picture, place) in parts.Where(part => wanted.Contains(part.Picture)))
                text.Append($"{picture.Name}\n  rotate: false\n  xy: {place.X},{place.Y}\n  size: {picture.Width},{picture.Height}\n  orig: {picture.Width},{picture.Height}\n  offset: 0,0\n  index: -1\n");
        }

        return text.ToString();
    }

    /// <summary>Puts a picture where the parts below it leave it lowest; false when the page is full.</summary>
    private static bool Place(Picture picture, int[] skyline, List<(Picture, SKPointI)> parts)
    {
        var (width, height) = (picture.Width + Gap, picture.Height + Gap);
        var best = (Top: int.MaxValue, X: 0);
        for (var x = 0; x + width <= skyline.Length; x += 4)
        {
            var top = skyline.AsSpan(x, width).ToArray().Max();
            if (top < best.Top) best = (top, x);
        }

        if (best.Top == int.MaxValue || best.Top + height > skyline.Length) return false;
        skyline.AsSpan(best.X, width).Fill(best.Top + height);
        parts.Add((picture, new(best.X + Gap / 2, best.Top + Gap / 2)));
        return true;
    }

    private static int PowerOfTwo(int size) => (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)size);
}
