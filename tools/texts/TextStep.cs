using System.IO;
using System.Security;
using System.Text;
using Velvet.Tools.Build;

namespace Velvet.Tools.Texts;

/// <summary>
/// Makes the string table of the dress-up side from content/texts; those of the home map go into the packs with its other tables. Each holds every key.
/// </summary>
public sealed class TextStep : IBuildStep
{
    public void Build(BuildContext context) => context.Make("texts", [TextEntry.Folder, "tools/texts"], Write);

    private static void Write(Product product)
    {
        var entries = TextEntry.ReadAll().DistinctBy(entry => entry.Key).ToList();
        File.WriteAllText(product.Output("data/language.xml"), DressUpTable(entries));
    }

    /// <summary>The tables of the home map by name: the place of each key, and the texts of each language in this order.</summary>
    public static IEnumerable<(string Name, string Json)> HomeTables(IReadOnlyList<TextEntry> entries)
    {
        yield return Table("langConfKeys", entries.Select((entry, place) => (entry.Key, place)).ToDictionary(row => row.Key, row => (object)row.place));
        foreach (var code in LangConfig.ActiveLang)
            yield return Table("langConf_" + code, entries.Select(entry => (object)entry.In(code).Replace("\\n", "\n")).ToList());
    }

    private static (string Name, string Json) Table(string name, object content) => (name, JxJSON.Serialize(new Dictionary<string, object> { [name] = content }));

    private static string DressUpTable(IReadOnlyList<TextEntry> entries)
    {
        var columns = CustomLocalization.LanguageNames.Select(name => (Header: name.Key, GameLanguage.OfDressUp(name.Value).Code)).ToArray();
        var text = new StringBuilder("<?xml version=\"1.0\" encoding=\"utf-8\"?>\n<texts>\n");
        Row("KEY", columns.Select(column => column.Header));
        foreach (var entry in entries) Row(entry.Key, columns.Select(column => entry.In(column.Code)));
        return text.Append("</texts>\n").ToString();

        void Row(string key, IEnumerable<string> cells) =>
            text.Append($"<text key=\"{SecurityElement.Escape(key)}\">")
                .AppendJoin("", cells.Select(cell => $"<t>{SecurityElement.Escape(cell)}</t>")).Append("</text>\n");
    }
}
