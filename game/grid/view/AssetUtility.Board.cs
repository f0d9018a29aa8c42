using Velvet.GridCore;

namespace Velvet.Assets;

/// <summary>What the map's boards show.</summary>
public static partial class AssetUtility
{
    /// <summary>The view of a piece; none when there is nothing to show it with.</summary>
    public static Element? CreateElement(ElementModel element, bool mask = false) => null;
    public static Obstacle? CreateObstacle(ObstacleModel model, bool mask) => null;
    public static Addition? CreateAddition(AdditionModel model, bool mask) => null;
    public static JamView? CreateJamView(CellModel cell, bool mask) => null;
}
