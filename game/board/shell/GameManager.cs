using System;
using Velvet.App;
using Velvet.Popups;
using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>The shell around the board: it starts the player's level when its scene has come.</summary>
public sealed partial class GameManager : Component
{
    static GameManager() => World.OnReset(static () => RemainingMove = 0);

    public static GameManager Instance { get; private set; } = null!;

    /// <summary>Moves that were left when bonus time began.</summary>
    public static int RemainingMove { get; set; }

    [Fresh] public GameData m_GameData { get; } = new();

    /// <summary>When the level began, in universal time.</summary>
    [Fresh] public DateTime startTime { get; set; }

    /// <summary>The stage to play; 0 for that of the player, none to wait for whoever starts one.</summary>
    public int? Level { get; init; }

    protected override void OnCreate() => Instance = this;

    protected override void OnFirstFrame()
    {
        if (Level is { } level) CallLater(() => Begin(level), 0);
    }

    private void Begin(int level)
    {
        LoadTables();
        m_GameData.LoadData_PlayerPrefs();
        GameSetting();
        StartRoutine(NetworkTime.Ask(MarkHotTime));
        PlayerData.current?.collectorData.ResetItemCount();
        if (!MatchManager.Instance.StartGame(level > 0 ? level : PlayerData.current?.match3Data.level ?? 1)) LevelExit.GoHome();
    }

    private static void LoadTables()
    {
        var tables = TableDataManager.Instance;
        tables.Load_GateWay();
        tables.Load_GoldBox();
        tables.Load_Shop();
        tables.Load_DailyReward();
        tables.Load_MissionGold();
        tables.Load_BuyGold();
        tables.Load_Achivement();
        tables.Load_FreeCoinReward();
        tables.Load_PackageItem();
        tables.Load_FreeBoxReward();
        tables.Load_ADPresent();
        tables.Load_LocalizingTable();
    }

    /// <summary>Begins the periods that a first game begins, and those that are over.</summary>
    private void GameSetting()
    {
        var time = TimeManager.Instance;
        if (m_GameData.GamePlayFirst)
        {
            m_GameData.GamePlayFirst = false;
            SecurityPlayerPrefs.SetBool("GamePalyFirst", false);
            time.AddFreeSetting();
            time.MissionDaySetting();
        }
        if (!time.MissionDayChk()) return;
        time.SetSaleTimer(TimeManager.MissionTimer);
        time.MissionDaySetting();
        m_GameData.NowMissionLevel = 0;
        SecurityPlayerPrefs.SetInt("nowmissionlevel", 0);
    }

    /// <summary>Offline the hours stay as they are.</summary>
    private void MarkHotTime(DateTime? now)
    {
        if (now is { } time) TimeManager.Instance.MarkHotTime(time, m_GameData);
    }
}
