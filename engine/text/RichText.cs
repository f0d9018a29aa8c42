using System.Globalization;

namespace VelvetEngine;

/// <summary>Takes colour tags out of a text: &lt;color=#rrggbb&gt;, &lt;color=#rrggbbaa&gt; or &lt;color=yellow&gt; up to &lt;/color&gt;.</summary>
internal static class RichText
{
    private const string Open = "<color=";
    private const string Close = "</color>";

    private static readonly Dictionary<string, Color32> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["aqua"] = new(0, 255, 255),
        ["black"] = new(0, 0, 0),
        ["blue"] = new(0, 0, 255),
        ["brown"] = new(165, 42, 42),
        ["cyan"] = new(0, 255, 255),
        ["darkblue"] = new(0, 0, 160),
        ["fuchsia"] = new(255, 0, 255),
        ["green"] = new(0, 128, 0),
        ["grey"] = new(128, 128, 128),
        ["lightblue"] = new(173, 216, 230),
        ["lime"] = new(0, 255, 0),
        ["magenta"] = new(255, 0, 255),
        ["maroon"] = new(128, 0, 0),
        ["navy"] = new(0, 0, 128),
        ["olive"] = new(128, 128, 0),
        ["orange"] = new(255, 165, 0),
        ["purple"] = new(128, 0, 128),
        ["red"] = new(255, 0, 0),
        ["silver"] = new(192, 192, 192),
        ["teal"] = new(0, 128, 128),
        ["white"] = new(255, 255, 255),
        ["yellow"] = new(255, 255, 0),
    };

    private static readonly Dictionary<string, Color32>.AlternateLookup<ReadOnlySpan<char>> ByName = Names.GetAlternateLookup<ReadOnlySpan<char>>();
    private static readonly Stack<Color32?> Opened = new();

    /// <summary>Appends what is shown of a text, and the places from which on another colour holds; none is the text's own.</summary>
    public static void Read(ReadOnlySpan<char> text, TextBuffer shown, List<(int Start, Color32? Color)> colors)
    {
        Opened.Clear();
        while (!text.IsEmpty)
        {
            var tag = text.IndexOf('<');
            if (tag < 0) tag = text.Length;
            shown.Append(text[..tag]);
            text = text[tag..];
            if (text.IsEmpty || IsHalfTyped(text)) return;
            text = text[ReadTag(text, shown, colors)..];
        }
    }

    /// <summary>Follows the tag at the beginning of a text and tells its length. What is no tag is shown.</summary>
    private static int ReadTag(ReadOnlySpan<char> text, TextBuffer shown, List<(int Start, Color32? Color)> colors)
    {
        if (text.StartsWith(Close))
        {
            if (Opened.Count > 0) Opened.Pop();
            colors.Add((shown.Length, Opened.Count > 0 ? Opened.Peek() : null));
            return Close.Length;
        }
        if (text.StartsWith(Open) && TryColor(text[Open.Length..text.IndexOf('>')], out var color))
        {
            Opened.Push(color);
            colors.Add((shown.Length, color));
            return text.IndexOf('>') + 1;
        }
        shown.Append(text[..1]);
        return 1;
    }

    /// <summary>Typing effects show a text letter by letter; a tag that has only begun is not to be seen.</summary>
    private static bool IsHalfTyped(ReadOnlySpan<char> text)
    {
        if (text.StartsWith(Open)) return !text.Contains('>');
        return Open.AsSpan().StartsWith(text) || Close.AsSpan().StartsWith(text) && text.Length < Close.Length;
    }

    private static bool TryColor(ReadOnlySpan<char> text, out Color32 color)
    {
        text = text.Trim('"');
        if (ByName.TryGetValue(text, out color)) return true;
        if (text.Length is not (7 or 9) || text[0] != '#') return false;
        if (!uint.TryParse(text[1..], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var value)) return false;
        if (text.Length == 7) value = value << 8 | 0xFF;
        color = new((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value);
        return true;
    }
}
