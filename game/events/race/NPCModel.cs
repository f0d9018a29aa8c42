namespace Velvet.Activities;

/// <summary>A rival in the race of toy cars: wins a level now and then, and has enough after some of them a day.</summary>
public sealed class NPCModel(ToyCarRacingActivityUserModel race)
{
    private JxJSONObject _data = JxJSONObject.CreateDict();

    /// <summary>Not kept: whoever comes back meets rivals in a new mood.</summary>
    private string? _groupId;
    private ToyCarActivityConfig.NPCGroupConf? _conf;

    /// <summary>The picture of who drives.</summary>
    [Names<Sprite>] public string headPicPath = "";
    public int score;

    /// <summary>Up to here the rival has driven; 0 before the start.</summary>
    public long lastRefreshTime;
    public int maxLevelPerDay;
    public int levelPassedCurDay;

    public void SetConf(string groupId, ToyCarActivityConfig.NPCGroupConf conf)
    {
        _conf = conf;
        if (groupId == _groupId) return;
        _groupId = groupId;
        maxLevelPerDay = GetMaxLevelPerDay();
    }

    public int GetMaxLevelPerDay() => _conf is { } conf ? RandomSource.RangeWithEnd(conf.minDailyPass, conf.maxDailyPass) : 0;

    /// <summary>Drives on up to a moment; 0 is now.</summary>
    public void RefreshPillowCount(long now)
    {
        const int Minute = 60;
        if (_conf is not { refreshSpeed: > 0 } conf) return;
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
        _data["headPicPath"] = headPicPath;
        _data["score"] = score;
        _data["lastRefreshTime"] = lastRefreshTime;
        _data["maxLevelPerDay"] = maxLevelPerDay;
        _data["levelPassedCurDay"] = levelPassedCurDay;
        return _data;
    }

    public void DeserializeFromJson(JxJSONObject? data)
    {
        _data = data ?? JxJSONObject.CreateDict();
        headPicPath = _data.GetString("headPicPath", "");
        score = _data.GetInt("score");
        lastRefreshTime = _data.GetLong("lastRefreshTime");
        maxLevelPerDay = _data.GetInt("maxLevelPerDay");
        levelPassedCurDay = _data.GetInt("levelPassedCurDay");
    }

    /// <summary>The others began in the morning, whenever the player came.</summary>
    private static long BeginOfDay(long time)
    {
        var local = TimeUtil.FromUTCTimestamp(time).ToLocalTime();
        var begin = local.Date.AddHours(TimeManager_N.HourOfCossDay);
        if (begin > local) begin = begin.AddDays(-1);
        return time - (long)(local - begin).TotalSeconds;
    }
}
