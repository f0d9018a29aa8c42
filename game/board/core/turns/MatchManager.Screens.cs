using System.Collections;
using Analytics;
using Match3;
using Popup;
using Velvet.Measuring;
using Velvet.Tutorials;

namespace Velvet.BoardCore;

/// <summary>What the level shows around the board: its goals, offers and results.</summary>
public sealed partial class MatchManager : ILevelEngine
{
    private const int BonusOfWin = 150;
    private const int BonusOfMove = 5;

    /// <summary>Seconds between the last burst and the result.</summary>
    private const float LastLook = 0.5f;

    /// <summary>Later pages come on their own occasions.</summary>
    private const int LastLessonPage = 10;

    public IReadOnlyList<LevelGoal> Goals =>
        [.. MissionManager.Instance.List_MsInfo_PC.Select((goal, i) =>
            new LevelGoal(GoalItem.PictureOf(goal), int.Max(0, goal.count), m_CSD.missionInfo[i].count))];

    public int WinBonus => BonusFor(m_CSD.LimitMove);
    public int? MovesLeft => m_CSD?.LimitMove;

    /// <summary>Only while the level is played, and not while the board teaches.</summary>
    public bool MayPause => m_MatchState == MatchState.Playing && !gemRound.KanvuiTutorialManager.Instance.inTutorial;

    public TextKey? LossTitle => MissionManager.Instance.m_FailType == FailType.TimeBombOver ? "level.bomb" : default(TextKey?);

    public void AddMoves(int count) => MissionManager.Instance.AD_MoveAddCnt(count);
    public FoundMove FindMove(string how) => JellyMoves.Find(this, how);

    /// <summary>Ends play: what still falls neither wins nor loses the level.</summary>
    public void ForceQuitProgress(bool isExitRetry) => m_MatchState = MatchState.PrepareGame;

    public bool TakeHeadStart(HeadStartBoosterType type)
    {
        HeadStartBooster[(int)type] = 1;
        return true;
    }

    public void DressPieces()
    {
        foreach (var piece in m_ListBoard.Select(static cell => cell.m_Item).OfType<NormalItem>()) piece.SetSprite((int)piece.m_Color - 1);
        UI_ThreeMatch.Instance.DressGoals(MissionManager.Instance.List_MsInfo_UI);
    }

    /// <summary>Holds the level while a popup is open. One that was won or lost before the popup had come stays so.</summary>
    public void StandStillDuring(PopupBase popup)
    {
        popup.PostAnimateShowEvent += () =>
        {
            // In this step the level is being judged, which goes on by itself once the popup has gone.
            if (m_StepType != StepType.Mission) Change(MatchState.Playing, MatchState.PrepareGame);
        };
        popup.PostAnimateHideEvent += () => Change(MatchState.PrepareGame, MatchState.Playing);

        void Change(MatchState from, MatchState to)
        {
            if (m_MatchState == from) SetMatchState(to);
        }
    }

    public void Cheer() => StartRoutine(Hop());

    /// <summary>The goals of a stage that does not run.</summary>
    internal static IReadOnlyList<LevelGoal> PreviewGoals(int level) =>
        DataManager.LoadLevelStage(level) is { } stage
            ? [.. stage.missionInfo.Select(static goal => new LevelGoal(GoalItem.PictureOf(goal), goal.count, goal.count))]
            : [];

    /// <summary>The board comes and tells its goals as soon as the player sees it; play begins when they have gone.</summary>
    private void ShowGoals()
    {
        PrepareEntrance();
        Attention.WhenFree(this, () =>
        {
            var entrance = EnterBoard();
            PopupGameMessageStart.Open(Goals, () => StartRoutine(BeginPlay(entrance)));
        });
    }

    private IEnumerator BeginPlay(Tween entrance)
    {
        UI_ThreeMatch.Instance.ShowGoals();
        yield return entrance;
        // A board without any move has ended the level already.
        if (m_MatchState != MatchState.PrepareGame) yield break;
        TutorialCheck();
        var hasBoosters = false;
        // One new thing at a time. It is announced before the boosters come, or a banner would flash up meanwhile.
        if (!gemRound.KanvuiTutorialManager.Instance.inTutorial && !Rehearsal.IsRunning)
            FirstSight.Tell(StageSights.In(m_CSD), sight => sight.Areas.Select(PlaceOf), () => hasBoosters && TakesTouches, PlaceOfBoard);
        yield return StartRoutine(PlaceHeadStartBooster());
        hasBoosters = true;
    }

    private Rect PlaceOfBoard() => ScreenPlace.Of(m_ListBoard.Select(static cell => cell.GetBoardPos()), MatchDefine.CellSize);

