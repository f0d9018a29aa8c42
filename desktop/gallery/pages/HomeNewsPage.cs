using Dressup;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>The home of somebody who comes from level 20 and is told of something new: each visit shows the next thing.</summary>
[GalleryPage(PageGroup.Screens, "New at home", "icons/megaphone", IsWhole = true)]
internal static class HomeNewsPage
{
    public static SceneObject Build(GalleryStage _)
    {
        var player = TrialPlayer.Begin();
        player.dressupData.Initialize();
        player.dressupData.SetupNextStory();
        (player.mainLevel, player.match3Data.level) = (20, 20);
        // Who has just had a lesson is told nothing.
        Match3.TutorialView.HasTaught = false;
        var home = new SceneObject("Home", new RectTransform().Fill());
        GameDressupController.Fill(home);
        return home;
    }
}
