using Dressup;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>The show at the end of the first chapter, with all that was bought in it.</summary>
[GalleryPage(PageGroup.Screens, "Show", "icons/party", IsWhole = true)]
internal static class FinishPage
{
    public static SceneObject Build(GalleryStage _)
    {
        var record = TrialPlayer.Begin().dressupData;
        record.Initialize();
        var chapter = ChapterView.Load(CharacterDataTable.Instance!.GetData(0)!.GetChapterData(0)!)!;
        record.GetChapterData()!.items = [.. chapter.taskView.Select(static task => new UnlockedItemData { id = task.primary.id })];
        var stage = new SceneObject("Stage", new RectTransform().Fill());
        FinishGameController.Fill(stage);
        return stage;
    }
}
