using System.Globalization;
using HarfBuzzSharp;

namespace VelvetEngine;

/// <summary>A glyph with its advance, for a font size of 1. The place counts from the pen, y up; the letter is its place in the text.</summary>
internal readonly record struct ShapedGlyph(Font Font, uint Id, float Advance, Vector2 Offset, int Letter);

internal enum PieceKind : byte { Word, Space, LineEnd }

/// <summary>
/// Glyphs that stay together: a word, a gap, or the part of a word that has its own font or direction; such a part holds on to the one before it.
/// </summary>
internal readonly record struct Piece(PieceKind Kind, int Letter, int FirstGlyph, int GlyphCount, float Width, byte Level, bool HoldsOn);

/// <summary>A text as glyphs, not yet broken into lines. All measures are for a font size of 1, so that they hold for every size.</summary>
internal sealed class ShapedText
{
    // Signs that no line begins with, and those that none ends with.
    private const string Closing = "、。，．・！？；：）」』】〉》〕］｝ーぁぃぅぇぉっゃゅょァィゥェォッャュョ…";
    private const string Opening = "（「『【〈《〔［｛";

    private static readonly HarfBuzzSharp.Buffer Buffer = new();

    private readonly TextBuffer text = new();
    private readonly List<byte> levels = [];
    private Font font = null!;

    public List<ShapedGlyph> Glyphs { get; } = [];
    public List<Piece> Pieces { get; } = [];

    /// <summary>Places from which on another colour holds.</summary>
    public List<(int Start, Color32? Color)> Colors { get; } = [];

    /// <summary>The text without its tags.</summary>
    public ReadOnlySpan<char> Text => text.Span;

    public void Shape(ReadOnlySpan<char> source, bool isRich, Font font)
    {
        text.Clear();
        levels.Clear();
        Glyphs.Clear();
        Pieces.Clear();
        Colors.Clear();
        if (isRich) RichText.Read(source, text, Colors);
        else text.Append(source);
        this.font = Fonts.ForAll(text.Span, font);
        FindLevels();
        for (var at = 0; at < text.Length;) at = AddPiece(at);
    }

    private void FindLevels()
    {
        if (!TextDirection.HasRightToLeft(text.Span)) return;
        for (var start = 0; start < text.Length;)
        {
            var length = text.Span[start..].IndexOf('\n') + 1;
            if (length == 0) length = text.Length - start;
            TextDirection.FindLevels(text.Span.Slice(start, length), levels);
            start += length;
        }
    }

    private byte LevelAt(int letter) => levels.Count == 0 ? (byte)0 : levels[letter];

    /// <summary>Adds the word or gap that begins at a letter and tells where the next one begins.</summary>
    private int AddPiece(int start)
    {
        var first = text.Span[start];
        if (first == '\n')
        {
            Pieces.Add(new(PieceKind.LineEnd, start, Glyphs.Count, 0, 0, 0, false));
            return start + 1;
        }
        var kind = IsGap(first) ? PieceKind.Space : PieceKind.Word;
        var end = kind == PieceKind.Space ? EndOfGap(start) : EndOfWord(start);
        for (var at = start; at < end;)
        {
            var length = SameLevel(at, end);
            (var drawer, length) = kind == PieceKind.Space ? (font, length) : Fonts.For(text.Span.Slice(at, length), font);
            AddGlyphs(drawer, kind, at, length, holdsOn: at > start);
            at += length;
        }
        return end;
    }

    private void AddGlyphs(Font drawer, PieceKind kind, int start, int length, bool holdsOn)
    {
        var level = LevelAt(start);
        Buffer.ClearContents();
        Buffer.AddUtf16(text.Span, start, length);
        Buffer.Direction = level % 2 == 1 ? Direction.RightToLeft : Direction.LeftToRight;
        Buffer.GuessSegmentProperties();
        drawer.Shaper.Shape(Buffer);

        var (first, width) = (Glyphs.Count, 0f);
        var infos = Buffer.GetGlyphInfoSpan();
        var places = Buffer.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            var advance = places[i].XAdvance * drawer.PerUnit;
            width += advance;
            Glyphs.Add(new(drawer, infos[i].Codepoint, advance, new Vector2(places[i].XOffset, places[i].YOffset) * drawer.PerUnit, (int)infos[i].Cluster));
        }
        Pieces.Add(new(kind, start, first, infos.Length, width, level, holdsOn));
    }

    private int SameLevel(int start, int end)
    {
        var at = start + 1;
        while (at < end && LevelAt(at) == LevelAt(start)) at++;
        return at - start;
    }

    private int EndOfGap(int start)
    {
        var at = start + 1;
        while (at < text.Length && IsGap(text.Span[at])) at++;
        return at;
    }

    private int EndOfWord(int start)
    {
        var at = start + 1;
        while (at < text.Length && !IsGap(text.Span[at]) && text.Span[at] != '\n' && !CanBreak(at)) at++;
        return at;
    }

    /// <summary>
    /// Whether a line may end before a sign that no gap parts from the one before it: anywhere among Chinese ones, between Japanese phrases, and after a
    /// hyphen.
    /// </summary>
    private bool CanBreak(int at)
    {
        var (before, after) = (text.Span[at - 1], text.Span[at]);
        if (before == '-') return char.IsLetter(after);
        if (!IsIdeograph(before) && !IsIdeograph(after) || Closing.Contains(after) || Opening.Contains(before)) return false;
        return Fonts.Language != "ja" || JapanesePhrases.EndBefore(text.Span, at);
    }

    private static bool IsIdeograph(char letter) => letter is >= '\u2E80' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF';

    private static bool IsGap(char letter) =>
        letter != '\n' && letter != '\u00A0' && (char.IsWhiteSpace(letter) || char.GetUnicodeCategory(letter) == UnicodeCategory.Control);
}
