namespace Velvet.Activities;

/// <summary>The player's progress in one run of an activity. It is written over what was read, so that unknown keys stay.</summary>
public abstract class ActivityUserModel
{
    protected JxJSONObject _data = JxJSONObject.CreateDict();

    /// <summary>Seconds of universal time; 0 before the start.</summary>
    public long startTime;

    /// <summary>Seconds.</summary>
    public double timeLeft;

    /// <summary>Up to here the time has been counted.</summary>
    public long lastRefreshTime;
    public bool isClosed;
    public bool isCompleted;
    public bool isOpenCutsceneTriggered;
    public bool isOpenCutsceneFinished;
    public bool isCloseCutsceneFinished;
    public bool hasSentMail;

    /// <summary>Something other than the clock has ended it, so it does not go on when a wrong clock is right again.</summary>
    public bool isWithdrawn;

    public virtual void Reset() => Read(JxJSONObject.CreateDict());

    public virtual JxJSONObject SerializeToJson()
    {
        _data["startTime"] = startTime;
        _data["timeLeft"] = timeLeft;
        _data["lastRefreshTime"] = lastRefreshTime;
        _data["isClosed"] = isClosed;
        _data["isCompleted"] = isCompleted;
        _data["isOpenCutsceneTriggered"] = isOpenCutsceneTriggered;
        _data["isOpenCutsceneFinished"] = isOpenCutsceneFinished;
        _data["isCloseCutsceneFinished"] = isCloseCutsceneFinished;
        _data["hasSentMail"] = hasSentMail;
        _data["isWithdrawn"] = isWithdrawn;
        return _data;
    }

    public virtual void DeserializeFromJson(JxJSONObject? data)
    {
        if (data is null) Reset();
        else Read(data);
    }

    private void Read(JxJSONObject data)
    {
        _data = data;
        startTime = data.GetLong("startTime");
        timeLeft = data.GetDouble("timeLeft");
        lastRefreshTime = data.GetLong("lastRefreshTime");
        isClosed = data.GetBool("isClosed");
        isCompleted = data.GetBool("isCompleted");
        isOpenCutsceneTriggered = data.GetBool("isOpenCutsceneTriggered");
        isOpenCutsceneFinished = data.GetBool("isOpenCutsceneFinished");
        isCloseCutsceneFinished = data.GetBool("isCloseCutsceneFinished");
        hasSentMail = data.GetBool("hasSentMail");
        isWithdrawn = data.GetBool("isWithdrawn");
    }
}
