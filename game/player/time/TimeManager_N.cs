using JxCore;

namespace Velvet.Players;

/// <summary>Knows when a new day begins for the player: at three in the night, by the player's own clock.</summary>
public sealed class TimeManager_N : Singleton_N<TimeManager_N>
{
    public const string LocalCrossDayEvent = "TimeManagerLocalCrossDayEvent";
    public const int HourOfCossDay = 3;

    /// <summary>Seconds between two looks at the clock.</summary>
    public float checkInterval = 5;

    private float lastTime;
    private long lastLocalRefreshTime;

    /// <summary>The internet has answered.</summary>
    public bool IsConnectActive => Network.State == NetworkState.Verified;

    /// <summary>Two local times lie on different days. A clock that was set back counts only when the caller says so.</summary>
    public static bool IsCrossDay(DateTime currDate, DateTime lastDate, int hourOfCossDay, bool couldBackCross)
    {
        var (day, last) = (DayOf(currDate, hourOfCossDay), DayOf(lastDate, hourOfCossDay));
        return couldBackCross ? day != last : day > last;
    }

    public static bool IsCrossDay(DateTime currDate, DateTime lastDate, bool couldBackCross) =>
        IsCrossDay(currDate, lastDate, HourOfCossDay, couldBackCross);

    /// <summary>The same for stored moments.</summary>
    public static bool IsCrossDay(long currStamp, long lastStamp, int hourOfCossDay, bool couldBackCross) =>
        IsCrossDay(ToLocal(currStamp), ToLocal(lastStamp), hourOfCossDay, couldBackCross);

    public static bool IsCrossDay(long currStamp, long lastStamp, bool couldBackCross) => IsCrossDay(currStamp, lastStamp, HourOfCossDay, couldBackCross);

    /// <summary>A new day has begun since a stored moment.</summary>
    public static bool IsCrossDayLocal(long lastTime, bool couldBackCross) => IsCrossDay(TimeUtil.GetNow(), ToLocal(lastTime), couldBackCross);

    /// <summary>Asks the internet for an answer.</summary>
    public void UpdateInfo() => Network.Check();

    protected override void OnCreate() => lastLocalRefreshTime = TimeUtil.GetUTCTimestamp(second: true);

    protected override void OnFrame()
    {
        lastTime += Clock.Delta;
        if (lastTime <= checkInterval) return;
        lastTime = 0;
        var hasNewDay = IsCrossDayLocal(lastLocalRefreshTime, couldBackCross: false);
        lastLocalRefreshTime = TimeUtil.GetUTCTimestamp(second: true);
        if (hasNewDay) EventManager.ExecuteEvent(LocalCrossDayEvent);
    }

    protected override void OnPause(bool paused)
    {
        if (!paused) UpdateInfo();
    }

    private static int DayOf(DateTime time, int firstHour) => DateOnly.FromDateTime(time).DayNumber + (time.Hour >= firstHour ? 1 : 0);

    private static DateTime ToLocal(long stamp) => TimeUtil.FromUTCTimestamp(stamp).ToLocalTime();
}
