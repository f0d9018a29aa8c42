/*
 * Turns packed pages into PNG files and one text that says where each picture lies on them. Write
 * takes the pages in order, stamps the pictures of each into a fresh bitmap and collects the
 * descriptions, which it writes after the last page. Pixels and text come from the same AtlasPage,
 * so their places agree. Stamp copies raw bytes and needs pictures with four bytes a pixel, as
 * Picture.NewPixels makes them.
 */
using System.Globalization;
using System.IO;
using System.Text;
using SkiaSharp;
using Velvet.Tools.Build;

namespace Velvet.Tools.Pictures;

/// <summary>Writes pictures as an atlas: a text with the places, and the pages beside it.</summary>
public static class AtlasWriter
{
    /// <summary>Edges are repeated this far, so that a filtered or stretched edge never mixes with emptiness.</summary>
    private const int Bleed = AtlasPacker.Gap / 2;

    /// <summary>Writes `file`, such as `atlases/kit.atlas`, and its pages.</summary>
    public static void Write(Product product, string file, IReadOnlyList<AtlasPage> pages)
    {
        var text = new StringBuilder();
        for (var i = 0; i < pages.Count; i++)
        {
            // The first page shares the atlas's name and later ones count from two: kit.png,
            // kit.2.png, kit.3.png.
            var pageFile = Path.ChangeExtension(file, i == 0 ? ".png" : $".{i + 1}.png");
            WritePage(product.Output(pageFile), pages[i]);
            Describe(text, Path.GetFileName(pageFile), pages[i]);
        }
        File.WriteAllText(product.Output(file), text.ToString());
    }

    /// <summary>Adds a page and its places to the text of an atlas.</summary>
    public static void Describe(StringBuilder text, string file, AtlasPage page)
    {
        // The invariant culture and the bare line feed keep the text the same on every machine.
        void Line(FormattableString line) => text.Append(line.ToString(CultureInfo.InvariantCulture)).Append('\n');

        Line($"");
        Line($"{file}");
        Line($"size: {page.Size.Width},{page.Size.Height}");
        Line($"format: RGBA8888");
        Line($"filter: Linear,Linear");
        Line($"repeat: none");
        // Ordinal order by path makes the text independent of the order in which the packer placed
        // the pictures.
        foreach (var (picture, place) in page.Places.OrderBy(p => p.Key.Path, StringComparer.Ordinal))
        {
            var pad = picture.Pad;
            Line($"{picture.Path}");
            Line($"  rotate: false");
            Line($"  xy: {place.Left},{place.Top}");
            Line($"  size: {place.Width},{place.Height}");
            if (picture.Split is { } split) Line($"  split: {split}");
            // The place covers body and pad, while orig is the body alone. With a bottom pad of 5,
            // a place of 100 by 105 gives orig 100,100 and offset 0,-5: the stored picture begins
            // 5 pixels below the body.
            Line($"  orig: {place.Width - pad.Left - pad.Right},{place.Height - pad.Top - pad.Bottom}");
            Line($"  offset: {-pad.Left},{-pad.Bottom}");
            Line($"  index: -1");
        }
    }

    /// <summary>Writes the picture of one page.</summary>
    public static void WritePage(string path, AtlasPage page)
    {
        using var pixels = Picture.NewPixels(page.Size.Width, page.Size.Height);
        foreach (var (picture, place) in page.Places) Stamp(pixels, picture.Pixels, place);

        using var stream = File.Create(path);
        using var pixmap = pixels.PeekPixels();
        pixmap.Encode(stream, new SKPngEncoderOptions(SKPngEncoderFilterFlags.AllFilters, 6));
    }

    private static void Stamp(SKBitmap page, SKBitmap picture, SKRectI place)
    {
        var from = picture.GetPixelSpan();
        var to = page.GetPixelSpan();
        // The loops run Bleed pixels past the place on each side but stop at the page's edge.
        // Neighbours lie at least Gap apart, twice Bleed, so their borders can touch but not
        // overwrite each other.
        for (var y = Math.Max(place.Top - Bleed, 0); y < Math.Min(place.Bottom + Bleed, page.Height); y++)
        {
            // Clamping repeats the outermost row, and below the outermost column. For a place at
            // top 100 with height 50, y runs from 96 to 153: 96 to 99 read row 0, and 150 to 153
            // read row 49.
            var row = from.Slice(Math.Clamp(y - place.Top, 0, picture.Height - 1) * picture.RowBytes, picture.RowBytes);
            for (var x = Math.Max(place.Left - Bleed, 0); x < Math.Min(place.Right + Bleed, page.Width); x++)
                row.Slice(Math.Clamp(x - place.Left, 0, picture.Width - 1) * 4, 4).CopyTo(to[(y * page.RowBytes + x * 4)..]);
        }
    }
}
