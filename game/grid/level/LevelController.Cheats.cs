namespace Velvet.GridCore;

/// <summary>What players never do: shows that would take a whole level to come to.</summary>
public sealed partial class LevelController
{
    public void CheatShuffle() => DoShuffle();

    /// <summary>The level is won with all moves that are left.</summary>
    public void CheatShowJammingWin()
    {
        level.CheatWin();
        OnEngineStateChange(EngineState.RoundEnded);
    }
}
