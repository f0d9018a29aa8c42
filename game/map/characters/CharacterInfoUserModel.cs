/*
 * Keeps the characters met and the facts unlocked for each, and moves them to and from JSON.
 * Unlocking goes through the two WithCheck methods, whose flag sets the news mark; unlocking a
 * fact also adds its character. Loading reads one member per character, then runs the repairs that
 * the tags in the record ask for, which replay unlocks from tasks or events. SetUserModel has to
 * come before saving or loading, as both ask userModel.
 */
namespace Velvet.HomeMap;

/// <summary>The characters that the player has met.</summary>
public sealed class CharacterInfoUserModel : IDataModel
{
    /// <summary>Marks in the record of an older game; each asks for a repair, once.</summary>
    public const string UPDATE_JSON_TAG = "updateJson";
    public const string UPDATE_EVENT_JSON_TAG = "update_event_json_tag";
    public const string UPDATE_JSON_CORRECT_DATA = "update_event_correct_tag";

    /// <summary>Facts that an older game gave to the wrong characters.</summary>
    private static readonly HashSet<string> R20FixedErrorData = [.. Enumerable.Range(138, 12).Select(static number => "FF" + number)];

    /// <summary>The tasks that give them to the right ones.</summary>
    private static readonly string[] R20FixedErrorTask =
    [
        "T_IMEntranceInvestigateMysteriousFigure",
        "T_IMEntranceGreetPindlebury",
        "T_IMEntranceCleanGrangeryEntrance",
        "T_IMEntranceFollowWendrel",
        "T_IWendrelsRoomCleanRoom",
        "T_IWendrelsRoomClearRunway",
        "T_IWendrelsRoomGatherParts3",
    ];

    private UserModel userModel = null!;

    /// <summary>By id, in the order in which the player met them.</summary>
    public OrderedDictionary<string, CharacterItemModel> unlockedCharacters { get; } = [];

    public string GetMainKey() => "characterInfos";
    public DataModelPriority GetPriority() => DataModelPriority.Low;
    public void SetUserModel(UserModel user) => userModel = user;
    public void Reset() => unlockedCharacters.Clear();
    public void ChangeUID() { }

    public CharacterItemModel? GetCharacterById(string cId) => unlockedCharacters.GetValueOrDefault(cId);

    public void UnlockCharactors(IEnumerable<string> charactorIds) => UnlockCharactorsWithCheck(true, charactorIds);
    public void UnlockFunFacts(IEnumerable<string> funFactIds) => UnlockFunFactsWithCheck(true, funFactIds);

    /// <summary>The flag says whether that is news to look at.</summary>
    public void UnlockCharactorsWithCheck(bool checkedInfo, IEnumerable<string> charactorIds)
    {
        // TryAdd leaves a character who is already there untouched, facts and news mark included.
        foreach (var id in charactorIds) unlockedCharacters.TryAdd(id, new(id, checkedInfo));
    }

    public void UnlockFunFactsWithCheck(bool checkedInfo, IEnumerable<string> funFactIds)
    {
        foreach (var id in funFactIds)
        {
            if (!CharacterInfoConfig.Current.funfacts.TryGetValue(id, out var fact)) continue;
            // Makes sure that the character has an entry, which the index on the next line relies
            // on.
            UnlockCharactors([fact.characterId]);
            unlockedCharacters[fact.characterId].UnlockFunFact(id, checkedInfo);
        }
    }

    public JxJSONObject? SerializeToJson(UserDataSerializeType type) => userModel.CurrUser
        ? JsonParts.Map(unlockedCharacters.Select(static pair => KeyValuePair.Create(pair.Key, (JxJSONObject?)pair.Value.SerializeToJson())))
        : null;

    public void DeserializeFromJson(JxJSONObject? jsonData, UserDataDeserializeType type)
    {
        if (!userModel.CurrUser || jsonData is not { isDict: true }) return;
        // Taken out before the loop, which would otherwise read each tag as the id of a character.
        var (ofTasks, ofEvents, ofErrors) = (Take(jsonData, UPDATE_JSON_TAG), Take(jsonData, UPDATE_EVENT_JSON_TAG), Take(jsonData, UPDATE_JSON_CORRECT_DATA));
        // Other types merge: an id in the JSON replaces its entry, and the rest stay.
        if (type == UserDataDeserializeType.ServerOverride) Reset();
        foreach (var (id, record) in jsonData.Members())
        {
            var character = new CharacterItemModel(id, newInfoToCheck: false);
            character.DeserializeFromJson(record);
            unlockedCharacters[id] = character;
        }
        // Repairs run after the records are in, as a loaded record would replace what they unlock.
        if (ofTasks) UnlockOfTasks(userModel.GetTasks(TaskStatus.Finish));
        if (ofEvents) UnlockOfEvents();
        if (ofErrors && RemoveWrongFacts()) UnlockOfTasks(R20FixedErrorTask.Where(userModel.IsActive));
    }

    private static bool Take(JxJSONObject json, string tag)
    {
        var isThere = json.dict!.ContainsKey(tag);
        json.Remove(tag);
        return isThere;
    }

    private void UnlockOfTasks(IEnumerable<string> finished)
    {
        foreach (var task in finished.Select(TaskConfig.Current.GetItem).OfType<TaskItem>())
        {
            // Comes before the facts: a fact of somebody new adds them through UnlockCharactors,
            // which marks news, while a character already added here keeps the false flag.
            UnlockCharactorsWithCheck(false, task.UnLockCharactors);
            UnlockFunFactsWithCheck(false, task.UnlockFunFacts);
        }
    }

    private void UnlockOfEvents()
    {
        foreach (var story in EventConfig.Current.Items.Where(story => userModel.IsAllActive(story.conditions, [])))
        {
            // The pattern looks at the first entry, so an empty list, or one that starts with an
            // empty text, is skipped.
            if (story.unlockCharactors is [{ Length: > 0 }, ..]) UnlockCharactors(story.unlockCharactors);
            if (story.unlockFacts is [{ Length: > 0 }, ..]) UnlockFunFacts(story.unlockFacts);
        }
    }

    private bool RemoveWrongFacts()
    {
        var facts = CharacterInfoConfig.Current.funfacts;
        // Drops FF138 to FF149 from a character only where the config gives the fact to somebody
        // else; a fact that the config lacks stays. Sum visits every character, where Any would
        // stop at the first hit. With 2 facts removed from one and 1 from another the sum is 3, so
        // the result is true and the caller replays the tasks.
        return unlockedCharacters.Values.Sum(character => character.unlockedFunFacts.RemoveAll(id =>
            R20FixedErrorData.Contains(id) && facts.TryGetValue(id, out var fact) && fact.characterId != character.charactorId)) > 0;
    }
}
