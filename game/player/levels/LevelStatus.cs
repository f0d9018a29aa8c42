using JxCore;

namespace Velvet.Players;

/// <summary>How far a player has come in one group of levels.</summary>
public sealed class LevelStatus(UserModel user, int level, LevelGroupType type)
{
    private int level = level;
    private bool isPass;

    public LevelGroupType type { get; } = type;

    /// <summary>Main levels are counted in the player's record, for all boards together.</summary>
    public int Level => IsMainLevel() ? PlayerData.GetLevel() : level;

    /// <summary>A passed level is saved as the next one.</summary>
    public bool IsPass
    {
        get => isPass;
        set
        {
            isPass = value;
            user.MarkChanged();
            PostLevel();
        }
    }

    public bool IsLastPass { get; set; }
    public int PlayCount { get; set; }

    /// <summary>Seconds.</summary>
    public long PlayTime { get; set; }

    public bool IsMainLevel() => type == LevelGroupType.Main;
    public bool IsBonusLevel() => type == LevelGroupType.Bonus;
    public bool IsBeachActivityLevel() => type == LevelGroupType.BeachActivity;
    public bool IsMainOrBonusLevel() => IsMainLevel() || IsBonusLevel();

    /// <summary>A new main level begins with a new record.</summary>
    public void Follow()
    {
        if (!IsMainLevel() || level == Level) return;
        Reset(Level);
        user.MarkChanged();
    }

    public void Reset(int level)
    {
        (this.level, isPass, PlayCount, PlayTime) = (level, false, 0, 0);
        PostLevel();
    }

    public JxJSONObject SerializeToJson(UserDataSerializeType serializeType)
    {
        var json = JxJSONObject.CreateDict();
        json["level"] = isPass ? level + 1 : level;
        json["playCount"] = PlayCount;
        if (serializeType == UserDataSerializeType.Local) json["playTime"] = PlayTime;
        return json;
    }

    public void DeserializeFromJson(JxJSONObject json, UserDataDeserializeType serializeType)
    {
        if (json.GetInt("level", 1) is var saved && saved != level) Reset(saved);
        PlayCount = json.GetInt("playCount", PlayCount);
        PlayTime = json.GetLong("playTime", PlayTime);
    }

    private void PostLevel()
    {
        if (user.CurrUser) ModelBinder.OnPropChanged(nameof(ModelPropKey.UserLevel));
    }
}
