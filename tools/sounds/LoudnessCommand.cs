using System.Buffers.Binary;
using System.IO;
using System.Runtime.InteropServices;
using Velvet.Tools.Commands;

namespace Velvet.Tools.Sounds;

/// <summary>Tells how loud the game was while it was heard: its sound library can write into a file.</summary>
public sealed class LoudnessCommand : ICommand
{
    /// <summary>Bytes; the head of such a file is never longer.</summary>
    private const int Head = 256;

    public string Name => "loudness";

    public string Help => "FILE.wav...: how loud recordings of the game are, their loudest 3 seconds and their highest peak, in decibels";

    public int Run(string[] args)
    {
        if (args.Length == 0) throw new Misuse();
        foreach (var file in args)
        {
            if (Read(File.ReadAllBytes(file)) is not var (samples, channels))
                return ICommand.Fail($"{file} has to be a WAV file of 32-bit floats, {Programs.Rate} a second.");
            var (whole, loudest) = Loudness.Heard(samples, channels);
            var peak = 20 * Math.Log10(samples.Max(Math.Abs));
            Console.WriteLine($"{Path.GetFileNameWithoutExtension(file),-20}{whole,7:0.0} LUFS{loudest,7:0.0} in 3 s{peak,7:0.0} peak");
        }
        return 0;
    }

    /// <summary>A recording that broke off does not know its length: what follows its head are samples.</summary>
    private static (float[] Samples, int Channels)? Read(ReadOnlySpan<byte> file)
    {
        // The sound library writes a second head when the game has set it up.
        if (file.Length > 0 && file[1..].IndexOf("RIFF"u8) is >= 0 and < Head and var again) file = file[(again + 1)..];
        var (format, data) = (file.IndexOf("fmt "u8), file.IndexOf("data"u8));
        if (!file.StartsWith("RIFF"u8) || format < 0 || data < 0) return null;
        var (channels, rate, bits) = (
            BinaryPrimitives.ReadInt16LittleEndian(file[(format + 10)..]),
            BinaryPrimitives.ReadInt32LittleEndian(file[(format + 12)..]),
            BinaryPrimitives.ReadInt16LittleEndian(file[(format + 22)..]));
        if (rate != Programs.Rate || bits != 32) return null;
        var samples = file[(data + 8)..];
        return (MemoryMarshal.Cast<byte, float>(samples[..(samples.Length / 4 * 4)]).ToArray(), channels);
    }
}
