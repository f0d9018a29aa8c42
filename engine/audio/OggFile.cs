using System.Buffers.Binary;
using System.IO;

namespace VelvetEngine;

/// <summary>Tells a sound's length from its first and last page, without setting up a decoder.</summary>
internal static class OggFile
{
    private const int LargestPage = 65_307;
    private const int RateOffset = 40;
    private const int KindOffset = 5;
    private const int LastPage = 4;
    private const int EndOffset = 6;

    /// <summary>Seconds; a file that is no such sound throws an <see cref="InvalidDataException"/>.</summary>
    public static float ReadLength(string path)
    {
        using var file = File.OpenRead(path);
        Span<byte> head = stackalloc byte[RateOffset + 4];
        var tail = new byte[Math.Min(file.Length, LargestPage)];
        if (file.ReadAtLeast(head, head.Length, throwOnEndOfStream: false) < head.Length || !head[29..35].SequenceEqual("vorbis"u8))
            throw new InvalidDataException("it is no Ogg Vorbis file");
        file.Position = file.Length - tail.Length;
        file.ReadExactly(tail);
        var page = tail.AsSpan().LastIndexOf("OggS"u8);
        if (page < 0 || page + EndOffset + 8 > tail.Length || (tail[page + KindOffset] & LastPage) == 0) throw new InvalidDataException("its end is missing");
        var rate = BinaryPrimitives.ReadInt32LittleEndian(head[RateOffset..]);
        return (float)((double)BinaryPrimitives.ReadInt64LittleEndian(tail.AsSpan(page + EndOffset)) / rate);
    }
}
