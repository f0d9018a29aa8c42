/*
 * Builds the card of each timed pack and registers it, as the module loads, under the offer's
 * popup type. Build takes the price and rewards from the product and the looks from the offer's
 * decor, and makes a PopupTimedPack that holds the parts which Show later moves or rewrites. Disc
 * makes one reward and notes its place in the popup's list. The places given here are the resting
 * ones, where the animations of the popup end.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Home;
using Velvet.Popups;
using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

public sealed partial class PopupTimedPack
{
    /// <summary>How far below the middle of the card the gift stands.</summary>
    private const float Ground = -408;

    /// <summary>The places of the rewards around her, from the top, left before right.</summary>
    private static readonly Vector2[] Places = [new(-360, 250), new(360, 250), new(-382, 10), new(382, 10), new(-360, -230), new(360, -230)];

    [ModuleInitializer]
    internal static void Register()
    {
        // The shop's offer gets a home event as well, but its popup is not registered here. Each
        // pack needs a popup type of its own, since PopupTimedPack finds its offer by that type.
        HomeEvent.Add([.. TimedOffer.Packs, TimedOffer.Shop]);
        foreach (var offer in TimedOffer.Packs) PopupSystem.Register(offer.Popup, () => Build(offer));
    }

    private static SceneObject Build(TimedOffer offer)
    {
        // Each pack's product must have a definition: its rewards are read below, and its price
        // stands until Show has the store's.
        var (product, decor, buy) = (IAPManager.GetProductDefinition(offer.ProductId)!, offer.Decor, ButtonLook.Large(Tint.Orange));
        // The gift has its pivot at its foot and a height of 0, so its parts are placed upwards
        // from the ground, and the squash on landing does not lift it off.
        var popup = new PopupTimedPack
        {
            Card = new(),
            timeText = new("Time", TextLook.WhiteNumber, new RectTransform().Fill(left: 70, right: 20)),
            fakePriceText = new("Full price", new TextLook(true, 80, decor.Ink), At(0, 76, 300, 90), TimedOffer.FullPrice(product.Price)),
            buyButton = new("Buy", buy with { Text = buy.Text with { Size = 124 } }, new RectTransform().Fill()) { Text = product.Price },
            lightTransform = At(0, 110, 1700, 1700),
            RWStartPoint = At(0, -180, 0, 0),
            rewards = [],
            Surprise = new("Surprise", Pinned(Alignment.UpperCenter, 0, -224, 760, 1140)) { Figure = { Clothes = { decor.Clothes } } },
            Lid = At(0, 344, 530, 102),
            Gift = new() { Pivot = new(0.5f, 0), AnchoredPosition = new(0, Ground), SizeDelta = new(900, 0) },
            Tag = new("Tag", "offers/tag", At(146, -262, 284, 243))
            {
                new Caption(
                    "Words", TextLook.Words, new() { AnchoredPosition = new(28, -26), SizeDelta = new(174, 110), LocalRotation = Quaternion.AboutZ(-7) })
                {
                    Key = "premium.noAds",
                },
            },
        };
        popup.buyButton.Clicked.Add(popup.BuyButtonPress);
        var things = new SceneObject("Things", new RectTransform().Fill());
        // The decor makes new objects at each call, so packs with the same decor do not share
        // them.
        foreach (var thing in decor.Things()) things.Add(thing);
        // She rises inside a clipped area that reaches from 748 - 430 = 318 to 1178 above the
        // ground. The front of the gift goes up to 386 and covers the lower edge, so she seems to
        // come from inside. Change these numbers together.
        var window = new PopupWindow(offer.Popup.ToString(), At(0, -20, 1000, 1600))
        {
            Inside =
            {
                popup,
                popup.Card,
                new SceneObject("Backdrop", At(0, 0, 980, 1580)) { new Image { Sprite = Resources.Picture(decor.Backdrop) } },
                new SceneObject("Sky", At(0, 176, 972, 1220))
                {
                    new ClipArea(),
                    new SceneObject("Rays", popup.lightTransform)
                    {
                        new Image { Sprite = Resources.Picture("effects/rays"), Color = Color.Hex("FFC8E866"), TakesTouches = false },
                    },
                },
                new Flurry(At(0, 176, 972, 1220), decor.Falling, decor.FallingTint.WithA(0.7f), count: 26, size: 26, speed: 70),
                new Garland(isRight: false, decor.Lights, decor.HasFlags),
                new Garland(isRight: true, decor.Lights, decor.HasFlags),
                things,
                new SceneObject("Gift", popup.Gift)
                {
                    new Icon("Inside", decor.Gift.Inside, At(0, 338, 520, 108)),
                    new SceneObject("Out of the gift", At(0, 748, 900, 860)) { new ClipArea(), popup.Surprise },
                    new SceneObject("Lid", popup.Lid) { new FadeGroup(), new Image { Sprite = Resources.Picture(decor.Gift.Lid), TakesTouches = false } },
                    new Icon("Front", decor.Gift.Front, At(0, 193, 520, 386)),
                },
                new Flurry(At(0, 176, 972, 1220), decor.Falling, decor.FallingTint, count: 12, size: 52, speed: 130),
                new SceneObject("Start", popup.RWStartPoint),
            },
            // Title and cross lie over the pictures of the card.
            TitleKey = offer.Title,
            CloseButton = { Clicked = { popup.CloseInternal } },
        };
        // Added after the window's own contents, so that the tag lies over the gift.
        window.Add(popup.Tag);
        if (decor.RibbonCap.Length > 0) window.Ribbon.Add(new Icon("Cap", decor.RibbonCap, Pinned(Alignment.UpperCenter, 0, 32, 832, 95)));
        // Zip stops at the shorter list, so there are at most six discs. Three rewards take both
        // upper places and the middle left one.
        foreach (var ((type, count), place) in product.pack.Rewards.Zip(Places)) window.Add(Disc(popup, type, count, At(place.X, place.Y, 196, 202)));
        // The countdown writes to timeText with or without a clock, so the caption is made in
        // either case and only its place in the window depends on this.
        if (offer.HasClock)
            window.Add(new Panel("Clock", "kit/pill", At(0, 650, 350, 88))
            {
                new Icon("Alarm", "icons/alarm-clock", Pinned(Alignment.MiddleLeft, -24, 4, 110, 110)),
                popup.timeText,
            });
        window.Add(new SceneObject("Offer", At(0, -546, 600, 340))
        {
            new Latecomer(),
            popup.fakePriceText,
            new Icon("Stroke", "offers/stroke", At(0, 76, 300, 58)),
            new SceneObject("Price", At(0, -74, 600, 190)) { new Breathing(), popup.buyButton },
        });
        return window;
    }

    private static SceneObject Disc(PopupTimedPack popup, RewardType type, int count, RectTransform place)
    {
        // The disc gets this same transform, so Show can move it through the list. The order in
        // the list sets when each reward flies out.
        popup.rewards.Add(place);
        var disc = new SceneObject("Reward", place)
        {
            new Icon("Disc", "offers/disc", new RectTransform().Fill()),
            RewardSpriteTable.NewPicture("Picture", type, At(0, 16, 128, 128)),
        };
        var amount = new Sticker(
            "Count", Color.White, 56, At(0, -66, 240, 80), type.IsCurrency() ? StringUtil.FormatNum(count) : $"x{count}");
        // For endless rewards the count stands for a length of time, so a text key is set instead
        // of relying on the number.
        if (type.IsEndless()) amount.Key = RewardSpriteTable.TimeOf(count);
        disc.Add(amount);
        return disc;
    }
}
