using Match3;
using Velvet.Activities;
using Velvet.Home;
using Velvet.Sessions;

namespace Velvet.GridCore;

/// <summary>What the level tells the popups around it, which serve all boards.</summary>
public sealed partial class LevelController : ILevelEngine
{
    public IReadOnlyList<LevelGoal> Goals => [.. level.targets.Select(static goal => new LevelGoal(GoalPictures.Of(goal.conf), goal.GetRemainNum(), goal.numReq))];
    public int WinBonus => cashReward + Engine.Instance!.CashOfMoves;
    public int WinStars => gemReward;
    public int CoinsToFind => IsBesideRoad ? BeachActivityController.Current?.CoinsInChest ?? 0 : 0;

    /// <summary>An event's level, or an extra one. The extra level with which the road goes on behind its end counts as part of the road.</summary>
    public bool IsBesideRoad => level.id >= LevelRoad.FirstBeside && GameManager_N.Instance?.CurrLevelStatus?.IsMainLevel() is not true;
    public TextKey? Title => IsBesideRoad ? LevelStart.TitleOf(level.id) : default(TextKey?);
    public bool IsOver => PlayStep is LevelPlayStep.JammingTime or LevelPlayStep.Ended;
    public bool TakesTouches => IsOperatable();
    public bool IsTeaching => TutorReferenceCount > 0;
    public bool HasOwnPieces => true;
    public bool CostsLife => !CanLeaveWithoutMove();

    /// <summary>Other levels have something of their own to lose, or nothing.</summary>
    public bool TakesLives => GameManager_N.Instance?.CurrLevelStatus?.IsMainOrBonusLevel() is not false;

    public void TakeStakes() => ActivityManager.Instance?.OnLevelMove();
    public void ReturnStakes() => ActivityManager.Instance?.OnLevelGivenBack();

    public void TakeWin()
    {
        ActivityManager.Instance?.OnLevelWin();
        if (GameManager_N.Instance?.CurrLevelStatus?.IsBonusLevel() == true) BonusDataManager.Instance.PassBonusLevel(level.id);
    }

    public bool AsksToStay(Action leave) => ActivityFace.AskToStay(new(CanLeaveWithoutMove() ? QuitSource.QuitWithoutMove : QuitSource.QuitWithMove, leave));

    public void AddMoves(int count) => level.moves += count;

    public void ForceQuitProgress(bool isExitRetry)
    {
        if (CanLeaveWithoutMove()) EndUntouched();
        else EndAttempt(LevelLogResult.QuitLevel);
        PlayStep = LevelPlayStep.Ended;
        StopAllRoutines();
    }

    /// <summary>This board has props of its own.</summary>
    public bool TakeHeadStart(HeadStartBoosterType type) => false;
}
