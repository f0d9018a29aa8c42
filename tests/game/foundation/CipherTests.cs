/*
 * Pins down the ciphers and digests by fixed outputs, round trips and broken input. The ciphers
 * report a failed decryption differently: JxXXTea and DataEncryption answer null,
 * ServerProtocolEncryption throws, and VekCrypt answers an empty string or throws, depending on
 * the damage. DataEncryption and ServerProtocolEncryption take their key from Settings, which must
 * be set before the call, while the others are handed theirs.
 */
using System.IO;
using System.Security.Cryptography;
using JxCore;
using tallowkit;
using VekUtil;

namespace Velvet.Tests.Foundation;

public sealed class CipherTests : GameTest
{
    private const string Key = "Zr8mKp4tLe";

    public CipherTests()
    {
        // xUnit builds a new instance for each test, so the key is back even after the test that
        // sets it to null.
        Settings.Set("tableKey", "0123456789abcdef0123456789abcdef");
    }

    [Theory]
    [InlineData("a", "89580ACD434FFC3C")]
    [InlineData("""{"coins":25,"name":"Zoë"}""", "A14024DB372C3286B5E88A2BDBF92EDAF974F568AB6CDC5FB5BB8F3810FF0BAF")]
    [InlineData("", "")]
    public void SavesHaveFixedBytes(string text, string hex)
    {
        // The bytes are compared as well as the round trip, which alone would still pass if both
        // directions changed together and old saves became unreadable.
        Assert.Equal(hex, Convert.ToHexString(JxXXTea.Encrypt(text, Key)));
        Assert.Equal(text, JxXXTea.DecryptToString(Convert.FromHexString(hex), Key));
    }

    [Fact]
    public void DamagedSavesAreNoText()
    {
        var save = JxXXTea.Encrypt(new string('x', 1001), Key);
        Assert.Null(JxXXTea.DecryptToString(save, "other"));
        // Four bytes less still leaves whole 32-bit words, the unit of XXTEA; one byte less
        // doesn't, and four bytes in total are a single word.
        Assert.Null(JxXXTea.DecryptToString(save[..^4], Key));
        Assert.Null(JxXXTea.DecryptToString(save[..^1], Key));
        Assert.Null(JxXXTea.DecryptToString(save[..4], Key));
    }

    [Fact]
    public void TablesGoThereAndBack()
    {
        // The text is exactly 16 bytes long and the result decodes to 32, so a full block is
        // followed by a whole block of padding.
        Assert.Equal("SXVAuF4A/DnT3Dg7PQy0SIqjYkH96N8FTcMlxsaVuJ4=", DataEncryption.EncryptString("ab{\"a\":1}abcdefg"));
        foreach (var text in new[] { "", "a", "0123456789abcde", "é♥" })
        {
            // The added line break must be ignored when the Base64 is decoded.
            Assert.Equal(text, DataEncryption.DecryptString(DataEncryption.EncryptString(text) + "\n"));
        }
        Assert.Equal("", DataEncryption.DecryptString(null));
        // The first two aren't valid Base64, by length and by character; "abcd" is valid but
        // decodes to 3 bytes, less than a block.
        Assert.Null(DataEncryption.DecryptString("abc"));
        Assert.Null(DataEncryption.DecryptString("ab!d"));
        Assert.Null(DataEncryption.DecryptString("abcd"));
        Assert.Null(DataEncryption.DecryptString(Convert.ToBase64String(new byte[16])));
        Assert.Equal("", DataEncryption.EncryptString(null));
        Assert.Null(DataEncryption.DecryptBytes(null));
    }

    [Fact]
    public void WithoutAKeyACipherIsOffAndSaysSoOnce()
    {
        var errors = 0;
        void Listen(string text, string stack, LogKind kind) => errors++;
        Settings.Set("tableKey", null);
        Log.Written += Listen;
        Assert.Equal("", DataEncryption.EncryptString("text"));
        Assert.Null(DataEncryption.DecryptString("SXVAuF4A/DnT3Dg7PQy0SIqjYkH96N8FTcMlxsaVuJ4="));
        Log.Written -= Listen;
        // Two calls ran without a key, yet one message was logged.
        Assert.Equal(1, errors);
    }

