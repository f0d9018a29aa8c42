namespace Velvet.Tools.Sounds;

/// <summary>A written word in time: when it starts, how long it lasts, and how hard it is played (-1, 0 or 1).</summary>
internal readonly record struct Word(double Start, double Length, string Text, int Stress);

/// <summary>
/// A line of words that share time evenly. "." holds the word before, "-" is silence,
/// "a_b" puts two words into one step, "!" stresses and "?" softens.
/// </summary>
internal sealed class Phrase
{
    private readonly List<Word> words = [];
    private bool sounding;

    public IReadOnlyList<Word> Words => words;

    /// <summary>Adds words, each of them <paramref name="step"/> long.</summary>
    public void Add(IEnumerable<string> tokens, double start, double step)
    {
        foreach (var token in tokens)
        {
            var parts = token.Split('_');
            foreach (var part in parts)
            {
                Add(part, start, step / parts.Length);
                start += step / parts.Length;
            }
        }
    }

    private void Add(string part, double start, double length)
    {
        if (part == "." && sounding)
        {
            words[^1] = words[^1] with { Length = words[^1].Length + length };
            return;
        }
        sounding = part is not ("." or "-");
        if (sounding) words.Add(new Word(start, length, part.TrimEnd('!', '?'), part[^1] switch { '!' => 1, '?' => -1, _ => 0 }));
    }

    /// <summary>The words of a line, without the spaces that align it.</summary>
    public static string[] Split(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
}
