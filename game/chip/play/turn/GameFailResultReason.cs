/*
 * Names the outcomes of a level; None comes first and so is the default value.
 */
namespace Velvet.ChipCore;

/// <summary>How a level ended.</summary>
public enum GameFailResultReason
{
    None,
    Clear,
    UserManualQuitButton,
    ScoreNoStar,
    MissionFailed,
    NoMoreMoveCount,
    ShuffleLimit,
    NotMoveBlock,
    Other,
}
