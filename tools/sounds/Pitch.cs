using System.Globalization;

namespace Velvet.Tools.Sounds;

/// <summary>Written pitches: a letter, "#" or "b", and the octave; C4 is key 60.</summary>
internal static class Pitch
{
    public const int Octave = 12;

    /// <summary>The key of a pitch such as "F#5".</summary>
    public static int Key(string text)
    {
        var tone = Class(text, out var read);
        if (!int.TryParse(text.AsSpan(read), NumberStyles.Integer, CultureInfo.InvariantCulture, out var octave))
            throw new FormatException($"'{text}' is no pitch");
        return tone + Octave * (octave + 1);
    }

    /// <summary>Semitones above C of the letter that <paramref name="text"/> starts with, and how many characters name it.</summary>
    public static int Class(string text, out int read)
    {
        var tone = text.Length == 0 ? -1 : "C D EF G A B".IndexOf(text[0]);
        if (tone < 0 || text[0] == ' ') throw new FormatException($"'{text}' does not start with a tone from A to G");
        read = text.Length > 1 && text[1] is '#' or 'b' ? 2 : 1;
        return read == 1 ? tone : text[1] == '#' ? tone + 1 : tone - 1;
    }
}
