using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;

namespace Velvet.Tools.Sounds;

/// <summary>
/// A piece of music as text: a tempo, voices, sections of bars, and the order of the sections.
/// "|" parts the bars, and the words of a bar share it evenly (see <see cref="Phrase"/>). They are pitches or tones of
/// the chord (see <see cref="Chord.Keys"/>), which are looked for from the voice's "from" upwards.
/// </summary>
public sealed class Score
{
    private const int BeatsInBar = 4;

    private readonly Dictionary<string, Dictionary<string, string[]>> sections = [];
    private readonly List<Voice> voices = [];
    private readonly string[] form = [];
    private readonly double beat;
    private readonly double swing;

    public Score(IEnumerable<string> lines)
    {
        var section = new Dictionary<string, string[]>();
        foreach (var line in lines.Select(l => l.Trim()).Where(l => l.Length > 0 && l[0] != '#'))
        {
            var words = Phrase.Split(line);
            if (line[0] == '[') sections[line.Trim('[', ']')] = section = [];
            else if (words[0] == "tempo") beat = 60 / Number(words[1]);
            else if (words[0] == "swing") swing = Number(words[1].TrimEnd('%')) / 100;
            else if (words[0] == "form") form = words[1..];
            else if (words[0] == "voice") voices.Add(new Voice(words));
            else section[words[0]] = line[words[0].Length..].Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        }
    }

    /// <summary>Seconds until the music starts again.</summary>
    public double Length => form.Sum(name => sections[name]["chords"].Length) * BeatsInBar * beat;

    public Part[] Parts() => [.. voices.Select(voice => new Part(voice.Instrument, [.. Notes(voice)], voice.Volume, voice.Side, voice.Room))];

    private IEnumerable<Note> Notes(Voice voice)
    {
        var hand = new Hand(beat, swing, BeatsInBar, voice.Name.Length + voice.Instrument.Program);
        var bar = 0;
        foreach (var section in form.Select(name => sections[name]))
        {
            var harmony = Read(section["chords"], section["chords"].Length);
            // A line shorter than its section is played again and again.
            var phrase = section.TryGetValue(voice.Name, out var bars) ? Read(bars, section["chords"].Length) : new Phrase();
            foreach (var word in phrase.Words)
            {
                var chord = new Chord(harmony.Words.Last(h => h.Start <= word.Start).Text);
                int[] keys = voice.Instrument.Key is { } drum ? [drum] : [.. word.Text.Split('/').SelectMany(w => chord.Keys(w, voice.Lowest))];
                for (var finger = 0; finger < keys.Length; finger++)
                    yield return hand.Play(word with { Start = word.Start + bar * BeatsInBar }, keys[finger], finger, voice.Instrument);
            }
            bar += section["chords"].Length;
        }
    }

    private static Phrase Read(string[] bars, int count)
    {
        var phrase = new Phrase();
        for (var i = 0; i < count; i++)
        {
            var words = Phrase.Split(bars[i % bars.Length]);
            phrase.Add(words, i * BeatsInBar, (double)BeatsInBar / words.Length);
        }
        return phrase;
    }

    private static double Number(string word) => double.Parse(word, CultureInfo.InvariantCulture);

    private sealed class Voice(string[] words)
    {
        public string Name => words[1];
        public Instrument Instrument { get; } = Instrument.Named(words[2]);
        public double Volume => Setting("volume");
        public double Side => Setting("right") - Setting("left");
        public double Room => Setting("room");

        /// <summary>The lowest key that chords are built from.</summary>
        public int Lowest { get; } = Array.IndexOf(words, "from") is > 0 and var at ? Pitch.Key(words[at + 1]) : 60;

        private double Setting(string name) => Array.IndexOf(words, name) is > 0 and var at ? Number(words[at + 1].TrimEnd('%')) / 100 : 0;
    }
}
