/*
 * Lists the chapters of all characters and plays the story of the one that is chosen. Build makes
 * a stage with the list on it; a click leads to Tell, which replaces the list with the story on
 * the same stage.
 */
using Story;
using Velvet.Desktop.Staging;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>The stories of all chapters, to be chosen from a list.</summary>
[GalleryPage(PageGroup.Screens, "Stories", "icons/book", IsWhole = true)]
internal static class StoriesPage
{
    public static SceneObject Build(GalleryStage _)
    {
        var stage = new SceneObject("Stage", new RectTransform().Fill());
        var choice = new SceneObject("Choice", new RectTransform().Fill()) { new Image { Sprite = Resources.Picture("backgrounds/evening") } };
        var list = new ScrollList("Chapters", At(0, 0, 760, 1200), cell: new(700, 130), spacing: new(0, 20));
        // Needs a loaded CharacterDataTable. The query pairs each chapter with its character,
        // since Tell needs both ids.
        foreach (var (character, chapter) in from character in CharacterDataTable.Instance!.data from chapter in character.chapters select (character, chapter))
            list.Add(new PushButton(chapter.id, ButtonLook.Large(Tint.Purple), At(0, 0, 700, 130))
            {
                Text = CustomLocalization.Get(chapter.storyTitleId) ?? "",
                Clicked = { () => Tell(character, chapter) },
            });
        choice.Add(list);
        stage.Add(choice);
        return stage;

        // The new trial player gets data with just this character and chapter, both marked as
        // current. That has to happen before Fill, which is given only the stage and no chapter.
        void Tell(CharacterData character, ChapterDataTable chapter)
        {
            TrialPlayer.Begin().dressupData =
                new()
                {
                    currentId = character.id,
                    characters = [new() { id = character.id, currentId = chapter.id, chapters = [new() { id = chapter.id }] }],
                };
            World.Destroy(choice);
            StoryManager.Fill(stage);
        }
    }
}
