using Velvet.BoardCore;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>A level in which all helpers are open.</summary>
[GalleryPage(PageGroup.Screens, "Level", "icons/target")]
internal static class LevelPage
{
    private const int Level = 27;

    public static void Build()
    {
        TrialPlayer.Begin();
        BoardStage.BuildScene(Level);
    }
}
