using System.Collections;

namespace Velvet.ChipCore;

/// <summary>What follows a move, until the board has settled and everything that acts once a turn has acted.</summary>
public sealed partial class GameMain
{
    /// <summary>Seconds that a gate has to hold: effects leave gaps of a step between them.</summary>
    private const float RestTime = 0.1f;

    private const int FewMoves = 5;

    /// <summary>Counts what happens on the board. While it stays the same, a hint is shown once at most, and a dead board looked for once.</summary>
    [Fresh] public int eventCount { get; private set; }

    /// <summary>The event for which a dead board was looked for last.</summary>
    [Fresh] public int shuffleOrder { get; set; }

    /// <summary>Coming turns in which the obstacles pause.</summary>
    [Fresh] public int ObsPauseTurnCount { get; set; }

    /// <summary>Swaps that were kept.</summary>
    [Fresh] public int swapEvent { get; set; }

    public void EventCounter() => eventCount++;

    /// <summary>A move begins, or a booster has done its work: combos and parts that move are counted anew.</summary>
    public void TurnStart()
    {
        ComboCount = 0;
        foreach (var area in BoardManager.main.boardData.listMovingSlot) area.TurnStartGamePlay();
        foreach (var area in BoardManager.main.boardData.listRotationSlot) area.TurnStartGamePlay();
        BoardManager.main.RemoveTutorialOutlineEffect();
    }

    /// <summary>A move was made.</summary>
    public void TurnEnd()
    {
        SetBestMovesNull();
        isTurnResultEnd = false;
        LevelDeal.Move();
        MoveCount--;
        AppEventManager.m_TempBox.UsedMoveCount++;
        StartRoutine(WaitPlayResult());
    }

    /// <summary>A booster was used, which costs no move.</summary>
    public void TurnEndAfterUsingBooster()
    {
        SetBestMovesNull();
        BoardManager.main.RemoveTutorialOutlineEffect();
        StartRoutine(WaitPlayResultAfterUsingBooster());
    }

    private IEnumerator WaitForRest() => Utils.WaitFor(CanIWait, RestTime);

    private IEnumerator WaitPlayResult()
    {
        yield return null;
        yield return WaitForRest();
        if (!IsDecided()) yield return DoMatchEndProcess();
        // Jam and digging may have brought the last goal.
        if (!IsDecided())
        {
            yield return WaitDynamicBoard(false, 0);
            yield return DoChameleonChangeColor();
            if (!isGameResult && moveCount == FewMoves) yield return ShowTextEffect(SpawnStringEffectType.TextEffect5Move);
        }
        isTurnResultEnd = true;
    }

    private IEnumerator WaitPlayResultAfterUsingBooster()
    {
        if (!isGameResult && !isConnectedLanternway)
        {
            isTurnResultEnd = false;
            yield return null;
            yield return WaitForRest();
            yield return DoMatchEndProcess();
            yield return WaitDynamicBoardCommon(false);
        }
        isTurnResultEnd = true;
        EventCounter();
        TurnStart();
    }

    /// <summary>After the last goal nothing on the board acts any more.</summary>
    private bool IsDecided() => isGameResult || isConnectedLanternway || IsGameSuccess(true);

    private IEnumerator WaitDynamicBoard(bool firstMove, float delayTime)
    {
        yield return Wait.Until(static () => Slot.isFirstJellyComplete);
        if (delayTime > 0) yield return Wait.Seconds(delayTime);
        isTurnResultEnd = false;
        if (!isGameResult && ObsPauseTurnCount > 0)
        {
            ObsPauseTurnCount--;
        }
        else if (!isGameResult)
        {
            yield return WaitDynamicBoardCommon(firstMove);
            if (BoardManager.main.listPastryBag.Count > 0) yield return DoShotPastryBag();
            if (BoardManager.main.listSlime.Count > 0) yield return DoBreedingSlime();
        }
        EventCounter();
    }

    /// <summary>Rails and crows move after a turn only, boards that move or turn also before the first one.</summary>
    private IEnumerator WaitDynamicBoardCommon(bool moveBoardForce)
    {
        yield return Wait.Until(() => completeBombCandyFactory);
        if (isGameResult || isConnectedLanternway) yield break;
        var board = BoardManager.main;
        if (!moveBoardForce && board.listRailStartSlot.Count > 0) yield return DoMoveRailBoard();
        if (board.boardData.listMovingSlot.Count > 0) yield return DoMoveBoard(moveBoardForce);
        if (board.boardData.listRotationSlot.Count > 0) yield return DoRotationBoard(moveBoardForce);
        if (!moveBoardForce && board.listCrowBlock.Count > 0) yield return DoMoveCrow();
        SetBestMovesNull();
    }

    /// <summary>The board before the first move.</summary>
    private IEnumerator FirstDyanmicBoard(float delayTime)
    {
        isFirstBoardSetting = true;
        yield return null;
        yield return WaitDynamicBoard(true, delayTime);
        (isTurnResultEnd, isPlaying, isFirstBoardSetting) = (true, !isGameResult && actors.Count == 0, false);
    }

    /// <summary>Full factories go off, and digging goes on to the next line.</summary>
    private IEnumerator DoMatchEndProcess()
    {
        if (BoardManager.main.listCandyFactory.Count == 0 && MapData.main.target != GoalTarget.Digging) yield break;
        yield return WaitForRest();
        if (BoardManager.main.listCandyFactory.Count > 0) yield return DoBombCandyFactory();
        yield return Utils.WaitFor(CanISpewCandyFactory, 2 * RestTime);
        if (MapData.main.target == GoalTarget.Digging) yield return DigOn();
    }
}
