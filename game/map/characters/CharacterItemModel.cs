namespace Velvet.HomeMap;

/// <summary>What the player knows of a character.</summary>
public sealed class CharacterItemModel(string charactorId, bool newInfoToCheck)
{
    public string charactorId { get; } = charactorId;

    /// <summary>The card has news that the player has not opened.</summary>
    public bool NewInfoToCheck { get; set; } = newInfoToCheck;

    /// <summary>In the order in which they came.</summary>
    public List<string> unlockedFunFacts { get; } = [];

    public void UnlockFunFact(string funFactId, bool checkedInfo)
    {
        if (unlockedFunFacts.Contains(funFactId)) return;
        NewInfoToCheck |= checkedInfo;
        unlockedFunFacts.Add(funFactId);
    }

    public JxJSONObject SerializeToJson()
    {
        var json = JxJSONObject.CreateDict();
        json["UFF"] = JsonParts.From(unlockedFunFacts);
        json["infoChecked"] = NewInfoToCheck;
        return json;
    }

    public void DeserializeFromJson(JxJSONObject json)
    {
        unlockedFunFacts.AddRange(json["UFF"].Texts());
        NewInfoToCheck = json.GetBool("infoChecked", NewInfoToCheck);
    }
}
