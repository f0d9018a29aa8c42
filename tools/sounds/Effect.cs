/*
 * Turns a one-line recipe into mono samples. The constructor splits the recipe into layers and a
 * chain of filters, and AddLayer sorts each layer into one of two lists: parts for instruments,
 * glides for computed sounds. Render plays the parts together, adds the glides at their start
 * times and sends the mix through the filters; Finish then trims, fades and levels it.
 */
using System.Globalization;

namespace Velvet.Tools.Sounds;

/// <summary>A short sound from a line of `effects.txt`; the head of that file explains how to write one.</summary>
internal sealed class Effect
{
    private const double LongestTail = 3;
    private const double Ring = 1.5;
    private const double Silence = 0.003;
    private const double FadeIn = 0.001;
    private const double FadeOut = 0.03;

    private readonly List<Part> parts = [];
    private readonly List<(double Start, float[] Samples)> glides = [];
    private readonly string chain;
    private readonly SoundLevel level;

    public Effect(string recipe, SoundLevel level)
    {
        this.level = level;
        var halves = recipe.Split('|', 2);
        chain = halves.Length > 1 ? halves[1] : "";
        foreach (var layer in halves[0].Split(" + ")) AddLayer(Phrase.Split(layer));
    }

    /// <summary>The finished sound: mono, without silence around it, as loud as its level says.</summary>
    public float[] Render()
    {
        // Without parts there are no notes, and DefaultIfEmpty lets Max give 0 instead of
        // throwing; the mix then lasts just the tail.
        var length = parts.SelectMany(p => p.Notes).Select(n => n.Start).DefaultIfEmpty().Max() + LongestTail;
        var mix = new float[(int)(length * Programs.Rate)];
        if (parts.Count > 0)
        {
            var played = Programs.Play([.. parts], length);
            // Played samples alternate left and right, so each pair is summed into one.
            for (var i = 0; i < mix.Length && i * 2 + 1 < played.Length; i++) mix[i] = played[i * 2] + played[i * 2 + 1];
        }
        foreach (var (start, samples) in glides)
            for (var i = 0; i < samples.Length; i++) mix[i + (int)(start * Programs.Rate)] += samples[i];
        return Finish(Programs.Shape(mix, 1, "highpass 40 " + chain));
    }

    private void AddLayer(string[] words)
    {
        double step = 0.1, start = 0, volume = 1;
        var tokens = new List<string>();
        foreach (var word in words[1..])
        {
            if (word.StartsWith('@')) start = Number(word[1..], "ms") / 1000;
            else if (word.EndsWith("ms")) step = Number(word, "ms") / 1000;
            else if (word.EndsWith('%')) volume = Number(word, "%") / 100;
            else tokens.Add(word);
        }
        if (words[0] is "tone" or "air" or "crumbs")
        {
            // "400>900" slides; a lone "400" is both first and last pitch, so it stays level.
            // Single throws unless exactly one pitch is written.
            var pitches = tokens.Single().Split('>').Select(p => Number(p, "")).ToArray();
            var samples = words[0] switch
            {
                "tone" => Glide.Tone(pitches[0], pitches[^1], step),
                "air" => Glide.Air(pitches[0], pitches[^1], step),
                _ => Glide.Crumbs(pitches[0], pitches[^1], step),
            };
            glides.Add((start, [.. samples.Select(s => s * (float)volume)]));
            return;
        }
        var phrase = new Phrase();
        phrase.Add(tokens, start, step);
        var instrument = Instrument.Named(words[0]);
        parts.Add(new Part(instrument, [.. phrase.Words.SelectMany(w => Notes(w, instrument))], volume));
    }

    /// <summary>
    /// "C/E" gives two notes at once; an instrument with its own key ignores the written pitch.
    /// </summary>
    private static IEnumerable<Note> Notes(Word word, Instrument instrument) => word.Text.Split('/').Select(pitch =>
        new Note(word.Start, instrument.Hold(word.Length, Ring), instrument.Key ?? Pitch.Key(pitch), 90 + 25 * word.Stress));

    private static double Number(string word, string unit) => double.Parse(word[..^unit.Length], CultureInfo.InvariantCulture);

    private float[] Finish(float[] samples)
    {
        var quiet = samples.Max(Math.Abs) * Silence;
        // In utter silence both searches give -1, and the range below is empty.
        var first = Array.FindIndex(samples, s => Math.Abs(s) > quiet);
        var last = Array.FindLastIndex(samples, s => Math.Abs(s) > quiet);
        var sound = samples[Math.Max(0, first - (int)(FadeIn * Programs.Rate))..(last + 1)];

        for (var i = 0; i < sound.Length; i++)
        {
            // The nearer edge decides: the factor climbs from 0 over the first millisecond and
            // falls back to 0 over the last 30.
            var edge = Math.Min(i / (FadeIn * Programs.Rate), (sound.Length - 1 - i) / (FadeOut * Programs.Rate));
            sound[i] *= (float)Math.Min(1, edge);
        }
        // Measured after trimming and fading: a level of -20 against a peak of -26 asks for 6 dB,
        // about twice the amplitude.
        return Limiter.Raise(sound, 1, Loudness.Gain((int)level - Loudness.Peak(sound, 1)));
    }
}
