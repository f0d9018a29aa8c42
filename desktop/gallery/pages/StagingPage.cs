/*
 * Tries out the three players of stories, for paintings, talks and things, on one shared stage.
 * Each button switches on its own player, switches off the other two, and then starts it with data
 * made on this page. Ways has a recipe for each state of a painting, which ShowPainting completes
 * and hands to the cutscene player. NewTalk and NewThing build the data for the other two.
 */
using Dressup;
using Story;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Every way in which a painting of a story can come to life, with what is seen and heard then; a talk from all four places, and a thing with three answers.</summary>
[GalleryPage(PageGroup.Screens, "Staging", "icons/book", IsWhole = true)]
internal static class StagingPage
{
    private const string Painting = "cutscenes/c1-three-summers", People = Painting + "-2";

    /// <summary>
    /// The values are functions, so each press gets a new configuration with a new effect, and
    /// nothing is carried over from the last showing. The state is not set here: ShowPainting
    /// writes it from the key.
    /// </summary>
    private static readonly Dictionary<ConfigState, Func<CutSceneController.ConfigC1>> Ways = new()
    {
        [ConfigState.none] = static () => new() { id = Painting, audioType = AudioClipId.Cuadong, effect = NewEffect("drips", 0, 500) },
        [ConfigState.scale] = static () => new()
        {
            id = Painting,
            character = People,
            vect1 = new(0.8f, 0.8f, 1),
            vect2 = Vector3.One,
            audioType = AudioClipId.Hmmm,
            effect = NewEffect("confetti", 0, 400),
        },
        [ConfigState.move] = static () => new()
        {
            id = Painting,
            character = People,
            vect0 = new(-28, 0),
            audioType = AudioClipId.Samset,
            effect = NewEffect("blossom-shake", 0, 300),
        },
        [ConfigState.zoom] = static () => new() { id = Painting, vect1 = new(8, 14), audioType = AudioClipId.BGSad, effect = NewEffect("sparkle", 200, 380) },
        [ConfigState.shake] = static () => new() { id = Painting, audioType = AudioClipId.Samset, effect = NewEffect("splash", -200, -100) },
        [ConfigState.fast_scene] = static () => new() { id = Painting, audioType = AudioClipId.Ting, effect = NewEffect("glint", 0, 200) },
    };

    public static SceneObject Build(GalleryStage _)
    {
        var stage = new StoryStage("Stage");
        // All three players are made on the same stage, which is why AddWay leaves only one of
        // them active.
        var (scenes, talks, things) = (StoryManager.NewCutScene(stage), StoryManager.NewDialogue(stage), StoryManager.NewAnimation(stage));
        // The effect is entered in the list under the name of the character and also hung on the
        // character's image. Index 0 is the new entry only as long as listCf is empty beforehand.
        talks.leftItem.listCf.Add(new() { nameChar = "nerys", effect = NewEffect("motes", 0, 0) });
        talks.leftItem.characterImage.Owner.Add(talks.leftItem.listCf[0].effect);
        // Four columns need 4 * 236 + 3 * 8 = 968 of the 1080. The six ways with talk and thing
        // make eight buttons, so two rows: 2 * 90 + 8 = 188, the full height.
        var ways = new SceneObject("Ways", Pinned(Alignment.UpperCenter, 0, -44, 1080, 188))
        {
            new Grid { CellSize = new(236, 90), Spacing = new(8, 8), Columns = 4, Align = Alignment.Center },
        };
        // staging() is called inside the handler, so the effect is made at the press and not while
        // the page is built.
        foreach (var (state, staging) in Ways) AddWay(state.ToString(), scenes, () => ShowPainting(scenes, state, staging()));
        var talk = new DialogData(NewTalk());
        // Only the first three of the cast have a name of their own in the editor.
        (talk.items[1].characterName, talk.items[3].characterName, talk.items[4].characterName) = ("Tilda", "Oma Pia", "Tilda");
        // The talk is built once and used for each press, while the thing below is built anew each
        // time.
        AddWay("talk", talks, () => talks.Initialize(new(talk, bundle: null), configC1: true, configBgImg: false));
        AddWay("thing", things, () => things.Initialize(new(new AnimateData(NewThing()), bundle: null)));
        stage.Show(Resources.Picture(Painting));
        return new("Staging", new RectTransform().Fill()) { stage, ways };

        // The chosen player is made active before play runs, so it is never started while switched
        // off. Underscores become spaces only in the text, as in "fast scene"; the button keeps
        // the plain name.
        void AddWay(string name, StoryPlayer player, Action play) => ways.Add(new PushButton(name, ButtonLook.Small(Tint.Purple), At(0, 0, 236, 90))
        {
            Text = name.Replace('_', ' '),
            Clicked =
            {
                () =>
                {
                    foreach (var other in new StoryPlayer[] { scenes, talks, things }) other.Owner.Active = other == player;
                    play();
                },
            },
        });
    }

    /// <summary>
    /// The list is cleared first, so that it has exactly one configuration for the one painting in
    /// the builder. Without that, the configuration of an earlier press would stay in first place.
    /// </summary>
    private static void ShowPainting(CutSceneController player, ConfigState state, CutSceneController.ConfigC1 staging)
    {
        staging.state = state;
        player.listCf1.Clear();
        player.listCf1.Add(staging);
        var builder = new CutSceneBuilder { items = [new() { storyImage = Resources.Picture(Painting), contentId = ["c1-three-summers-1", "c1-three-summers-2"] }] };
        player.Initialize(new(new CutSceneData(builder), bundle: null), configC1: true);
    }

    /// <summary>
    /// Goes through the places Left, Right, Middle and NewLeft, then back to Right for an item with
    /// three options. Build refers to these items by index.
    /// </summary>
    private static DialogBuilder NewTalk() => new()
    {
        backgroundSprite = Resources.Picture("places/flat"),
        items =
        [
            new() { side = DialogSide.Left, character = "nerys-sad", contentId = ["c1c1-dialogue-1-10"] },
            new() { side = DialogSide.Right, name = CharacterName.None, character = "tilda-surprised", contentId = ["c1c1-dialogue-1-03"] },
            new() { side = DialogSide.Middle, name = CharacterName.None, character = "button-neutral", contentId = ["c1-dark-stairs-2"] },
            new() { side = DialogSide.NewLeft, name = CharacterName.None, character = "oma-pia-happy", contentId = ["c1c1-dialogue-4-03"] },
            new()
            {
                side = DialogSide.Right,
                name = CharacterName.None,
                character = "tilda-happy",
                contentId = ["c1c1-dialogue-1-08"],
                options = ["c1c1-dialogue-1-08-a", "c1c1-dialogue-1-08-b", "c1c2-dialogue-2-07-b"],
            },
        ],
    };

    private static AnimateBuilder NewThing() => new()
    {
        background = Resources.Picture("places/bakery"),
        items =
        [
            new()
            {
                // The text and the three buttons are given by the ids of their words. The item
                // below needs the resource "letter-parade" to exist; if it cannot be loaded, the
                // press on "thing" fails here.
                contentId = "letter-parade-1",
                buttonContentId = ["c1c1-dialogue-1-08-a", "c1c1-dialogue-1-08-b", "c1c2-dialogue-2-07-b"],
                item = Resources.Load<SceneObject>("letter-parade")!.Get<AnimatorItemHandler>()!,
            },
        ],
    };

    private static SceneObject NewEffect(string effect, float x, float y) => StoryManager.NewEffect(effect, new Vector2(x, y));
}
