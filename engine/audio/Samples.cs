using System.Collections.Concurrent;
using System.IO;
using System.Runtime.InteropServices;
using System.Threading.Tasks;
using Microsoft.Xna.Framework.Audio;
using NVorbis;

namespace VelvetEngine;

/// <summary>Short sounds, decoded once in the background and kept.</summary>
internal static class Samples
{
    private static readonly ConcurrentDictionary<string, Task<SoundEffect?>> Known = new();

    public static Task<SoundEffect?> Of(SoundClip clip) => Known.GetOrAdd(clip.File, file => Task.Run(() => Decode(file)));

    /// <summary>Turns samples from -1 to 1 into 16-bit ones.</summary>
    public static void ToBytes(ReadOnlySpan<float> from, Span<byte> to)
    {
        var whole = MemoryMarshal.Cast<byte, short>(to);
        for (var i = 0; i < from.Length; i++) whole[i] = (short)(Math.Clamp(from[i], -1, 1) * short.MaxValue);
    }

    private static SoundEffect? Decode(string file)
    {
        try
        {
            using var reader = new VorbisReader(file);
            var decoded = new float[reader.TotalSamples * reader.Channels];
            var count = reader.ReadSamples(decoded, 0, decoded.Length);
            var bytes = new byte[count * 2];
            ToBytes(decoded.AsSpan(0, count), bytes);
            return new(bytes, reader.SampleRate, (AudioChannels)reader.Channels);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or ArgumentException or InvalidOperationException)
        {
            // The log has told of it already, when the clip's length was read.
            return null;
        }
    }
}
