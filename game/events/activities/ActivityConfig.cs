using Velvet.HomeMap;

namespace Velvet.Activities;

/// <summary>When an activity runs, and for whom. Keys that this game doesn't know stay in the record.</summary>
public sealed class ActivityConfig
{
    private JxJSONObject data = JxJSONObject.CreateDict();

    /// <summary>Each run of a kind has its own.</summary>
    public int Id { get; set; }

    /// <summary>The name of an <see cref="ActivityType"/>.</summary>
    public string Type { get; set; } = "";

    /// <summary>The level that a player must have reached.</summary>
    public int Level { get; set; }

    /// <summary>Seconds of universal time, as is <see cref="CloseTime"/>: the first second after the run.</summary>
    public long OpenTime { get; set; }
    public long CloseTime { get; set; }
    public int Duration { get; set; }
    public JxJSONObject? Furnitures { get; set; }

    /// <summary>Decoration tasks that must be finished.</summary>
    public List<string> Tasks { get; set; } = [];
    public List<string> UnlockCharacters { get; set; } = [];
    public List<string> UnlockFunFacts { get; set; } = [];

    /// <summary>The player has come far enough, in levels and in the house.</summary>
    public bool IsOpenTo(UserModel user) =>
        user.CurrMaxLevel >= Level && Tasks.TrueForAll(task => user.GetTaskInfo(task).Status == TaskStatus.Finish);

    public void DeserializeFromJson(JxJSONObject? data)
    {
        if (data is null) return;
        this.data = data;
        Id = data.GetInt("activityID");
        Type = data.GetString("type", "");
        Level = data.GetInt("level");
        OpenTime = data.GetLong("startAt");
        CloseTime = data.GetLong("endAt");
        Duration = data.GetInt("duration");
        Furnitures = data["furniture"];
        Tasks = Split("task");
        UnlockCharacters = Split("unlockCharacters");
        UnlockFunFacts = Split("unlockFunFacts");

        List<string> Split(string key) => data.GetString(key) is { Length: > 0 } ids ? [.. ids.Split(',')] : [];
    }

    public JxJSONObject SerializeToJson()
    {
        data["activityID"] = Id;
        data["type"] = Type;
        data["level"] = Level;
        data["startAt"] = OpenTime;
        data["endAt"] = CloseTime;
        data["duration"] = Duration;
        data["furniture"] = Furnitures;
        data["task"] = string.Join(',', Tasks);
        data["unlockCharacters"] = string.Join(',', UnlockCharacters);
        data["unlockFunFacts"] = string.Join(',', UnlockFunFacts);
        return data;
    }
}
