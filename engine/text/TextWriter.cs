namespace VelvetEngine;

/// <summary>Writes the glyphs of a text into a batch, at the size in pixels that they have on the screen.</summary>
internal sealed class TextWriter
{
    private const float BoldShare = 0.025f;
    private const float Slant = 0.21f;

    private Vector3 lastPlace;
    private float lastScale;
    private float sharpScale;

    public void Draw(DrawBatch batch, TextBlock block, in TextSettings settings, in TextBack back, in Ink ink)
    {
        if (settings.Drawer is not { } font || block.Lines.Glyphs.Count == 0) return;
        var scale = SharpScale(ink.Place.Y.Length * batch.PixelsPerUnit);
        if (scale <= 0) return;
        var bold = settings.IsBold && settings.Font!.Bold is null ? BoldShare * block.Size : 0;
        var isResting = scale == lastScale && ink.Place.Origin.Equals(lastPlace);
        lastPlace = ink.Place.Origin;
        var pass = new Pass(batch, block, ink, font.Ascent, block.Size * scale, scale, settings.IsItalic ? Slant : 0, isResting);
        var edge = back.OutlineWidth > 0 ? back.OutlineWidth : 0;
        if (back.ShadowOffset != Vector2.Zero) pass.Write(back.ShadowOffset, bold + edge, back.Shadow);
        if (edge > 0) pass.Write(Vector2.Zero, bold + edge, back.Outline);
        pass.Write(Vector2.Zero, bold, null);
    }

    /// <summary>
    /// Pixels for a unit of the text at which its glyphs are made. While a text grows or shrinks the glyphs at hand are stretched;
    /// at rest they are made exactly.
    /// </summary>
    private float SharpScale(float scale)
    {
        var isResting = scale == lastScale;
        lastScale = scale;
        if (isResting) return sharpScale = scale;
        if (sharpScale < scale * 0.75f || sharpScale > scale * 4) sharpScale = MathF.Pow(2, MathF.Ceiling(MathF.Log2(MathF.Max(scale, 0.01f))));
        return sharpScale;
    }

    /// <summary>Where and in which colour a text is drawn, and how much of it.</summary>
    public readonly record struct Ink(Matrix Place, Rect Area, Alignment Align, Color32 Tint, Material Material, int LettersShown = int.MaxValue);

    private readonly struct Pass(DrawBatch batch, TextBlock block, Ink ink, float ascent, float pixels, float scale, float slant, bool isResting)
    {
        /// <summary>Writes all glyphs once: grown by a radius, in one colour or in those of the text.</summary>
        public void Write(Vector2 offset, float radius, Color? color)
        {
            var (size, share) = (block.Size, ink.Align.Share());
            var lines = block.Lines;
            var top = ink.Area.Y + block.HeightOf(lines.Lines.Count, size) + (ink.Area.Height - block.HeightOf(lines.Lines.Count, size)) * share.Y;
            for (var i = 0; i < lines.Lines.Count; i++)
            {
                var line = lines.Lines[i];
                var start = new Vector2(
                    ink.Area.X + (ink.Area.Width - line.Width * size) * share.X,
                    top - ascent * size - block.LineStep(size) * i) + offset;
                // A line at rest begins on a whole pixel; a moving one would tremble.
                var place = ink.Place;
                if (isResting) place = place.Moved(batch.ToPixel(place.Point(start)) - place.Point(start));
                for (var g = line.FirstGlyph; g < line.FirstGlyph + line.GlyphCount; g++)
                {
                    var glyph = lines.Glyphs[g];
                    if (glyph.Letter >= ink.LettersShown) continue;
                    var image = GlyphImages.Of(glyph.Font, glyph.Id, pixels, radius * scale);
                    if (image.Page is not null) Write(image, place, start + glyph.Place * size, Tint(color ?? glyph.Color, isBehind: color is not null));
                }
            }
        }

        private void Write(in GlyphImage image, in Matrix place, Vector2 pen, Color32 tint)
        {
            var (left, right) = (pen.X + image.Box.X / scale, pen.X + image.Box.Right / scale);
            var (low, high) = (image.Box.Y / scale, image.Box.Top / scale);
            var uv = image.Uv;
            batch.Quad(image.Page!, ink.Material,
                new(place.Point(new(left + low * slant, pen.Y + low)), tint, new(uv.X, uv.Y)),
                new(place.Point(new(left + high * slant, pen.Y + high)), tint, new(uv.X, uv.Top)),
                new(place.Point(new(right + high * slant, pen.Y + high)), tint, new(uv.Right, uv.Top)),
                new(place.Point(new(right + low * slant, pen.Y + low)), tint, new(uv.Right, uv.Y)));
        }

        /// <summary>A colour of its own under the opacity of the whole text.</summary>
        private Color32 Tint(Color? color, bool isBehind)
        {
            if (color is not { } own) return ink.Tint;
            var opacity = ink.Tint.A / 255f;
            // What lies behind the letters would show through them while the text fades: it goes first and comes last.
            if (isBehind) opacity *= opacity * opacity;
            Color32 faded = own with { A = own.A * opacity };
            return faded.Premultiplied;
        }
    }
}
