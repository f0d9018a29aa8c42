using System.Security.Cryptography;
using System.Text;

namespace tallowkit;

/// <summary>
/// Turns tables into the Base64 text that is stored of them, and back. Equal tables give equal texts.
/// What fails gives no value; callers then fall back to the packaged table.
/// </summary>
public static class DataEncryption
{
    /// <summary>32 characters of printable ASCII; none while the setting has no value.</summary>
    public static string? key => Settings.Get("tableKey");

    /// <summary>The encrypted text, empty when it cannot be made.</summary>
    public static string EncryptString(string? toEncrypt) =>
        toEncrypt != null && EncryptBytes(Encoding.UTF8.GetBytes(toEncrypt)) is { } bytes ? Convert.ToBase64String(bytes) : "";

    /// <summary>The plain text, empty for an empty one; none when it cannot be read. A file may end with a line end.</summary>
    public static string? DecryptString(string? toDecrypt)
    {
        toDecrypt = toDecrypt?.Trim();
        if (string.IsNullOrEmpty(toDecrypt)) return "";
        if (toDecrypt.Length % 4 != 0) return null;
        var bytes = new byte[toDecrypt.Length / 4 * 3];
        if (!Convert.TryFromBase64String(toDecrypt, bytes, out var length)) return null;
        return DecryptBytes(bytes[..length]) is { } plain ? Encoding.UTF8.GetString(plain) : null;
    }

    public static byte[]? EncryptBytes(byte[]? toEncryptArray) =>
        Run(toEncryptArray, static (aes, data) => aes.EncryptEcb(data, PaddingMode.PKCS7));

    public static byte[]? DecryptBytes(byte[]? toEncryptArray) =>
        Run(toEncryptArray, static (aes, data) => aes.DecryptEcb(data, PaddingMode.PKCS7));

    private static byte[]? Run(byte[]? data, Func<Aes, byte[], byte[]> work)
    {
        if (data is null || key is not { } text) return null;
        try
        {
            using var aes = Aes.Create();
            aes.Key = Encoding.UTF8.GetBytes(text);
            return work(aes, data);
        }
        catch (CryptographicException)
        {
            return null;
        }
    }
}
