namespace Velvet.Activities;

/// <summary>A rival in the race of toy cars: wins a level now and then, and has enough after some of them a day.</summary>
public sealed class NPCModel(ToyCarRacingActivityUserModel race)
{
    private JxJSONObject data = JxJSONObject.CreateDict();

    /// <summary>The one that the mood belongs to. It is not saved.</summary>
    private string? group;
    private ToyCarActivityConfig.NPCGroupConf? mood;

    /// <summary>The picture of who drives.</summary>
    [Names<Sprite>] public string headPicPath = "";
    public int score;

    /// <summary>Up to here the rival has driven; 0 before the start.</summary>
    public long lastRefreshTime;
    public int maxLevelPerDay;
    public int levelPassedCurDay;

    public void SetConf(string groupId, ToyCarActivityConfig.NPCGroupConf conf)
    {
        mood = conf;
        if (groupId == group) return;
        // Who has had enough for today does not drive on because the game was started again.
        if (group is not null || maxLevelPerDay == 0) maxLevelPerDay = GetMaxLevelPerDay();
        group = groupId;
    }

    public int GetMaxLevelPerDay() => mood is { } conf ? RandomSource.RangeWithEnd(conf.minDailyPass, conf.maxDailyPass) : 0;

    /// <summary>Drives on up to a moment; 0 is now.</summary>
    public void RefreshPillowCount(long now)
    {
        const int Minute = 60;
        if (mood is not { refreshSpeed: > 0 } conf) return;
        if (now == 0) now = TimeUtil.GetUTCTimestamp(second: true);
        if (lastRefreshTime == 0) lastRefreshTime = BeginOfDay(race.startTime);
        var step = conf.refreshSpeed * Minute;
        while (now - lastRefreshTime >= step)
        {
            var next = lastRefreshTime + step;
            if (TimeManager_N.IsCrossDay(next, lastRefreshTime, couldBackCross: false)) (maxLevelPerDay, levelPassedCurDay) = (GetMaxLevelPerDay(), 0);
            if (levelPassedCurDay < maxLevelPerDay)
            {
                levelPassedCurDay++;
                score += RandomSource.RangeWithEnd(conf.minPillowCountPerMission, conf.maxPillowCountPerMission) * ToyCarActivityConfig.Current.scoreMagnification;
            }
            lastRefreshTime = next;
        }
    }

    public JxJSONObject SerializeToJson()
    {
        data["headPicPath"] = headPicPath;
        data["score"] = score;
        data["lastRefreshTime"] = lastRefreshTime;
        data["maxLevelPerDay"] = maxLevelPerDay;
        data["levelPassedCurDay"] = levelPassedCurDay;
        return data;
    }

    public void DeserializeFromJson(JxJSONObject? record)
    {
        data = record ?? JxJSONObject.CreateDict();
        headPicPath = data.GetString("headPicPath", "");
        score = data.GetInt("score");
        lastRefreshTime = data.GetLong("lastRefreshTime");
        maxLevelPerDay = data.GetInt("maxLevelPerDay");
        levelPassedCurDay = data.GetInt("levelPassedCurDay");
    }

    /// <summary>When the day of a moment began. Rivals drive from then on, whenever the player has come.</summary>
    internal static long BeginOfDay(long time)
    {
        var local = TimeUtil.FromUTCTimestamp(time).ToLocalTime();
        var begin = local.Date.AddHours(TimeManager_N.HourOfCossDay);
        if (begin > local) begin = begin.AddDays(-1);
        return time - (long)(local - begin).TotalSeconds;
    }
}
