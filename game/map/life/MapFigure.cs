using MySkel;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Makes the figures of the map. They are drawn at twice the size that they have there.</summary>
public static class MapFigure
{
    private const float Scale = MapPlaces.PixelsPerUnit / MapPlaces.PicturePixelsPerUnit;

    public static MySkeletonAnimation New([Names<SkeletonDataAsset>] string path, [Names<Animation>] string animation = "", bool loop = true) => new()
    {
        skeletonDataAsset = Resources.Load<SkeletonDataAsset>(path),
        loop = loop,
        AnimationName = animation,
    };

    /// <summary>An object with a figure. Its renderer, which holds the drawing order, comes first: the figure takes the one that it finds.</summary>
    public static SceneObject Place(MySkeletonAnimation figure, string name, int order, Vector2 place = default, float scale = 1) =>
        new(name, new Transform { LocalPosition = place, LocalScale = new(Scale * scale, Scale * scale, 1) })
        {
            new MeshRenderer { SortingOrder = order },
            figure,
        };
}
