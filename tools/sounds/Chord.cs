namespace Velvet.Tools.Sounds;

/// <summary>A chord by its symbol ("Gm7", "F/A"), from which accompaniments take their tones.</summary>
internal sealed class Chord
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["m6"] = [0, 3, 7, 9],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9],
        ["add9"] = [0, 4, 7, 14],
        ["7sus4"] = [0, 5, 7, 10],
        ["m7b5"] = [0, 3, 6, 10],
        ["dim7"] = [0, 3, 6, 9],
    };

    private readonly int root;
    private readonly int bass;
    private readonly int[] kind;

    public Chord(string symbol)
    {
        var halves = symbol.Split('/');
        root = Pitch.Class(halves[0], out var read);
        bass = halves.Length > 1 ? Pitch.Class(halves[1], out _) : root;
        kind = Kinds.TryGetValue(halves[0][read..], out var found) ? found : throw new FormatException($"'{symbol}' is no known chord");
    }

    /// <summary>
    /// The keys that a word of an accompaniment stands for, from <paramref name="lowest"/> upwards:
    /// "1" the bass tone, "3" and "5" of the chord, "a" to "d" the close voices from below, "*" all of them.
    /// </summary>
    public IEnumerable<int> Keys(string word, int lowest) => word switch
    {
        "1" => [Above(bass, lowest)],
        "3" => [Above(root + kind[1], Above(bass, lowest))],
        "5" => [Above(root + kind[2], lowest)],
        "*" => Voices(lowest),
        [>= 'a' and <= 'd'] => [Voice(word[0] - 'a', lowest)],
        _ => [Pitch.Key(word)],
    };

    private int Voice(int index, int lowest)
    {
        var voices = Voices(lowest);
        return voices[index % voices.Length] + index / voices.Length * Pitch.Octave;
    }

    /// <summary>Every chord is folded into the same octave, so neighbours share tones and the hands hardly move.</summary>
    private int[] Voices(int lowest) => [.. kind.Select(tone => Above(root + tone, lowest)).Order()];

    private static int Above(int tone, int lowest) => lowest + ((tone - lowest) % Pitch.Octave + Pitch.Octave) % Pitch.Octave;
}
