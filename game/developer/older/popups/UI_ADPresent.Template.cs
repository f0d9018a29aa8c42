/*
 * Builds the scene of the gold box and ties its touches and timed steps to the methods that run
 * the offer. New makes the parts, then the present that holds them, then the tree around it, and
 * ends with Init, which leaves everything closed and hidden. The steps Rise, Fly and Land are only
 * listed here; they run once the box has opened. Two looks dress the same box, closed or open.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

public sealed partial class UI_ADPresent
{
    /// <summary>
    /// RiseTime and FlyTime also set the length of the tweens in Rise and Fly, so a motion and its
    /// step must change together.
    /// </summary>
    private const float RiseTime = 0.5f, FlyTime = 0.6f, LandTime = 0.1f;
    /// <summary>
    /// Rise grows the piece to 1.6 times this, 240, and Fly shrinks it by PieceScale to 150 * 0.72
    /// = 108.
    /// </summary>
    private const float PieceSize = 150;

    /// <summary>As large as the pieces of the board.</summary>
    private const float PieceScale = 0.72f;

    /// <summary>The box stands on its lower edge; open, its lid lies at the left of it.</summary>
    private static readonly BoxLook Closed = new("older/gold-box-closed", new(600, 548), new(0.5f, 0.044f));
    /// <summary>
    /// The foot is given as a share of the size. In both looks it lies about 24 above the lower
    /// edge (548 * 0.044 and 724 * 0.033), but here 521 of the 840 lie left of it, which makes room
    /// for the lid.
    /// </summary>
    private static readonly BoxLook Opened = new("older/gold-box-open", new(840, 724), new(0.62f, 0.033f));

    /// <summary>What glitters around it.</summary>
    private static readonly (float X, float Y, float Size)[] Sparks = [(-290, 440, 120), (310, 400, 150), (220, 490, 84), (-340, -20, 84), (360, 0, 96)];

    /// <summary>What can be in it; on the tray each has a colour of its own.</summary>
    private static readonly ItemType[] Examples = [ItemType.Line_X, ItemType.Line_Y, ItemType.Line_C, ItemType.Bomb, ItemType.Rainbow];

    /// <summary>Hidden until it is asked to appear.</summary>
    public static UI_ADPresent New()
    {
        // Has no size yet; Init dresses it. The position is that of the foot, and Rise reckons the
        // start of the piece from it.
        var box = new Icon("Box", "older/gold-box-closed", new RectTransform { AnchoredPosition = new(0, -160) });
        var cover = new Rocking { IsLoop = true, RepeatTime = 0.5f, DelayTime = 1 };
        var touch = new Button();
        box.Image.TakesTouches = true;
        box.Add(cover);
        box.Add(touch);
        box.Add(new TouchFeel());
        var piece = new Icon("Piece", "board/bomb-blue", At(0, 0, PieceSize, PieceSize));
        var shine = new Aura("Shine", 0, 200, hasRays: false, size: 1.3f);
        var present = new UI_ADPresent { MoveItems = [piece], ClickAnimation = new(), _Effect = shine, Box = box, cover = cover, Veil = new() };
        // Filled only now, because the steps are methods of the present, which itself needs the
        // animation to be made.
        present.ClickAnimation.Animations.AddRange([new(0, present.Rise, RiseTime), new(0, present.Fly, FlyTime), new(0, present.Land, LandTime)]);
        touch.Clicked.Add(present.OnClickBox);
        var title = new Ribbon("Title", At(0, 724, 660, 170), hasTails: true) { Key = "workshop.box.title" };
        var close = new PushButton("Close", ButtonLook.Close, At(452, 732, 110, 110)) { Clicked = { present.OnClickSkip } };
        var words = new Caption("Words", TextLook.WhiteWords with { Size = 50, Lip = 4, LipColor = Color.Hex("2A0A48") }, At(0, 572, 900, 70))
        {
            Key = "workshop.box.text",
        };
        var open = new PushButton("Open", ButtonLook.Large(Tint.Purple), At(0, -720, 620, 180))
        {
            Icon = "kit/advert",
            Key = "workshop.box.open",
            Clicked = { present.OnClickBox },
        };
        var later = new SceneObject("Later", At(0, -874, 400, 80))
        {
            new Hitbox(),
            new Button { Clicked = { present.OnClickSkip } },
            new TouchFeel(),
            new Caption("Text", TextLook.WhiteWords, new RectTransform().Fill()) { Key = "button.later" },
        };
        // Opening the box hides all of these through HideObjects, and Init brings them back. A new
        // part of the offer belongs in this list, which also puts it into the scene.
        SceneObject[] offer = [NewSparks(), title, close, words, NewTray(), open, later];
        present.HideObjects.AddRange(offer);
        // The piece lies beside the stage, not in it: Fly fades the stage away through its Veil,
        // and the piece must stay visible until it lands.
        _ = new SceneObject("Gold box", new RectTransform().Fill())
        {
            present,
            present.ClickAnimation,
            new SceneObject("Stage", new RectTransform().Fill())
            {
                present.Veil,
                new SceneObject("Veil", new RectTransform().Fill(-200, -400, -200, -400))
                {
                    new Image { Sprite = Resources.Picture("kit/pixel"), Color = Color.Hex("2A0A48D8") },
                },
                new Aura("Light", 0, 76),
                new Icon("Stand", "stage/podium", At(0, -236, 760, 250)),
                shine,
                box,
            },
            piece,
        };
        foreach (var part in offer) present.Owner.Add(part);
        // Needs the finished lists and an owner, which it switches off at the end.
        present.Init();
        return present;
    }

    /// <summary>Each at its own moment.</summary>
    private static SceneObject NewSparks()
    {
        var sparks = new SceneObject("Sparks", new RectTransform().Fill());
        // Each spark takes 0.13 seconds longer than the one before, from 0.8 to 1.32, so they do
        // not shrink and grow in step.
        foreach (var (i, (x, y, size)) in Sparks.Index())
            sparks.Add(new Icon("Spark", "effects/spark", At(x, y, size, size))
            {
                new PresetTween { Make = spark => Tween.Scale(spark.Transform, 0.2f, 0.8f + i * 0.13f).Ease(Ease.InOutSine).Loop(backAndForth: true) },
            });
        return sparks;
    }

    private static Ui.Panel NewTray()
    {
        var tray = new Ui.Panel("Pieces", "kit/card", At(0, -455, 942, 262))
        {
            new Caption("Heading", TextLook.Heading with { Size = 40 }, Pinned(Alignment.UpperCenter, 0, -14, 800, 60)) { Key = "workshop.box.these" },
        };
        // Five cells around the middle one: i - 2 runs from -2 to 2, giving -356 to 356, with a
        // gap of 178 - 164 = 14 between them. Another number of examples needs another middle.
        // Colours count from 1, hence i + 1.
        foreach (var (i, type) in Examples.Index())
            tray.Add(new Ui.Panel("Cell", "kit/tray", At((i - 2) * 178, -28, 164, 146))
            {
                new Icon("Piece", GetItemString(type, (ColorType)(i + 1)), At(0, 0, 124, 124)),
            });
        return tray;
    }

    private sealed record BoxLook([property: Names<Sprite>] string Picture, Vector2 Size, Vector2 Foot)
    {
        /// <summary>
        /// Changes pivot and size but not the position, so the foot stays where it is when the box
        /// opens.
        /// </summary>
        public void Dress(Icon box)
        {
            box.Image.Sprite = Resources.Picture(Picture);
            (box.Rect.Pivot, box.Rect.Size) = (Foot, Size);
        }
    }
}
