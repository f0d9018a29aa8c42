using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>A board of the house on the hill on which every bomb, every pair and every booster can be set off.</summary>
[GalleryPage(PageGroup.Screens, "Bombs", "icons/bomb")]
internal static class BombsPage
{
    public static void Build()
    {
        TrialPlayer.Begin();
        TrialPlayer.GiveProps();
        LevelSetConfig.Current.Init(); // what bombs pay after a won level
        BombShow.BuildScene();
    }
}
