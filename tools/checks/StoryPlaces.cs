/*
 * Pairs labels of the game with the keys of the story texts they show, so that a caller can
 * measure whether the words fit. All gathers the chapters of all characters and joins the pairs
 * for names, story steps, visits and home tasks. One label stands for many keys, so a caller that
 * puts text into it has to expect it again in later pairs. CharacterDataTable.Instance must be
 * there before All is called.
 */
using Dressup;
using Story;

namespace Velvet.Tools.Checks;

/// <summary>Which label shows which words of the story.</summary>
internal static class StoryPlaces
{
    public static IEnumerable<(Label Label, string Key)> All()
    {
        var chapters = CharacterDataTable.Instance!.data.SelectMany(static character => character.chapters).ToArray();
        // The spreads run all four sources here, so a config that cannot be read throws out of All
        // and no pairs come back.
        return [.. OfNames(), .. OfStories(chapters), .. OfVisits(chapters), .. OfHome([.. chapters.Select(static chapter => Read<ChapterData>(chapter.dressupConfig))])];
    }

    private static IEnumerable<(Label Label, string Key)> OfNames()
    {
        var card = new CharacterAvatar("Character", RectTransform.At(0, 0, CharacterAvatar.Width, CharacterAvatar.Height));
        return CharacterDataTable.Instance!.data.Select(character => (card.NameLabel, character.name));
    }

    private static IEnumerable<(Label Label, string Key)> OfStories(ChapterDataTable[] chapters)
    {
        var screen = new SceneObject("Story", new RectTransform().Fill());
        StoryManager.Fill(screen);
        var story = screen.GetBelow<StoryManager>(inactiveToo: true)!;
        // The index is the number of answers shown together, from 0 to 3: an item with 2 options
        // pairs both keys with answers[2]. An item with more than 3 would fall outside the array.
        var answers = Enumerable.Range(0, 4).Select(static count => StoryStage.NewAnswers().NewAnswer(0, count).Label).ToArray();
        foreach (var step in chapters.SelectMany(static chapter => chapter.storyItems))
        {
            switch (step.type)
            {
                case StoryType.Dialogue:
                    foreach (var item in Read<DialogData>(step.storyConfig).items)
                    {
                        yield return (story.dialogueController.leftItem.characterName.Label, item.characterName);
                        foreach (var key in item.contentId) yield return (story.dialogueController.leftItem.contentText.Label, key);
                        foreach (var key in item.options) yield return (answers[item.options.Length], key);
                    }
                    break;
                case StoryType.CutScene:
                    foreach (var item in Read<CutSceneData>(step.storyConfig).items)
                    {
                        yield return (story.cutSceneController.subText.Label, item.nameChar.ToString());
                        foreach (var key in item.contentId) yield return (story.cutSceneController.contentText.Label, key);
                    }
                    break;
                // Any type other than the two above is read as AnimateData, so a new StoryType
                // whose config has another shape needs its own case.
                default:
                    foreach (var item in Read<AnimateData>(step.storyConfig).items)
                    {
                        // The label belongs to the template that the item names, so it is looked
                        // up for each item. A name without a template or handler throws.
                        yield return (Templates.Find(item.item)!.Get<AnimatorItemHandler>()!.contentText!.Label, item.contentId);
                        foreach (var key in item.buttonContentId) yield return (answers[item.buttonContentId.Length], key);
                    }
                    break;
            }
        }
    }

    private static IEnumerable<(Label Label, string Key)> OfHome(ChapterData[] chapters)
    {
        var comment = DialogueView.AddTo(new("Home", new RectTransform().Fill())).dialogText;
        var description = TaskDressup.NewDescription().Label;
        var list = Templates.Find("PopupSystem/PopupTaskDressup")!.GetBelow<PopupTaskDressup>(inactiveToo: true)!.title.Label;
        var card = new ChapterAvatar("Chapter", RectTransform.At(0, 0, ChapterAvatar.Width, ChapterAvatar.Height)).NameLabel;
        foreach (var chapter in chapters)
        {
            // A chapter's title is shown in two places, so its key is paired with both labels and
            // can be measured in each.
            yield return (list, chapter.titleId);
            yield return (card, chapter.titleId);
            foreach (var task in chapter.taskData)
            {
                yield return (description, task.taskDesc);
                foreach (var key in task.taskComment) yield return (comment, key);
            }
        }
    }

    private static IEnumerable<(Label Label, string Key)> OfVisits(ChapterDataTable[] chapters)
    {
        var comment = DialogueView.AddTo(new("Home", new RectTransform().Fill())).dialogText;
        // The label is built at once, but the lines are read only when All spreads the result; a
        // chapter id without DialogueData throws there.
        return chapters.SelectMany(static chapter => DialogueData.Of(chapter.id)!.data).Select(line => (comment, line.content));
    }

    /// <summary>
    /// A missing asset throws here, at its Text. Content that is read as null is handed on and
    /// fails where the caller first uses it.
    /// </summary>
    private static T Read<T>(string path) where T : class => PlainJson.Read<T>(Resources.Load<TextAsset>(path)!.Text)!;
}
