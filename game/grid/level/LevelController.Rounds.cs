namespace Velvet.GridCore;

/// <summary>What comes when a round begins or has ended.</summary>
public sealed partial class LevelController
{
    /// <summary>Pieces fly to their new places, and the player waits.</summary>
    private ShuffleCmd? shuffling;

    /// <summary>Who plays without a scene decides alone how the game goes on.</summary>
    private bool IsPlayedInScene => LevelOfScene != null;

    private void OnEngineStateChange(EngineState state)
    {
        if (state is EngineState.RoundRunning)
        {
            StopGuideActions();
            level.SetupGenerators(Engine.Instance!.roundInfo.isSwapDoneThisRound, PlayStep != LevelPlayStep.Start);
        }
        if (state is not EngineState.RoundEnded) return;
        elemMoveSpeedController.Reset();
        if (IsPlayedInScene) GoOn();
    }

    /// <summary>Won, lost, stuck, or the player's turn.</summary>
    private void GoOn()
    {
        if (level.isComplete)
        {
            AddLevelPlayCount();
            if (PlayStep is LevelPlayStep.JammingTime) EndFinale();
            else if (PlayStep is LevelPlayStep.Playing) OnLevelSucceed();
        }
        else if (PlayStep is LevelPlayStep.Playing)
        {
            // A stuck board comes first: more moves would be worth nothing on it.
            if (!HasMove() && !DoShuffle()) GiveUpStuckBoard();
            else if (level.moves <= 0 || LevelFailState != LevelFailReason.None)
            {
                // The robot decides by itself how it goes on.
                if (!LevelRobot.IsSimulating()) OnLevelFail();
            }
            else if (shuffling is not null || !(BeginLesson() || UseStartProps() || AddElementFromBufferToBoard())) StartGuideActions();
        }
    }

    /// <summary>The party, unless the robot goes on with another level.</summary>
    private void EndFinale()
    {
        if (LevelRobot.IsSimulating() && LevelRobot.Instance!.HasNextLevel())
        {
            LevelRobot.Instance.SimRestartLv();
            return;
        }
        if (LevelRobot.IsSimulating()) LevelRobot.Instance!.Stop();
        EndAWinningGame();
    }

    private bool HasMove() => Engine.Instance!.CheckSwappable() || level.currGrid.HasAnyTriggerableElement();

    /// <summary>New places for the pieces, at the worst also for those under closed curtains. False when there is no way.</summary>
    private bool DoShuffle()
    {
        var engine = Engine.Instance!;
        var cells = engine.Shuffle();
        if (cells.Count == 0)
        {
            engine.roundInfo.shuffleType = ShuffleType.ContainCellsUnderCurtains;
            cells = engine.Shuffle();
            engine.roundInfo.shuffleType = ShuffleType.Normal;
        }
        if (cells.Count == 0) return false;
        levelLog.shuffleCount++;
        shuffling = new(cells);
        shuffling.DoneEvent += _ => shuffling = null;
        shuffling.Start();
        return true;
    }
}
