using Velvet.Sessions;

namespace Velvet.GridCore;

/// <summary>What is written down of an attempt.</summary>
public sealed partial class LevelController
{
    /// <summary>Seconds of the scene that have been added to the level's time.</summary>
    private long levelPlayTimeCount;
    private bool hasEnded;

    /// <summary>Completes the log: what the attempt came to, done and required for each goal, and how long it took.</summary>
    public void UpdateLevelLogInfo(LevelLogResult result)
    {
        if (GameManager_N.Instance is not { } game) return;
        var seconds = game.CurrSceneTimeCount;
        // Once the last goal is met, the status is that of the next level.
        if (LevelDeal.Won is null && game.CurrLevelStatus is { } status)
        {
            status.PlayTime += Math.Max(0, seconds - levelPlayTimeCount);
            levelLog.challengeCount = status.PlayCount;
        }
        levelPlayTimeCount = seconds;
        levelLog.result = result;
        levelLog.coinObtained = cashReward;
        levelLog.timePassed = seconds;
        levelLog.moveStepLeft = Math.Max(levelLog.moveStepLeft, level.moves);
        levelLog.targetInfo = string.Join(
            ';', level.targets.Select(static goal => $"{(int)goal.TypeN}.{(goal.isComplete ? goal.numReq : goal.numElim)}.{goal.numReq}"));
    }

    public LevelLog? LogOfBrokenAttempt()
    {
        if (hasEnded) return null;
        UpdateLevelLogInfo(LevelLogResult.QuitApp);
        return levelLog;
    }

    private void OnMoveChanged(object? moves) => levelLog.currMoves = level.moves;

    /// <summary>The first result stays; false when there is one.</summary>
    private bool EndAttempt(LevelLogResult result)
    {
        if (hasEnded) return false;
        hasEnded = true;
        UpdateLevelLogInfo(result);
        var end = result switch
        {
            LevelLogResult.Succ => GameResult.Pass,
            LevelLogResult.Failed => GameResult.Fail,
            _ => GameResult.Quit,
        };
        GamePlayTracker.Instance?.UploadGamePlayTrack(end);
        // Before the first move nothing has been played.
        if (result is not LevelLogResult.QuitLevelWithoutSwap && GameManager_N.Instance is { } game) game.GameResult = end;
        if (UserModel.Current is { } player) player.OfflinelevelLog = null;
        return true;
    }
}
