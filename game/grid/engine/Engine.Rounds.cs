using JxCore;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A round, from a move until the board is at rest.</summary>
public sealed partial class Engine
{
    private const float JammingBombDelay = 0.7f;
    private const float ShortestCameraDelay = 1;

    private static readonly (string Word, int Matches, int Jellies)[] ComboWords = [("big", 8, 24), ("middle", 6, 18), ("small", 4, 12)];

    /// <summary>Since the latest word of praise.</summary>
    private int comboMatchCount;
    private int comboElimCount;

    /// <summary>In this round; each match sounds higher than the one before.</summary>
    private int matchCount;

    /// <summary>Static marks of special pieces, which outlive their commands.</summary>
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

    /// <summary>Ends the finale after a won level at once. Answers the coins that the bombs which still stand there would have paid.</summary>
    public int SkipJammingTime()
    {
        _state = EngineState.RoundEnded;
        return FreeBombs().Sum(static bomb => LevelSetConfig.Current.GetBombReward((BombType)bomb.subType));
    }

    public void StartRound()
    {
        ResetCombo();
        _roundInfo.Start();
    }

    public void EndRound()
    {
        var log = Controller.levelLog;
        if (_roundInfo.isSwapDoneThisRound) currGridView?.GetShip()?.OnRoundEnded();
        if (_roundInfo.isAnyBombExploded) log.bombRound++;
        log.continuousElim[Math.Min(_roundInfo.collapseTimes, log.continuousElim.Length - 1)]++;
        _roundInfo.End();
        matchCount = 0;
    }

    public void ClearRoundBasedData()
    {
        _replaceList.Clear();
        _delayBornElems.Clear();
        _miceHelper.ClearWildMouse();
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
        var path = _level.currGrid.cameraInfo;
        if (path.GetNextSegment(_level.currGrid) is not { } segment) return false;
        _roundInfo.isCameraMoved = true;
        delay = MathF.Max(delay, ShortestCameraDelay);
        _commander.AddCommand(new CameraMoveCmd([segment]), delay);
        if (_level.keepBombsToNextBoard) _commander.AddCommand(new TransferSpeicalPiecesCmd(_grid, _unmatcher), delay);
        return true;
    }

    public void OnCameraMoveBegan()
    {
    }

    protected override void OnFrame()
    {
        if (!isRoundRunning) return;
        _commander.Update(Clock.Delta);
        HandleThingsForExits();
        NewMoveElements();
        HandleMoveDoneElements();
        _miceHelper.Update();
        if (_commander.isEmpty) GoOn();
    }

    /// <summary>Nothing moves: what comes next, or the end of the round.</summary>
    private void GoOn()
    {
        if (_grid.LetWaterSink()) return;
        _elimChecker.Refresh();
        if (CheckCollapseable(_grid))
        {
            UpdateElementMoveSpeedInfo();
            return;
        }
        if (StartsJammingBombs()) return;
        var complete = _level.isComplete;
        if (!complete && CheckStableStateBasedTasks()) return;
        if (Controller.PlayStep == LevelPlayStep.Playing && TriggerCameraTrack(ShowCombo())) return;
        if (!complete && !_roundInfo.isCameraMoved && ActsAfterMove()) return;
        Rest();
    }

    /// <summary>After a won level its bombs go off, until none is left.</summary>
    private bool StartsJammingBombs()
    {
        if (!_level.isComplete || !FindExistBombs() || Controller.PlayStep != LevelPlayStep.JammingTime) return false;
        _roundInfo.jammingTimeAutoBombTimes++;
        UpdateElementMoveSpeedInfo();
        TriggerJammingBomb(JammingBombDelay, _existBombs);
        return true;
    }

    private bool ActsAfterMove() =>
        _roundInfo.isSwapDoneThisRound ? CheckRoundEndTasks() : _roundInfo.isUsedPropThisRound && CheckRoundEndTasksUseProp();

    private void Rest()
    {
        if (!isStable) currGridView?.CheckLightRoadLinked();
        isStable = true;
        ModelBinder.OnPropChanged("OnGridStable");
    }

    private void ResetCombo() => comboMatchCount = comboElimCount = 0;
}
