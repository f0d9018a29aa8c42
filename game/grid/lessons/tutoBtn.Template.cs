/*
 * Builds the whole tree of objects that lesson steps are shown on and returns the component that
 * drives it, still hidden. Build makes the parts first, hands them to a tutoBtn, and then hangs
 * the same instances into the tree, so what the component changes is what is seen. Layers come in
 * the order veil, lifted things, touch catcher, and what is said. The small helpers below make a
 * new transform or label at each use, because two objects cannot share one.
 */
using System.Runtime.CompilerServices;
using Velvet.People;
using Velvet.Tutorials;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>How a step looks: the veil, what is lifted over it, the hand, and a friend behind her card.</summary>
public sealed partial class tutoBtn
{
    /// <summary>
    /// The friends stand at this height less 40, which is 196 above the lower edge of the panel, so
    /// the card hides their lowest 40. KeepClearOf places them again with its own Behind of 40:
    /// change both together.
    /// </summary>
    private const float CardHeight = 236;

    private static readonly Color VeilInk = Color.Hex("1D0733"), Cream = Color.Hex("FFF3C9"), Gold = Color.Hex("FFC73BA0");

    /// <summary>Steps ask for the picture in the middle of the screen by this name.</summary>
    [ModuleInitializer]
    internal static void Register() =>
        Templates.Register("Tutorial/startStrip", static () => new("startStrip") { new SpriteRenderer { Sprite = Resources.Picture("grid/start-stripe") } });

    public static tutoBtn Build()
    {
        // Holes, line and glow have the same radius, so that the rim follows the edge of the hole.
        var holes = new SoftAreas { Radius = 30, Softness = 9, TakesTouches = false };
        var line = new SoftAreas { Radius = 30, Color = Cream, TakesTouches = false };
        var glow = new SoftAreas { Radius = 30, Reach = 22, Softness = 60, Color = Gold, TakesTouches = false };
        var dark = new Blocker { Color = VeilInk, TakesTouches = false };
        var moves = Pinned(Alignment.UpperLeft, 30, -238, 216, 186);
        // Made empty and filled at the end: the button needs it when it is created, while the card
        // inside it needs the button for its touches.
        var said = new SceneObject("Said", new RectTransform().Fill());
        var mask = new TutorMaskHelper { maskedMain = dark, maskMoves = moves, Holes = holes, Line = line, Glow = glow };
        // Invisible, and lets touches through until InitLayer turns it on for a step with isBlock.
        // OnCreate ties its clicks to Touch.
        var catcher = new Blocker { Color = Color.Clear, TakesTouches = false };
        // The pivot is the point that is laid on a target: 55 from the left and about 20 below the
        // top of the 220 wide picture. Another picture of the hand may need another pivot.
        var hand = new Icon("Hand", "grid/hand", new() { Size = new(220, 220), Pivot = new(0.25f, 0.91f) });
        var picture = new Icon("Picture", "kit/pixel", At(0, 0, 260, 260));
        var (arrow, pointer) = (At(0, 0, 0, 0), new Icon("Pointer", "grid/arrow", new() { Size = new(188, 188), Pivot = new(0.5f, 0) }));
        var nerys = new StoryPerson("Heroine", FriendPlace) { Figure = { IsNerys = true } };
        var kaya = new StoryPerson("Kaya", KayaPlace);
        var (nerysWords, kayaWords) = (NewWords(), NewWords());
        var name = new SpeakerTag();
        var goOn = new Caption(
            "Go on", new TextLook(true, 44, Color.White) { Lip = 4, LipColor = VeilInk }, Pinned(Alignment.UpperRight, -24, 76, 340, 60), align: Alignment.MiddleRight)
        { Key = "gift.continue" };
        var (lifted, centre, card) = (new RectTransform().Fill(), At(0, 120, 400, 400), Pinned(Alignment.LowerCenter, 0, 62, 1000, CardHeight));
        // The order of npcViews has to match Names, for SetNpcWithId uses one index for both: npc
        // 1 is Nerys, 2 is Kaya.
        var button = new tutoBtn
        {
            npcViews = [new() { npc = nerys, text = nerysWords }, new() { npc = kaya, text = kayaWords }],
            BottomPanel = card,
            CenterPanel = centre,
            MaskLayer = mask,
            Arrow = arrow,
            ActiveLayer = lifted,
            Said = said,
            Hand = hand,
            SourceImge = picture.Image,
            OverBox = catcher,
            ContinueText = goOn.Label,
            NameTag = name,
        };
        // Order matters here, as later children lie over earlier ones. The inverted mask on Holes
        // keeps its children, the dark, the glow and the line, out of the lit shapes.
        _ = new SceneObject("TutorCanvas", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingLayer = SortingLayers.Find("Tutorial") },
            new CanvasTouches(),
            button,
            new SceneObject("MaskLayer", new RectTransform().Fill())
            {
                mask,
                new SceneObject("Moves", moves),
                new SceneObject("Holes", new RectTransform().Fill())
                {
                    holes,
                    new Mask { ShowsShape = false, IsInverted = true },
                    new SceneObject("Dark", new RectTransform().Fill()) { dark },
                    new SceneObject("Glow", new RectTransform().Fill()) { glow },
                    new SceneObject("Line", new RectTransform().Fill()) { line },
                },
            },
            // What is lifted was seen before, so it does not fade in with the veil.
            new SceneObject("ActiveLayer", lifted) { new FadeGroup { IgnoresGroupsAbove = true } },
            new SceneObject("OverBox", new RectTransform().Fill()) { catcher },
            said,
        };
        // The pointer has to stay the first child, since SetArrowDir fetches it with GetChild(0).
        // It turns the parent and moves the pointer within it, so one offset serves all
        // directions.
        said.Add(new SceneObject("Arrow", arrow) { pointer });
        said.Add(new SceneObject("CenterPanel", centre) { new Image { Sprite = Resources.Picture("kit/card"), TakesTouches = false }, picture });
        // The friends come before the card, which therefore covers their feet. The card calls the
        // same Touch as the catcher below it, so a touch on either counts alike.
        said.Add(new SceneObject("BottomPanel", card)
        {
            nerys,
            kaya,
            new SceneObject("Card", new RectTransform().Fill())
            {
                new Image { Sprite = Resources.Picture("kit/card") },
                new Button { Clicked = { button.Touch } },
                new SceneObject("Nerys says", WordsPlace) { nerysWords },
                new SceneObject("Kaya says", WordsPlace) { kayaWords },
            },
            name,
            goOn,
        });
        said.Add(hand);
        // InitLayer takes an active owner as the sign that a step follows another and then waits
        // for a fade. Hidden from the start, the first step is set up at once.
        button.Owner.Active = false;
        return button;
    }

    private static RectTransform WordsPlace => new RectTransform().Fill(52, 36, 52, 40);

    /// <summary>Her drawing has more room around it.</summary>
    private static RectTransform KayaPlace => Pinned(Alignment.LowerLeft, 30, CardHeight - 40, 400, 600);
    private static RectTransform FriendPlace => Pinned(Alignment.LowerLeft, 0, CardHeight - 40, 450, 495);

    private static Label NewWords()
    {
        var words = (TextLook.Words with { Size = 54, Color = Palette.Plum }).NewLabel("", Alignment.MiddleLeft);
        (words.IsRich, words.FollowsReading) = (true, true);
        return words;
    }
}
