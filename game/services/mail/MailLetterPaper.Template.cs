/*
 * Lays out the letter popup and registers it with PopupPanelManager. Build creates the parts,
 * hands those that change to a MailLetterPaper and nests them in drawing order, with the sheet
 * between the back and the front of the envelope. Texts, reward, stamps and photos get their
 * content later, when Init runs for a letter. NewFrame and NewStamp make the tilted pieces that
 * lie on the sheet.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Services;

public sealed partial class MailLetterPaper
{
    private static readonly Color Ink = Color.Hex("D63A78");

    /// <summary>
    /// The runtime calls this when the module is initialized, so no other code has to. Build is
    /// passed on as a delegate and does not run here.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<MailLetterPaper>("Popup/MailLetterPaper", PopupPanelType.MailPaper, Build);

    private static SceneObject Build()
    {
        // Both stamps lie on the same spot; Init shows the first for a letter of the house and the
        // second for one from the server.
        var (home, parade) = (NewStamp("letters/stamp-home"), NewStamp("letters/stamp-parade"));
        // One address uses the single frame, more use the pair, left first; a third finds no frame
        // and is dropped. The pair overlaps: the centres are 310 apart, the frames 370 wide.
        var (single, left, right) = (NewFrame("Photo", -110, 440, 510, 4), NewFrame("Photo 1", -210, 470, 370, 5), NewFrame("Photo 2", 100, 400, 370, -4));
        var address = new Caption("Address", new TextLook(false, 44, Palette.Dusk), At(-140, 570, 460, 240), align: Alignment.MiddleLeft)
        {
            Key = "Postcard_Address",
        };
        var greeting = new Caption("Greeting", new TextLook(true, 58, Ink), Pinned(Alignment.UpperLeft, 0, 0, 740, 80), align: Alignment.MiddleLeft);
        // The insets keep room for the greeting, 80 high, above and the signature, 76 high, below.
        var text = new Caption("Text", new TextLook(false, 46, Palette.Plum), new RectTransform().Fill(0, 90, 0, 84), align: Alignment.UpperLeft);
        var signature = new Caption("Signature", new TextLook(true, 48, Ink), Pinned(Alignment.LowerRight, 0, 0, 740, 76), align: Alignment.MiddleRight);
        signature.Rect.LocalAngles = new(0, 0, 3);
        // The top inset is only a start: DownLoadPhoto sets it again through Words. On paper 1400
        // high the words get 1400 - 336 - 650 = 414 below a photo, or 674 with the top at 390
        // below the address.
        var words = new RectTransform().Fill(82, 336, 82, -WordsBelowPhoto);
        var picture = new Image { KeepsAspect = true, TakesTouches = false };
        var number = new Caption("Number", TextLook.WhiteNumber with { Size = 62 }, Pinned(Alignment.LowerCenter, 0, 2, 270, 80));
        (number.Label.OutlineColor, number.Label.OutlineWidth) = (Palette.Plum, 5);
        // Shares the label that ShowAward fills through rewardNumber. Its item is set there too,
        // before anything can fly.
        var fly = new FlyProp { labelCoinReward = number.Label };
        var reward = new Panel("Reward", "kit/tile-yellow", At(0, -500, 290, 220))
        {
            new SceneObject("Picture", Pinned(Alignment.UpperCenter, 0, -10, 140, 140).ByMiddle()) { picture, fly },
            number,
        };
        // Stays visible without a reward; ShowAward then changes its words to "button.ok".
        var claim = new PushButton("Claim", ButtonLook.Large(Tint.Green), At(0, -750, 570, 170));
        var close = new PushButton("Close", ButtonLook.Close, At(446, 750, 110, 110));
        // Holders without a size of their own, which Unfold animates. It slides the sheet to y =
        // 0, so another resting height must be changed there as well. Scaling the stamp takes the
        // postmark along.
        var (sheet, stamp) = (At(0, 0, 0, 0), At(290, 590, 0, 0));
        var box = new MailLetterPaper
        {
            Sheet = sheet,
            Stamp = stamp,
            reward = reward,
            rewardImage = picture,
            rewardNumber = number.Label,
            flyProp = fly,
            singlePhoto = single,
            photo = [left, right],
            _noPhotoText = address.Label,
            Words = words,
            _salutationText = greeting.Label,
            Text_Content = text.Label,
            _signatureText = signature.Label,
            _JxMailLetterStamp = parade,
            _localMailLetterStamp = home,
            _claimBtnText = claim.Label,
        };
        claim.Clicked.Add(box.OnClaim);
        close.Clicked.Add(box.OnClose);
        return new("MailLetterPaper", new RectTransform { Size = new(1080, 1920) })
        {
            box,
            new Icon("Envelope", "letters/envelope-back", At(0, -400, 930, 900)),
            new SceneObject("Sheet", sheet)
            {
                new Panel("Paper", "letters/letter-paper", At(0, 80, 900, 1400)) { new SceneObject("Words", words) { greeting, text, signature } },
                single.Owner.Transform.Parent!.Owner,
                left.Owner.Transform.Parent!.Owner,
                right.Owner.Transform.Parent!.Owner,
                address,
                new SceneObject("Stamp", stamp) { home, parade, new Icon("Postmark", "letters/postmark", At(-40, -100, 290, 150)) },
            },
            new Icon("Front", "letters/envelope-front", At(0, -569, 960, 620)),
            reward,
            claim,
            close,
        };
    }

    private static Icon NewStamp([Names<Sprite>] string picture)
    {
        var stamp = new Icon("Stamp", picture, At(0, 0, 200, 240));
        stamp.Rect.LocalAngles = new(0, 0, -6);
        return stamp;
    }

    /// <summary>A photo in its white frame, taped to the paper. The picture lies behind the window of the frame.</summary>
    private static Image NewFrame(string name, float x, float y, float width, float tilt)
    {
        // Made apart from the tree because it is what the caller gets back.
        var image = new Image { TakesTouches = false };
        // The frame is not returned; it is reached again as the parent of the picture's object.
        // Height follows width: 510 gives 573.75.
        _ = new SceneObject(name, new RectTransform { Size = new(width, width * 1.125f), AnchoredPosition = new(x, y), LocalAngles = new(0, 0, tilt) })
        {
            // The anchors leave 90% of the width and 75% of the height, the lower fifth staying
            // white. With no extra size the picture fits that window exactly.
            new SceneObject("Picture", new RectTransform { AnchorMin = new(0.05f, 0.2f), AnchorMax = new(0.95f, 0.95f), SizeDelta = Vector2.Zero }) { image },
            new Icon("Frame", "letters/photo-frame", new RectTransform().Fill()),
            new Icon("Tape", "letters/tape", Pinned(Alignment.UpperCenter, 0, 24, width * 0.34f, width * 0.13f)),
        };
        // Build and FrameOf climb exactly one parent from here to the frame, so the picture has to
        // stay a direct child of it.
        return image;
    }
}
