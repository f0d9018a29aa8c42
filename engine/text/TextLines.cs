namespace VelvetEngine;

/// <summary>A line of a text: glyphs in the order in which they are seen, and how wide they are for a font size of 1.</summary>
internal readonly record struct TextLine(int FirstGlyph, int GlyphCount, float Width, int FirstLetter);

/// <summary>A glyph in its line.</summary>
internal readonly record struct PlacedGlyph(Font Font, uint Id, Vector2 Place, Color32? Color, int Letter);

/// <summary>Breaks a text into lines. All measures are for a font size of 1.</summary>
internal sealed class TextLines
{
    private readonly List<Piece> line = [];

    public List<TextLine> Lines { get; } = [];
    public List<PlacedGlyph> Glyphs { get; } = [];

    /// <summary>The width of the widest line.</summary>
    public float Width { get; private set; }

    /// <summary>A word was wider than a line and goes on in the next one.</summary>
    public bool HasSplitWords { get; private set; }

    /// <summary>Lays a text out in a width; infinity keeps all lines as they were written.</summary>
    public void Break(ShapedText text, float width)
    {
        Lines.Clear();
        Glyphs.Clear();
        line.Clear();
        (Width, HasSplitWords) = (0, false);
        var (used, gap) = (0f, 0f);
        for (var i = 0; i < text.Pieces.Count;)
        {
            var piece = text.Pieces[i];
            var length = WordLength(text.Pieces, i, out var wide);
            i += length;
            if (piece.Kind == PieceKind.LineEnd)
            {
                End(text, piece.Letter);
                (used, gap) = (0, 0);
                continue;
            }
            if (piece.Kind == PieceKind.Space)
            {
                gap += wide;
                line.Add(piece);
                continue;
            }
            if (used > 0 && used + gap + wide > width + 0.001f)
            {
                DropGap();
                End(text, piece.Letter);
                (used, gap) = (0, 0);
            }
            if (wide > width && length == 1 && piece.Level == 0) wide = Split(text, ref piece, width);
            line.Add(piece);
            for (var part = 1; part < length; part++) line.Add(text.Pieces[i - length + part]);
            used += gap + wide;
            gap = 0;
        }
        End(text, text.Text.Length);
    }

    /// <summary>How many pieces hold together from one on, and how wide they are.</summary>
    private static int WordLength(List<Piece> pieces, int first, out float width)
    {
        width = pieces[first].Width;
        var length = 1;
        for (; first + length < pieces.Count && pieces[first + length].HoldsOn; length++) width += pieces[first + length].Width;
        return length;
    }

    /// <summary>Fills lines with the letters of a word that is wider than a line; what is left goes on as a word.</summary>
    private float Split(ShapedText text, ref Piece word, float width)
    {
        var (first, used) = (word.FirstGlyph, 0f);
        var end = word.FirstGlyph + word.GlyphCount;
        for (var i = first; i < end; i++)
        {
            var advance = text.Glyphs[i].Advance;
            if (i > first && used + advance > width)
            {
                line.Add(word with { FirstGlyph = first, GlyphCount = i - first, Width = used });
                End(text, word.Letter);
                HasSplitWords = true;
                (first, used) = (i, 0);
            }
            used += advance;
        }
        word = word with { FirstGlyph = first, GlyphCount = end - first, Width = used };
        return used;
    }

    /// <summary>The gap at which a line is broken is not seen.</summary>
    private void DropGap()
    {
        while (line.Count > 0 && line[^1].Kind == PieceKind.Space) line.RemoveAt(line.Count - 1);
    }

    /// <summary>Closes a line; one without a glyph begins with the letter that ended it.</summary>
    private void End(ShapedText text, int endedBy)
    {
        Order();
        var (first, pen) = (Glyphs.Count, 0f);
        var letter = int.MaxValue;
        foreach (var piece in line)
        {
            for (var i = piece.FirstGlyph; i < piece.FirstGlyph + piece.GlyphCount; i++)
            {
                var glyph = text.Glyphs[i];
                Glyphs.Add(new(glyph.Font, glyph.Id, new Vector2(pen, 0) + glyph.Offset, ColorAt(text.Colors, glyph.Letter), glyph.Letter));
                pen += glyph.Advance;
                letter = Math.Min(letter, glyph.Letter);
            }
        }
        Lines.Add(new(first, Glyphs.Count - first, pen, letter == int.MaxValue ? endedBy : letter));
        Width = MathF.Max(Width, pen);
        line.Clear();
    }

    /// <summary>Brings the pieces of a line from the order of reading into that of seeing.</summary>
    private void Order()
    {
        var deepest = 0;
        foreach (var piece in line) deepest = Math.Max(deepest, piece.Level);
        for (var level = deepest; level > 0; level--)
        {
            for (var i = 0; i < line.Count; i++)
            {
                var start = i;
                while (i < line.Count && line[i].Level >= level) i++;
                if (i > start) line.Reverse(start, i - start);
            }
        }
    }

    private static Color32? ColorAt(List<(int Start, Color32? Color)> colors, int letter)
    {
        for (var i = colors.Count - 1; i >= 0; i--) if (colors[i].Start <= letter) return colors[i].Color;
        return null;
    }
}