    [Fact]
    public void TheServerCipherRaisesWhatFails()
    {
        Settings.Set("serverProtocolKey", "0123456789abcdefghijklmn");
        var text = ServerProtocolEncryption.EncryptString("é and more");
        Assert.Equal("é and more", ServerProtocolEncryption.DecryptString(text));
        Assert.Throws<FormatException>(() => ServerProtocolEncryption.DecryptString("!"));
        // Four Base64 characters decode to 3 bytes, so decoding succeeds and the cipher itself
        // rejects the broken block.
        Assert.Throws<CryptographicException>(() => ServerProtocolEncryption.DecryptString(text[..4]));
    }

    [Fact]
    public void DigestsDifferInCase()
    {
        var file = Path.GetTempFileName();
        // WriteAllText writes UTF-8 without a byte order mark, so the file holds the same bytes as
        // the text and the digests differ in letter case alone.
        File.WriteAllText(file, "é");
        Assert.Equal("66ddcd97cfdeabb2f6fb8a999b4bc76f", JxSecurity.Md5Sum("é"));
        Assert.Equal("66DDCD97CFDEABB2F6FB8A999B4BC76F", JxSecurity.Md5File(file));
        File.Delete(file);
        Assert.Throws<FileNotFoundException>(() => JxSecurity.Md5File(file));
    }

    [Fact]
    public void TheWideCipherIsThePublishedOne()
    {
        const string Pi = "3243F6A8885A308D313198A2E03707344A4093822299F31D0082EFA98EC4E6C8";
        var cipher = new Rijndael256(Convert.FromHexString("2B7E151628AED2A6ABF7158809CF4F3C762E7160F38B4DA56A784D9045190CFE"));
        var secret = cipher.Encrypt(Convert.FromHexString(Pi), new byte[32]);
        Assert.Equal("A491EF3419722A78A69CEAEA62D43E4C065614AB4C02E1DB4C2922323B6C9F84", Convert.ToHexString(secret));
        Assert.Equal(Pi, Convert.ToHexString(cipher.Decrypt(secret, new byte[32])));
    }

    /// <summary>
    /// Texts are filled up with zeros to blocks of 32 bytes, and 64 bytes are added. "hello" takes
    /// 5 + 27 = 32 bytes, with the 64 that makes 96, or 128 Base64 characters. The third text has
    /// 31 characters but 32 bytes, because of the ë, and needs no zeros.
    /// </summary>
    [Theory]
    [InlineData("", 88, 0)]
    [InlineData("hello", 128, 27)]
    [InlineData("Zoë writes thirty-two bytes now", 128, 0)]
    [InlineData("Longer than one block, so that the second leans on the first.", 172, 3)]
    public void SealedTextsOpenWithTheirPasswordAlone(string text, int length, int zeros)
    {
        var message = VekCrypt.AESEncrypt256(text, "ribbon", 32);
        Assert.Equal(length, message.Length);
        Assert.NotEqual(message, VekCrypt.AESEncrypt256(text, "ribbon", 32));
        // The filling isn't removed on opening, so a caller gets the zeros at the end of the text.
        Assert.Equal(text + new string('\0', zeros), VekCrypt.AESDecrypt256(message, "ribbon", 32));
        Assert.Equal("", VekCrypt.AESDecrypt256(message, "lace", 32));
        var bytes = Convert.FromBase64String(message);
        bytes[^1] ^= 1;
        Assert.Equal("", VekCrypt.AESDecrypt256(Convert.ToBase64String(bytes), "ribbon", 32));
    }

    /// <summary>
    /// "AAAA" is valid Base64 for 3 bytes, too short to be a sealed text, and that throws, unlike a
    /// wrong password or a changed byte.
    /// </summary>
    [Theory]
    [InlineData("no base64!", 32, typeof(FormatException))]
    [InlineData("AAAA", 32, typeof(CryptographicException))]
    [InlineData("AAAA", 0, typeof(CryptographicException))]
    public void WhatIsNoSealedTextIsAnError(string text, int ivSize, Type error) =>
        Assert.Throws(error, () => VekCrypt.AESDecrypt256(text, "ribbon", ivSize));
}
