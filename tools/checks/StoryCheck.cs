using System.Text.RegularExpressions;
using Velvet.Tools.Texts;

namespace Velvet.Tools.Checks;

/// <summary>The story must be told in every language: whole, with the colours of the English one, in letters that can be drawn, and in its bubbles.</summary>
public sealed partial class StoryCheck : ICheck
{
    private const string Place = "content/data/story";

    /// <summary>Names and titles may shrink as far as labels do. People talk in letters of one size: a line that is shown much smaller would look whispered.</summary>
    private const float LeastShare = 0.7f;

    public IEnumerable<Fault> Run()
    {
        Folders.Content = Repository.Built;
        World.Begin();
        var entries = new Dictionary<string, TextEntry>();
        return [.. Watched.Run(Place, () => ReadInto(entries)), .. entries.Values.SelectMany(FaultsOf), .. Watched.Run(Place, () => CheckRoom(entries))];
    }

    public static IEnumerable<Fault> FaultsOf(TextEntry entry) =>
    [
        .. TextCheck.FaultsOf(entry),
        .. from words in entry.Words
           where !ColoursOf(words.Value).SequenceEqual(ColoursOf(entry.In("en")))
           select new Fault(entry.Place, $"'{entry.Key}' has other colour tags than in English in {words.Key}"),
    ];

    /// <summary>The files of all languages side by side, key by key.</summary>
    private static void ReadInto(Dictionary<string, TextEntry> entries)
    {
        foreach (var item in LanguageStoryDataTable.Instance!.languageStoryItems)
        {
            foreach (var (key, text) in CustomStoryLocalization.Read(Resources.Load<TextAsset>(item.data)!))
            {
                if (!entries.TryGetValue(key, out var entry)) entries.Add(key, entry = new(key, Place, []));
                entry.Words.Add(item.language, text);
            }
        }
    }

    private static void CheckRoom(Dictionary<string, TextEntry> entries)
    {
        foreach (var (label, key) in StoryPlaces.All().Distinct())
            if (entries.TryGetValue(key, out var entry)) TextRoom.Check(label, entry, label.Font == Fonts.Title ? label.LeastSize : label.Size * LeastShare);
    }

    private static IEnumerable<string> ColoursOf(string text) => Colour().Matches(text).Select(static tag => tag.Value);

    /// <summary>Whatever looks like a tag, also a misspelt one: it then differs from that of the English text.</summary>
    [GeneratedRegex("<[^>]*>?")]
    private static partial Regex Colour();
}
