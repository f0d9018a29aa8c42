using System.Collections;

namespace Velvet.BoardCore;

/// <summary>The shell around the board: it starts the player's level when its scene has come.</summary>
public sealed partial class GameManager : Component
{
    static GameManager() => World.OnReset(static () => RemainingMove = 0);

    public static GameManager Instance { get; private set; } = null!;

    /// <summary>Moves that were left when bonus time began.</summary>
    public static int RemainingMove { get; set; }

    [Fresh] public GameData m_GameData { get; } = new();

    /// <summary>The player has seen the special offer.</summary>
    public bool m_specialPopchk { get; private set; }

    /// <summary>The stage to play; 0 for that of the player, none to wait for whoever starts one.</summary>
    public int? Level { get; init; }

    /// <summary>Plays in place of a level.</summary>
    public Stage? Trial { get; init; }

    /// <summary>Starts a stage; one that cannot be played leads home.</summary>
    public void GameStart(int stage)
    {
        if (!MatchManager.Instance.StartGame(stage)) LevelExit.GoHome();
    }

    protected override void OnCreate() => Instance = this;

    protected override void OnFirstFrame()
    {
        SetGameState(Level is null ? FirstState : GAMESTATE.Main);
        if (Level is { } level) StartRoutine(Process(level));
    }

    /// <summary>Loads what the board keeps beside its stages, a part a step, and begins.</summary>
    private IEnumerator Process(int level)
    {
        var tables = TableDataManager.Instance;
        tables.Load_GateWay();
        tables.Load_GoldBox();
        yield return null;
        tables.Load_Shop();
        tables.Load_DailyReward();
        tables.Load_MissionGold();
        tables.Load_BuyGold();
        tables.Load_Achivement();
        tables.Load_FreeCoinReward();
        tables.Load_PackageItem();
        tables.Load_FreeBoxReward();
        tables.Load_ADPresent();
        yield return null;
        m_GameData.LoadData_PlayerPrefs();
        GameSetting();
        yield return null;
        tables.Load_LocalizingTable();
        yield return null;
        StartRoutine(NetworkTime.Ask(now => TimeManager.Instance.MarkHotTime(now, m_GameData)));
        SetGameState(GAMESTATE.ThreeMatch);
        yield return null;
        if (Trial is not null) MatchManager.Instance.StartTrial(Trial, PlayerData.GetLevel());
        else GameStart(level > 0 ? level : PlayerData.current?.match3Data.level ?? 1);
    }

    /// <summary>In the first game begins all periods, and later those anew that are over.</summary>
    private void GameSetting()
    {
        m_specialPopchk = SecurityPlayerPrefs.GetBool("SpecialPopchk", false);
        var time = TimeManager.Instance;
        if (m_GameData.GamePlayFirst)
        {
            m_GameData.GamePlayFirst = false;
            SecurityPlayerPrefs.SetBool("GamePalyFirst", false);
            time.AddFreeSetting();
            time.MissionDaySetting();
        }
        if (!m_GameData.AdsFreeChk) ResumeAdsTimechk();
        if (!time.MissionDayChk()) return;
        time.SetSaleTimer(TimeManager.MissionTimer);
        time.MissionDaySetting();
        m_GameData.NowMissionLevel = 0;
        SecurityPlayerPrefs.SetInt("nowmissionlevel", 0);
    }
}
