/*
 * Starts a trial player with freshly initialized dress-up data, then lists every task of every
 * character's chapters as a thing to buy, whose callback tells the stage which id was bought.
 */
using Dressup;
using Velvet.Desktop.Staging;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Everything that can be bought for the heroine, as the list at home offers it.</summary>
[GalleryPage(PageGroup.Parts, "Things to buy", "icons/dress")]
internal static class TasksPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        TrialPlayer.Begin().dressupData.Initialize();
        var list = new ScrollList("Things", At(0, -20, 900, 1500), spacing: 36);
        foreach (var chapter in CharacterDataTable.Instance!.data.SelectMany(static character => character.chapters).Select(ChapterView.Load))
        {
            // Each look gets the chapter's default skin and whole task view, then is composed with
            // the one task.
            foreach (var task in chapter!.taskView)
                list.Add(new TaskDressup(
                    task, new ChapterLook(chapter.defaultSkin, [], chapter.taskView).ComposeWith(task), (_, bought) => stage.Say(bought.primary.id)));
        }
        return list;
    }
}
