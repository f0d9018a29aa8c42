using MySkel;
using Velvet.Skeletons;

namespace Velvet.Activities;

/// <summary>The moving figures on the screens of events.</summary>
internal static class EventFigure
{
    /// <summary>Plays one animation again and again, until it is given another.</summary>
    public static MySkeletonGraphic New([Names<SkeletonDataAsset>] string path, [Names<Animation>] string animation = "still") => new()
    {
        skeletonDataAsset = Resources.Load<SkeletonDataAsset>(path),
        startingAnimation = animation,
        startingLoop = true,
        TakesTouches = false,
    };
}
