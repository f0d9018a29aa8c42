using Velvet.GridCore;

namespace Velvet.Players;

/// <summary>How much the pieces of the map's levels bear, and how much comes out of them.</summary>
public sealed partial class GameConfig
{
    private const int MaxHPOfBigBomb = 8;

    /// <summary>What is not named here bears one hit.</summary>
    private static readonly Dictionary<ElementType, int> ElementHP = new()
    {
        [ElementType.Waffle] = 6,
        [ElementType.JamJar] = 3,
        [ElementType.PopcornBucket] = 3,
        [ElementType.BubbleNozzle] = 3,
        [ElementType.Button] = 4,
        [ElementType.Treasure] = 5,
        [ElementType.AntiqueBox] = 5,
        [ElementType.Stone] = 2,
        [ElementType.MiceBox] = 4,
        [ElementType.Umbrella] = 7,
        [ElementType.Table] = 8,
        [ElementType.Lamp] = 2,
        [ElementType.CuckooClock] = 2,
        [ElementType.Door] = 5,
        [ElementType.Statue] = 3,
        [ElementType.Lawnmower] = 999,
        [ElementType.FireWork] = 3,
        [ElementType.FlyMob] = 2,
    };

    public static int GetMaxHP(ElementType type, int subType) =>
        type is ElementType.Bomb && (BombType)subType is BombType.BigBomb2x2 ? MaxHPOfBigBomb : ElementHP.GetValueOrDefault(type, 1);

    public static int GetMaxHP(AdditionType type) => type switch
    {
        AdditionType.IceLayer => 2,
        AdditionType.Cloud or AdditionType.Tiles => 3,
        _ => 1,
    };

    public static int GetMaxHP(ObstacleType type) => type switch
    {
        ObstacleType.Pretzel or ObstacleType.IceBlock => 2,
        ObstacleType.Container => 3,
        ObstacleType.Chain => 99,
        _ => 1,
    };

    /// <summary>How many pieces come out of one.</summary>
    public static int GetSpawnNumber(ElementType type) => type switch
    {
        ElementType.HoneyJar => HONEYJAR_HONEY_COUNT,
        ElementType.JamJar => 1,
        ElementType.PopcornBucket or ElementType.BubbleNozzle => 3,
        _ => 0,
    };
}
