using System.IO;
using System.Text.RegularExpressions;
using Match3;
using Velvet.Tools.Texts;

namespace Velvet.Tools.Checks;

/// <summary>Every text must be there in every language, with the same places to fill and letters that can be drawn; code must show no words of its own.</summary>
public sealed partial class TextCheck : ICheck
{
    public IEnumerable<Fault> Run()
    {
        Folders.Content = Repository.Built;
        World.Begin();
        var entries = TextEntry.ReadAll();
        return
        [
            .. entries.GroupBy(entry => entry.Key).Where(same => same.Count() > 1).Select(same => new Fault(same.Last().Place, $"'{same.Key}' stands there twice")),
            .. entries.SelectMany(FaultsOf),
            .. FaultsOfCode(),
            .. Watched.Run(TextEntry.Folder, () => CheckLessons(entries)),
        ];
    }

    /// <summary>Nobody who learns to play has to read more than a line.</summary>
    private static void CheckLessons(List<TextEntry> entries)
    {
        var words = new TutorialView("Lesson").Words;
        foreach (var entry in entries.Where(static entry => entry.Place.Contains("/first-", StringComparison.Ordinal))) TextRoom.Check(words, entry, words.LeastSize);
    }

    public static IEnumerable<Fault> FaultsOf(TextEntry entry)
    {
        foreach (var unknown in entry.Words.Keys.Where(code => code != TextEntry.Everywhere && GameLanguage.All.All(language => language.Code != code)))
            yield return new(entry.Place, $"'{entry.Key}' has a line in an unknown language: {unknown}");
        foreach (var language in GameLanguage.All)
            if (FaultOf(entry.In(language.Code), entry.In("en")) is { } fault) yield return new(entry.Place, $"'{entry.Key}' {fault} in {language.Code}");
    }

    private static string? FaultOf(string text, string english)
    {
        if (text.Length == 0) return "is missing";
        if (!PlacesIn(text).SequenceEqual(PlacesIn(english))) return "has other places to fill than in English";
        return Fonts.FindUnknown(text) is { Length: > 0 } letter ? $"has the letter {letter}, which no font knows," : null;
    }

    private static IEnumerable<string> PlacesIn(string text) => Place().Matches(text).Select(place => place.Value).Distinct().Order(StringComparer.Ordinal);

    /// <summary>Interfaces that are built in play are in no template: their lines are read instead.</summary>
    private static IEnumerable<Fault> FaultsOfCode() =>
        from file in Directory.EnumerateFiles(Path.Combine(Repository.Root, "game"), "*.cs", SearchOption.AllDirectories)
        from line in File.ReadLines(file).Select((text, index) => (Text: text, Place: $"{Repository.Relative(file)}:{index + 1}"))
        from fault in FaultsOf(line.Text)
        select new Fault(line.Place, fault);

    /// <summary>The words in a line of code that no key stands for.</summary>
    public static IEnumerable<string> FaultsOf(string line) =>
        line.TrimStart().StartsWith("//", StringComparison.Ordinal) ? [] : BareWords().Matches(line).Select(words => $"{words.Groups["words"].Value} has no key");

    /// <summary>What is filled in play, "{0}" and the names that the player gave, and brackets, since these colour words.</summary>
    [GeneratedRegex(@"\{\d+(:n0)?\}|<[PC]\d>|[\[\]()]")]
    private static partial Regex Place();

    [GeneratedRegex("""(\b(Text|Title|Subtitle) = |new (Caption|Ribbon|Tooltip|Toast)\("[^"]*",.*, )(?<words>\$?"([^"{/]|\{[^}]*\})*\p{L}{2}[^"/]*")[^/]""")]
    private static partial Regex BareWords();
}
