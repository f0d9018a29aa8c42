using System.Globalization;

namespace VelvetEngine;

/// <summary>Which parts of a text run from right to left.</summary>
public static class TextDirection
{
    private enum Kind : byte { Neutral, Left, Right, Digit }

    /// <summary>Whether a text holds letters that are written from right to left.</summary>
    public static bool HasRightToLeft(ReadOnlySpan<char> text)
    {
        foreach (var letter in text) if (KindOf(letter) == Kind.Right) return true;
        return false;
    }

    /// <summary>
    /// Writes the depth of each character: even ones run to the right, odd ones to the left.
    /// The first letter decides for the whole paragraph; signs and gaps go with the letters on both sides of them.
    /// </summary>
    internal static void FindLevels(ReadOnlySpan<char> paragraph, List<byte> levels)
    {
        var isRight = StartsRight(paragraph);
        var (outer, start) = (isRight ? (byte)1 : (byte)0, levels.Count);
        var before = isRight ? Kind.Right : Kind.Left;
        var waiting = 0;
        foreach (var letter in paragraph)
        {
            var kind = KindOf(letter);
            if (kind == Kind.Neutral)
            {
                levels.Add(outer);
                waiting++;
                continue;
            }
            if (kind == Kind.Digit && before == Kind.Left) kind = Kind.Left;
            var level = kind switch
            {
                Kind.Left => isRight ? (byte)2 : (byte)0,
                Kind.Digit => (byte)2,
                _ => (byte)1,
            };
            var side = kind == Kind.Left ? Kind.Left : Kind.Right;
            if (side == before)
                for (var i = levels.Count - waiting; i < levels.Count; i++) levels[i] = side == Kind.Right ? (byte)1 : level;
            levels.Add(level);
            (before, waiting) = (side, 0);
        }
        JoinNumbers(paragraph, levels, start);
    }

    /// <summary>The paragraph as a whole is read from the right.</summary>
    internal static bool StartsRight(ReadOnlySpan<char> paragraph)
    {
        foreach (var letter in paragraph)
            if (KindOf(letter) is Kind.Left or Kind.Right) return KindOf(letter) == Kind.Right;
        return false;
    }

    /// <summary>Keeps "1,250", "3:05", "+5" and "$2.99" in one piece.</summary>
    private static void JoinNumbers(ReadOnlySpan<char> paragraph, List<byte> levels, int start)
    {
        for (var i = 0; i < paragraph.Length - 1; i++)
        {
            if (!char.IsDigit(paragraph[i + 1])) continue;
            var isInside = i > 0 && char.IsDigit(paragraph[i - 1]);
            if (isInside
                ? paragraph[i] is ',' or '.' or ':' or '/'
                : paragraph[i] is '+' or '-' || char.GetUnicodeCategory(paragraph[i]) is UnicodeCategory.CurrencySymbol)
                levels[start + i] = levels[start + i + 1];
        }
    }

    private static Kind KindOf(char letter)
    {
        if (letter is >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC')
            return char.GetUnicodeCategory(letter) is UnicodeCategory.DecimalDigitNumber ? Kind.Digit : Kind.Right;
        if (char.IsDigit(letter)) return Kind.Digit;
        return char.IsLetter(letter) || char.IsSurrogate(letter) ? Kind.Left : Kind.Neutral;
    }
}
