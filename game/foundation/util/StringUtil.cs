using System.Globalization;

namespace Velvet.Foundation;

/// <summary>Texts of numbers and times for labels.</summary>
public static class StringUtil
{
    private const int MostDigits = 10;

    static StringUtil() => World.OnReset(static () => Numbers = NumberFormatInfo.InvariantInfo);

    /// <summary>The signs with which the player's language writes numbers.</summary>
    public static NumberFormatInfo Numbers { get; set; } = NumberFormatInfo.InvariantInfo;

    /// <summary>The whole number that a text holds, or the default.</summary>
    public static int TryParseString(string? value, int def) =>
        int.TryParse(value, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : def;

    public static string FormatXNum(int num) => $"x{num}";

    /// <summary>The number in groups of three digits.</summary>
    public static string FormatNum(int num) => FormatNum(num, MostDigits);

    /// <summary>The number in groups of three digits; with more digits than the limit, the largest that fits and "+".</summary>
    public static string FormatNum(int num, int figureLimit)
    {
        if (num < 0 || figureLimit < 1) return $"{num}";
        if (figureLimit >= MostDigits) return num.ToString("N0", Numbers);
        var tooLarge = (int)Math.Pow(10, figureLimit);
        return num < tooLarge ? num.ToString("N0", Numbers) : $"{tooLarge - 1}+";
    }

    /// <summary>The text, cut to a length with "..." at its end.</summary>
    public static string FormatString(string value, int figureLimit) =>
        value.Length <= figureLimit ? value : figureLimit < 4 ? "..." : value[..(figureLimit - 3)] + "...";

    public static string ProgressString(float progress) => $"{(int)(progress * 100)}%";

    /// <summary>"mm:ss", or "hh:mm:ss" from an hour on.</summary>
    public static string FormatTime(int time)
    {
        var minutesAndSeconds = $"{time / 60 % 60:00}:{time % 60:00}";
        return time < 3600 ? minutesAndSeconds : $"{time / 3600:00}:{minutesAndSeconds}";
    }

    /// <summary>The JSON value of a text that may be damaged: none when it cannot be read.</summary>
    public static JxJSONObject? DeserializeFromStringToJxJson(string? value)
    {
        try
        {
            return JxJSON.Deserialize(value, omitError: true);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            return null;
        }
    }

    /// <summary>One of the values by chance, none of an empty list.</summary>
    public static T? GetRandomValue<T>(T[]? values) => values is { Length: > 0 } ? values[RandomSource.Range(0, values.Length)] : default;
}
