using System.Security.Cryptography;
using System.Text;

namespace tallowkit;

/// <summary>The cipher of a server protocol. What fails reaches the caller.</summary>
public static class ServerProtocolEncryption
{
    /// <summary>24 characters of printable ASCII; none while the setting has no value.</summary>
    public static string? key => Settings.Get("serverProtocolKey");

    public static string EncryptString(string _value)
    {
        using var cipher = NewCipher();
        return Convert.ToBase64String(cipher.EncryptEcb(Encoding.UTF8.GetBytes(_value), PaddingMode.PKCS7));
    }

    public static string DecryptString(string _value)
    {
        using var cipher = NewCipher();
        return Encoding.UTF8.GetString(cipher.DecryptEcb(Convert.FromBase64String(_value), PaddingMode.PKCS7));
    }

    private static TripleDES NewCipher()
    {
        var cipher = TripleDES.Create();
        cipher.Key = Encoding.UTF8.GetBytes(key ?? throw new InvalidOperationException("There is no key for the server protocol."));
        return cipher;
    }
}
