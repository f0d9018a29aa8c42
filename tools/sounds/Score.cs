using System.Globalization;

namespace Velvet.Tools.Sounds;

/// <summary>
/// A piece of music as text: a tempo, up to 15 voices, sections of bars, and the order of the sections.
/// "|" parts the bars, and the words of a bar share it evenly (see <see cref="Phrase"/>). They are pitches or tones of
/// the chord (see <see cref="Chord.Keys"/>), which are looked for from the voice's "from" upwards.
/// "[A2 = A]" takes over every line of A that it does not write anew, and "=" any bar of them. "lead+flute" is a line
/// for two voices; "swell" is how hard all of them play, from bar to bar, above or below 0.
/// </summary>
public sealed class Score
{
    private const string Swell = "swell";

    private readonly Dictionary<string, Dictionary<string, string[]>> sections = [];
    private readonly List<Voice> voices = [];
    private readonly string[] form = [];
    private readonly int beatsInBar = 4;
    private readonly double beat;
    private readonly double swing;

    public Score(IEnumerable<string> lines)
    {
        var section = new Dictionary<string, string[]>();
        foreach (var line in lines.Select(l => l.Trim()).Where(l => l.Length > 0 && l[0] != '#'))
        {
            var words = Phrase.Split(line);
            if (line[0] == '[')
            {
                var names = line.Trim('[', ']').Split('=', StringSplitOptions.TrimEntries);
                sections[names[0]] = section = names.Length > 1 ? new(sections[names[1]]) : [];
            }
            else if (words[0] == "tempo") beat = 60 / Number(words[1]);
            else if (words[0] == "beats") beatsInBar = int.Parse(words[1], CultureInfo.InvariantCulture);
            else if (words[0] == "level") Level = Number(words[1]);
            else if (words[0] == "once") IsOnce = true;
            else if (words[0] == "swing") swing = Number(words[1].TrimEnd('%')) / 100;
            else if (words[0] == "form") form = words[1..];
            else if (words[0] == "voice") voices.Add(new Voice(words));
            else Write(section, words[0], line[words[0].Length..]);
        }
    }

    /// <summary>The loudness of the whole piece, in decibels.</summary>
    public double Level { get; } = -16;

    /// <summary>It ends and rings out; any other piece starts again.</summary>
    public bool IsOnce { get; }

    /// <summary>Seconds until the music starts again.</summary>
    public double Length => form.Sum(name => sections[name]["chords"].Length) * beatsInBar * beat;

    public Part[] Parts() => [.. voices.Select(voice => new Part(voice.Instrument, [.. Notes(voice)], voice.Volume, voice.Side, voice.Room))];

    private IEnumerable<Note> Notes(Voice voice)
    {
        var hand = new Hand(beat, swing, beatsInBar, voice.Name.Length + voice.Instrument.Program);
        var bar = 0;
        foreach (var section in form.Select(name => sections[name]))
        {
            var harmony = Read(section["chords"], section["chords"].Length);
            // A line shorter than its section is played again and again.
            var phrase = section.TryGetValue(voice.Name, out var bars) ? Read(bars, section["chords"].Length) : new Phrase();
            var swell = section.TryGetValue(Swell, out var forces) ? Read(forces, section["chords"].Length) : new Phrase();
            foreach (var word in phrase.Words)
            {
                var chord = new Chord(harmony.Words.Last(h => h.Start <= word.Start).Text);
                int[] keys = voice.Instrument.Key is { } drum ? [drum] : [.. word.Text.Split('/').SelectMany(w => chord.Keys(w, voice.Lowest))];
                for (var finger = 0; finger < keys.Length; finger++)
                    yield return hand.Play(
                        word with { Start = word.Start + bar * beatsInBar }, keys[finger] + voice.Up, finger, voice.Instrument, Force(swell, word.Start));
            }
            bar += section["chords"].Length;
        }
    }

    /// <summary>Adds a line of bars to a section, for one voice or several.</summary>
    private static void Write(Dictionary<string, string[]> section, string voices, string line)
    {
        var bars = line.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        string[]? before = null;
        foreach (var name in voices.Split('+'))
        {
            before = section.GetValueOrDefault(name) ?? before;
            section[name] = Complete(bars, before);
        }
    }

    private static string[] Complete(string[] bars, string[]? before) => [.. bars.Select((bar, i) => bar == "=" && before is not null ? before[i % before.Length] : bar)];

    /// <summary>The force moves evenly from one written number to the next.</summary>
    private static int Force(Phrase swell, double time)
    {
        var last = swell.Words.LastOrDefault(w => w.Start <= time);
        if (last.Text is null) return 0;
        var next = swell.Words.FirstOrDefault(w => w.Start > time, last);
        return (int)(Number(last.Text) + (Number(next.Text) - Number(last.Text)) * (time - last.Start) / last.Length);
    }

    private Phrase Read(string[] bars, int count)
    {
        var phrase = new Phrase();
        for (var i = 0; i < count; i++)
        {
            var words = Phrase.Split(bars[i % bars.Length]);
            phrase.Add(words, i * beatsInBar, (double)beatsInBar / words.Length);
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

        /// <summary>Semitones that it sounds above what is written.</summary>
        public int Up { get; } = Array.IndexOf(words, "up") is > 0 and var at ? int.Parse(words[at + 1], CultureInfo.InvariantCulture) : 0;

        /// <summary>The lowest key that chords are built from.</summary>
        public int Lowest { get; } = Array.IndexOf(words, "from") is > 0 and var at ? Pitch.Key(words[at + 1]) : 60;

        private double Setting(string name) => Array.IndexOf(words, name) is > 0 and var at ? Number(words[at + 1].TrimEnd('%')) / 100 : 0;
    }
}
