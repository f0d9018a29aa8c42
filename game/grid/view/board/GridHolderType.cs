namespace Velvet.GridCore;

/// <summary>The layers of a board, from the back to the front.</summary>
public enum GridHolderType
{
    Tiles = 1,
    Conveyors,
    DyeRug,
    Road,
    Jams,
    Addition,
    RedCarpet,
    Elements,
    Foams,
    Obstacles,
    Locks,
    Borders,
    Guides,
    OutElements,

    /// <summary>Stays empty: what flies over the pieces and under the effects takes its depth from it.</summary>
    GridEffects,
    Curtains,
}
