using Velvet.GridCore;

namespace Velvet.Assets;

/// <summary>What the map's boards show.</summary>
public static partial class AssetUtility
{
    /// <summary>The view of a piece; none when there is nothing to show it with.</summary>
    public static Element? CreateElement(ElementModel element, bool mask = false) => null;
}
