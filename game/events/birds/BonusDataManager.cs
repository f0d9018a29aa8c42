using System.Globalization;
using Velvet.HomeMap;

namespace Velvet.Activities;

/// <summary>Extra levels, and the birds that they bring: what is saved of them.</summary>
public sealed partial class BonusDataManager : Singleton<BonusDataManager>
{
    private const int NoLevel = -1;

    /// <summary>The record of the current bonus level; none before a player's record has been made.</summary>
    public LevelStatus? BonusLevelStatus { get; private set; }

    /// <summary>In the order in which they were won. The saved file only counts each kind, so after a restart equal ones follow each other.</summary>
    public List<BirdType> BonusBirds { get; } = [];

    /// <summary>Shuffled; the last one is next.</summary>
    public List<int> bonusLevelIds { get; } = [];

    /// <summary>The full hundred of levels at which the birds began to come; -1 while they don't.</summary>
    public int maxLevel { get; set; } = NoLevel;

    /// <summary>The bird whose arrival has not been shown yet; -1 for none.</summary>
    public int WaitingBirdIndex { get; set; } = -1;

    /// <summary>0: not invited yet; 1: invited; 2: the player has accepted.</summary>
    public int GameBonusBoxState { get; set; }

    /// <summary>Ends the bonus. Whether the player has accepted the invitation stays known.</summary>
    public void Clear()
    {
        BonusBirds.Clear();
        bonusLevelIds.Clear();
        (maxLevel, WaitingBirdIndex) = (NoLevel, -1);
        BonusLevelStatus?.Reset(NoLevel);
    }

    public void Reset(UserModel user)
    {
        BonusLevelStatus ??= new LevelStatus(user, NoLevel, LevelGroupType.Bonus);
        Clear();
        GameBonusBoxState = 0;
    }

    public JxJSONObject SerializeToJson(UserDataSerializeType type)
    {
        var json = JxJSONObject.CreateDict();
        if (type == UserDataSerializeType.Local) json["bonusLevelData"] = JsonParts.From(bonusLevelIds);
        json["gameBonusBoxState"] = GameBonusBoxState;
        json["birdsData"] = JsonParts.From(BonusBirds.CountBy(static bird => ((int)bird).ToString(CultureInfo.InvariantCulture)));
        json["maxLevel"] = maxLevel;
        json["bonusLevelStatus"] = BonusLevelStatus?.SerializeToJson(type);
        return json;
    }

    public void DeserializeFromJson(JxJSONObject? data, UserDataDeserializeType type)
    {
        BonusBirds.Clear();
        bonusLevelIds.Clear();
        if (data is null) return;
        if (data.TryGet("bonusLevelStatus", out var status)) BonusLevelStatus?.DeserializeFromJson(status!, type);
        else BonusLevelStatus?.Reset(NoLevel);
        maxLevel = data.GetInt("maxLevel", NoLevel);
        GameBonusBoxState = data.GetInt("gameBonusBoxState");
        foreach (var (bird, count) in data["birdsData"].Members())
        {
            BonusBirds.AddRange(Enumerable.Repeat((BirdType)StringUtil.TryParseString(bird, 0), Math.Max(count.i, 0)));
        }
        if (type == UserDataDeserializeType.Local) bonusLevelIds.AddRange(data["bonusLevelData"].Numbers());
    }
}
