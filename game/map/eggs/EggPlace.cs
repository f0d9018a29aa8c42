using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>An egg in its hiding place, and what it hides behind; in pixels of the drawings.</summary>
public sealed record EggPlace(
    string Name, [property: Names<SkeletonDataAsset>] string Egg, int X, int Y, int Order, float Tilt, float Size,
    [property: Names<SkeletonDataAsset>] string Cover, int CoverX, int CoverY, int CoverOrder, float CoverSize)
{
    /// <summary>What of an egg can be touched, from its foot in pixels.</summary>
    public static readonly Rect Touch = new(-21, -7, 42, 42);

    /// <summary>Their order stays: hunts are stored by it. "_e_" is easy to find, "_h_" hard. None lies where the cards at the edges can be.</summary>
    public static IReadOnlyList<EggPlace> All { get; } =
    [
        new("Mapegg_e_doormat", "Map/Life/egg-zigzag", 387, 1311, 5056, -10, 0.36f, "Map/Life/hide-mat", 387, 1315, 5055, 0.5f),
        new("Mapegg_e_flowerbox", "Map/Life/egg-flowers", 204, 1398, 5362, 8, 0.42f, "Map/Life/hide-tulips", 204, 1398, 5363, 0.44f),
        new("Mapegg_e_sink", "Map/Life/egg-waves", 205, 652, 2262, -10, 0.4f, "Map/Life/hide-plates", 206, 655, 2263, 0.42f),
        new("Mapegg_e_sofa", "Map/Life/egg-buttons", 634, 950, 4275, 12, 0.42f, "Map/Life/hide-cushion", 646, 962, 4276, 0.5f),
        new("Mapegg_e_basket", "Map/Life/egg-paws", 424, 1088, 4336, -12, 0.42f, "Map/Life/hide-wool", 434, 1094, 4337, 0.42f),
        new("Mapegg_e_bed", "Map/Life/egg-stars", 828, 646, 3280, -28, 0.42f, "Map/Life/hide-blanket", 826, 654, 3281, 0.42f),
        new("Mapegg_e_fountain", "Map/Life/egg-dots", 627, 1486, 6860, 4, 0.4f, "Map/Life/hide-cup", 627, 1490, 6861, 0.44f),
        new("Mapegg_e_bench", "Map/Life/egg-stripes", 202, 1292, 5294, -3, 0.4f, "Map/Life/hide-case", 202, 1294, 5295, 0.42f),
        new("Mapegg_h_bookshelf", "Map/Life/egg-check", 512, 897, 4232, 0, 0.27f, "Map/Life/hide-books", 512, 897, 4233, 0.29f),
        new("Mapegg_h_piano", "Map/Life/egg-notes", 401, 960, 4280, -8, 0.32f, "Map/Life/hide-music", 402, 966, 4281, 0.36f),
        new("Mapegg_h_trunk", "Map/Life/egg-ribbon", 578, 530, 1352, 6, 0.4f, "Map/Life/hide-hat", 578, 530, 1353, 0.4f),
        new("Mapegg_h_skylight", "Map/Life/egg-crown", 409, 312, 1016, 6, 0.3f, "Map/Life/hide-pigeon", 409, 310, 1017, 0.27f),
        new("Mapegg_h_wishtree", "Map/Life/egg-hearts", 826, 1150, 6203, -14, 0.34f, "Map/Life/hide-blossom", 826, 1154, 6204, 0.36f),
        new("Mapegg_h_icecream", "Map/Life/egg-sprinkles", 640, 1420, 6194, 4, 0.42f, "Map/Life/hide-cream", 640, 1420, 6195, 0.42f),
    ];

    /// <summary>While the whole map is seen, no bubble of a task that is still to come lies over the place.</summary>
    public bool IsClear(UserModel user, MapScreen map)
    {
        var foot = MapCamera.AtRest(MapPlaces.Local(X, Y));
        var egg = new Rect(foot.X + Touch.X, foot.Y + Touch.Y, Touch.Width, Touch.Height);
        return !TaskConfig.Current.items.Keys.Any(task =>
            map.IsHere(task) && (user.GetTaskInfo(task).Status != TaskStatus.Finish || user.EndedBuilds.Contains(task))
                && map.PointOf(task) is { } point && TaskBubble.AreaAt(MapCamera.AtRest(map.Ground.Transform.PointToLocal(point).XY)).Overlaps(egg));
    }
}
