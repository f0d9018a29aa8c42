using System.IO;

namespace Velvet.Players;

/// <summary>Plain tables in sections: one object, whose members are objects of tables.</summary>
public sealed class ConfigSections : IConfigPack
{
    /// <summary>This one table is asked for by the section that it stands in.</summary>
    private const string WholeSection = "langConf_vn";

    private readonly string path;
    private readonly Dictionary<string, string> sections = [];

    public ConfigSections(string path)
    {
        this.path = path;
        foreach (var (section, tables) in Content().Members())
            foreach (var (table, _) in tables.Members()) sections[table] = section;
    }

    public IEnumerable<string> Tables => sections.Keys;

    public bool Has(string table) => sections.ContainsKey(table);

    public JxJSONObject? Read(string table)
    {
        var section = Content()?[sections[table]];
        return table == WholeSection ? section : section?[table];
    }

    private JxJSONObject? Content() => JxJSON.Deserialize(File.ReadAllText(path), omitError: true);
}
