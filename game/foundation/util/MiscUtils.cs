using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Velvet.Foundation;

/// <summary>Texts and lists for the home map.</summary>
public static partial class MiscUtils
{
    private static Vector2 resolution;

    static MiscUtils() => World.OnReset(() => resolution = default);

    /// <summary>The size of the canvas under the object "UI"; zero as long as there is none.</summary>
    public static Vector2 ScreenResolution()
    {
        if (resolution == Vector2.Zero && World.Find("UI")?.Transform is RectTransform canvas) resolution = canvas.Size;
        return resolution;
    }

    /// <summary>Puts characters in the place of their numbers, written as \U and eight hex digits; what is no character stays.</summary>
    public static string DecodeUTF16(string text) => CharacterNumber().Replace(text, static found =>
        int.TryParse(found.Groups["Value"].ValueSpan, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var number) && Rune.IsValid(number)
            ? new Rune(number).ToString()
            : found.Value);

    public static string GetArrayString<T>(T[] array) => string.Join(",", array);

    /// <summary>Splits a list, the larger part first; of two elements or fewer nothing is left.</summary>
    public static void SplitListByTow<T>(List<T>? orign, out List<T> front, out List<T> back)
    {
        (front, back) = ([], []);
        if (orign is not { Count: > 2 }) return;
        var size = orign.Count / 2 + 1;
        (front, back) = (orign[..size], orign[size..]);
    }

    [GeneratedRegex(@"\\U(?<Value>[a-zA-Z0-9]{8})")]
    private static partial Regex CharacterNumber();
}
