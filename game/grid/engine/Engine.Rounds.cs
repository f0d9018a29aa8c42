using JxCore;

namespace Velvet.GridCore;

/// <summary>A round, from a move until the board is at rest.</summary>
public sealed partial class Engine
{
    private const float JammingBombDelay = 0.7f;
    private const float ShortestCameraDelay = 1;

    private static readonly (string Word, int Matches, int Jellies)[] ComboWords = [("big", 8, 24), ("middle", 6, 18), ("small", 4, 12)];

    /// <summary>Matches and jellies since the latest word of praise.</summary>
    private int comboMatchCount;
    private int comboElimCount;

    /// <summary>Matches in this round; each sounds higher than the one before.</summary>
    private int matchCount;

    /// <summary>Clears what special pieces keep in static fields, which outlive their commands.</summary>
    public static void ClearRoundBasedDataStatic()
    {
        ElimFishCmd.ClearFishMarkedCells();
        ElimFireWorkCmd.ClearMarkedCells();
        ElimColorCmd.Reset();
        SquareElementShakeCmd.Reset();
        ElimKeyCmd.ClearFlying();
    }

    public void Run()
    {
        StartRound();
        ChangeState(EngineState.RoundRunning);
    }

    public void Stop()
    {
        EndRound();
        ChangeState(EngineState.RoundEnded);
        ClearRoundBasedData();
        currGridView?.ResetElementZOrders();
    }

    /// <summary>Ends the finale after a won level at once. Answers the coins that the bombs which have not gone off would have paid.</summary>
    public int SkipJammingTime()
    {
        phase = EngineState.RoundEnded;
        return FreeBombs().Union(moveBombs.Where(static bomb => !bomb.isDead))
            .Sum(static bomb => LevelSetConfig.Current.GetBombReward((BombType)bomb.subType));
    }

    public void StartRound()
    {
        ResetCombo();
        round.Start();
    }

    public void EndRound()
    {
        var log = Controller.levelLog;
        if (round.isSwapDoneThisRound) currGridView?.GetShip()?.OnRoundEnded();
        if (round.isAnyBombExploded) log.bombRound++;
        log.continuousElim[Math.Min(round.collapseTimes, log.continuousElim.Length - 1)]++;
        round.End();
        matchCount = 0;
    }

    public void ClearRoundBasedData()
    {
        replaceList.Clear();
        delayBornElems.Clear();
        miceHelper.ClearWildMouse();
        ClearRoundBasedDataStatic();
    }

    /// <summary>Whether something acts on its own now that the board would rest.</summary>
    public bool CheckStableStateBasedTasks() =>
        LawnmowersToRun() || TriggerJamJars() || TriggerPopcorns() || TriggerBubbleNozzles() || TryRollToyTrain();

    /// <summary>Praises many matches or jellies; the seconds that the word takes.</summary>
    public float ShowCombo()
    {
        var (matches, jellies) = (comboMatchCount, comboElimCount);
        ResetCombo();
        if (Controller.inTutor) return 0;
        var word = Array.Find(ComboWords, word => matches >= word.Matches || jellies >= word.Jellies).Word;
        return word is null ? 0 : Controller.ShowCombAnim(word);
    }

    /// <summary>The camera moves on once its part of the board is done.</summary>
    public bool TriggerCameraTrack(float delay)
    {
        var path = level.currGrid.cameraInfo;
        if (path.GetNextSegment(level.currGrid) is not { } segment) return false;
        round.isCameraMoved = true;
        delay = MathF.Max(delay, ShortestCameraDelay);
        commander.AddCommand(new CameraMoveCmd([segment]), delay);
        if (level.keepBombsToNextBoard) commander.AddCommand(new TransferSpeicalPiecesCmd(board, unmatcher), delay);
        return true;
    }

    /// <summary>For whoever moves the camera. The rules have nothing to do then.</summary>
    public void OnCameraMoveBegan()
    {
    }

    protected override void OnFrame()
    {
        if (!isRoundRunning) return;
        commander.Update(Clock.Delta);
        HandleThingsForExits();
        NewMoveElements();
        HandleMoveDoneElements();
        miceHelper.CheckIdleMouse();
        if (commander.isEmpty) GoOn();
    }

    /// <summary>Nothing moves: what comes next, or the end of the round.</summary>
    private void GoOn()
    {
        if (board.LetWaterSink()) return;
        elimChecker.Refresh();
        if (CheckCollapseable(board))
        {
            UpdateElementMoveSpeedInfo();
            return;
        }
        if (StartsJammingBombs()) return;
        var complete = level.isComplete;
        if (!complete && CheckStableStateBasedTasks()) return;
        if (Controller.PlayStep == LevelPlayStep.Playing && TriggerCameraTrack(ShowCombo())) return;
        if (!complete && !round.isCameraMoved && ActsAfterMove()) return;
        Rest();
    }

    /// <summary>After a won level its bombs go off, until none is left.</summary>
    private bool StartsJammingBombs()
    {
        if (!level.isComplete || !FindExistBombs() || Controller.PlayStep != LevelPlayStep.JammingTime) return false;
        round.jammingTimeAutoBombTimes++;
        UpdateElementMoveSpeedInfo();
        TriggerJammingBomb(JammingBombDelay, existBombs);
        return true;
    }

    private bool ActsAfterMove() =>
        round.isSwapDoneThisRound ? CheckRoundEndTasks() : round.isUsedPropThisRound && CheckRoundEndTasksUseProp();

    private void Rest()
    {
        if (!isStable)
        {
            currGridView?.CheckLightRoadLinked();
            GamePlayTracker.Instance?.TrackGridState(board, level);
        }
        isStable = true;
        ModelBinder.OnPropChanged(GenerateConditionElim.ON_GRID_STABLE);
    }

    /// <summary>Points for the attempt. Clearing pieces pays none.</summary>
    public void AddScore(int score)
    {
        if (score > 0) Controller.topBar?.AddScore(score);
    }

    private void ResetCombo() => comboMatchCount = comboElimCount = 0;
}
