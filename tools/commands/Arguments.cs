using System.Globalization;

namespace Velvet.Tools.Commands;

/// <summary>Reads what somebody has given to a command; what makes no sense is a <see cref="Misuse"/>.</summary>
public static class Arguments
{
    /// <summary>Options with their values, such as "--columns 8", by their names.</summary>
    public static Dictionary<string, string> Options(IEnumerable<string> words, params string[] known)
    {
        var options = new Dictionary<string, string>();
        foreach (var pair in words.Chunk(2))
        {
            if (!known.Contains(pair[0])) throw new Misuse($"There is no option \"{pair[0]}\".");
            options[pair[0]] = pair.Length > 1 ? pair[1] : throw new Misuse($"{pair[0]} needs a value.");
        }
        return options;
    }

    public static int Whole(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw new Misuse($"\"{text}\" is no whole number.");

    public static float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number) ? number : throw new Misuse($"\"{text}\" is no number.");
}
