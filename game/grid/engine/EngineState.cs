namespace Velvet.GridCore;

/// <summary>Where a board stands between two moves.</summary>
public enum EngineState
{
    Destroyed = -1,
    Created,

    /// <summary>It has a level.</summary>
    Initialized,
    RoundRunning,

    /// <summary>The board is at rest.</summary>
    RoundEnded,
}
