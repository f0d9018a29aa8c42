using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Hangs the places for ribbons over the tree in the garden, and over the flags of the sand castle.</summary>
public static class WishingTrees
{
    private const int BeforeTree = 6201, BeforeCastle = 508;
    private const float RibbonSize = 0.55f, FlagSize = 0.4f;

    [Names<SkeletonDataAsset>]
    private static readonly string[] Colors =
        ["Map/Life/ribbon-pink", "Map/Life/ribbon-yellow", "Map/Life/ribbon-blue", "Map/Life/ribbon-violet", "Map/Life/ribbon-green", "Map/Life/ribbon-orange"];

    /// <summary>In tying order, in pixels from the foot of the tree.</summary>
    private static readonly (int X, int Y)[] OnTree =
    [
        (-46, -112), (38, -116), (-6, -98), (70, -134), (-78, -140), (18, -134), (-24, -146), (54, -170),
        (-56, -176), (0, -178), (92, -166), (-96, -176), (30, -206), (-30, -212), (74, -204), (-72, -212),
    ];

    private static readonly (int X, int Y)[] OnCastle = [(8, -142), (-36, -102), (58, -96)];

    public static void AddTo(SceneObject ground, MapType map, PassingTalks talks)
    {
        var isHouse = map == MapType.House;
        if (MapPlaces.Of(isHouse ? "BedroomWishtree" : "IMEntranceSandCastle") is not { } place) return;
        var item = new SceneObject("Wishing tree", new Transform { LocalPosition = place.Foot });
        var ribbons = (isHouse ? OnTree : OnCastle).Select((at, i) =>
        {
            var ribbon = MapFigure.New(Colors[i % Colors.Length], "idle");
            var size = isHouse ? RibbonSize : FlagSize;
            item.Add(MapFigure.Place(ribbon, "Ribbon", isHouse ? BeforeTree : BeforeCastle, new Vector2(at.X, -at.Y) / MapPlaces.PixelsPerUnit, size));
            return ribbon;
        }).ToList();
        item.Add(isHouse
            ? new MapWishingTreeItem { Type = WishingTreeModel.WishTreeType.House, ribbons = ribbons, Talks = talks }
            : new IslandWishingTreeItem { Type = WishingTreeModel.WishTreeType.Island, ribbons = ribbons, Talks = talks });
        ground.Add(item);
    }
}
