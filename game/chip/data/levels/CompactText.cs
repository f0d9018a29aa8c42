using System.Globalization;

namespace Velvet.ChipCore;

/// <summary>Reads the short texts of levels and boards. Weights and options are lenient, cells are not.</summary>
internal static class CompactText
{
    public static bool IsAbsent(string? text) => string.IsNullOrEmpty(text) || text == "NULL";

    /// <summary>A whole number; 0 for any other text.</summary>
    public static int Number(ReadOnlySpan<char> text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>The digit at a place; 0 for any other character.</summary>
    public static int Digit(string text, int index) => char.IsAsciiDigit(text[index]) ? text[index] - '0' : 0;

    /// <summary>A whole number; anything else stops the reading of the board.</summary>
    public static int StrictNumber(ReadOnlySpan<char> text, string token) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : throw Misread(token);

    public static FormatException Misread(string text) => new($"\"{text}\" cannot be read");

    /// <summary>Reads as many numbers as both have, from the first on.</summary>
    public static void Fill(int[] numbers, string text)
    {
        var parts = text.Split('/');
        for (var i = 0; i < Math.Min(numbers.Length, parts.Length); i++) numbers[i] = Number(parts[i]);
    }
}
