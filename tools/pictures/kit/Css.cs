/*
 * Reads a hex colour by the number of its digits, which tells short from long forms and whether
 * alpha is given; without it the colour is opaque. The first character is skipped unread.
 */
using System.Globalization;
using SkiaSharp;

namespace Velvet.Tools.Pictures.Kit;

/// <summary>Colours as the mock-ups write them.</summary>
public static class Css
{
    /// <summary>`#rgb`, `#rgba`, `#rrggbb` or `#rrggbbaa`.</summary>
    public static SKColor Color(string text)
    {
        var digits = text.AsSpan(1);
        var wide = digits.Length >= 6;
        // A single digit counts as doubled: 8 gives 17 * 8 = 136, which is 0x88.
        byte Channel(ReadOnlySpan<char> all, int index) => wide
            ? byte.Parse(all.Slice(index * 2, 2), NumberStyles.HexNumber)
            : (byte)(17 * byte.Parse(all.Slice(index, 1), NumberStyles.HexNumber));

        var hasAlpha = digits.Length is 4 or 8;
        return new SKColor(Channel(digits, 0), Channel(digits, 1), Channel(digits, 2), hasAlpha ? Channel(digits, 3) : (byte)255);
    }
}
