/*
 * Puts together the scenery of the house map from sky, balloon, grounds, rooms and two markers.
 * AddHouse reads the layers once and shares them with the sky and the shells. The shells, the edge
 * and the sign then follow the player's tasks by themselves as TaskWatchers.
 */
using Velvet.Skeletons;

namespace Velvet.HomeMap;

public static partial class MapScenery
{
    /// <summary>Between the clouds and the island.</summary>
    private const int BalloonOrder = 20;

    /// <summary>
    /// Each name serves as the id of an area and as the name of a layer, which also needs its
    /// "-old" and "-site" forms.
    /// </summary>
    private static readonly string[] Rooms = ["Attic", "Kitchen", "Bedroom", "LivingRoom", "Entrance"];

    /// <summary>What stirs around the house, by layer; in what is old as well.</summary>
    private static readonly Dictionary<string, Sway[]> Stirring = new()
    {
        ["island"] =
        [
            new(105, 592, 345, 345, 7, 3, 5.3f),
            new(262, 600, 255, 255, -5, 2, 5.8f),
            new(1718, 480, 345, 345, 7, 3, 5.1f),
            new(1612, 892, 225, 135, 4, 2, 3.4f),
        ],
        ["garden"] = [new(1094, 470, 260, 230, 3, 9, 1.3f), new(1094, 580, 240, 130, 5, 1, 2.2f)],
        ["rim"] = [new(420, 230, 900, 330, 4, 3, 4.6f), new(1200, 300, 900, 330, 4, 3, 5.2f)],
    };

    private static void AddHouse(SceneObject scenery)
    {
        var layers = MapLayer.Of("Shell");
        scenery.Add(new SceneObject("Sky") { new Evening(layers) });
        AddBalloon(scenery);
        // The grounds follow the Entrance: they turn new when that area is finished. Having no
        // site of their own, they show the "-old" layer until then.
        foreach (var part in Stirring.Keys) scenery.Add(new SceneObject(part) { new Shell(layers, part, "Entrance") { Sways = Stirring[part] } });
        // HasSite gives a room its own walls and a building site while work goes on.
        foreach (var room in Rooms) scenery.Add(new SceneObject(room) { new Shell(layers, room, room) { HasSite = true } });
        scenery.Add(new SceneObject("Edge") { new WaitingEdge() });
        scenery.Add(new SceneObject("Sign") { new NextSign() });
    }

    private static void AddBalloon(SceneObject scenery)
    {
        var balloon = new MySkeletonAnimation
        {
            skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Map/Life/balloon"),
            loop = true,
            AnimationName = "idle",
        };
        // The order sits on the MeshRenderer, beside the skeleton that it draws.
        scenery.Add(new SceneObject("Balloon", new Transform { LocalPosition = MapPlaces.Local(146, 398), LocalScale = new(0.53f, 0.53f, 1) })
        {
            new MeshRenderer { SortingOrder = BalloonOrder },
            balloon,
        });
    }
}
