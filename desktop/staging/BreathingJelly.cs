using Velvet.Skeletons;

namespace Velvet.Desktop.Staging;

/// <summary>A jelly that fills a cell of size 1 and does nothing but breathe.</summary>
internal static class BreathingJelly
{
    public const string Path = "Level/Elements/SkelBrick";
    public const int Colours = 7;

    /// <summary>Boards show pieces smaller than they were drawn.</summary>
    public const float Scale = 0.61f;

    /// <param name="colour">From 1.</param>
    public static SceneObject Add(int colour, Vector3 place, float speed = 1) => new("Jelly", new Transform { LocalPosition = place, LocalScale = new(Scale, Scale, 1) })
    {
        new MySkeletonAnimation
        {
            skeletonDataAsset = Resources.Load<SkeletonDataAsset>(Path),
            initialSkinName = $"brick{colour}_0",
            AnimationName = "still",
            loop = true,
            timeScale = speed,
        },
        new Blinking(),
    };
}
