namespace Velvet.BoardCore;

/// <summary>The steps of a turn, in the order in which a move goes through them.</summary>
public enum StepType
{
    Wait,
    Shuffling,
    Matching,
    TimeBomb,
    IceCream,
    ConveyerBelt,
    Chameleon,
    MagicColor,
    BearJump,
    BearSpawn,
    Mission,
    Clear,
    Fail,
}
