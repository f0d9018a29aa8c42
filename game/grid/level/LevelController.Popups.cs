using Match3;

namespace Velvet.GridCore;

/// <summary>What the level tells the popups around it, which serve all boards.</summary>
public sealed partial class LevelController : ILevelEngine
{
    public IReadOnlyList<LevelGoal> Goals => [.. level.targets.Select(static goal => new LevelGoal(GoalPictures.Of(goal.conf), goal.GetRemainNum(), goal.numReq))];
    public int WinBonus => cashReward;
    public int WinStars => gemReward;
    public bool IsBesideRoad => level.id >= LevelRoad.FirstBeside;
    public bool IsOver => PlayStep is LevelPlayStep.JammingTime or LevelPlayStep.Ended;
    public bool CostsLife => !CanLeaveWithoutMove();

    public void AddMoves(int count) => level.moves += count;

    public void ForceQuitProgress(bool isExitRetry)
    {
        EndAttempt(CanLeaveWithoutMove() ? LevelLogResult.QuitLevelWithoutSwap : LevelLogResult.QuitLevel);
        PlayStep = LevelPlayStep.Ended;
        StopAllRoutines();
    }

    /// <summary>This board has props of its own.</summary>
    public bool TakeHeadStart(HeadStartBoosterType type) => false;
}
