/*
 * Begins a trial player with freshly initialized dressup data and only then fills the page with
 * the story, as Fill is told of no chapter.
 */
using Story;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>The story of the first chapter.</summary>
[GalleryPage(PageGroup.Screens, "Story", "icons/book", IsWhole = true)]
internal static class StoryPage
{
    public static SceneObject Build(GalleryStage _)
    {
        TrialPlayer.Begin().dressupData.Initialize();
        var story = new SceneObject("Story", new RectTransform().Fill());
        StoryManager.Fill(story);
        return story;
    }
}
