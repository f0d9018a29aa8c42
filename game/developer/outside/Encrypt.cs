/*
 * Offers two separate ways to seal with AES in chained blocks. The byte methods take key and first
 * block from the settings, while the string methods derive both from the password, so nothing but
 * the password is needed to open a text again. Each call makes its own cipher and disposes of it.
 */
using System.Security.Cryptography;
using System.Text;

namespace VekUtil;

/// <summary>Seals bytes with the key of the settings, and texts with a password. Nothing in play uses it.</summary>
public static class Encrypt
{
    private const string KeySetting = "olderCipherKey", VectorSetting = "olderCipherVector";
    private const int KeySize = 32, BlockSize = 16;

    public static byte[] EncryptByteArray(byte[] bytes)
    {
        // An empty array is refused in the same way as null.
        if (bytes is not { Length: > 0 }) throw new ArgumentNullException(nameof(bytes), "Encrypt Target Array");
        using var aes = Of(KeySetting);
        return aes.EncryptCbc(bytes, BytesOf(VectorSetting));
    }

    /// <summary>As long as what was sealed: zeros follow the contents.</summary>
    public static byte[] DecryptByteArray(byte[] bytes)
    {
        if (bytes is not { Length: > 0 }) throw new ArgumentException("Decrypt Target Array", nameof(bytes));
        using var aes = Of(KeySetting);
        // The padding is already gone after decrypting, so the array is longer than the contents:
        // 20 bytes are sealed as 32 and come back as 20 followed by 12 zeros. Callers must know
        // the true length.
        var all = new byte[bytes.Length];
        aes.DecryptCbc(bytes, BytesOf(VectorSetting)).CopyTo(all, 0);
        return all;
    }

    public static string EncryptString(string text, string password)
    {
        var (aes, vector) = Of(password, password.Length);
        using (aes) return Convert.ToBase64String(aes.EncryptCbc(Encoding.Unicode.GetBytes(text), vector));
    }

    public static string DecryptString(string text, string password)
    {
        var (aes, vector) = Of(password, password.Length);
        using (aes) return Encoding.Unicode.GetString(aes.DecryptCbc(Convert.FromBase64String(text), vector));
    }

    /// <summary>
    /// The bytes of the setting are the key itself, so AES accepts 16, 24 or 32 of them. The caller
    /// has to dispose of the cipher.
    /// </summary>
    private static Aes Of(string setting)
    {
        var aes = Aes.Create();
        aes.Key = BytesOf(setting);
        return aes;
    }

    private static byte[] BytesOf(string setting) => Encoding.UTF8.GetBytes(Settings.Get(setting) ?? "");

    /// <summary>Texts that were sealed before open only with keys made in this way.</summary>
    private static (Aes Cipher, byte[] Vector) Of(string password, int length)
    {
#pragma warning disable CA5373, CS0618, SYSLIB0041
        // The salt is the password's length in digits, "3" for "abc". GetBytes goes on where it
        // stopped, so key and vector must be taken in this order and in these sizes.
        using var keys = new PasswordDeriveBytes(password, Encoding.ASCII.GetBytes(length.ToString(System.Globalization.CultureInfo.InvariantCulture)));
        var aes = Aes.Create();
        aes.Key = keys.GetBytes(KeySize);
        return (aes, keys.GetBytes(BlockSize));
#pragma warning restore CA5373, CS0618, SYSLIB0041
    }
}
