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
            dialogueController = NewDialogue(stage),
            cutSceneController = NewCutScene(stage),
            animateController = NewAnimation(stage),
        };
        story.Add(stage);
        story.Add(new SceneObject("Theatre", new RectTransform().Fill())
        {
            new Image { Sprite = Resources.Picture("stage/back"), TakesTouches = false },
            manager.EmptyStage,
        });
        story.Add(new PushButton("Skip", ButtonLook.Quiet, Pinned(Alignment.UpperRight, -40, -44, 210, 86))
        {
            Icon = "kit/glyph-skip",
            Key = "home.skip",
            Clicked = { manager.OnClickSkip },
        });
        story.Add(manager);
    }

    internal static DialogueController NewDialogue(StoryStage stage)
    {
        var text = new Caption(
            "Text", TextLook.Words with { Size = 58, Color = Palette.Plum }, new RectTransform().Fill(64, 40, 64, 70), align: Alignment.MiddleLeft)
        {
            Label = { IsRich = true },
        };
        var player = new DialogueController
        {
            Stage = stage,
            Persons = new("Persons", new RectTransform().Fill()),
            Card = new("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 302, 992, 384)) { text },
            NamePlate = new("Name", Pinned(Alignment.LowerCenter, 236, 626, 500, 122)),
            Text = text.Label,
        };
        NewPlace(stage, "Dialogue", player).Add(player.Persons);
        player.Owner.Add(new Icon("Rail", "stage/rail", Pinned(Alignment.LowerCenter, 0, 0, Screen.Width, 820)));
        player.Owner.Add(player.Card);
        player.Owner.Add(player.NamePlate);
        return player;
    }

    internal static CutSceneController NewCutScene(StoryStage stage)
    {
        var text = new Caption(
            "Text",
            TextLook.Words with { Size = 56, Color = Color.Hex("FFF6E6") },
            Pinned(Alignment.LowerLeft, 276, 150, 744, 214),
            align: Alignment.MiddleLeft)
        {
            Label = { IsRich = true },
        };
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
            new Panel("Dusk", "stage/dusk", Pinned(Alignment.LowerCenter, 0, 0, Screen.Width, 560)) { Image = { TakesTouches = false } },
            text,
            badge,
            name,
        };
        var player = new CutSceneController
        {
            Stage = stage,
            Caption = caption,
            CaptionGroup = group,
            Badge = badge,
            Text = text.Label,
            Teller = teller,
            NamePlate = name,
        };
        NewPlace(stage, "Cut-scene", player).Add(caption);
        return player;
    }

    private static AnimateController NewAnimation(StoryStage stage)
    {
        var text = new Caption("Text", TextLook.Words with { Size = 56, Color = Palette.Plum }, new RectTransform().Fill(50, 30, 50, 30));
        text.Label.IsRich = true;
        var player = new AnimateController
        {
            Stage = stage,
            Holder = new("Thing", new RectTransform().Fill()),
            Card = new("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 302, 940, 300)) { text, new Jump() },
            Text = text.Label,
        };
        NewPlace(stage, "Animation", player).Add(player.Holder);
        player.Owner.Add(player.Card);
        return player;
    }

    private static SceneObject NewPlace(StoryStage stage, string name, StoryPlayer player)
    {
        var place = new SceneObject(name, new RectTransform().Fill())
        {
            new TouchArea(),
            player,
            new TouchFeel { Sound = "tab", Target = player.Text.Transform },
        };
        place.Active = false;
        stage.Players.Add(place);
        return place;
    }
}
