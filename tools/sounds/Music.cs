using System.IO;

namespace Velvet.Tools.Sounds;

/// <summary>Turns a score into a loop without a seam, or into a piece that ends.</summary>
internal static class Music
{
    /// <summary>Slow instruments begin before the beat, also before the first.</summary>
    private const double Lead = 0.2;

    private const double Tail = 6;
    private const double Silence = 0.004;
    private const double FadeOut = 0.4;
    private const int Channels = 2;

    /// <summary>The piece in stereo. What rings on after the last bar of a loop sounds into the first.</summary>
    public static float[] Render(string path)
    {
        var score = new Score(File.ReadLines(path));
        Part[] parts = [.. score.Parts().Select(part => part with { Notes = [.. part.Notes.Select(note => note with { Start = note.Start + Lead })] })];
        var played = Programs.Shape(Programs.Play(parts, score.Length + Tail), Channels, "highpass 35");
        var piece = score.IsOnce ? Ended(played) : Looped(played, Samples(score.Length));
        return Limiter.Raise(piece, Channels, Loudness.Gain(score.Level - Loudness.Mean(piece, Channels)));
    }

    private static int Samples(double seconds) => (int)Math.Round(seconds * Programs.Rate) * Channels;

    private static float[] Looped(float[] played, int length)
    {
        var loop = new float[length];
        for (var i = 0; i < played.Length; i++) loop[(i + length - Samples(Lead)) % length] += played[i];
        return loop;
    }

    private static float[] Ended(float[] played)
    {
        var quiet = played.Max(Math.Abs) * Silence;
        var first = Array.FindIndex(played, s => Math.Abs(s) > quiet) / Channels;
        var last = Array.FindLastIndex(played, s => Math.Abs(s) > quiet) / Channels;
        var piece = played[(first * Channels)..((last + 1) * Channels)];
        var fade = Samples(FadeOut);
        for (var i = 1; i <= fade; i++) piece[^i] *= (float)i / fade;
        return piece;
    }
}
