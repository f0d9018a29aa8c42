namespace VelvetEngine;

/// <summary>A glyph in a page: its box in pixels from the baseline, y up, and its place in the texture.</summary>
internal readonly record struct GlyphImage(GlyphPage? Page, Rect Box, Rect Uv);

/// <summary>All glyphs that were drawn, each at the size that it has on the screen.</summary>
internal static class GlyphImages
{
    private const int MostPages = 8;

    private static readonly Dictionary<Key, GlyphImage> Images = [];
    private static readonly List<GlyphPage> Pages = [];

    static GlyphImages() => Resources.OnFree(Free);

    /// <summary>The image of a glyph at a size in pixels, grown by a radius in pixels.</summary>
    public static GlyphImage Of(Font font, uint glyph, float pixels, float radius)
    {
        var key = new Key(font, glyph, (int)(pixels * 16 + 0.5f), (int)(radius * 8 + 0.5f));
        return Images.TryGetValue(key, out var found) ? found : Images[key] = Make(key);
    }

    private static GlyphImage Make(in Key key)
    {
        var shape = key.Font.Rasterise(key.Glyph, key.Sixteenths / 16f).Thickened(key.Eighths / 8f);
        if (shape.Coverage is null) return default;
        var (page, x, y) = Place(shape);
        if (page is null) return default;
        return new(page,
            new(shape.Left, -shape.Top - shape.Height, shape.Width, shape.Height),
            Rect.Between(page.Uv(x, y + shape.Height), page.Uv(x + shape.Width, y)));
    }

    private static (GlyphPage? Page, int X, int Y) Place(in GlyphShape shape)
    {
        if (Pages.Count > 0 && Pages[^1].TryAdd(shape, out var x, out var y)) return (Pages[^1], x, y);
        if (Pages.Count >= MostPages) Forget();
        var page = new GlyphPage();
        Pages.Add(page);
        return page.TryAdd(shape, out x, out y) ? (page, x, y) : default;
    }

    /// <summary>Gives back pages and fonts that only earlier screens needed; what is still shown is drawn anew.</summary>
    private static void Free()
    {
        foreach (var page in Pages) page.Release();
        Forget();
    }

    /// <summary>Pages in use live on until they were drawn.</summary>
    private static void Forget()
    {
        Images.Clear();
        Pages.Clear();
    }

    private readonly record struct Key(Font Font, uint Glyph, int Sixteenths, int Eighths);
}
