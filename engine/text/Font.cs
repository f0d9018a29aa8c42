using System.Globalization;
using System.IO;
using System.Runtime.InteropServices;
using System.Text;
using FontStashSharp.Interfaces;
using FontStashSharp.Rasterizers.StbTrueTypeSharp;
using HarfBuzzSharp;

namespace VelvetEngine;

/// <summary>A typeface. Characters that it lacks are taken from the fallbacks of the language; see <see cref="Fonts"/>.</summary>
[Shared]
public sealed class Font
{
    private readonly byte[] file;
    private readonly float perUnit;
    private IFontSource? shapes;
    private float shapeScale;

    static Font() =>
        Resources.AddFiles("fonts", [".ttf", ".otf"], static (name, file) => new Font(Path.GetFileNameWithoutExtension(name), File.ReadAllBytes(file)));

    /// <summary>Reads a TrueType or OpenType file.</summary>
    public Font(string name, byte[] file)
    {
        if (!FontFile.IsWhole(file)) throw new FormatException("it is cut short, changed or no font");
        Name = name;
        this.file = file;
        var pinned = GCHandle.Alloc(file, GCHandleType.Pinned);
        using var blob = new Blob(pinned.AddrOfPinnedObject(), file.Length, MemoryMode.ReadOnly, pinned.Free);
        using var face = new Face(blob, 0);
        Shaper = new(face);
        // Its own finalizer would never let go of the file, so ours disposes of it.
        GC.SuppressFinalize(Shaper);
        Shaper.SetFunctionsOpenType();
        perUnit = 1f / face.UnitsPerEm;
        var extents = Shaper.GetFontExtentsForDirection(Direction.LeftToRight);
        Ascent = extents.Ascender * perUnit;
        Descent = -extents.Descender * perUnit;
        Gap = extents.LineGap * perUnit;
    }

    ~Font() => Shaper?.Dispose();

    public string Name { get; }

    /// <summary>The same typeface in bold; none means that bold text is thickened.</summary>
    public Font? Bold { get; set; }

    /// <summary>Height above the baseline, depth below it and the gap between two lines, for a size of 1.</summary>
    internal float Ascent { get; }
    internal float Descent { get; }
    internal float Gap { get; }

    internal HarfBuzzSharp.Font Shaper { get; }

    /// <summary>From the font's own units to shares of the size.</summary>
    internal float PerUnit => perUnit;

    /// <summary>How many characters from the beginning of a text the font has; what is never seen counts as known.</summary>
    internal int CountKnown(ReadOnlySpan<char> text)
    {
        var count = 0;
        foreach (var rune in text.EnumerateRunes())
        {
            if (IsSeen(rune) && !Shaper.TryGetNominalGlyph(rune.Value, out _)) break;
            count += rune.Utf16SequenceLength;
        }
        return count;
    }

    private static bool IsSeen(Rune rune) => Rune.GetUnicodeCategory(rune) is not (
        UnicodeCategory.Format or UnicodeCategory.Control or UnicodeCategory.NonSpacingMark or UnicodeCategory.SpaceSeparator);

    /// <summary>The coverage of a glyph at a size in pixels, rows from the top; its box counts from the baseline, y down.</summary>
    internal GlyphShape Rasterise(uint glyph, float pixels)
    {
        shapes ??= OpenShapes();
        var size = pixels * shapeScale;
        shapes.GetGlyphMetrics((int)glyph, size, out _, out var left, out var top, out var right, out var bottom);
        var (width, height) = (right - left, bottom - top);
        if (width <= 0 || height <= 0) return default;
        var coverage = new byte[width * height];
        shapes.RasterizeGlyphBitmap((int)glyph, size, coverage, 0, width, height, width);
        return new(left, top, width, height, coverage);
    }

    /// <summary>The rasteriser counts a size from the highest to the lowest point of the font, the game counts the em.</summary>
    private IFontSource OpenShapes()
    {
        const float Probe = 1000;
        var source = new StbTrueTypeSharpLoader(new StbTrueTypeSharpSettings()).Load(file);
        source.GetMetricsForSize(Probe, out var ascent, out var descent, out _);
        shapeScale = (Ascent + Descent) * Probe / (ascent - descent);
        return source;
    }

    public override string ToString() => Name;
}

/// <summary>A glyph as pixels of coverage.</summary>
internal readonly record struct GlyphShape(int Left, int Top, int Width, int Height, byte[]? Coverage);
