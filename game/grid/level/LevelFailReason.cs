namespace Velvet.GridCore;

/// <summary>What ended a level before its goals were met.</summary>
public enum LevelFailReason
{
    None,
    OutOfMoves,

    /// <summary>An alarm clock rang.</summary>
    ClockTimeUp,
}
