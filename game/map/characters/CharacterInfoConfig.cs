/*
 * Reads the tables of characters and fun facts into records that are found by id. Init fetches
 * both tables and passes them to the two readers, each of which empties its collection before
 * filling it, so reading again leaves no old rows. CheckTaskUnlock compares the records with the
 * tasks and only logs what does not match, so both tables and the tasks have to be read before it.
 */
namespace Velvet.HomeMap;

/// <summary>A character of the home map. Its texts are keys.</summary>
public sealed record CharacterInfoItem(
    string characterId,
    [property: NamesText] string name,
    [property: NamesText] string fullName,
    [property: NamesText] string relationship,
    [property: NamesText] string biography,
    string taskId,
    int screenIndex);

/// <summary>Something to find out about a character.</summary>
public sealed record FunFactItem(string funFactId, string characterId, [property: NamesText] string text, string taskId);

/// <summary>The characters and what there is to know about them.</summary>
public sealed class CharacterInfoConfig : Singleton<CharacterInfoConfig>
{
    public static CharacterInfoConfig Current => Instance;

    /// <summary>By id, in the order of the table.</summary>
    public OrderedDictionary<string, CharacterInfoItem> characterInfos { get; } = [];
    public IReadOnlyList<CharacterInfoItem> characterList => characterInfos.Values;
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
            // The columns are found by the names of the enum members, so renaming a member changes
            // which column is read.
            var item = new CharacterInfoItem(
                Text(row, nameof(KeyCharacterInfoEnum.CharacterId)),
                Text(row, nameof(KeyCharacterInfoEnum.Name)),
                Text(row, nameof(KeyCharacterInfoEnum.FullName)),
                Text(row, nameof(KeyCharacterInfoEnum.Relationship)),
                Text(row, nameof(KeyCharacterInfoEnum.Biography)),
                Text(row, nameof(KeyCharacterInfoEnum.TaskID)),
                characterInfos.Count);
            // The count was taken before this entry goes in, so the first character has
            // screenIndex 0 and the second 1. It equals the place in characterList as long as ids
            // are unique. In CharacterHeadIconCollection.Usual, index 8 lies past the eight hints
            // and gives the default icon.
            characterInfos[item.characterId] = item;
        });
    }

    public void ReadFunFacts(JxJSONObject? conf)
    {
        funfacts.Clear();
        ConfigTable.Read("FunFacts", conf, (_, row) =>
        {
            var item = new FunFactItem(
                Text(row, nameof(KeyFunFactsEnum.FunFactID)),
                Text(row, nameof(KeyFunFactsEnum.CharacterID)),
                Text(row, nameof(KeyFunFactsEnum.Text)),
                Text(row, nameof(KeyFunFactsEnum.TaskID)));
            // A later row with the same id replaces the earlier one.
            funfacts[item.funFactId] = item;
        });
    }

    /// <summary>Says what is wrong between characters, their facts and the tasks that tell of them.</summary>
    public void CheckTaskUnlock()
    {
        foreach (var character in characterInfos.Values)
            Check("人物解锁人物配置错误", character.characterId, character.taskId, static task => task.UnLockCharactors);
        foreach (var fact in funfacts.Values)
            Check("人物解锁趣事配置错误", fact.funFactId, fact.taskId, static task => task.UnlockFunFacts);
    }

    private static void Check(string message, string id, string taskId, Func<TaskItem, string[]> unlocked)
    {
        // A missing task is reported by itself, since it has no list to search. Otherwise the task
        // that a record names must in turn list the record's id among what it unlocks.
        if (TaskConfig.Current.GetItem(taskId) is not { } task) JxDebug.LogError($"{message}(找不到Task)：{id} {taskId}");
        else if (!unlocked(task).Contains(id)) JxDebug.LogError($"{message}(Task未配置解锁)：{id} {taskId}");
    }

    private static string Text(JxJSONObject row, string key) => row.GetString(key, "");
}
