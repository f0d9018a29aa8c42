using System.Buffers.Binary;
using System.IO;

namespace Velvet.Extras;

/// <summary>The size of a PNG, JPEG or GIF file as its first bytes tell it.</summary>
internal static class ImageHeader
{
    private static ReadOnlySpan<byte> Png => [0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A];
    private static ReadOnlySpan<byte> Jpeg => [0xFF, 0xD8, 0xFF];
    private static ReadOnlySpan<byte> Gif => "GIF"u8;

    /// <summary>None for other files and for those that end too early.</summary>
    public static (int Width, int Height)? SizeOf(Stream file)
    {
        Span<byte> head = stackalloc byte[25];
        var length = file.ReadAtLeast(head, head.Length, throwOnEndOfStream: false);
        if (head.StartsWith(Png))
            return length < 25 ? null : (BinaryPrimitives.ReadInt32BigEndian(head[16..]), BinaryPrimitives.ReadInt32BigEndian(head[20..]));
        if (head.StartsWith(Jpeg)) return SizeOfJpeg(file);
        if (length < 11 || !head.StartsWith(Gif)) return null;
        return (BinaryPrimitives.ReadUInt16LittleEndian(head[6..]), BinaryPrimitives.ReadUInt16LittleEndian(head[8..]));
    }

    /// <summary>Goes from segment to segment until one that describes the frame.</summary>
    private static (int Width, int Height)? SizeOfJpeg(Stream file)
    {
        Span<byte> part = stackalloc byte[7];
        file.Position = 2;
        while (file.Position < file.Length)
        {
            if (file.ReadByte() != 0xFF) continue;
            var marker = file.ReadByte();
            while (marker == 0xFF) marker = file.ReadByte();
            var start = file.Position;
            if (marker is 0xD9 or 0xDA || file.ReadAtLeast(part, part.Length, throwOnEndOfStream: false) < part.Length) return null;
            if (IsFrame(marker)) return (BinaryPrimitives.ReadUInt16BigEndian(part[5..]), BinaryPrimitives.ReadUInt16BigEndian(part[3..]));
            // A length counts its own two bytes: a smaller one would lead in circles.
            file.Position = start + Math.Max(2, (int)BinaryPrimitives.ReadUInt16BigEndian(part));
        }
        return null;
    }

    private static bool IsFrame(int marker) => marker is >= 0xC0 and <= 0xCF and not (0xC4 or 0xC8 or 0xCC);
}
