using System;
using static Velvet.GridCore.ItemTraits;

namespace Velvet.GridCore;

/// <summary>All kinds of obstacles, a row each.</summary>
public static class ObstacleKinds
{
    private static readonly ObstacleKind[] Rows =
    [
        new(ObstacleType.None, None),
        new(ObstacleType.Pretzel, ElimByMatchElimDown | ElimByBomb),
        new(ObstacleType.Bubble, PassElim | Reverse | ElimByMatchElimDown | ElimByBomb | Swappable | Movable),
        new(ObstacleType.Chain, BlockConveyor | CoverColor | Invincible),
        new(ObstacleType.Container, CoverColor | SideElimByMatch | ElimByBomb),
        new(ObstacleType.IceBlock, ElimByMatchElimDown | ElimByBomb),
    ];

    public static ObstacleKind Of(ObstacleType type) => Array.Find(Rows, row => row.Type == type) ?? Rows[0];
}
