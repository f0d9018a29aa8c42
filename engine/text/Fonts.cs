using System.Text;

namespace VelvetEngine;

/// <summary>The game's typefaces, and who helps out when one of them lacks a character.</summary>
public static class Fonts
{
    private static readonly string[] Fallbacks =
    [
        "Nunito-ExtraBold",
        "MPlusRounded-Bold",
        "NotoSansSC-Bold",
        "NotoSansTC-Bold",
        "NotoSansKR-Bold",
        "NotoSansArabic-Bold",
    ];

    /// <summary>The closest relative of a font: asked first for what it lacks.</summary>
    private static readonly Dictionary<string, string> Relatives = new() { ["LilitaOne"] = "Nunito-Black", ["Fredoka-SemiBold"] = "Nunito-ExtraBold" };

    /// <summary>Languages that share characters and write them differently.</summary>
    private static readonly Dictionary<string, string> OfLanguage = new()
    {
        ["ja"] = "MPlusRounded-Bold",
        ["zh"] = "NotoSansSC-Bold",
        ["zh-Hant"] = "NotoSansTC-Bold",
        ["ko"] = "NotoSansKR-Bold",
    };

    private static string language = "en";

    static Fonts() => World.OnReset(() => Language = "en");

    /// <summary>For titles and numbers.</summary>
    public static Font? Title => Find("LilitaOne");

    /// <summary>For words.</summary>
    public static Font? Text => Find("Fredoka-SemiBold");

    /// <summary>The code of the game's language ("en", "ja", ...). Texts that are shown are laid out anew when it changes.</summary>
    public static string Language
    {
        get => language;
        set
        {
            if (language == value) return;
            language = value;
            Version++;
        }
    }

    /// <summary>Counts changes after which texts look different.</summary>
    internal static int Version { get; private set; }

    /// <summary>A font by its file's name; when it is missing a line in the log and another one, so that texts stay readable.</summary>
    public static Font? Find(string name) =>
        Resources.Load<Font>(name) ?? Fallbacks.Select(Resources.Load<Font>).FirstOrDefault(static font => font is not null);

    /// <summary>The first character of a text that none of the fonts can draw; an empty one when all can be drawn.</summary>
    public static string FindUnknown(string text)
    {
        foreach (var rune in text.EnumerateRunes())
        {
            var letter = rune.ToString();
            if (!Rune.IsWhiteSpace(rune) && For(letter, Text!).Font.CountKnown(letter) == 0) return letter;
        }
        return "";
    }

    /// <summary>Who draws a text, so that its words look alike: the closest relative of a font when that lacks a letter somewhere.</summary>
    internal static Font ForAll(ReadOnlySpan<char> text, Font wanted)
    {
        if (Ascii.IsValid(text) || wanted.CountKnown(text) == text.Length || Relatives.GetValueOrDefault(wanted.Name) is not { } name) return wanted;
        return Resources.Load<Font>(name) is { } relative && relative.CountKnown(text) == text.Length ? relative : wanted;
    }

    /// <summary>Who draws the beginning of a word, and how many of its characters: one font for the whole word if there is any.</summary>
    internal static (Font Font, int Length) For(ReadOnlySpan<char> word, Font wanted)
    {
        var best = (Font: wanted, Length: wanted.CountKnown(word));
        Try(Relatives.GetValueOrDefault(wanted.Name), word, ref best);
        Try(OfLanguage.GetValueOrDefault(language), word, ref best);
        foreach (var name in Fallbacks) Try(name, word, ref best);
        if (best.Length > 0) return best;
        Rune.DecodeFromUtf16(word, out _, out var unknown);
        return (wanted, unknown);
    }

    private static void Try(string? name, ReadOnlySpan<char> word, ref (Font Font, int Length) best)
    {
        if (best.Length == word.Length || name is null || Resources.Load<Font>(name) is not { } font) return;
        var length = font.CountKnown(word);
        if (length > best.Length) best = (font, length);
    }
}
