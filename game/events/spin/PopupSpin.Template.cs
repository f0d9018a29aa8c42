/*
 * Registers the wheel popup and its place at home when the module loads, and builds its scene.
 * Build makes the parts that are needed twice, puts them into the PopupSpin component, wires the
 * buttons to it and only then lays out the tree, so that code and picture share the same objects.
 * NewDisc sets the prizes out from SpinUtility.Segments by SegmentAngle, the same two sources from
 * which TurnTo reckons where to stop. Order and direction of the prizes must therefore agree on
 * both sides, or the wheel would stop at something other than what was credited.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Home;
using Velvet.Popups;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

public sealed partial class PopupSpin
{
    /// <summary>
    /// PictureRadius runs from the middle of the disc to the place of each prize; half the wheel is
    /// 500, which leaves room outside it for the counts.
    /// </summary>
    private const float WheelSize = 1000, PictureRadius = 262;

    [ModuleInitializer]
    internal static void Register()
    {
        PopupSystem.Register(PopupType.PopupSpin, Build);
        // The conditions are delegates, so level, free turn and remaining wait are read whenever
        // they are asked for and not at load, when there may be no player yet.
        HomeEvent.Add(new HomeEvent(PopupType.PopupSpin)
        {
            IsRunning = static player => player.match3Data.level >= SpinUtility.levelUnlock,
            IsWaiting = static _ => SpinUtility.Available(),
            WaitsAs = HomeCall.FreeTurn,
            Button = new("Wheel", IsLeft: true, Place: 4, Rank: 9, "daily/icon-wheel") { NameKey = "home.spin" },
            News = new(SpinUtility.levelUnlock, "home.new.spin"),
            Reminder = new("reminder.spin", static () => SpinUtility.GetRemainingFreeSpinAdsDuration()),
        });
    }

    private static SceneObject Build()
    {
        // Both pictures fill the same place, and WheelLights leaves one of them active at a time;
        // the same two objects must go into Lights and into the tree.
        Icon[] bulbs = [new("Bulbs", "daily/wheel-lights-0", new RectTransform().Fill()), new("Bulbs", "daily/wheel-lights-1", new RectTransform().Fill())];
        var free = new PushButton("Spin", ButtonLook.Large(Tint.Green), At(0, 0, 450, 190)) { Key = "spin.go" };
        var gems = new PushButton("Gems", ButtonLook.Large(Tint.Orange), At(-180, 0, 340, 172)) { Icon = "icons/gem", ComesLast = true };
        // spinCircle and Pointer are bare transforms that the tree below takes over, so
        // UpdateRotation and Flick move the pictures through them. The pointer swings about a
        // point 0.72 up its height: of 190 units some 137 hang below it, and as it sits 14 above
        // the wheel's edge, the tip reaches about 123 into the wheel.
        var popup = new PopupSpin
        {
            Group = new(),
            availablePopup = new("Free", At(0, -740, 0, 0)) { NewPrizes(), new SceneObject("Turn", At(0, 0, 0, 0)) { new Shop.Breathing(), free, NewTag() } },
            spinCircle = new RectTransform().Fill(),
            cooldownTimeText = new("Next free", At(0, 150, 460, 92)),
            spinAdsButton = new("Advert", ButtonLook.Advert, At(180, 0, 330, 172)) { Icon = "kit/advert", Key = "wardrobe.free" },
            cooldownPopup = new("Again", At(140, -740, 0, 0)),
            Heroine = new("Nerys", BesideWheel()) { Figure = { IsFromHome = true } },
            Lights = new() { Bulbs = bulbs },
            Pointer = new() { Anchor = new(0.5f, 1), Pivot = new(0.5f, 0.72f), AnchoredPosition = new(0, 14), SizeDelta = new(132, 190) },
            WinningRays = new("Win", At(0, 270, 0, 0)) { new Aura("Light", 0, 0, size: 0.32f) },
        };
        // Read from the finished popup, so the price on the button is the one that ButtonSpinGem
        // charges.
        gems.Text = $"{popup.spinGemCost}";
        free.Clicked.Add(popup.StartSpin);
        gems.Clicked.Add(popup.ButtonSpinGem);
        popup.spinAdsButton.Clicked.Add(popup.ButtonSpinAds);
        // The clock and the advert button are born in the popup's initializer, where cooldownPopup
        // cannot refer to them yet; hence they join it here.
        foreach (var choice in new SceneObject[] { popup.cooldownTimeText, gems, popup.spinAdsButton }) popup.cooldownPopup.Add(choice);
        // The popup only holds references, so each part it drives must also be hung in here to be
        // seen. Rays, hub and pointer are siblings of the disc, not its children, and so stand
        // still while it turns.
        return new("PopupSpin", new RectTransform().Fill())
        {
            popup,
            popup.Group,
            new SceneObject("Stage", new RectTransform().Fill()) { new Image { Sprite = Resources.Picture("stage/violet") } },
            new Aura("Light", 0, 148, size: 1.3f),
            new Icon("Stand", "daily/wheel-stand", At(0, -480, 900, 440)),
            new SceneObject("Wheel", At(0, 148, WheelSize, WheelSize))
            {
                popup.Lights,
                new Icon("Rim", "daily/wheel-rim", new RectTransform().Fill()),
                bulbs[0],
                bulbs[1],
                NewDisc(popup.spinCircle),
                popup.WinningRays,
                new Icon("Hub", "daily/wheel-hub", At(0, 0, 200, 212)) { new Icon("Star", "icons/star", At(0, 6, 104, 104)) },
                new SceneObject("Pointer", popup.Pointer) { new Image { Sprite = Resources.Picture("daily/wheel-pointer"), TakesTouches = false } },
            },
            new SceneObject("Valance", Pinned(Alignment.UpperCenter, 0, 206, 1080, 500))
            {
                new Image { Sprite = Resources.Picture("stage/valance"), TakesTouches = false },
            },
            popup.Heroine,
            new Ribbon("Title", Pinned(Alignment.UpperCenter, 0, -92, 700, Ribbon.Height), hasTails: true) { Key = "spin.title" },
            new PushButton("Close", ButtonLook.Close, Pinned(Alignment.UpperRight, -30, -114, 110, 110)) { Clicked = { popup.CloseInternal } },
            popup.availablePopup,
            popup.cooldownPopup,
            CurrencyBar.Purse(x: 396, y: -1812),
        };
    }

    /// <summary>It hangs over the button's corner.</summary>
    private static Panel NewTag()
    {
        // The button is 450 by 190 about its middle; the tag's place therefore sticks out 48 to
        // the right and 51 above, before the tilt.
        var place = At(180, 100, 186, 92);
        place.LocalAngles = new(0, 0, -8);
        return new("Tag", Tint.Orange.Of("kit/small-button"), place)
        {
            new Caption("Free", ButtonLook.Small(Tint.Orange).Text with { Size = 46 }, new RectTransform().Fill(16, 12, 16, 4)) { Key = "wardrobe.free" },
        };
    }

    /// <summary>They lie beside the button that turns the wheel for nothing.</summary>
    private static SceneObject NewPrizes() => new("Prizes", At(374, 10, 0, 0))
    {
        new Icon("Present", "daily/present-blue-closed", At(44, 100, 190, 190)),
        new Icon("Present", "daily/present-pink-closed", At(68, -30, 180, 180)),
        new Icon("Present", "daily/present-orange-closed", At(-50, -6, 190, 190)),
        new Icon("Gem", "icons/gem", At(16, -92, 104, 104)),
        new Icon("Coin", "icons/coin", At(-74, -100, 72, 72)),
    };

    /// <summary>
    /// The pivot is at the middle of her lower edge, so scaling leaves that point at (152, 56) from
    /// the lower left corner. At 0.58 she measures about 510 by 766, and some 103 of her width lies
    /// beyond the left edge.
    /// </summary>
    private static RectTransform BesideWheel() => new()
    {
        Anchor = Vector2.Zero,
        Pivot = new(0.5f, 0),
        AnchoredPosition = new(152, 56),
        SizeDelta = new(880, 1320),
        LocalScale = new(0.58f, 0.58f, 1),
    };

    /// <summary>At rest the pointer stands on the line before the first prize; a turn to the left brings them on in their order.</summary>
    private static SceneObject NewDisc(RectTransform place)
    {
        var disc = new SceneObject("Disc", place) { new Image { Sprite = Resources.Picture("daily/wheel-disc"), TakesTouches = false } };
        foreach (var (i, prize) in SpinUtility.Segments.Index())
        {
            // Only the first reward gets a picture; each segment has just one.
            var (type, count) = prize.Rewards[0];
            // The middle of a prize's field, clockwise from the top: -22.5 for the first, -67.5
            // for the second. TurnTo stops the disc at 45 * i + 4 to 45 * i + 41, which brings
            // just this field below the pointer.
            var angle = -(i + 0.5f) * SegmentAngle;
            // SinCos gives the sine first, hence y before x. Zero degrees points right, so 90 are
            // added to count from the top: the first prize lands at about (100, 242).
            var (y, x) = MathF.SinCos(float.DegreesToRadians(angle + 90));
            var spot = At(PictureRadius * x, PictureRadius * y, 150, 150);
            // Turned by its own angle, a picture has its head to the rim and stands upright once
            // it is below the pointer.
            spot.LocalRotation = Quaternion.AboutZ(angle);
            var field = new SceneObject("Prize", spot)
            {
                new Image { Sprite = PictureOf(type), KeepsAspect = true, TakesTouches = false },
            };
            // A single piece needs no number, so only the 100 gems and the 500 coins get one.
            if (count > 1) field.Add(new Sticker("Count", Color.White, 66, At(0, 104, 200, 90), $"{count}"));
            disc.Add(field);
        }
        return disc;
    }

    /// <summary>They turn with the disc: the usual "+3" would stand on its head.</summary>
    private static Sprite PictureOf(RewardType type) =>
        type is RewardType.StartBoosterMove ? Resources.Picture("icons/stopwatch") : RewardSpriteTable.Get(type);
}
