using Velvet.Sessions;

namespace Velvet.GridCore;

/// <summary>What players never do: it shows at once what would take a whole level to come to.</summary>
public sealed partial class LevelController
{
    public void CheatShuffle() => DoShuffle();

    /// <summary>The robot has stopped: the level ends as it would for a player.</summary>
    public void CheatLevelOverRobot() => OnEngineStateChange(EngineState.RoundEnded);

    /// <summary>The level is won at once, without its finale.</summary>
    public void CheatWin()
    {
        if (!GameManager_N.IsCheat || IsOver) return;
        level.CheatWin();
        OnLevelSucceed();
        StopAllRoutines();
        EndAWinningGame();
    }

    /// <summary>The level is lost at once, and offered again.</summary>
    public void CheatRestart()
    {
        if (!GameManager_N.IsCheat || IsOver) return;
        PlayStep = LevelPlayStep.Ended;
        LevelEndWithFailure();
        OfferThis();
    }

    /// <summary>The level is won with all moves that are left.</summary>
    public void CheatShowJammingWin()
    {
        level.CheatWin();
        OnEngineStateChange(EngineState.RoundEnded);
    }
}
