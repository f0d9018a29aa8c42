using Dressup;
using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Story;

public sealed partial class StoryManager
{
    internal static void BuildScene()
    {
        SceneSetup.AddCamera(new());
        var story = new SceneObject("Story", new RectTransform().Fill());
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera }).Add(story);
        Fill(story);
    }

    public static void Fill(SceneObject story)
    {
        var stage = new StoryStage("Stage");
        var manager = new StoryManager
        {
            Stage = stage,
            conficC1DialogueController = NewDialogue(stage),
            dialogueController = NewDialogue(stage),
            cutSceneController = NewCutScene(stage),
            animateController = NewAnimation(stage),
        };
        manager.cutSceneController.listCf1.AddRange(FirstStaging);
        story.Add(stage);
        story.Add(new SceneObject("Theatre", new RectTransform().Fill())
        {
            new Image { Sprite = Resources.Picture("stage/back"), TakesTouches = false },
            manager.EmptyStage,
        });
        var skip = StoryBar.NewSkip();
        skip.Clicked.Add(manager.OnClickSkip);
        story.Add(skip);
        story.Add(manager);
    }

    /// <summary>How the paintings of the first story come to life.</summary>
    private static CutSceneController.ConfigC1[] FirstStaging =>
    [
        // The two suitcases sparkle, to show that they look the same.
        new()
        {
            id = "cutscenes/c1-flea-market",
            state = ConfigState.scale,
            character = "cutscenes/c1-flea-market-2",
            vect1 = new(0.8f, 0.8f, 1),
            vect2 = Vector3.One,
            effect = NewEffect("sparkle", new(-223, 29), new(225, 36)),
            audioType = AudioClipId.Hmmm,
        },
        new()
        {
            id = "cutscenes/c1-three-summers",
            state = ConfigState.move,
            character = "cutscenes/c1-three-summers-2",
            vect0 = new(-28, 0),
            effect = NewEffect("tune", new Vector2(60, -100)),
        },
        // The door falls shut behind him.
        new() { id = "cutscenes/c1-dark-stairs", state = ConfigState.shake, audioType = AudioClipId.Cuadong },
        // First the empty place alone.
        new()
        {
            id = "cutscenes/c1-dust",
            state = ConfigState.zoom,
            vect1 = new(-1, 2),
            effect = NewEffect("motes", Vector2.Zero),
            audioType = AudioClipId.Giothoi,
        },
        // The glint lies on the sleeve.
        new()
        {
            id = "cutscenes/c1-one-sleeve",
            state = ConfigState.fast_scene,
            effect = NewEffect("glint", new Vector2(-227, -160)),
            audioType = AudioClipId.Haiz,
        },
    ];

    /// <summary>Particles in front of a painting, at places counted from its middle.</summary>
    public static SceneObject NewEffect([Names<ParticleEffect>] string effect, params Vector2[] places)
    {
        var all = new SceneObject("Effect", new RectTransform()) { new ParticlePicture() };
        // It begins when it is seen.
        all.Active = false;
        foreach (var place in places)
        {
            var particles = ParticleEffect.Build(effect, picture: "effects/note", size: ParticleEffect.OnCanvas);
            particles.Transform.LocalPosition = place;
            all.Add(particles);
        }
        return all;
    }

    public static DialogueController NewDialogue(StoryStage stage)
    {
        var persons = new SceneObject("Persons", new RectTransform().Fill());
        var cards = new SceneObject("Cards", Pinned(Alignment.LowerCenter, 0, 302, 992, 384));
        var player = new DialogueController
        {
            Stage = stage,
            nLeftItem = NewBox("New left"),
            middleItem = NewBox("Middle"),
            leftItem = NewBox("Left"),
            rightItem = NewBox("Right"),
        };
        var place = NewPlace(stage, "Dialogue", player, cards.Transform);
        place.Add(persons);
        place.Add(new Icon("Rail", "stage/rail", Pinned(Alignment.LowerCenter, 0, 0, Screen.Width, 820)));
        place.Add(cards);
        return player;

        DialogueItem NewBox(string name)
        {
            var words = NewWords(TextLook.Words with { Size = 58, Color = Palette.Plum }, new RectTransform().Fill(64, 40, 64, 70));
            var text = new StoryLines { Label = words.Label, Interval = 0.005f, directObj = StoryStage.NewSign(-16, -242) };
            var item = new DialogueItem
            {
                Stage = stage,
                characterImage = new() { Pivot = new(0.5f, 0), AnchoredPosition = new(0, -250), SizeDelta = new(717, 851) },
                Card = new("Card", "kit/card", new RectTransform().Fill()) { words },
                characterName = new("Name", Pinned(Alignment.LowerCenter, 0, 324, 500, 122)),
                contentText = text,
                optionsHolder = new("Options", Pinned(Alignment.LowerCenter, 0, -240, 996, 168)),
            };
            persons.Add(new SceneObject(name, item.characterImage));
            cards.Add(new SceneObject(name, new RectTransform().Fill()) { item, text, item.Card, item.characterName, item.optionsHolder, text.directObj });
            return item;
        }
    }

    public static CutSceneController NewCutScene(StoryStage stage)
    {
        var words = NewWords(TextLook.Words with { Size = 56, Color = Color.Hex("FFF6E6") }, Pinned(Alignment.LowerLeft, 276, 150, 744, 214));
        var text = new StoryLines { Label = words.Label, Interval = 0.02f, Breath = 0.2f, directObj = StoryStage.NewSign() };
        var teller = new StoryPerson("Heroine", At(0, -44, 250, 270));
        var name = new Ribbon(
            "Name", new() { Anchor = Vector2.Zero, AnchoredPosition = new(146, 142), SizeDelta = new(400, 148), LocalScale = new(0.55f, 0.55f, 1) });
        var badge = new SceneObject("Badge", new RectTransform().Fill())
        {
            new Icon("Ring", "kit/medallion", Pinned(Alignment.LowerLeft, 46, 156, 200, 200)),
            new Panel("Rim", "kit/disc", Pinned(Alignment.LowerLeft, 55, 165, 182, 182)),
            new Panel("Face", "kit/disc", Pinned(Alignment.LowerLeft, 62, 172, 168, 168))
            {
                Image = { Color = Color.Hex("FFC4DA") },
                Inside = { new Mask(), teller },
            },
        };
        var group = new FadeGroup { BlocksTouches = false };
        var caption = new SceneObject("Caption", new RectTransform().Fill())
        {
            group,
            text,
            new Panel("Dusk", "stage/dusk", Pinned(Alignment.LowerCenter, 0, 0, Screen.Width, 560)) { Image = { TakesTouches = false } },
            words,
            badge,
            name,
            text.directObj,
        };
        var player = new CutSceneController
        {
            Stage = stage,
            Caption = caption,
            textMask = group,
            contentText = text,
            subImg = badge,
            Teller = teller,
            subText = name,
        };
        NewPlace(stage, "Cut-scene", player, words.Rect).Add(caption);
        return player;
    }

    public static AnimateController NewAnimation(StoryStage stage)
    {
        var player = new AnimateController { Stage = stage, animatorHolder = new("Thing", new RectTransform().Fill()) };
        NewPlace(stage, "Animation", player, player.animatorHolder.Transform).Add(player.animatorHolder);
        return player;
    }

    private static Caption NewWords(TextLook look, RectTransform place) => new("Text", look, place, align: Alignment.MiddleLeft) { Label = { IsRich = true } };

    /// <summary>A place that fills the screen and is read on wherever it is touched; the words, or the thing, give way to the finger.</summary>
    private static SceneObject NewPlace(StoryStage stage, string name, StoryPlayer player, Transform? words = null)
    {
        var place = new SceneObject(name, new RectTransform().Fill()) { new Hitbox(), player };
        if (words is not null) place.Add(new TouchFeel { Sound = "tab", Target = words });
        place.Active = false;
        stage.Players.Add(place);
        return place;
    }
}
