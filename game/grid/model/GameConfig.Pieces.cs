using Velvet.GridCore;

namespace Velvet.Players;

/// <summary>How much the pieces of the map's levels bear, and how much comes out of them.</summary>
public sealed partial class GameConfig
{
    private const int MaxHPOfBigBomb = 8;

    public static int GetMaxHP(ElementType type, int subType) =>
        type is ElementType.Bomb && (BombType)subType is BombType.BigBomb2x2 ? MaxHPOfBigBomb : PieceKinds.Of(type).MostHits;

    public static int GetMaxHP(AdditionType type) => AdditionKinds.Of(type).MostHits;
    public static int GetMaxHP(ObstacleType type) => ObstacleKinds.Of(type).MostHits;

    /// <summary>How many pieces come out of one.</summary>
    public static int GetSpawnNumber(ElementType type) => PieceKinds.Of(type).GivesOut;
}
