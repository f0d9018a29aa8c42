/*
 * Encrypts and decrypts whole byte arrays with one key. The constructor spreads the key into 15
 * round keys, which do not change afterwards, so one object can serve many texts. Encrypt and
 * Decrypt handle the chaining and pass each block to EncryptBlock or DecryptBlock, which run the
 * same steps in opposite order. The substitution tables are computed once and shared by all
 * objects.
 */
using System.Security.Cryptography;

namespace VekUtil;

/// <summary>
/// Rijndael with keys and blocks of 32 bytes, in chained blocks whose last is filled with zeros. The system's AES is the same cipher for blocks of 16 bytes only.
/// </summary>
public sealed class Rijndael256
{
    public const int BlockSize = 32;

    private const int Rounds = 14;
    private const int Columns = BlockSize / 4;

    /// <summary>How far each of the four rows is turned.</summary>
    private static readonly int[] Shifts = [0, 1, 3, 4];

    private static readonly byte[] Box = NewBox();
    /// <summary>
    /// Has to stand after Box, because static fields are filled in the order of the text and
    /// NewUnbox reads Box.
    /// </summary>
    private static readonly byte[] Unbox = NewUnbox();

    private readonly byte[] keys = new byte[BlockSize * (Rounds + 1)];

    public Rijndael256(ReadOnlySpan<byte> key)
    {
        if (key.Length != BlockSize) throw new CryptographicException("The key has to have 32 bytes.");
        key.CopyTo(keys);
        Span<byte> word = stackalloc byte[4];
        byte constant = 1;
        // Each new word is the one 32 bytes earlier mixed with the word just before it. Every
        // eighth word is first turned, substituted and mixed with the constant, and the word
        // halfway between is only substituted.
        for (var at = BlockSize; at < keys.Length; at += 4)
        {
            keys.AsSpan(at - 4, 4).CopyTo(word);
            var place = at / 4 % Columns;
            if (place == 0)
            {
                (word[0], word[1], word[2], word[3]) = ((byte)(Box[word[1]] ^ constant), Box[word[2]], Box[word[3]], Box[word[0]]);
                constant = Double(constant);
            }
            else if (place == 4) for (var i = 0; i < 4; i++) word[i] = Box[word[i]];
            for (var i = 0; i < 4; i++) keys[at + i] = (byte)(keys[at + i - BlockSize] ^ word[i]);
        }
    }

    public byte[] Encrypt(ReadOnlySpan<byte> plain, ReadOnlySpan<byte> start)
    {
        CheckStart(start);
        // Rounds up to whole blocks: 33 bytes take 64, 32 stay 32 and none give an empty result.
        // The length is not stored, so zeros at the end of the contents cannot be told from the
        // filling.
        var blocks = new byte[(plain.Length + BlockSize - 1) / BlockSize * BlockSize];
        plain.CopyTo(blocks);
        var before = start;
        for (var at = 0; at < blocks.Length; at += BlockSize)
        {
            var block = blocks.AsSpan(at, BlockSize);
            Mix(block, before);
            EncryptBlock(block);
            // The block was encrypted in place, so this now refers to its encrypted form, which
            // the next block is mixed with.
            before = block;
        }
        return blocks;
    }

    /// <summary>The zeros that filled the last block are still there.</summary>
    public byte[] Decrypt(ReadOnlySpan<byte> secret, ReadOnlySpan<byte> start)
    {
        CheckStart(start);
        if (secret.Length % BlockSize != 0) throw new CryptographicException("The text does not consist of whole blocks.");
        var plain = secret.ToArray();
        for (var at = 0; at < plain.Length; at += BlockSize)
        {
            DecryptBlock(plain.AsSpan(at, BlockSize));
            // The block before is taken from secret, because its copy in plain has already been
            // decrypted.
            Mix(plain.AsSpan(at, BlockSize), at == 0 ? start : secret.Slice(at - BlockSize, BlockSize));
        }
        return plain;
    }

    private static void CheckStart(ReadOnlySpan<byte> start)
    {
        if (start.Length != BlockSize) throw new CryptographicException("The first block has to be mixed with 32 bytes.");
    }

