namespace Velvet.ChipCore;

/// <summary>The pieces of the frame, named by where they stand.</summary>
public enum BoardOutlineType
{
    Null = -1,
    LT,
    RoundLT,
    RT,
    RoundRT,
    LB,
    RoundLB,
    RB,
    RoundRB,
    HT,
    HB,
    VL,
    VR,
    LT_RB,
    RT_LB,

    /// <summary>The round corners of a board that is dug through: they lie over the ground, which fills its cells.</summary>
    LT_Edge,
    RT_Edge,
    LB_Edge,
    RB_Edge,
}
