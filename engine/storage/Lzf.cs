using System.IO;
using System.Runtime.InteropServices;

namespace VelvetEngine;

/// <summary>The compression of packed tables. Its texts do not tell how long they were.</summary>
public static partial class Lzf
{
    private const string Library = "liblzf.so.1";
    private const int OutputTooSmall = 7;
    private const int LargestOutput = 64 << 20;

    /// <summary>Damaged input throws an <see cref="InvalidDataException"/>.</summary>
    public static byte[] Decompress(ReadOnlySpan<byte> input)
    {
        if (input.IsEmpty) return [];
        for (var size = 2L * input.Length; size <= LargestOutput; size *= 2)
        {
            var output = new byte[size];
            var written = Decompress(input, (uint)input.Length, output, (uint)output.Length);
            if (written > 0) return output[..(int)written];
            if (Marshal.GetLastPInvokeError() != OutputTooSmall) break;
        }
        throw new InvalidDataException("The compressed data are damaged");
    }

    public static byte[] Compress(ReadOnlySpan<byte> input)
    {
        if (input.IsEmpty) return [];
        // What does not shrink grows by one byte in 32 and a little.
        var output = new byte[input.Length + input.Length / 16 + 64];
        return output[..(int)Compress(input, (uint)input.Length, output, (uint)output.Length)];
    }

    [LibraryImport(Library, EntryPoint = "lzf_decompress", SetLastError = true)]
    private static partial uint Decompress(ReadOnlySpan<byte> input, uint inputLength, Span<byte> output, uint outputLength);

    [LibraryImport(Library, EntryPoint = "lzf_compress", SetLastError = true)]
    private static partial uint Compress(ReadOnlySpan<byte> input, uint inputLength, Span<byte> output, uint outputLength);
}
