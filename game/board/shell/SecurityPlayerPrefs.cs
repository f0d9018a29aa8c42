/*
 * Keeps typed preferences under hashed names and with encrypted values. Each setter turns its
 * value into text and goes through SetSecurityValue, which appends a hash and encrypts both; each
 * getter goes through GetSecurityValue, which decrypts, checks the hash and hands back empty text
 * on failure, so that the getter falls back to its default. The key, vector and name salt come
 * from settings, are derived at first use and are then shared by all calls.
 */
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
    /// <summary>
    /// Reading cuts this many characters off the end, so it must equal the length of what MakeHash
    /// returns.
    /// </summary>
    private const int HashLength = 32;
    /// <summary>
    /// Another count derives other names and keys, and what was stored before would then read as
    /// absent.
    /// </summary>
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
            // One derivation of 48 bytes serves both: the first 32 become the key, the last 16 the
            // vector.
            var values = Derive("boardStoreValues", salt, KeyBytes + BlockBytes);
            return new(Convert.ToBase64String(names), values[..KeyBytes], values[KeyBytes..]);
        }

        private static byte[] Derive(string setting, byte[] salt, int length) =>
            Rfc2898DeriveBytes.Pbkdf2(Settings.Get(setting) ?? "", salt, Rounds, HashAlgorithmName.SHA1, length);
    }

    /// <summary>
    /// A stored empty text also gives the default, as it looks the same as an absent one.
    /// </summary>
    public static string GetString(string key, string defaultValue) => GetSecurityValue(key) is { Length: > 0 } text ? text : defaultValue;
    public static bool GetBool(string key, bool defaultValue) => bool.TryParse(GetSecurityValue(key), out var value) ? value : defaultValue;
    /// <summary>
    /// Text that does not parse or overflows gives the default: a stored 3000000000 does so here,
    /// but GetLong reads it.
    /// </summary>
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
    /// <summary>
    /// Written and parsed with the same culture, so 0.5 survives a change to a language with
    /// decimal commas.
    /// </summary>
    public static void SetFloat(string key, float value) => SetSecurityValue(key, value.ToString(CultureInfo.InvariantCulture));

    public static void DeleteKey(string key) => Preferences.Delete(NameOf(key));

    /// <summary>Deletes all preferences, open ones too.</summary>
    public static void DeleteAll() => Preferences.DeleteAll();

    public static void Save() => Preferences.Save();

    /// <summary>
    /// For "42" the encrypted text has 34 characters: two of value, then 32 of hash.
    /// </summary>
    public static void SetSecurityValue(string key, string value) => Preferences.SetText(NameOf(key), Encrypt(value + MakeHash(value)));

    /// <summary>Empty for what is absent or does not fit.</summary>
    public static string GetSecurityValue(string key)
    {
        var stored = Preferences.GetText(NameOf(key));
        if (stored == "") return "";
        try
        {
            // Broken Base64 or padding throws here and ends as a warning and empty text; what
            // decrypts by chance must still pass the hash.
            var text = Decrypt(stored);
            if (text.Length < HashLength) return "";
            var (value, hash) = (text[..^HashLength], text[^HashLength..]);
            return MakeHash(value) == hash ? value : "";
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            Log.Warning($"The stored \"{key}\" cannot be read: {error.Message}");
            return "";
        }
    }

    public static string MakeHash(string text) => JxSecurity.Md5Sum(text);

    public static string Encrypt(string text) => Convert.ToBase64String(Encrypt(Encoding.UTF8.GetBytes(text)));
    public static string Decrypt(string text) => Encoding.UTF8.GetString(Decrypt(Convert.FromBase64String(text)));

    public static byte[] Encrypt(byte[] bytes)
    {
        using var aes = NewCipher();
        return aes.EncryptCbc(bytes, Keys.Value.Vector);
    }

    public static byte[] Decrypt(byte[] bytes)
    {
        using var aes = NewCipher();
        return aes.DecryptCbc(bytes, Keys.Value.Vector);
    }

    private static Aes NewCipher()
    {
        var aes = Aes.Create();
        aes.Key = Keys.Value.Key;
        return aes;
    }

    /// <summary>
    /// Reading, writing and deleting must all name entries this way, or they would miss each
    /// other's.
    /// </summary>
    private static string NameOf(string key) => MakeHash(key + Keys.Value.NameSalt);
}
