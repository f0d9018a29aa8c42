using Dressup;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>The home as players know it, in the first chapter, with coins for all of it.</summary>
[GalleryPage(PageGroup.Screens, "Home", "icons/house", IsWhole = true)]
internal static class HomePage
{
    public static SceneObject Build(GalleryStage _)
    {
        TrialPlayer.Begin().dressupData.Initialize();
        var home = new SceneObject("Home", new RectTransform().Fill());
        GameDressupController.Fill(home);
        return home;
    }
}
