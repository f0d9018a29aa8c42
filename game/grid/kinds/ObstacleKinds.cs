/*
 * Holds the fixed table of obstacles, with what each lets through and how much it bears, and looks
 * a kind up by its type.
 */
using static Velvet.GridCore.ItemTraits;

namespace Velvet.GridCore;

/// <summary>All kinds of obstacles, a row each.</summary>
public static class ObstacleKinds
{
    /// <summary>
    /// The second None in the first row is the trait, brought in by the static using, not the
    /// obstacle type.
    /// </summary>
    private static readonly ObstacleKind[] Rows =
    [
        new(ObstacleType.None, None),
        new(ObstacleType.Pretzel, ElimByMatchElimDown | ElimByBomb) { MostHits = 2, Crumbs = "Pretzel/pretzel_break" },
        new(ObstacleType.Bubble, PassElim | Reverse | ElimByMatchElimDown | ElimByBomb | Swappable | Movable) { Crumbs = "Bubble/bubble_break" },
        new(ObstacleType.Chain, BlockConveyor | CoverColor | Invincible) { MostHits = 99, Crumbs = "chain/chain_break" },
        new(ObstacleType.Container, CoverColor | SideElimByMatch | ElimByBomb) { MostHits = 3, Crumbs = "container/container_break" },
        new(ObstacleType.IceBlock, ElimByMatchElimDown | ElimByBomb) { MostHits = 2, Crumbs = "ice_block/ice_block_break" },
    ];

    /// <summary>
    /// A type without a row gets the first one, so None has to stay on top and callers never
    /// receive null.
    /// </summary>
    public static ObstacleKind Of(ObstacleType type) => Array.Find(Rows, row => row.Type == type) ?? Rows[0];
}
