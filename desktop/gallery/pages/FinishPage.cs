/*
 * Offers two shows and, on a choice, brings the record to the end of the first or the last chapter
 * before FinishGameController fills the stage.
 */
using Dressup;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>The shows at the ends of the first chapter and of the last, after everything in the chapter has been bought.</summary>
[GalleryPage(PageGroup.Screens, "Show", "icons/party", IsWhole = true)]
internal static class FinishPage
{
    public static SceneObject Build(GalleryStage _)
    {
        var stage = new SceneObject("Stage", new RectTransform().Fill());
        var choice = new SceneObject("Choice", new RectTransform().Fill()) { new Image { Sprite = Resources.Picture("backgrounds/evening") } };
        choice.Add(new Openers("Shows", ("First chapter", () => Show(isLast: false)), ("Last chapter", () => Show(isLast: true))));
        stage.Add(choice);
        return stage;

        void Show(bool isLast)
        {
            var record = TrialPlayer.Begin().dressupData;
            record.Initialize();
            TrialPlayer.BuyChapter(record);
            // The first chapter is bought either way. For the last show, each round sets up the
            // next story and buys it, until MoreContent is false.
            while (isLast && record.MoreContent)
            {
                record.SetupNextStory();
                TrialPlayer.BuyChapter(record);
            }
            // The choice lies on the same stage, so it goes before the show is put there.
            World.Destroy(choice);
            FinishGameController.Fill(stage);
        }
    }
}
