namespace Velvet.GridCore;

/// <summary>Where an attempt at a level stands.</summary>
public enum LevelPlayStep
{
    None,
    Start,
    Playing,

    /// <summary>The level is won, and moves that are left go off as bombs.</summary>
    JammingTime,

    /// <summary>The attempt is over, or more moves are on offer.</summary>
    Ended,
}
