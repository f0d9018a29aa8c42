namespace Velvet.GridCore;

/// <summary>Where a goal stands, which decides what is told of it.</summary>
public enum RequireType
{
    /// <summary>All that is asked for, before the first move.</summary>
    LevelRequirePreview,

    /// <summary>What is left, above the board.</summary>
    LevelTopBar,

    /// <summary>Whether it was met, when the level is lost.</summary>
    LevelFailed,

    /// <summary>What is left, in the offer of more moves.</summary>
    LevelAddFive,

    /// <summary>All that is asked for, before the level.</summary>
    LevelStartPreview,
}
