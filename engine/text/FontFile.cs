using System.Buffers.Binary;

namespace VelvetEngine;

/// <summary>
/// Finds damage by the sums that a font file keeps of its tables. The libraries that read glyphs trust their numbers,
/// and a wrong one can end the program.
/// </summary>
internal static class FontFile
{
    private const int HeadSize = 12;
    private const int EntrySize = 16;

    public static bool IsWhole(ReadOnlySpan<byte> file)
    {
        if (file.Length < HeadSize) return false;
        var tables = BinaryPrimitives.ReadUInt16BigEndian(file[4..]);
        if (tables == 0 || file.Length < HeadSize + tables * EntrySize) return false;
        for (var i = 0; i < tables; i++)
            if (!IsTableWhole(file, file.Slice(HeadSize + i * EntrySize, EntrySize))) return false;
        return true;
    }

    private static bool IsTableWhole(ReadOnlySpan<byte> file, ReadOnlySpan<byte> entry)
    {
        var sum = BinaryPrimitives.ReadUInt32BigEndian(entry[4..]);
        var start = BinaryPrimitives.ReadUInt32BigEndian(entry[8..]);
        var length = BinaryPrimitives.ReadUInt32BigEndian(entry[12..]);
        if ((long)start + length > file.Length) return false;
        // The table "head" holds a sum of the whole file, which was written into it after its own sum had been taken.
        return entry.StartsWith("head"u8) || SumOf(file.Slice((int)start, (int)length)) == sum;
    }

    private static uint SumOf(ReadOnlySpan<byte> table)
    {
        uint sum = 0;
        for (; table.Length >= sizeof(uint); table = table[sizeof(uint)..]) sum += BinaryPrimitives.ReadUInt32BigEndian(table);
        Span<byte> rest = stackalloc byte[sizeof(uint)];
        table.CopyTo(rest);
        return sum + BinaryPrimitives.ReadUInt32BigEndian(rest);
    }
}
