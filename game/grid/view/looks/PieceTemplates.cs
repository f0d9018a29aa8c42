using System.Runtime.CompilerServices;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>Things on the board that are a skeleton and nothing else. Those that lie on many boards are kept ready.</summary>
internal static class PieceTemplates
{
    [ModuleInitializer]
    internal static void Register() => PooledTemplate.Register(
    [
        new PooledPiece("Level/Elements/SkelBrick") { Skin = "brick1_0", Ready = 120 },
        new PooledPiece("Level/Elements/SkelElements") { Skin = "Cake", Ready = 20 },
        new PooledPiece("Level/Elements/SkelWaffle") { Skin = "Waffle1", Ready = 20 },
        new PooledPiece("Level/Elements/SkelChandelier"),
        new PooledPiece("Level/Elements/MusicNote"),
        new PooledPiece("Level/Elements/SkelCandle") { Skin = "candlelabra_0" },

        new PooledPiece("Level/Elements/JamJar") { Skin = "JamJar_0" },
        new PooledPiece("Level/Elements/PopcornBucket") { Skin = "PopcornBucket_0" },
        new PooledPiece("Level/Elements/SkelBubbleNozzle") { Skin = "BubbleNozzle_0" },
        new PooledPiece("Level/Elements/SkelCottonCandy") { Skin = "CottonCandy" },
        new PooledPiece("Level/Elements/CottonCandyCreator") { Skin = "CottonCandyCreator" },
        new PooledPiece("Level/Elements/EndlessWell"),

        new PooledPiece("Level/Elements/SkelLock") { Skin = "ColorLock_1" },
        new PooledPiece("Level/Elements/PowerSupply"),
        new PooledPiece("Level/Elements/Lampe"),
        new PooledPiece("Level/Elements/SkelAntique") { Skin = "antiquebox_5" },
        new PooledPiece("Level/Elements/SkelStone") { Skin = "Stone_2" },
        new PooledPiece("Level/Elements/SkelMiceBox") { Skin = "MiceBox_1_has" },
        new PooledPiece("Level/Elements/SkelFlyMob") { Skin = "FlyMob1" },

        new PooledPiece("Level/Additions/SkelAddition") { Skin = "IceLayer_1", Ready = 40 },
        new PooledPiece("Level/Obstacles/Pretzel") { Skin = "Pretzel_1", Ready = 10 },
        new PooledPiece("Level/Obstacles/Container") { Skin = "Container_1" },
        new PooledPiece("Level/Obstacles/IceBlock") { Skin = "IceBlock_1" },
        new PooledPiece("Level/Obstacles/SkelChain") { Skin = "ColorChain_1", Rest = "still_2" },

        new PooledPiece("Level/Elements/BarrierWall") { Skin = "BarrierWall_1" },
        new PooledPiece("Level/OutElements/SkelOutBubbleNozzle"),
    ]);
}
