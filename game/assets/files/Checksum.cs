using System.Security.Cryptography;

namespace Velvet.Assets;

/// <summary>The last field of a saved record: of a file and its copy, the one that it fits is as it was written, to the last bit.</summary>
internal static class Checksum
{
    private const string Start = ",\"checksum\":\"";
    private const string End = "\"}";

    private static readonly int Length = Start.Length + 2 * SHA256.HashSizeInBytes + End.Length;

    public static string Of(byte[] content) => Convert.ToHexString(SHA256.HashData(content));

    /// <summary>A record in JSON, with the checksum of all that stands before it.</summary>
    public static string Add(string record) => $"{record[..^1]}{Start}{Of(record[..^1])}{End}";

    /// <summary>The record without its checksum; told whether it fits.</summary>
    public static (string Record, bool Fits) Take(string text)
    {
        if (text.Length <= Length || !text.AsSpan(text.Length - Length).StartsWith(Start)) return (text, false);
        var content = text[..^Length];
        return (content + "}", text.EndsWith(Of(content) + End, StringComparison.Ordinal));
    }

    private static string Of(string text) => Of(FileUtil.StringToByteArr(text));
}
