/*
 * Ends a level and answers the popups that ask about it. A win or a loss first passes through
 * DeclareResult, which stops play and sets isGameResult, so a second result is ignored until
 * DoGameContinue clears that flag. A win then starts the festival, while a loss either leaves a
 * stuck board or offers more moves. The other members give popups the goals, moves and bonus, and
 * take in boosters and bought moves.
 */
using Match3;
using Popup;

namespace Velvet.ChipCore;

/// <summary>How a level is won or lost, and what it tells the popups around it.</summary>
public sealed partial class GameMain : ILevelEngine
{
    /// <summary>What a win pays, and for each move that is left when the show is skipped.</summary>
    private const int BonusOfWin = 200;
    private const int BonusOfMove = 5;

    private int remainMoveCount;

    /// <summary>
    /// Counts what is still on the board, so a piece that is already flying to its goal is no
    /// longer asked for here.
    /// </summary>
    public IReadOnlyList<LevelGoal> Goals =>
    [
        .. ChipGoals.Of(MapData.main).Select(goal => new LevelGoal(goal.Picture, countOfEachTargetCountPreValue[(int)goal.Type], goal.Count)),
    ];

    public bool IsOver => isGameResult;
    public bool TakesTouches => ControlAssistant.MayAct();
    public int? MovesLeft => moveCount;

    /// <summary>
    /// With 10 moves left this is 200 + 10 * 5 = 250. It sinks as moveCount does.
    /// </summary>
    public int WinBonus => BonusOfWin + moveCount * BonusOfMove;

    public void AddMoves(int count) => Match3GameUI.Instance.ThrowPurchasedItemEffect(SpawnStringEffectType.SuccessBuyMove, count);

    public FoundMove FindMove(string how) => ChipMoves.Find(this, how);

    public Sprite? PictureOf(RewardType booster) =>
        BoosterWords.Of(booster)?.InLevel is { } type ? Resources.Picture(BoosterInfoTable.Find(type).Picture) : null;

    public void AddAdvertMoves() => rewardMove3ByADStart = true;

    public bool TakeHeadStart(HeadStartBoosterType type)
    {
        headstartBooster[(int)type] = 1;
        return true;
    }

    public void DressPieces()
    {
        foreach (var chip in Board.Chips().OfType<SimpleChip>()) chip.Dress();
        Match3GameUI.Instance.progressInfoView.DressGoals();
    }

    /// <summary>A lost level goes on, with more moves.</summary>
    public void DoGameContinue()
    {
        PlayGameBGM();
        (waitContinue, isPlaying, isGameResult) = (false, true, false);
    }

    public void ForceQuitProgress(bool isExitRetry)
    {
        // The flag is set as well as play stopped, because ReleasePlay gives play back whenever
        // isGameResult is false.
        AppEventManager.m_TempBox.didPlayerQuit = isExitRetry ? 1 : -1;
        (isPlaying, isGameResult) = (false, true);
        StopAllRoutines();
    }

    public void SwitchMusic(bool isOn)
    {
        if (isOn) PlayGameBGM();
        else gemRound.SoundManager.StopBGM(false, 0);
    }

    private void ResultGameWin()
    {
        if (isGameResult) return;
        DeclareResult();
        LevelDeal.Win();
        // Kept before the show uses up moveCount, since SkipFestival pays by this number.
        remainMoveCount = moveCount;
        StartFestival();
    }

    private void ResultGameLose(GameFailResultReason reason)
    {
        if (isGameResult) return;
        DeclareResult();
        gemRound.SoundManager.StopBGM(true, 0.5f);
        if (reason == GameFailResultReason.ShuffleLimit) LevelExit.LeaveStuckBoard(this);
        else Show<PopupGameOutOfMoves>(PopupType.PopupGameOutOfMoves).AcceptEvent = moves => AddMoves((int)moves!);
    }

    private void DeclareResult()
    {
        UIManager.CancelBooster();
        (isPlaying, isGameResult) = (false, true);
    }

    /// <summary>Touches beside these popups do nothing.</summary>
    private static T Show<T>(PopupType type) where T : PopupBase => (T)PopupSystem.GetOpenBuilder().SetType(type).SetBackBlockerEvent(null).Open()!;
}
