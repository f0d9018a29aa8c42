namespace Velvet.BoardCore;

/// <summary>The colour of a piece.</summary>
public enum ColorType
{
    None,
    RED,
    YELLOW,
    GREEN,
    BLUE,
    PURPLE,
    ORANGE,

    /// <summary>No colour of its own: asks a new piece to pick one.</summary>
    Rnd,
}