    private void EncryptBlock(Span<byte> block)
    {
        MixKey(block, 0);
        for (var round = 1; round <= Rounds; round++)
        {
            foreach (ref var value in block) value = Box[value];
            TurnRows(block, 1);
            // The last round leaves out the columns, and DecryptBlock skips them in that same
            // round.
            if (round < Rounds) MixColumns(block);
            MixKey(block, round);
        }
    }

    private void DecryptBlock(Span<byte> block)
    {
        for (var round = Rounds; round > 0; round--)
        {
            MixKey(block, round);
            // Mixing columns three times more undoes it.
            if (round < Rounds) for (var i = 0; i < 3; i++) MixColumns(block);
            TurnRows(block, -1);
            foreach (ref var value in block) value = Unbox[value];
        }
        MixKey(block, 0);
    }

    private void MixKey(Span<byte> block, int round) => Mix(block, keys.AsSpan(round * BlockSize, BlockSize));

    /// <summary>
    /// Mixing the same bytes in twice restores the block, so both directions use this method.
    /// </summary>
    private static void Mix(Span<byte> block, ReadOnlySpan<byte> other)
    {
        for (var i = 0; i < BlockSize; i++) block[i] ^= other[i];
    }

    /// <summary>
    /// Way 1 turns the rows and -1 turns them back. In row 2, column 6 reads from (6 + 3 + 8) % 8 =
    /// 1, and on the way back column 1 reads from (1 - 3 + 8) % 8 = 6. Adding Columns keeps the
    /// index from going below zero.
    /// </summary>
    private static void TurnRows(Span<byte> block, int way)
    {
        Span<byte> old = stackalloc byte[BlockSize];
        block.CopyTo(old);
        for (var column = 0; column < Columns; column++)
            for (var row = 0; row < 4; row++) block[4 * column + row] = old[4 * ((column + way * Shifts[row] + Columns) % Columns) + row];
    }

    private static void MixColumns(Span<byte> block)
    {
        for (var at = 0; at < BlockSize; at += 4)
        {
            // The four bytes are read first because each result needs old values. The first
            // becomes 2a ^ 3b ^ c ^ d in the field: DB 13 53 45 gives 8E.
            var (a, b, c, d) = (block[at], block[at + 1], block[at + 2], block[at + 3]);
            var all = (byte)(a ^ b ^ c ^ d);
            block[at] ^= (byte)(all ^ Double((byte)(a ^ b)));
            block[at + 1] ^= (byte)(all ^ Double((byte)(b ^ c)));
            block[at + 2] ^= (byte)(all ^ Double((byte)(c ^ d)));
            block[at + 3] ^= (byte)(all ^ Double((byte)(d ^ a)));
        }
    }

    /// <summary>
    /// Doubles in the field: a top bit that is shifted out is made up for with 0x1B, so 0x80
    /// becomes 0x1B.
    /// </summary>
    private static byte Double(byte value) => (byte)(value << 1 ^ (value >> 7) * 0x1B);

    /// <summary>Each byte's inverse in the field of 256 numbers, with its bits mixed: powers of 3 reach all of them.</summary>
    private static byte[] NewBox()
    {
        var box = new byte[256];
        byte power = 1, inverse = 1;
        do
        {
            // Power is multiplied by 3 and inverse divided by 3, so their product stays 1. The
            // first pass gives 0x03 and 0xF6, and box[3] becomes 0x7B.
            power ^= Double(power);
            inverse ^= (byte)(inverse << 1);
            inverse ^= (byte)(inverse << 2);
            inverse ^= (byte)(inverse << 4);
            if ((inverse & 0x80) != 0) inverse ^= 0x09;
            box[power] = (byte)(inverse ^ Turn(inverse, 1) ^ Turn(inverse, 2) ^ Turn(inverse, 3) ^ Turn(inverse, 4) ^ 0x63);
        }
        while (power != 1);
        // Zero has no inverse and is never reached by the loop, so its entry is set by hand.
        box[0] = 0x63;
        return box;
    }

    private static byte[] NewUnbox()
    {
        var unbox = new byte[256];
        for (var i = 0; i < 256; i++) unbox[Box[i]] = (byte)i;
        return unbox;
    }

    /// <summary>
    /// Bits above the lowest eight remain in the result, and the cast in NewBox drops them: 0xF6
    /// turned by 1 is 0x1ED, then 0xED.
    /// </summary>
    private static int Turn(byte value, int bits) => value << bits | value >> 8 - bits;
}
