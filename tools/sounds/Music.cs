using System;
using System.IO;
using System.Linq;

namespace Velvet.Tools.Sounds;

/// <summary>Turns a score into a loop without a seam.</summary>
internal static class Music
{
    private const double Tail = 6;
    private const double Level = -25;
    private const int Channels = 2;

    /// <summary>The loop in stereo. What rings on after the last bar sounds into the first.</summary>
    public static float[] Render(string path)
    {
        var score = new Score(File.ReadLines(path));
        var played = Programs.Shape(Programs.Play(score.Parts(), score.Length + Tail), Channels, "highpass 35");
        var loop = played[..((int)Math.Round(score.Length * Programs.Rate) * Channels)];
        for (var i = loop.Length; i < played.Length; i++) loop[i - loop.Length] += played[i];

        var gain = Math.Min(Loudness.Gain(Level - Loudness.Mean(loop, Channels)), 0.89f / loop.Max(Math.Abs));
        return [.. loop.Select(s => s * gain)];
    }
}
