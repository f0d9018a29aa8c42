using System.Security.Cryptography;
using System.Text;

namespace VekUtil;

/// <summary>
/// Seals texts for a server: only who has the password reads them, and a changed text is noticed. A sealed text is the encrypted bytes, the random first
/// block and the code that proves both ends have the same password. What was opened still comes from outside: whoever reads it has to check it.
/// </summary>
public static class VekCrypt
{
    public const int HMAC_SIZE = 32;

    public static string AESEncrypt256(string Input, string key, int ivSize)
    {
        var iv = new byte[ivSize];
        setRandIV(iv);
        var secret = new Rijndael256(getSha256Hash(key)).Encrypt(Encoding.UTF8.GetBytes(Input), iv);
        return Convert.ToBase64String([.. secret, .. iv, .. GenerateNewHMAC(key, secret)]);
    }

    /// <summary>The text, with the zeros that filled its last block; empty when the password is another one or the text was changed.</summary>
    public static string AESDecrypt256(string Input, string key, int ivSize)
    {
        if (ivSize != Rijndael256.BlockSize) throw new CryptographicException("The random first block has to be as long as the others.");
        var all = Convert.FromBase64String(Input);
        var length = all.Length - ivSize - HMAC_SIZE;
        if (length < 0) throw new CryptographicException("The sealed text is too short.");
        var secret = all[..length];
        return checkHmac(all[^HMAC_SIZE..], GenerateNewHMAC(key, secret))
            ? Encoding.UTF8.GetString(new Rijndael256(getSha256Hash(key)).Decrypt(secret, all.AsSpan(length, ivSize)))
            : "";
    }

    public static byte[] getSha256Hash(string pw) => SHA256.HashData(Encoding.UTF8.GetBytes(pw));

    public static byte[] GenerateNewHMAC(string pw, byte[] challenge) => HMACSHA256.HashData(getSha256Hash(pw), challenge);

    public static void setRandIV(byte[] arrIV) => RandomNumberGenerator.Fill(arrIV);

    /// <summary>Takes equally long whether they differ early or late.</summary>
    public static bool checkHmac(byte[] hmac, byte[] checkHmac) => CryptographicOperations.FixedTimeEquals(hmac, checkHmac);
}
