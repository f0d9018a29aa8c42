/*
 * Builds the wishing tree of a map: one idle ribbon for each offset, one more ribbon on a hidden
 * carrier for the flight, and the component that runs them. MapWishingTreeItem collects the idle
 * ribbons in child order, so the order of an offset array is the tying order and its length is the
 * number of places. The component hides or shows them by the visits it finds.
 */
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Hangs the places for ribbons over the tree in the garden, and over the flags of the sand castle.</summary>
public static class WishingTrees
{
    private const int BeforeTree = 6201, BeforeCastle = 508;
    private const float RibbonSize = 0.55f, FlagSize = 0.4f;

    /// <summary>
    /// ColorOf picks by remainder, so with six colours ribbon 6 is pink again like ribbon 0, and
    /// ribbon 8 is blue like ribbon 2.
    /// </summary>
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
        // Any map but House is treated as the one with the castle. Where the place is not found,
        // no tree is added.
        if (MapPlaces.Of(isHouse ? "BedroomWishtree" : "IMEntranceSandCastle") is not { } place) return;
        var (order, size) = isHouse ? (BeforeTree, RibbonSize) : (BeforeCastle, FlagSize);
        // The name has to equal bonesPath in MapWishingTreeItem, or no ribbons are found there.
        var places = new SceneObject("Ribbons");
        // Offsets count downwards in pixels, so Y changes its sign: (-46, -112) ends up 112 pixels
        // above the foot, divided by PixelsPerUnit.
        foreach (var (i, at) in (isHouse ? OnTree : OnCastle).Index())
            places.Add(MapFigure.Place(MapFigure.New(ColorOf(i), "idle"), "Ribbon", order, new Vector2(at.X, -at.Y) / MapPlaces.PixelsPerUnit, size));
        // The first colour is only a start; Tie dresses this ribbon anew before each flight.
        var flying = MapFigure.New(ColorOf(0), "fly");
        var carrier = new SceneObject("Flying ribbon") { MapFigure.Place(flying, "Ribbon", order, default, size) };
        carrier.Active = false;
        MapWishingTreeItem tree = isHouse
            ? new() { Type = WishingTreeModel.WishTreeType.House, Talks = talks, flyNode = carrier.Transform, flyRibbonAnim = flying }
            : new IslandWishingTreeItem { Type = WishingTreeModel.WishTreeType.Island, Talks = talks, flyNode = carrier.Transform, flyRibbonAnim = flying };
        // Places and carrier hang side by side here, because Fly copies the local position of a
        // tied ribbon straight to the carrier.
        ground.Add(new SceneObject("Wishing tree", new Transform { LocalPosition = place.Foot }) { places, carrier, tree });
    }

    /// <summary>The colours take turns.</summary>
    internal static string ColorOf(int ribbon) => Colors[ribbon % Colors.Length];
}
