using System.Runtime.CompilerServices;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>
/// Things on the board that are a skeleton and nothing else. Those that lie on many boards are kept ready; for pieces, <see cref="PieceLooks"/> says how many.
/// </summary>
internal static class PieceTemplates
{
    [ModuleInitializer]
    internal static void Register() => PooledTemplate.Register(
    [
        .. PieceLooks.Skeletons.Select(static look => new PooledPiece(look.Path) { Skin = look.FirstSkin, Ready = look.Ready }),
        new PooledPiece(PieceLook.Shared) { Skin = "Cake", Ready = 20 },
        new PooledPiece("Level/Elements/MusicNote"),

        new PooledPiece("Level/Additions/SkelAddition") { Skin = "IceLayer_1", Ready = 40 },
        new PooledPiece("Level/Obstacles/Pretzel") { Skin = "Pretzel_1", Ready = 10 },
        new PooledPiece("Level/Obstacles/Container") { Skin = "Container_1" },
        new PooledPiece("Level/Obstacles/IceBlock") { Skin = "IceBlock_1" },
        new PooledPiece("Level/Obstacles/SkelChain") { Skin = "ColorChain_1", Rest = "still_2" },

        new PooledPiece("Level/Elements/BarrierWall") { Skin = "BarrierWall_1" },
        new PooledPiece("Level/OutElements/SkelOutBubbleNozzle"),
    ]);
}
