namespace Velvet.Activities;

/// <summary>The levels that the player has won in a row.</summary>
public sealed class LuckyStreakActivityUserModel : ActivityUserModel
{
    public int streakCount;

    /// <summary>As it stood when the last level began.</summary>
    public int lastStreakCount;

    public override void Reset()
    {
        base.Reset();
        streakCount = lastStreakCount = 0;
    }

    public override JxJSONObject SerializeToJson()
    {
        var data = base.SerializeToJson();
        data["streakCount"] = streakCount;
        data["lastStreakCount"] = lastStreakCount;
        return data;
    }

    public override void DeserializeFromJson(JxJSONObject? data)
    {
        base.DeserializeFromJson(data);
        if (data is null) return;
        streakCount = data.GetInt("streakCount");
        lastStreakCount = data.GetInt("lastStreakCount");
    }
}
