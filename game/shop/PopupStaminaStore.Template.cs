/*
 * Builds the window that sells lives: an evening scene with a glass heart above, a clock on its
 * edge, and two cards below, one for gems and one for an advert. The popup is made first with
 * empty heart lists and bare transforms, which Heart and Choice then put to use in the tree. At
 * run time the popup moves those same transforms: hearts fly from the cards into the glass, the
 * level rises, and the glass beats. The captions it keeps show the countdown, the lives and how
 * many the gems would buy.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

public sealed partial class PopupStaminaStore
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupStaminaStore, Build);

    private static SceneObject Build()
    {
        // OnEnabled notes the resting places of the glass and all hearts on its first run, so both
        // lists have to be filled by Choice before that.
        var popup = new PopupStaminaStore
        {
            Card = new(),
            staminaTimeText = new("Time", TextLook.WhiteNumber with { Size = 62 }, new RectTransform().Fill(left: 90, right: 20)),
            staminaCountText = new("Count", new TextLook(true, 230, Color.White) { Lip = 12, LipColor = Palette.Berry }, At(0, 20, 360, 260)),
            Glass = new() { Anchor = new(0, 0.5f), AnchoredPosition = new(275, -20), SizeDelta = new(470, 442) },
            ManyHearts = [],
            OneHeart = [],
            ManyCount = NumberOf(RefilledLives),
            Level = new() { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, SizeDelta = Vector2.Zero },
        };
        var refill = new PushButton(
            "Refill",
            ButtonLook.Large(Tint.Orange) with { Text = TextLook.WhiteNumber.On(Tint.Orange) with { Size = 76, Lip = 5 } },
            Pinned(Alignment.LowerCenter, 0, 36, 416, 128))
        {
            // The same constant is checked and charged in Refill, so the button shows what is
            // taken.
            Text = $"{Price}",
            Icon = "icons/gem",
            LiesPaleFirst = true,
            Clicked = { popup.Refill },
        };
        var watch = new PushButton("Watch", ButtonLook.Small(Tint.Green), Pinned(Alignment.LowerCenter, 0, 40, 294, 112))
        {
            Key = "shop.watch",
            Icon = "kit/glyph-play",
            LiesPaleFirst = true,
            Clicked = { popup.ReceiveLife },
        };
        return new PopupWindow("PopupStaminaStore", At(0, 0, 940, 1310))
        {
            Inside =
            {
                popup,
                popup.Card,
                new SceneObject("Evening", Pinned(Alignment.UpperCenter, 0, -14, 912, 700))
                {
                    new ClipArea(),
                    new Icon("Window", "shop-backdrops/evening", new RectTransform().Fill()),
                    new Heroine("Visitor", Pinned(Alignment.UpperRight, 150, -50, 700, 1050)) { Figure = { IsFromHome = true }, Does = "await" },
                    Heart(popup),
                },
                new Panel("Sill", "kit/sill", Pinned(Alignment.UpperCenter, 0, -702, 968, 36)),
                new Panel("Clock", "kit/pill", Pinned(Alignment.UpperLeft, 110, -674, 370, 104))
                {
                    new Icon("Hourglass", "icons/hourglass", Pinned(Alignment.MiddleLeft, -30, 4, 120, 120)),
                    popup.staminaTimeText,
                },
                Choice("All", "kit/tile-yellow", Pinned(Alignment.LowerLeft, 50, 60, 500, 430), RefilledLives, refill, popup.ManyHearts, popup.ManyCount),
                Choice("One", "kit/row", Pinned(Alignment.LowerRight, -50, 60, 320, 430), 1, watch, popup.OneHeart, NumberOf(1)),
            },
            // Title and cross lie over the pictures of the card.
            TitleKey = "shop.lives",
            CloseButton = { Clicked = { popup.CloseInternal } },
        };
    }

    /// <summary>
    /// Glass is the transform of the whole heart, so the beat scales liquid, front and number
    /// together. Level at first fills the glass, and ShowLives then moves its upper anchor: at 0.54
    /// the clip area is about 239 of 442 high. The liquid keeps its full size and hangs on the
    /// lower edge, so it is cut off and not squashed.
    /// </summary>
    private static SceneObject Heart(PopupStaminaStore popup) => new("Heart", popup.Glass)
    {
        new Icon("Glass", "shop/heart-glass", new RectTransform().Fill()),
        new SceneObject("Level", popup.Level)
        {
            new ClipArea(),
            new Icon("Liquid", "shop/heart-liquid", Pinned(Alignment.LowerCenter, 0, 0, 470, 442)),
            new Flurry(Pinned(Alignment.LowerCenter, 0, 70, 220, 330), "effects/bubble", Color.White.WithA(0.6f), count: 9, size: 36, speed: -50),
        },
        new Icon("Front", "shop/heart-front", new RectTransform().Fill()),
        popup.staminaCountText,
    };

    /// <summary>
    /// The popup keeps the caption of the gem card, because Offer lowers its number when fewer
    /// lives fit. That of the advert card stays at +1.
    /// </summary>
    private static Caption NumberOf(int lives) => new("Number", new TextLook(true, 76, Palette.Berry), Pinned(Alignment.LowerCenter, 0, 164, 260, 90), $"+{lives}");

    private static Panel Choice(
        string name, [Names<Sprite>] string panel, RectTransform place, int lives, PushButton button, List<RectTransform> hearts, Caption number)
    {
        var choice = new Panel(name, panel, place);
        // Runs from the outer pair to the middle heart, and the list keeps that order. Refill
        // sends off the last hearts of the list and Offer pales the first ones, so with room for
        // three the outer two stay behind. Turning the loop round would break both.
        for (var i = lives / 2; i >= 0; i--)
        {
            // The middle has one heart and each step outwards a pair, so lives has to be odd: 5
            // gives 2 + 2 + 1 and 1 gives a single heart, but 4 would give five.
            foreach (var side in i == 0 ? [0] : new[] { -1, 1 })
            {
                // Outer hearts are smaller and hang lower: for five lives the sizes are 110, 144
                // and 178, at 180, 90 and 0 from the middle.
                var heart = new Icon("Heart", "icons/heart", Pinned(Alignment.UpperCenter, side * i * 90, -22 - i * 20, 178 - i * 34, 178 - i * 34));
                hearts.Add(heart.Rect);
                choice.Add(heart);
            }
        }
        choice.Add(number);
        choice.Add(button);
        return choice;
    }
}
