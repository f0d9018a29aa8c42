using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>The free presents that follow each other. Each is had for an advert; then the next one has to be waited for.</summary>
public static class FreeGifts
{
    private const string TimeKey = "FreeCoinTime";

    public static List<FreeReward> All => TableDataManager.Instance.m_FreeRewardlist;

    /// <summary>The one whose turn it is. A place from beyond the table begins it anew.</summary>
    public static int Now => Data.FreeRewardnowindex is var now && now >= 0 && now < All.Count ? now : 0;

    private static GameData Data => GameManager.Instance.m_GameData;
    private static TimeManager Time => TimeManager.Instance;

    /// <summary>Takes up the clock of whoever plays now.</summary>
    public static void Load()
    {
        Time.m_freecointime = SecurityPlayerPrefs.GetLong(TimeKey, 0);
        Time.freecoinchk = Time.m_freecointime > 0;
    }

    /// <summary>The time until the next one can be had; none when it can be.</summary>
    public static string? Wait() => Time.freecoinchk ? Time.RefreshTimer(Time.m_freecointime, TimeManager.FreeCoinTimer, Data) : null;

    /// <summary>Credits the one whose turn it is, and tells which it was.</summary>
    public static FreeReward Take()
    {
        Data.FreeRewardnowindex = Now;
        var row = All[Now];
        if (row.type == FreeRewarditem.Gold) Data.MyGold += row.reward;
        else PlayerData.current?.match3Data.AddIngameBooster(BoosterWords.Of((CashItem)row.kind).InLevel!.Value, row.reward);
        (Time.freecoinchk, Time.m_freecointime) = (true, WallClock.Now.AddSeconds(row.cooltime).Ticks);
        SecurityPlayerPrefs.SetLong(TimeKey, Time.m_freecointime);
        Data.SaveData_PlayerPrefs();
        return row;
    }
}
