using gemRound;
using Velvet.Sessions;

namespace Velvet.BoardCore;

/// <summary>How a game starts: the stage's colours, cells, panels and pieces, and what eases a stage that is lost again and again.</summary>
public sealed partial class MatchManager
{
    public const int LeastColors = 5;

    [Names<SoundClip>]
    private static readonly string[] Music = ["play_bgm1", "play_bgm2"];

    /// <summary>Where a flow of falling pieces ends, and so where refilling begins.</summary>
    [Fresh] public List<Board> m_ListDropStart { get; } = [];

    /// <summary>The level plays its own stage, which its lesson is about, and not that of another level.</summary>
    private bool hasOwnStage = true;

    /// <summary>Starts a stage by its number; false when there is none that can be played.</summary>
    public bool StartGame(int stage)
    {
        m_StageIndex = stage;
        if (DataManager.StageOf(stage) is not var (data, number)) return false;
        hasOwnStage = number == stage;
        StartGame(data);
        return true;
    }

    /// <summary>Starts a stage that is still being made, under the number that it shall have. It teaches nothing.</summary>
    public void StartTrial(Stage stage, int number)
    {
        (m_StageIndex, hasOwnStage) = (number, false);
        StartGame(stage);
    }

    public void StartGame(Stage stage)
    {
        LevelDeal.Begin(this);
        PlayMusic();
        // Moves for an advert are to be had again.
        AppTempData.watch_ads_reward_3moves_count = 0;
        m_CSD = stage;
        if (!stage.isUseGravity) stage.CreateGravity();
        foreach (var step in Enum.GetValues<StepType>()) dicStep[step].Step_Init();
        VariableInit();
        ItemManager.Instance.Init();
        UI_ThreeMatch.Instance.UI_Init();
        UIGamePlay.Instance.UI_Init();
        MissionManager.Instance.MissionSetting(stage);
        StageSetting(stage);
        CrazyLevelSetting();
        BoardSetting(stage);
        PanelSetting(stage);
        StartRoutine(RegenMatches(stage));
        BoardPosionSetting();
        SetMatchState(MatchState.PrepareGame);
        Measure(Analytics.Feature_LEVEL_TRACKING.TRACKING_TYPE._start, default);
        ShowGoals();
    }

    public void SwitchMusic(bool isOn)
    {
        if (isOn) PlayMusic();
        else SoundManager.StopBGM(useFade: false, fadetime: 0);
    }

    private static void PlayMusic() => SoundManager.PlayBGM(Music[RandomSource.Range(0, Music.Length)], loop: true, useFade: true, volume: 1);

    private void VariableInit()
    {
        (ComboCnt, ComboCntForBonusTime, bonusTime10ComboAddBlock, bonusTime20ComboAddBlock) = (1, 1, false, false);
        (GameScore, isSwitching, isWon, isSkipped) = (0, false, false, false);
        StopAllRoutines();
        step = null;
        AbilityManager.Instance.StopAllRoutines();
        SetTouchState(TouchState.Switching);
        Item.SwitchStart = BaseStep.isItemStep = false;
        UI_ThreeMatch.Instance.ScoreUpdate(0, true);
        FocusInit();
        HintInit();
    }

    private void StageSetting(Stage stage)
    {
        m_AppearColor.Clear();
        for (var i = 0; i < stage.appearColor.Length; i++)
        {
            if (stage.appearColor[i]) m_AppearColor.Add((ColorType)(i + 1));
        }
    }

    /// <summary>Gives moves and makes colours rare, then takes them out, the more often a stage was lost.</summary>
    private void CrazyLevelSetting()
    {
        m_CrazyColorProb = 0;
        var fails = m_StageIndex is 0 or >= LevelRoad.FirstBeside || Rehearsal.IsRunning ? 0 : GameManager.Instance.m_GameData.SSD_GetData(m_StageIndex).FailCount;
        if (fails < 3) return;
        MissionManager.Instance.MoveAddCnt(MissionManager.MoveAddType.None, fails < 8 ? 3 : 5);
        if (fails < 4) return;

        // The first colour goes at 7 failures, and a second one at 11; just before that they are rare.
        if (fails >= 8 && !TakeColorOut()) return;
        var step = fails < 8 ? fails : fails - 4;
        if (step >= 7) TakeColorOut();
        else if (FindSpareColor() is { } rare)
        {
            m_AppearColor.Remove(rare);
            m_AppearColor.Add(rare);
            m_CrazyColorProb = 15 - 2 * step;
        }
    }

