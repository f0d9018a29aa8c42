using System.Numerics;
using SkiaSharp;

namespace Velvet.Tools.Pictures;

/// <summary>Finds a place for each picture on as few and as small pages as it can.</summary>
public static class AtlasPacker
{
    /// <summary>Up to here a page is filled, unless a single picture is larger.</summary>
    public const int PageLimit = 2048;

    /// <summary>Free pixels between neighbours, enough for three mipmap levels.</summary>
    public const int Gap = 8;

    private const int PageStep = 64;

    public static IReadOnlyList<AtlasPage> Pack(IEnumerable<Picture> pictures)
    {
        var left = pictures.OrderByDescending(p => Math.Max(p.Pixels.Width, p.Pixels.Height)).ThenByDescending(p => p.Pixels.Width * p.Pixels.Height).ToList();
        var pages = new List<AtlasPage>();
        while (left.Count > 0)
        {
            var page = PageSizes(left).Select(size => Fill(size, left)).FirstOrDefault(p => p.Places.Count == left.Count) ?? Fill(LargestPage(left), left);
            pages.Add(page);
            left.RemoveAll(page.Places.ContainsKey);
        }
        return pages;
    }

    private static SKSizeI LargestPage(List<Picture> pictures) =>
        new(Math.Max(PageLimit, pictures.Max(p => p.Pixels.Width)), Math.Max(PageLimit, pictures.Max(p => p.Pixels.Height)));

    /// <summary>The pages that could hold everything, smallest first.</summary>
    private static IEnumerable<SKSizeI> PageSizes(List<Picture> pictures)
    {
        if (pictures is [var only]) return [only.Pixels.Info.Size];

        var area = pictures.Sum(p => (p.Pixels.Width + Gap) * (long)(p.Pixels.Height + Gap));
        var sides = Enumerable.Range(1, PageLimit / PageStep).Select(i => i * PageStep).ToArray();
        return from width in sides
               from height in sides
               where (width + Gap) * (long)(height + Gap) >= area && width <= 2 * height && height <= 2 * width
               orderby width * height, Math.Abs(width - height)
               select new SKSizeI(width, height);
    }

    private static AtlasPage Fill(SKSizeI size, List<Picture> pictures)
    {
        var places = new Dictionary<Picture, SKRectI>();
        var free = new List<SKRectI> { new(0, 0, size.Width + Gap, size.Height + Gap) };
        foreach (var picture in pictures)
        {
            int width = picture.Pixels.Width + Gap, height = picture.Pixels.Height + Gap;
            var spot = free.Where(f => f.Width >= width && f.Height >= height).OrderBy(f => Math.Min(f.Width - width, f.Height - height)).FirstOrDefault();
            if (spot.IsEmpty) continue;

            var taken = SKRectI.Create(spot.Left, spot.Top, width, height);
            places[picture] = SKRectI.Create(spot.Left, spot.Top, picture.Pixels.Width, picture.Pixels.Height);
            free = Cut(free, taken);
        }
        return new AtlasPage(new(Side(size.Width), Side(size.Height)), places);
    }

    /// <summary>Drivers compile programs of their own for pictures whose sides are powers of two: without such pages there is less to wait for.</summary>
    private static int Side(int filled) => BitOperations.IsPow2(filled) ? filled + Gap : filled;

    /// <summary>The largest rectangles that stay free once a place is taken; they overlap each other.</summary>
    private static List<SKRectI> Cut(List<SKRectI> free, SKRectI taken)
    {
        var pieces = new List<SKRectI>();
        foreach (var f in free)
        {
            if (!f.IntersectsWith(taken))
            {
                pieces.Add(f);
                continue;
            }
            if (taken.Left > f.Left) pieces.Add(f with { Right = taken.Left });
            if (taken.Right < f.Right) pieces.Add(f with { Left = taken.Right });
            if (taken.Top > f.Top) pieces.Add(f with { Bottom = taken.Top });
            if (taken.Bottom < f.Bottom) pieces.Add(f with { Top = taken.Bottom });
        }
        return [.. pieces.Where((p, i) => !pieces.Where((o, j) => i != j && o.Contains(p) && (o != p || j < i)).Any())];
    }
}

/// <summary>A page and the places of its pictures.</summary>
public sealed record AtlasPage(SKSizeI Size, IReadOnlyDictionary<Picture, SKRectI> Places);
