namespace Velvet.GridCore;

/// <summary>Where an attempt at a level stands.</summary>
public enum LevelPlayStep
{
    None,
    Start,
    Playing,

    /// <summary>The level is won, and moves that are left go off as bombs.</summary>
    JammingTime,

    /// <summary>The moves are used up, and more are on offer.</summary>
    Ended,
}
