using System.Runtime.InteropServices;
using System.Text;

namespace Velvet.Foundation;

/// <summary>
/// Corrected block TEA over bytes: little-endian words, the last of which holds the length of the plain bytes.
/// A key is cut or filled with zeros to 16 bytes. It hides content, it does not prove who wrote it.
/// </summary>
public static class JxXXTea
{
    private const uint Delta = 0x9E3779B9;
    private const int KeyLength = 16;

    public static byte[] Encrypt(string text, string key) => Encrypt(Encoding.UTF8.GetBytes(text), key);

    /// <summary>The encrypted bytes; nothing stays nothing.</summary>
    public static byte[] Encrypt(byte[] plain, string key)
    {
        if (plain.Length == 0) return [];
        var words = new uint[(plain.Length + 3) / 4 + 1];
        plain.CopyTo(MemoryMarshal.AsBytes(words.AsSpan()));
        words[^1] = (uint)plain.Length;
        Encrypt(words, KeyWords(key));
        return MemoryMarshal.AsBytes(words.AsSpan()).ToArray();
    }

    /// <summary>The plain bytes; none when the length inside does not fit, as with another key.</summary>
    public static byte[]? Decrypt(byte[] encrypted, string key)
    {
        if (encrypted.Length == 0) return [];
        if (encrypted.Length % 4 != 0 || encrypted.Length < 8) return null;
        var words = MemoryMarshal.Cast<byte, uint>(encrypted).ToArray();
        Decrypt(words, KeyWords(key));
        var room = (uint)encrypted.Length - 4;
        return words[^1] <= room && words[^1] + 3 >= room
            ? MemoryMarshal.AsBytes(words.AsSpan())[..(int)words[^1]].ToArray()
            : null;
    }

    public static string? DecryptToString(byte[] encrypted, string key) =>
        Decrypt(encrypted, key) is { } plain ? Encoding.UTF8.GetString(plain) : null;

    private static void Encrypt(uint[] words, uint[] key)
    {
        var (sum, before) = (0u, words[^1]);
        for (var round = Rounds(words); round > 0; round--)
        {
            sum += Delta;
            for (var i = 0; i < words.Length; i++)
            {
                before = words[i] += Mix(before, words[(i + 1) % words.Length], sum, key, i);
            }
        }
    }

    private static void Decrypt(uint[] words, uint[] key)
    {
        var (sum, after) = ((uint)Rounds(words) * Delta, words[0]);
        for (; sum != 0; sum -= Delta)
        {
            for (var i = words.Length - 1; i >= 0; i--)
            {
                after = words[i] -= Mix(words[(i + words.Length - 1) % words.Length], after, sum, key, i);
            }
        }
    }

    private static int Rounds(uint[] words) => 6 + 52 / words.Length;

    private static uint Mix(uint before, uint after, uint sum, uint[] key, int i) =>
        ((before >> 5 ^ after << 2) + (after >> 3 ^ before << 4)) ^ ((sum ^ after) + (key[i & 3 ^ (int)(sum >> 2) & 3] ^ before));

    private static uint[] KeyWords(string key)
    {
        var bytes = Encoding.UTF8.GetBytes(key);
        Array.Resize(ref bytes, KeyLength);
        return MemoryMarshal.Cast<byte, uint>(bytes).ToArray();
    }
}
