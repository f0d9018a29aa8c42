using System.Globalization;

namespace Velvet.BoardCore;

/// <summary>Periods of days and times to wait, in ticks of local time.</summary>
public sealed class TimeManager : Singleton<TimeManager>
{
    public const int MissionTimer = 1;
    public const int FreeCoinTimer = 3;

    private const double Duringtime = 86400;
    private const string DateForm = "yyyy/MM/dd HH:mm:ss";

    /// <summary>Told when the next free reward is ready.</summary>
    public Action? FreeCoinDisplay { get; set; }

    /// <summary>When the next free reward is ready.</summary>
    public long m_freecointime { get; set; }
    public bool freecoinchk { get; set; }
    public bool supersaletimechk { get; private set; }

    public void AddFreeSetting() => StoreDate("AddFreeDate", days: 1);
    public void MissionDaySetting() => StoreDate("MissionDay", days: 3);

    /// <summary>The period of the missions is over, or was never set.</summary>
    public bool MissionDayChk() =>
        !DateTime.TryParseExact(Preferences.GetText("MissionDay"), DateForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var end)
            || end < WallClock.Now;

    public void SetSaleTimer(int type)
    {
        if (type == MissionTimer) SecurityPlayerPrefs.SetLong("MissionTime", WallClock.Now.AddSeconds(Duringtime).Ticks);
        Preferences.Save();
    }

    public bool CheckCoolTime(long time) => time - WallClock.Now.Ticks < 1;

    /// <summary>The time that is left until a moment, given in ticks; none when the moment has come, which ends that timer.</summary>
    public string? RefreshTimer(long time, int type, GameData data)
    {
        if (!CheckCoolTime(time)) return MakeTimeFromSecond((int)((time - WallClock.Now.Ticks) / TimeSpan.TicksPerSecond));
        if (type == FreeCoinTimer && freecoinchk) OfferNextReward(data);
        if (type == MissionTimer)
        {
            SecurityPlayerPrefs.SetLong("MissionTime", 0);
            SecurityPlayerPrefs.SetInt("nowmissionlevel", 0);
        }
        return null;
    }

    public static string MakeTimeFromSecond(int seconds) =>
        seconds < 3600 ? $"{seconds / 60:00}:{seconds % 60:00}" : $"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";

    /// <summary>Marks the hot hours of the day, in UTC, in which offers are better. Each day begins without any.</summary>
    public void MarkHotTime(DateTime now, GameData data)
    {
        if (now.Day != data.HotTimeDay) (data.HotTimeDay, data.HotTimeHour1, data.HotTimeHour2, data.HotTimeHour3) = (now.Day, false, false, false);
        var (early, noon, evening) = (now.Hour is >= 2 and <= 4, now.Hour is >= 10 and <= 12, now.Hour is >= 19 and <= 21);
        data.HotTimeHour1 |= early;
        data.HotTimeHour2 |= noon;
        data.HotTimeHour3 |= evening;
        supersaletimechk |= early || noon || evening;
        data.SaveData_PlayerPrefs();
    }

    private void OfferNextReward(GameData data)
    {
        FreeCoinDisplay?.Invoke();
        freecoinchk = false;
        m_freecointime = 0;
        SecurityPlayerPrefs.SetLong("FreeCoinTime", 0);
        if (++data.FreeRewardnowindex >= TableDataManager.Instance.m_FreeRewardlist.Count) data.FreeRewardnowindex = 0;
        SecurityPlayerPrefs.SetInt("FreeRewardnowindex", data.FreeRewardnowindex);
    }

    private static void StoreDate(string key, int days)
    {
        Preferences.SetText(key, WallClock.Now.AddDays(days).ToString(DateForm, CultureInfo.InvariantCulture));
        Preferences.Save();
    }
}
