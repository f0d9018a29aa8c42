using Dressup;

namespace Velvet.Desktop.Gallery;

/// <summary>Every chapter from its first look to its last, in each of the three variants.</summary>
[GalleryPage(PageGroup.Screens, "Chapters", "icons/dress", IsWhole = true)]
internal static class ChaptersPage
{
    public static SceneObject Build(GalleryStage _)
    {
        var stage = new SceneObject("Stage", new RectTransform().Fill());
        RevealController.Fill(stage);
        return stage;
    }
}
