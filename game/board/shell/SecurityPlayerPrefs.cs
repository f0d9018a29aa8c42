using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using JxCore;

namespace Velvet.BoardCore;

/// <summary>
/// Preferences that cannot be read or changed by hand: names are hashed, values encrypted with a hash of their own. What does not fit reads as absent.
/// </summary>
public static class SecurityPlayerPrefs
{
    private const int HashLength = 32;
    private const int Rounds = 1000;
    private const int KeyBytes = 32;
    private const int BlockBytes = 16;

    private static readonly Lazy<Secrets> Keys = new(Secrets.Read);

    /// <summary>What all names and values are locked with.</summary>
    private sealed record Secrets(string NameSalt, byte[] Key, byte[] Vector)
    {
        public static Secrets Read()
        {
            var salt = Encoding.ASCII.GetBytes(Settings.Get("boardStoreSalt") ?? "");
            var names = Derive("boardStoreNames", salt, BlockBytes);
            var values = Derive("boardStoreValues", salt, KeyBytes + BlockBytes);
            return new(Convert.ToBase64String(names), values[..KeyBytes], values[KeyBytes..]);
        }

        private static byte[] Derive(string setting, byte[] salt, int length) =>
            Rfc2898DeriveBytes.Pbkdf2(Settings.Get(setting) ?? "", salt, Rounds, HashAlgorithmName.SHA1, length);
    }

    public static string GetString(string key, string defaultValue) => GetSecurityValue(key) is { Length: > 0 } text ? text : defaultValue;
    public static bool GetBool(string key, bool defaultValue) => bool.TryParse(GetSecurityValue(key), out var value) ? value : defaultValue;
    public static int GetInt(string key, int defaultValue) =>
        int.TryParse(GetSecurityValue(key), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;
    public static long GetLong(string key, long defaultValue) =>
        long.TryParse(GetSecurityValue(key), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;
    public static float GetFloat(string key, float defaultValue) =>
        float.TryParse(GetSecurityValue(key), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public static void SetString(string key, string value) => SetSecurityValue(key, value);
    public static void SetBool(string key, bool value) => SetSecurityValue(key, value.ToString());
    public static void SetInt(string key, int value) => SetSecurityValue(key, value.ToString(CultureInfo.InvariantCulture));
    public static void SetLong(string key, long value) => SetSecurityValue(key, value.ToString(CultureInfo.InvariantCulture));
    public static void SetFloat(string key, float value) => SetSecurityValue(key, value.ToString(CultureInfo.InvariantCulture));

    public static void DeleteKey(string key) => Preferences.Delete(NameOf(key));

    private static string NameOf(string key) => JxSecurity.Md5Sum(key + Keys.Value.NameSalt);

    private static void SetSecurityValue(string key, string value)
    {
        using var aes = Aes.Create();
        aes.Key = Keys.Value.Key;
        Preferences.SetText(
            NameOf(key), Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(value + JxSecurity.Md5Sum(value)), Keys.Value.Vector)));
    }

    private static string GetSecurityValue(string key)
    {
        var stored = Preferences.GetText(NameOf(key));
        if (stored == "") return "";
        try
        {
            using var aes = Aes.Create();
            aes.Key = Keys.Value.Key;
            var text = Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(stored), Keys.Value.Vector));
            if (text.Length < HashLength) return "";
            var (value, hash) = (text[..^HashLength], text[^HashLength..]);
            return JxSecurity.Md5Sum(value) == hash ? value : "";
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            Log.Warning($"The stored \"{key}\" cannot be read: {error.Message}");
            return "";
        }
    }
}
