using System.Globalization;
using System.Linq;
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Popups;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

public sealed partial class PopupTimedPack
{
    /// <summary>Around her, from the top, left before right.</summary>
    private static readonly Vector2[] Places = [new(-360, 250), new(360, 250), new(-382, 10), new(382, 10), new(-360, -230), new(360, -230)];

    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var offer in TimedOffer.All) PopupSystem.Register(offer.Popup, () => Build(offer));
    }

    private static SceneObject Build(TimedOffer offer)
    {
        var product = IAPManager.GetProductDefinition(offer.ProductId)!;
        var popup = new PopupTimedPack
        {
            Card = new(),
            timeText = new("Time", TextLook.WhiteNumber, new RectTransform().Fill(left: 70, right: 20)),
            fakePriceText = new("Full price", new TextLook(true, 80, Color.White), At(0, -470, 300, 90), TimedOffer.FullPrice(product.Price)),
            buyButton = new("Buy", ButtonLook.Large(Tint.Orange), At(0, -620, 600, 190)) { Text = product.Price },
            RWStartPoint = At(0, -180, 0, 0),
            rewards = [],
            Surprise = new("Surprise", Pinned(Alignment.UpperCenter, 0, 20, 760, 1140)) { Figure = { Clothes = { "dress-party", "hair-long" } } },
        };
        (popup.fakePriceText.Label.OutlineColor, popup.fakePriceText.Label.OutlineWidth) = (Color.Hex("8A5AB8"), 7);
        popup.buyButton.Clicked.Add(popup.BuyButtonPress);
        var window = new PopupWindow(offer.Popup.ToString(), At(0, -20, 1000, 1600))
        {
            Inside =
            {
                popup,
                popup.Card,
                new SceneObject("Backdrop", At(0, 0, 980, 1580)) { new Image { Sprite = Resources.Picture(offer.Backdrop) } },
                new Icon("Gift's back", "shop/gift-back", At(0, -70, 520, 108)),
                new SceneObject("Out of the gift", At(0, 230, 900, 640)) { new ClipArea(), popup.Surprise },
                new Icon("Gift", "shop/gift", At(0, -215, 520, 386)),
                new SceneObject("Start", popup.RWStartPoint),
            },
            // Over the pictures of the card.
            TitleKey = offer.Title,
            CloseButton = { Clicked = { popup.CloseInternal } },
        };
        foreach (var ((type, count), place) in product.pack.Rewards.Zip(Places)) window.Add(Disc(popup, type, count, At(place.X, place.Y, 196, 202)));
        if (offer.HasClock)
            window.Add(new Panel("Clock", "kit/pill", At(0, 650, 350, 88)) { new Icon("Alarm", "icons/alarm-clock", Pinned(Alignment.MiddleLeft, -24, 4, 110, 110)), popup.timeText });
        window.Add(popup.fakePriceText);
        window.Add(new SceneObject("Stroke", new RectTransform { AnchoredPosition = new(0, -470), SizeDelta = new(290, 12), LocalRotation = Quaternion.AboutZ(6) }) { new Image { Color = Color.Hex("F0304F"), TakesTouches = false } });
        window.Add(popup.buyButton);
        return window;
    }

    private static SceneObject Disc(PopupTimedPack popup, RewardType type, int count, RectTransform place)
    {
        popup.rewards.Add(place);
        var disc = new SceneObject("Reward", place)
        {
            new Icon("Disc", "shop/disc", new RectTransform().Fill()),
            new SceneObject("Picture", At(0, 16, 128, 128)) { new Image { Sprite = RewardSpriteTable.Get(type), KeepsAspect = true, TakesTouches = false } },
        };
        if (type.IsEndless()) disc.Add(new Icon("Endless", "kit/glyph-endless", At(0, 20, 66, 66)));
        var amount = new Sticker("Count", Color.White, 56, At(0, -66, 240, 80), type.IsCurrency() ? count.ToString("#,0", CultureInfo.InvariantCulture) : $"×{count}");
        if (type.IsEndless()) amount.Key = RewardSpriteTable.TimeOf(count);
        disc.Add(amount);
        return disc;
    }
}
