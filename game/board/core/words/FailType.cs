namespace Velvet.BoardCore;

/// <summary>Why a level was lost.</summary>
public enum FailType
{
    None,
    Limit_Move,
    TimeBombOver,
    ShufflingOver,
}
