using Velvet.Activities;
using Velvet.Home;
using Velvet.Sessions;

namespace Velvet.GridCore;

/// <summary>The ways out of a level that is not over.</summary>
public sealed partial class LevelController
{
    /// <summary>Up to this one the levels cannot be left before their end.</summary>
    private const int LastBoundLevel = 4;

    public static bool CanQuitLevel() => PlayerData.GetLevel() > LastBoundLevel;

    public bool CheckQuitLevel() => IsOperatable() && CanQuitLevel();

    /// <summary>Nothing has been done yet, so nothing is lost.</summary>
    public bool CanLeaveWithoutMove() => !LevelDeal.HasMoved;

    public void UserChoseQuitLevel()
    {
        // The glow of an aimed prop would lie over the panel that asks.
        bottomBar?.CancelPropState();
        if (CanLeaveWithoutMove())
        {
            if (!ActivityFace.AskToStay(new(QuitSource.QuitWithoutMove, ComfirmQuitGameWithoutMove))) ComfirmQuitGameWithoutMove();
        }
        else if (!ActivityFace.AskToStay(new(QuitSource.QuitWithMove, ComfirmQuitGame))) PopupPanelManager.Show<LevelQuit>();
    }

    /// <summary>
    /// Leaves the level. One that is under way costs a life; one that was won or lost has its result already. When the last goal was met while the player was
    /// being asked, the level is not left but celebrated.
    /// </summary>
    public void ComfirmQuitGame()
    {
        if (LevelDeal.Won is not null && !hasEnded) return;
        if (EndAttempt(LevelLogResult.QuitLevel)) LevelDeal.Lose();
        GoHome();
    }

    public void ComfirmQuitGameWithoutMove()
    {
        EndUntouched();
        LevelDeal.Close();
        GoHome();
    }

    private void EndUntouched()
    {
        if (EndAttempt(LevelLogResult.QuitLevelWithoutSwap)) ActivityManager.Instance?.OnLevelLeaveWithoutMove();
    }

    private void GoHome()
    {
        PlayStep = LevelPlayStep.Ended;
        LevelExit.FadeMusic();
        GameManager_N.Instance?.GotoMapScene();
    }
}
