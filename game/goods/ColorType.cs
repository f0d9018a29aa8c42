namespace Velvet.GoodsCore;

/// <summary>The colours of pieces.</summary>
public enum ColorType
{
    /// <summary>Colourless.</summary>
    None,
    RED,
    YELLOW,
    GREEN,
    BLUE,
    PURPLE,
    ORANGE,

    /// <summary>No colour: asks a new piece to pick one of the level's.</summary>
    Rnd,
}
