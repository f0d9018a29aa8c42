using System.IO;
using Velvet.Tools.Build;
using Velvet.Tools.Grids;
using Velvet.Tools.Texts;

namespace Velvet.Tools.Tables;

/// <summary>
/// Packs the tables of content/tables, a folder for each pack: config0 holds what everybody gets, config1 and config2 what groups of players get instead.
/// The last pack is plain: its sections are folders. The texts of the home map and the levels of the third board are tables too.
/// </summary>
public sealed class TableStep : IBuildStep
{
    private const string Source = "content/tables";

    private static readonly string[] Packs = ["config0", "config1", "config2"];
    private const string SectionPack = "config3";

    /// <summary>The game looks for this table in the pack of sections.</summary>
    private const string TableInSection = "langConf_vn";

    public void Build(BuildContext context) =>
        context.Make(
            "tables", [Source, "tools/tables", TextEntry.Folder, "tools/texts", .. GridFiles.Folders, "tools/grids", "game/level/LevelRoad.cs"], Write);

    private static void Write(Product product)
    {
        var texts = TextStep.HomeTables([.. TextEntry.ReadAll().DistinctBy(entry => entry.Key)]).ToDictionary();
        foreach (var pack in Packs)
        {
            var tables = ReadTables(pack);
            if (pack == Packs[0]) tables = tables.Concat(texts.Where(text => text.Key != TableInSection)).Concat(GridFiles.Tables());
            ConfigPack.Write(product.Output($"raw/{pack}.dat"), tables);
        }
        var sections = SectionFolders().ToDictionary(folder => folder, folder => Join(ReadTables($"{SectionPack}/{folder}")));
        sections.Add(TableInSection, texts[TableInSection]);
        File.WriteAllText(product.Output($"raw/{SectionPack}.dat"), Join(sections));
    }

    private static IEnumerable<string> SectionFolders() =>
        Directory.Exists(FolderOf(SectionPack)) ? Directory.GetDirectories(FolderOf(SectionPack)).Select(folder => Path.GetFileName(folder)) : [];

    /// <summary>The tables of a folder by their names, without comments and spaces. Groups need not have any of their own.</summary>
    private static IEnumerable<KeyValuePair<string, string>> ReadTables(string pack)
    {
        if (!Directory.Exists(FolderOf(pack))) return [];
        return from file in Directory.GetFiles(FolderOf(pack), "*.json").Order(StringComparer.Ordinal)
               select KeyValuePair.Create(Path.GetFileNameWithoutExtension(file), JxJSON.Serialize(JxJSON.Deserialize(File.ReadAllText(file))));
    }

    private static string Join(IEnumerable<KeyValuePair<string, string>> members) =>
        "{" + string.Join(',', members.Select(member => $"{JxJSON.Serialize(member.Key)}:{member.Value}")) + "}";

    private static string FolderOf(string pack) => Path.Combine(Repository.Root, Source, pack);
}
