using System.IO;

namespace Velvet.Tools.Texts;

/// <summary>A text of the game in all its languages, as it stands in a file of content/texts.</summary>
/// <param name="Place">File and line of the key.</param>
/// <param name="Words">The texts by the codes of their languages.</param>
public sealed record TextEntry(string Key, string Place, Dictionary<string, string> Words)
{
    public const string Folder = "content/texts";

    /// <summary>Stands for all languages that have no line of their own.</summary>
    public const string Everywhere = "all";

    /// <summary>The text in a language; an empty one when it is missing.</summary>
    public string In(string language) => Words.GetValueOrDefault(language) ?? Words.GetValueOrDefault(Everywhere) ?? "";

    /// <summary>All texts, file by file.</summary>
    public static List<TextEntry> ReadAll() =>
    [
        .. Directory.GetFiles(Path.Combine(Repository.Root, Folder), "*.txt").Order(System.StringComparer.Ordinal).SelectMany(Read),
    ];

    /// <summary>A key begins its line; the lines below it are indented and begin with the code of a language.</summary>
    private static List<TextEntry> Read(string file)
    {
        var entries = new List<TextEntry>();
        var number = 0;
        foreach (var line in File.ReadLines(file))
        {
            number++;
            var text = line.Trim();
            var place = $"{Repository.Relative(file)}:{number}";
            if (text.Length == 0 || text[0] == '#') continue;
            if (!char.IsWhiteSpace(line[0])) entries.Add(new(text, place, []));
            else if (entries.Count == 0 || text.Split(' ', 2) is not [var language, var words] || !entries[^1].Words.TryAdd(language, words.Trim()))
                throw new InvalidDataException($"{place}: '{text}' is not LANGUAGE TEXT, or stands there twice");
        }
        return entries;
    }
}