    private bool TakeColorOut() => FindSpareColor() is { } color && m_AppearColor.Remove(color);

    /// <summary>The highest colour that no goal asks for and nothing on the board waits for, as long as enough others are left.</summary>
    private ColorType? FindSpareColor()
    {
        if (m_AppearColor.Count < LeastColors) return null;
        for (var color = ColorType.ORANGE; color >= ColorType.RED; color--)
        {
            var isGoal = m_CSD.isOrderNMission && m_CSD.missionInfo.Exists(goal => goal.kind == (MissionKind)color);
            if (m_AppearColor.Contains(color) && !isGoal && !IsAwaited(color)) return color;
        }
        return null;
    }

    /// <summary>Crackers and rings open for their own colour.</summary>
    private bool IsAwaited(ColorType color) => Array.Exists(m_CSD.panels, cell =>
        cell.listinfo.Exists(panel => panel.paneltype is PanelType.Cracker or PanelType.Ring && panel.defence == (int)color));

    private void BoardSetting(Stage stage)
    {
        for (var i = 0; i < MatchDefine.Cells; i++) m_ListBoard[i].Init(i % MatchDefine.MaxX, i / MatchDefine.MaxX, stage);
        Board.AddMgrVarClear();
        Board.SpecialPanelDestory();
    }

    private void PanelSetting(Stage stage)
    {
        List<Point> floor = [];
        foreach (var cell in m_ListBoard)
        {
            foreach (var panel in stage.panels[cell.Index].listinfo)
            {
                if (panel.paneltype == PanelType.Default_Full)
                {
                    cell.DefaultPanel(panel.paneltype, panel.defence, panel.value, panel.addData);
                    floor.Add(new(cell.X, cell.Y));
                }
                else if (panel.paneltype is PanelType.ConveyerBelt or (>= PanelType.JellyBearStart and <= PanelType.Warp_In))
                {
                    cell.GenSpecialPanel(panel.paneltype, panel.defence, panel.value, panel.addData);
                }
                else
                {
                    cell.GenPanel(panel.paneltype, panel.defence, panel.value, panel.addData);
                }
            }
        }
        ConveyerBeltAddSetting();
        FindDropStarts();
        Border.SetBorderMesh(floor);
    }

    private static void ConveyerBeltAddSetting()
    {
        foreach (var start in Board.m_ListConveyerBeltPanel.Where(static belt => belt.m_ConveyerBeltInfo.Type == ConveyerBeltType.Start))
        {
            start.EndBoard = Board.m_ListConveyerBeltPanel.Find(belt =>
                belt.m_ConveyerBeltInfo.Type == ConveyerBeltType.End && belt.m_ConveyerBeltInfo.WaropIndex == start.m_ConveyerBeltInfo.WaropIndex)?.m_Board;
        }
    }

    private void BoardPosionSetting()
    {
        GameField.Active = true;
        TopEmptyCnt = Enumerable.Range(0, MatchDefine.MaxY).TakeWhile(IsEmptyRow).Count();
        BottomEmptyCnt = Enumerable.Range(0, MatchDefine.MaxY).Reverse().TakeWhile(IsEmptyRow).Count();
        if (TopEmptyCnt == MatchDefine.MaxY) (TopEmptyCnt, BottomEmptyCnt) = (0, 0);

        bool IsEmptyRow(int y) =>
            m_ListBoard.GetRange(y * MatchDefine.MaxX, MatchDefine.MaxX).TrueForAll(static cell => cell.GetPanel(PanelType.Default_Empty) is not null);
    }
}
