/*
 * Builds a row of character cards, each half done, and below it the chapters of the first
 * character in two columns. The cards get their data from Init after they have been added to the
 * page, and the first three chapters are then put into a state each. Presses are told to the
 * stage.
 */
using Dressup;
using Velvet.Desktop.Staging;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>The cards of both characters and of one with a portrait, and of chapters: done, with its gift, in play, and still locked.</summary>
[GalleryPage(PageGroup.Parts, "Cards", "icons/book")]
internal static class CardsPage
{
    private const float Half = 0.5f;

    public static SceneObject Build(GalleryStage stage)
    {
        var record = TrialPlayer.Begin().dressupData;
        // The record is prepared before any card is made from the data of characters.
        record.Initialize();
        var page = new SceneObject("Cards", new RectTransform().Fill());
        // Comes after the table's characters and has no chapters set here; the chapters below are
        // those of the first entry.
        var neighbour = new CharacterData { name = "visit.generate.name.6", charImg = "neighbours/anouk" };
        CharacterData[] characters = [.. CharacterDataTable.Instance!.data, neighbour];
        for (var i = 0; i < characters.Length; i++)
        {
            var card = new CharacterAvatar(characters[i].name, At((i - 1) * 350, 460, CharacterAvatar.Width, CharacterAvatar.Height))
            {
                OnPressedAction = (id, progress) => stage.Say($"Character {id}, {progress:P0}"),
            };
            page.Add(card);
            card.Init(Half, characters[i]);
        }
        for (var i = 0; i < characters[0].chapters.Length; i++)
        {
            // Chapter 4, with i = 3, stands at (180, -550).
            var card = new ChapterAvatar($"Chapter-{i + 1}", At(i % 2 * 360 - 180, -20 - i / 2 * 530, ChapterAvatar.Width, ChapterAvatar.Height))
            {
                PressAction = (character, chapter) => stage.Say($"Character {character}, chapter {chapter}"),
            };
            page.Add(card);
            card.Init(characters[0].chapters[i]);
            // These follow Init and change what it has set up. Chapters from the fourth on stay as
            // Init leaves them.
            if (i == 0) card.SetAsCompleted();
            if (i == 1) card.SetAsRewardAvailable(new());
            if (i == 2) card.SetAsCurrent(Half, 0, i);
        }
        return page;
    }
}
