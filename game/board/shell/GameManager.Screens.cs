using Velvet.Sessions;

namespace Velvet.BoardCore;

/// <summary>What the screens around the board tell each other.</summary>
public sealed partial class GameManager
{
    /// <summary>The first stages reward no truck.</summary>
    private const int FirstTruckStage = 16;

    /// <summary>What is shown first when no level is to be played.</summary>
    public GAMESTATE FirstState { get; init; } = GAMESTATE.ThreeMatch;

    /// <summary>Whoever shows something that must not be disturbed switches it off for that time.</summary>
    [Fresh] public bool m_isTouch { get; set; } = true;

    /// <summary>A level waits behind the screen that is shown.</summary>
    [Fresh] public bool playstatechk { get; set; }

    /// <summary>The result of a level waits behind the screen that is shown.</summary>
    [Fresh] public bool gameresultchk { get; set; }

    /// <summary>The player has left for free moves, or to rate the game.</summary>
    [Fresh] public bool freemovechk { get; set; }
    [Fresh] public bool m_ratechk { get; set; }

    /// <summary>The stage that runs belongs to the missions, not to the way.</summary>
    [Fresh] public bool m_specialmissionchk { get; set; }

    public static bool isCheatModeOn => GameManager_N.IsCheat;

    public int m_rewardtrucklevel => FirstTruckStage;
}
