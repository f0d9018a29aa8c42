namespace Velvet.GridCore;

/// <summary>What an item on a board does, and what can be done to it.</summary>
[Flags]
public enum ItemTraits
{
    None = 0,

    /// <summary>Its hit points never change.</summary>
    Steady = 1 << 0,
    Exitable = 1 << 1,
    Swappable = 1 << 2,
    Movable = 1 << 3,

    /// <summary>A coloured piece that forms matches.</summary>
    MatchElement = 1 << 4,
    ElimByMatch = 1 << 5,
    SideElimByMatch = 1 << 6,

    /// <summary>It is hit whenever a piece beside it goes, not only by a match.</summary>
    SideElimByPoint = 1 << 7,
    ElimByBomb = 1 << 8,
    ElimByFireWork = 1 << 9,

    /// <summary>A layer that is hit when the piece over it dies.</summary>
    ElimOnUpDead = 1 << 10,

    /// <summary>A layer that is hit when the piece over it takes a hit from beside.</summary>
    ElimBySideElimUp = 1 << 11,

    /// <summary>An obstacle that is hit when the piece under it is matched.</summary>
    ElimByMatchElimDown = 1 << 12,

    /// <summary>An obstacle that hands hits from beside to the piece under it.</summary>
    ElimBySideElimDown = 1 << 13,
    BlockStripedBomb = 1 << 14,

    /// <summary>It hides the colour of the piece under it.</summary>
    CoverColor = 1 << 15,

    /// <summary>Eliminations go through it to the piece under it.</summary>
    PassElim = 1 << 16,
    /// <summary>What it covers falls straight on and never slides to a side.</summary>
    Reverse = 1 << 17,

    /// <summary>Nothing hits it now.</summary>
    Invincible = 1 << 18,
    SupportMoveToLawnmower = 1 << 19,
    BlockConveyor = 1 << 20,
}
