/*
 * Lays out a grid of story people under a row of mood tabs. Build makes the array of people once,
 * and the tab handler and the local Talk both work on that same array. A tab writes one mood to
 * all of them, while a touch on a person makes that one the speaker and the rest listeners.
 */
using Velvet.Extras;
using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Everybody in the stories; a touch makes one talk, and the tabs change the mood of all.</summary>
[GalleryPage(PageGroup.Content, "People", "icons/people")]
internal static class PeoplePage
{
    private const int Columns = 3;
    private static readonly string[] Names = ["Tilda", "Pia", "Aurelio", "Blanche", "Leon", "Kaya", "Button", "Heroine"];
    private static readonly string[] Moods = ["neutral", "happy", "surprised", "sad"];
    private static readonly Vector2 Size = new(330, 440);

    public static SceneObject Build(GalleryStage stage)
    {
        // The column sets x around the middle and whole-number division sets the row. For i = 4, x
        // is (1 - 1) * 330 = 0 and y is 420 - 1 * 450 = -30.
        var people =
            Names.Select(static (name, i) => new StoryPerson(name, At((i % Columns - 1) * Size.X, 420 - i / Columns * (Size.Y + 10), Size.X, Size.Y)))
            .ToArray();
        var page = new SceneObject("People", new RectTransform().Fill())
        {
            new TabRow(
                "Moods",
                new() { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1), SizeDelta = new(-80, 96), AnchoredPosition = new(0, -226) },
                Moods)
            {
                // The tab's number indexes Moods directly, which works because the same array
                // names the tabs.
                Changed = { number => { foreach (var person in people) person.Mood = Moods[number]; } },
            },
        };
        foreach (var person in people)
        {
            person.Add(new Hitbox());
            person.Add(new Button { Clicked = { () => Talk(person) } });
            page.Add(person);
        }

        return page;

        void Talk(StoryPerson speaker)
        {
            // Both flags are written for everybody, so whoever spoke before turns into a listener
            // without being remembered.
            foreach (var person in people) (person.IsTalking, person.IsListening) = (person == speaker, person != speaker);
            stage.Say($"{speaker.Item.Name} talks");
        }
    }
}
