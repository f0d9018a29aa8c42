using static Velvet.GridCore.ItemTraits;

namespace Velvet.GridCore;

/// <summary>All kinds of obstacles, a row each.</summary>
public static class ObstacleKinds
{
    private static readonly ObstacleKind[] Rows =
    [
        new(ObstacleType.None, None),
        new(ObstacleType.Pretzel, ElimByMatchElimDown | ElimByBomb) { Crumbs = "Pretzel/pretzel_break" },
        new(ObstacleType.Bubble, PassElim | Reverse | ElimByMatchElimDown | ElimByBomb | Swappable | Movable) { Crumbs = "Bubble/bubble_break" },
        new(ObstacleType.Chain, BlockConveyor | CoverColor | Invincible) { Crumbs = "chain/chain_break" },
        new(ObstacleType.Container, CoverColor | SideElimByMatch | ElimByBomb) { Crumbs = "container/container_break" },
        new(ObstacleType.IceBlock, ElimByMatchElimDown | ElimByBomb) { Crumbs = "ice_block/ice_block_break" },
    ];

    public static ObstacleKind Of(ObstacleType type) => Array.Find(Rows, row => row.Type == type) ?? Rows[0];
}
