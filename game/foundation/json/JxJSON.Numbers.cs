using System.Globalization;

namespace Velvet.Foundation;

public static partial class JxJSON
{
    /// <summary>The largest double is written with 15 digits, which round it up and out of range.</summary>
    private const string LargestNumber = "1.79769313486232E+308";
    private const int LongestNumber = 32;

    /// <summary>The text of a double: 15 significant digits, halves rounded away from zero.</summary>
    internal static string NumberText(double number)
    {
        Span<char> text = stackalloc char[LongestNumber];
        return new string(text[..FormatNumber(number, text)]);
    }

    /// <summary>The text of a float: 7 significant digits, halves rounded away from zero.</summary>
    internal static string NumberText(float number) => number == 0 ? "0" : Nudge(number).ToString("G7", numberFormat);

    private static int FormatNumber(double number, Span<char> text)
    {
        // A number of at most four decimals, as nearly all are, is written as a whole one with a point in it.
        var digits = Math.Round(number * 10_000);
        if (Math.Abs(digits) < 1e14 && digits / 10_000 == number) return FormatDecimals((long)digits, text);

        (IsHalf(number) ? Nudge(number) : number).TryFormat(text, out var written, "G15", numberFormat);
        return written;
    }

    private static int FormatDecimals(long tenThousandths, Span<char> text)
    {
        var (whole, rest) = Math.DivRem(Math.Abs(tenThousandths), 10_000);
        var length = 0;
        if (tenThousandths < 0) text[length++] = '-';
        whole.TryFormat(text[length..], out var written, default, numberFormat);
        length += written;
        if (rest == 0) return length;
        text[length++] = '.';
        for (; rest > 0; rest = rest * 10 % 10_000) text[length++] = (char)('0' + rest / 1000);
        return length;
    }

    /// <summary>Formatting rounds an exact half to the even digit; a hair more takes it away from zero.</summary>
    private static double Nudge(double number) => Math.CopySign(Math.BitIncrement(Math.Abs(number)), number);

    /// <summary>Exactly sixteen digits of which the last is a 5: only a number of few binary places can be one.</summary>
    private static bool IsHalf(double number)
    {
        const double places = 1 << 22;
        if (Math.Floor(number * places) != number * places || !double.IsFinite(number)) return false;
        Span<char> exact = stackalloc char[LongestNumber];
        Math.Abs(number).TryFormat(exact, out _, "E20", numberFormat);
        return exact[16] == '5' && !exact[17..22].ContainsAnyExcept('0');
    }

    private static double ReadDouble(ReadOnlySpan<char> word)
    {
        var number = double.Parse(word, NumberStyles.Float, numberFormat);
        if (double.IsFinite(number) || !word.Contains('.')) return number;
        if (word.TrimStart('-') is LargestNumber) return number > 0 ? double.MaxValue : double.MinValue;
        throw new OverflowException($"Number out of range: {word}");
    }

    /// <summary>Only what the writer makes of a real number without a decimal point: 1E+15, NaN and the infinities.</summary>
    private static bool IsWrittenWithoutPoint(ReadOnlySpan<char> word)
    {
        if (word is "NaN" or "Infinity" or "-Infinity") return true;
        if (word.StartsWith('-')) word = word[1..];
        return word.Length >= 5 && char.IsAsciiDigit(word[0]) && word[1] == 'E' && word[2] is '+' or '-'
            && !word[3..].ContainsAnyExceptInRange('0', '9');
    }
}
