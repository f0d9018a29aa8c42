/*
 * Turns notes into samples, filters samples and encodes them by running fluidsynth, sox and oggenc
 * as child processes. Play, Shape and Pack each build a command line and pass it through Through,
 * which swaps data with the program by way of two temporary files, and Run, which waits for the
 * program and turns a failure into an exception. Nothing is shared between calls, so several
 * sounds can be rendered at once.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.IO;
using System.Runtime.InteropServices;

namespace Velvet.Tools.Sounds;

/// <summary>The programs that play, shape and pack sounds. Samples are 32-bit floats, one after the other for each channel.</summary>
internal static class Programs
{
    public const int Rate = 44100;

    private const string SoundFont = "/usr/share/sounds/sf2/FluidR3_GM.sf2";
    private const string Room = "-o synth.reverb.room-size=0.55 -o synth.reverb.damp=0.4 -o synth.reverb.width=0.8 -o synth.reverb.level=0.7";

    /// <summary>Plays parts for a time; the result is stereo.</summary>
    public static float[] Play(Part[] parts, double length) => Floats(Through(MidiFile.Write(parts, length), (notes, sound) =>
        Run("fluidsynth", $"-ni -q -r {Rate} -g 1.4 -O float -T raw -F {sound} -o synth.midi-bank-select=mma -o synth.chorus.active=0 {Room} {SoundFont} {notes}")));

    /// <summary>Sends samples through a chain of sox effects.</summary>
    public static float[] Shape(float[] samples, int channels, string chain)
    {
        // The temporary files have no extension or header, so sox must be told the sample format
        // of both input and output.
        var format = $"-t f32 -r {Rate} -c {channels}";
        return Floats(Through(MemoryMarshal.AsBytes(samples.AsSpan()), (before, after) => Run("sox", $"-V1 {format} {before} {format} {after} {chain}")));
    }

    /// <summary>Packs samples as OGG Vorbis; the same samples always give the same file.</summary>
    public static void Pack(float[] samples, int channels, int quality, string path)
    {
        // Clamping comes first because a louder sample would not fit a short: 1.5 becomes 1 and
        // then 32767, and -1 becomes -32767.
        var whole = samples.Select(s => (short)Math.Round(Math.Clamp(s, -1, 1) * short.MaxValue)).ToArray();
        // The fixed serial number keeps the output repeatable, since oggenc otherwise picks one at
        // random.
        File.WriteAllBytes(path, Through(MemoryMarshal.AsBytes(whole.AsSpan()), (before, after) =>
            Run("oggenc", $"-Q -r -B 16 -C {channels} -R {Rate} -q {quality} --serial 1 -o {after} {before}")));
    }

    /// <summary>
    /// The program gets the input path and the output path, and must have written the output when
    /// it returns. The folder goes even if it throws.
    /// </summary>
    private static byte[] Through(ReadOnlySpan<byte> input, Action<string, string> program)
    {
        var folder = Directory.CreateTempSubdirectory("velvet-sound-").FullName;
        try
        {
            var (before, after) = (Path.Combine(folder, "before"), Path.Combine(folder, "after"));
            File.WriteAllBytes(before, input);
            program(before, after);
            return File.ReadAllBytes(after);
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    private static float[] Floats(byte[] bytes) => MemoryMarshal.Cast<byte, float>(bytes).ToArray();

    private static void Run(string program, string arguments)
    {
        using var process = Start(new ProcessStartInfo(program, arguments) { RedirectStandardError = true });
        // Reading to the end before waiting keeps a program with much to report from blocking on a
        // full pipe.
        var errors = process.StandardError.ReadToEnd();
        process.WaitForExit();
        if (process.ExitCode != 0) throw new InvalidOperationException($"{program} {arguments}\n{errors}");
    }

    private static Process Start(ProcessStartInfo start)
    {
        try
        {
            return Process.Start(start)!;
        }
        catch (Win32Exception)
        {
            throw new InvalidOperationException($"'{start.FileName}' is missing: apt-get install fluidsynth fluid-soundfont-gm sox vorbis-tools");
        }
    }
}