    private Rect PlaceOf(IReadOnlyList<Vector2> cells) => ScreenPlace.Of(cells.Select(cell => GetBoard((int)cell.X, (int)cell.Y)!.GetBoardPos()), MatchDefine.CellSize);

    /// <summary>Teaches what the stage has to teach, once, and hands over to the player.</summary>
    private void TutorialCheck()
    {
        if (hasOwnStage && !gemRound.KanvuiTutorialManager.HasTaught(m_StageIndex))
        {
            gemRound.KanvuiTutorialManager.Instance.Tutorial_Stage_Init();
            gemRound.KanvuiTutorialManager.Instance.Tutorial_Start(m_StageIndex, 0, LastLessonPage);
        }
        UIGamePlay.Instance.OfferHelp();
        SetMatchState(MatchState.Playing);
    }

    public void ShowOutOfMoves()
    {
        if (Rehearsal.IsRunning)
        {
            Rehearsal.End(isWon: false);
            return;
        }
        Show<PopupGameOutOfMoves>(PopupType.PopupGameOutOfMoves).AcceptEvent = moves => AddMoves((int)moves!);
    }

    private IEnumerator AnnounceBonusTime()
    {
        GlobalEventObserver.InvokeBonusTimeEvent();
        yield return UI_ThreeMatch.Instance.Words.MakeRoom();
        if (Rehearsal.IsRunning)
        {
            Rehearsal.End(isWon: true);
            yield break;
        }
        Show<PopupGameComplete>(PopupType.PopupGameComplete).PreAnimateHideEvent = () =>
        {
            StartRoutine(UIGamePlay.Instance.ShowSkipBonusTimeButton());
            BonusTime();
        };
    }

    private void GameClear()
    {
        if (isWon) return;
        isWon = true;
        gemRound.SoundManager.StopBGM(useFade: true, fadetime: LastLook);
        Measure(Feature_LEVEL_TRACKING.TRACKING_TYPE._end, Feature_LEVEL_TRACKING.TRACKING_STATUS._win);
        CallLater(() => Attention.WhenFree(this, static () => LevelAdverts.BeforeParty(OpenWin)), isSkipped ? 0 : LastLook);
    }

    private static void OpenWin() => Show<PopupGameWin>(PopupType.PopupGameWin).SetBonusCoin(LevelDeal.Raise(BonusFor(GameManager.RemainingMove)));

    public void Report(Feature_LEVEL_TRACKING.TRACKING_STATUS status, Feature_LEVEL_TRACKING.TRACKING_BUTTON button) =>
        Measure(Feature_LEVEL_TRACKING.TRACKING_TYPE._end, status, button);

    /// <summary>Tells that a booster was used.</summary>
    public void Report(CashItem booster) =>
        Measure(Feature_LEVEL_TRACKING.TRACKING_TYPE._action, default, Feature_LEVEL_TRACKING.TRACKING_BUTTON._use_booster, booster switch
        {
            CashItem.Hammer => Feature_LEVEL_TRACKING.TRACKING_BOOSTER_NAME._hammer,
            CashItem.Bomb => Feature_LEVEL_TRACKING.TRACKING_BOOSTER_NAME._cross,
            _ => Feature_LEVEL_TRACKING.TRACKING_BOOSTER_NAME._thunder,
        });

    private void Measure(
        Feature_LEVEL_TRACKING.TRACKING_TYPE type,
        Feature_LEVEL_TRACKING.TRACKING_STATUS status,
        Feature_LEVEL_TRACKING.TRACKING_BUTTON button = default,
        Feature_LEVEL_TRACKING.TRACKING_BOOSTER_NAME booster = default)
    {
        AppEventTracker.LogEventLevelStatus(
            m_StageIndex,
            type,
            status,
            button,
            booster,
            PlayerData.current?.match3Data.turnPlay ?? 0,
            MovesLeft ?? 0);
    }

    public void TakeLoss() => SetMatchState(MatchState.GameFail);

    /// <summary>A stage that is lost again and again gets easier.</summary>
    private void GameFail()
    {
        var record = GameManager.Instance.m_GameData.SSD_GetData(m_StageIndex);
        record.FailCount++;
        GameManager.Instance.m_GameData.SSD_Save(m_StageIndex, record);
        Measure(Feature_LEVEL_TRACKING.TRACKING_TYPE._end, Feature_LEVEL_TRACKING.TRACKING_STATUS._lose);
    }

    private static int BonusFor(int moves) => moves * BonusOfMove + BonusOfWin;

    /// <summary>Touches beside these popups do nothing.</summary>
    private static T Show<T>(PopupType type) where T : PopupBase => (T)PopupSystem.GetOpenBuilder().SetType(type).SetBackBlockerEvent(null).Open()!;

    /// <summary>The win has been handled: that happens once a stage.</summary>
    private bool isWon;
}
