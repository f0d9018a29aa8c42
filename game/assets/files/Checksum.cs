using System.Globalization;
using System.Security.Cryptography;
using System.Text.RegularExpressions;

namespace Velvet.Assets;

/// <summary>
/// The end of a saved record, by which a file is known to be as it was written, to the last bit: of a file and its copy, the sound one is read.
/// </summary>
internal static class Checksum
{
    private const string Start = ",\"checksum\":\"";
    private const string End = "\"}";

    private static readonly int Length = Start.Length + 2 * SHA256.HashSizeInBytes + End.Length;
    private static readonly Regex SaveNumber = new(",\"save\":(\\d+)$", RegexOptions.RightToLeft);

    public static string Of(byte[] content) => Convert.ToHexString(SHA256.HashData(content));

    /// <summary>A record in JSON with the number of its save, if there is one, and the checksum of all that stands before it.</summary>
    public static string Add(string record, long save = 0)
    {
        var content = record[..^1] + (save > 0 ? FormattableString.Invariant($",\"save\":{save}") : "");
        return $"{content}{Start}{Of(content)}{End}";
    }

    /// <param name="text">A whole file.</param>
    /// <param name="isWhole">Older games wrote no checksum. Then all of the record has to make sense.</param>
    public static SavedText Take(string text, Func<string, bool> isWhole)
    {
        if (text.Length <= Length || !text.AsSpan(text.Length - Length).StartsWith(Start)) return new(text, IsSound: isWhole(text));
        var content = text[..^Length];
        var isSound = text.EndsWith(Of(content) + End, StringComparison.Ordinal);
        var save = SaveNumber.Match(content);
        var record = save.Success ? content[..save.Index] : content;
        return new(record + "}", long.TryParse(save.Groups[1].ValueSpan, CultureInfo.InvariantCulture, out var number) ? number : 0, isSound);
    }

    private static string Of(string text) => Of(FileUtil.StringToByteArr(text));
}
