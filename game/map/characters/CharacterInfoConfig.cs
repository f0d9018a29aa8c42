namespace Velvet.HomeMap;

/// <summary>A character of the home map. Its texts are keys.</summary>
public sealed record CharacterInfoItem(
    string characterId, [property: NamesText] string name, [property: NamesText] string fullName, [property: NamesText] string relationship, [property: NamesText] string biography, string taskId, int screenIndex);

/// <summary>Something to find out about a character.</summary>
public sealed record FunFactItem(string funFactId, string characterId, [property: NamesText] string text, string taskId);

/// <summary>The characters and what there is to know about them.</summary>
public sealed class CharacterInfoConfig : Singleton<CharacterInfoConfig>
{
    public static CharacterInfoConfig Current => Instance;

    /// <summary>By id, in the order of the table.</summary>
    public OrderedDictionary<string, CharacterInfoItem> characterInfos { get; } = [];
    public Dictionary<string, FunFactItem> funfacts { get; } = [];

    public void Init()
    {
        ReadCharacterInfo(ConfigTable.Rows("CharacterInfo", "CharacterInfoConfig::Init: Config"));
        ReadFunFacts(ConfigTable.Rows("FunFacts", "FunFactConfig::Init: Config"));
    }

    public void ReadCharacterInfo(JxJSONObject? conf)
    {
        characterInfos.Clear();
        ConfigTable.Read("CharacterInfo", conf, (_, row) =>
        {
            var item = new CharacterInfoItem(
                Text(row, "CharacterId"), Text(row, "Name"), Text(row, "FullName"), Text(row, "Relationship"), Text(row, "Biography"), Text(row, "TaskID"),
                characterInfos.Count);
            characterInfos[item.characterId] = item;
        });
    }

    public void ReadFunFacts(JxJSONObject? conf)
    {
        funfacts.Clear();
        ConfigTable.Read("FunFacts", conf, (_, row) =>
        {
            var item = new FunFactItem(Text(row, "FunFactID"), Text(row, "CharacterID"), Text(row, "Text"), Text(row, "TaskID"));
            funfacts[item.funFactId] = item;
        });
    }

    private static string Text(JxJSONObject row, string key) => row.GetString(key, "");
}
