/*
 * Builds the window that offers more moves and joins it to the component that sells them. Register
 * hands Build to PopupSystem as the module loads; Build makes the popup first, then the handlers
 * that need it, then the tree. What may differ at each showing, such as the price in gems, the
 * discount tag and the choice between advert and replacement, is left to Show. Labels take their
 * numbers of moves from the constants that the handlers pay out, so that both agree.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Popups;
using Velvet.Shop;
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

public sealed partial class PopupGameOutOfMoves
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupGameOutOfMoves, Build);

    private static SceneObject Build()
    {
        var window = new PopupWindow("PopupGameOutOfMoves", width: 960, y: -40);
        var popup = new PopupGameOutOfMoves
        {
            Card = new(),
            Window = window,
            Goals = new("Goals", At(0, 0, 860, 272)),
            Hostess = new("think", rest: "think", x: -180),
            Words = new("Words", TextLook.Heading, At(0, 0, 800, 60)),
            Thought = new() { Pivot = new(0, 0), AnchoredPosition = new(40, 150), Size = new(470, 310) },
            textPrice = new("Price", PriceLook, new RectTransform().Fill(left: 92, right: 14)),
            discountTag = NewDiscount(),
            buttonContinueAds = new("Watch", ButtonLook.Advert, At(0, 0, 600, 136))
            {
                Icon = "kit/advert",
                Key = ("level.moreMoves", AdvertMoves),
            },
            buttonContinueGemReplacement = NewOffer(
                "Buy fewer",
                ButtonLook.Advert,
                At(0, 0, 680, 136),
                ReplacementMoves,
                new("Price", PriceLook, new RectTransform().Fill(left: 92, right: 14), $"{ReplacementPrice}")),
        };
        // The handlers are methods of the popup, so they can be added only after its initializer
        // has finished.
        popup.buttonContinueAds.Clicked.Add(popup.ContinueWithAds);
        popup.buttonContinueGemReplacement.Clicked.Add(popup.ContinueWithGem_Replacement);
        var buy = NewOffer("Buy", ButtonLook.Large(Tint.Green), At(0, 0, 840, 184), BoughtMoves, popup.textPrice);
        buy.Clicked.Add(popup.ContinueWithGem);
        buy.Add(popup.discountTag);
        // GoBack clicks this button too, so whatever is added here also runs when the player goes
        // back.
        window.CloseButton.Clicked.Add(popup.GiveUp);
        window.CloseButton.ComesLast = true;
        window.Above.Add(popup.Hostess);
        // The pivot of Thought is its lower left corner. When Show scales it from 0 to 1, the
        // cloud therefore grows out of the corner where the bubbles stand; another pivot would
        // make it swell away from them.
        window.Above.Add(new SceneObject("Thought", popup.Thought)
        {
            new Image { Sprite = Resources.Picture("popups/thought"), TakesTouches = false },
            Bubble(-28, -20, 68),
            Bubble(-84, -66, 40),
            new Sticker("Moves", Sticker.Gold, 156, new RectTransform().Fill(0, 70, 0, 0), $"+{BoughtMoves}"),
            new Caption("Word", TextLook.Number with { Size = 54 }, At(0, -82, 240, 60)) { Key = "board.moves" },
        });
        window.Add(popup);
        window.Add(popup.Card);
        window.Add(popup.Words);
        window.Add(popup.Goals);
        // The advert and its replacement share one row, since Show turns on exactly one of them:
        // the advert while fewer have been watched than the limit, the replacement from then on.
        window.AddLast(buy, new("Other", new RectTransform()) { new Row(), popup.buttonContinueAds, popup.buttonContinueGemReplacement }, NewPack(popup));
        return window;
    }

    private static TextLook PriceLook => TextLook.WhiteNumber with { Size = 60 };

    /// <summary>A number of moves, and what they cost.</summary>
    private static PushButton NewOffer(string name, ButtonLook look, RectTransform place, int moves, Caption price) => new(name, look, place)
    {
        ComesLast = true,
        Inside =
        {
            new Caption("Text", look.Text, new RectTransform().Fill(left: 40, right: 280)) { Key = ("level.moreMoves", moves) },
            new Panel("Price", "kit/price", Pinned(Alignment.MiddleRight, -50, 6, 232, 104))
            {
                new Icon("Gem", "icons/gem", Pinned(Alignment.MiddleLeft, 22, 0, 76, 76)),
                price,
            },
        },
    };

    /// <summary>One of the bubbles that lead from the hostess's head to the cloud with her thought.</summary>
    private static Icon Bubble(float x, float y, float size) =>
        new("Bubble", "effects/circle", new() { Anchor = Vector2.Zero, AnchoredPosition = new(x, y), Size = new(size, size) })
        {
            Image = { Color = Color.Hex("F6EBFB") },
        };

    /// <summary>
    /// The full price of 50 stays on it, struck out. Show turns it on only when the discount is
    /// ready, and textPrice then says 25.
    /// </summary>
    private static SceneObject NewDiscount() => new("Discount", Pinned(Alignment.UpperRight, -40, 34, 180, 70))
    {
        new Image { Sprite = Resources.Picture("kit/badge-red"), TakesTouches = false },
        new Caption("Full price", TextLook.WhiteNumber, new RectTransform().Fill(), $"{FullPrice}"),
        new SceneObject("Stroke", new RectTransform { SizeDelta = new(90, 8), LocalRotation = Quaternion.AboutZ(-8) }) { new Image { TakesTouches = false } },
    };

    /// <summary>It stands below the card.</summary>
    private static Panel NewPack(PopupGameOutOfMoves popup)
    {
        // The product must be known before the window is built: its price and rewards are read
        // here, and Show does not read them again.
        var product = IAPManager.GetProductDefinition(productId)!;
        var price = new PushButton(
            "Buy pack",
            ButtonLook.Large(Tint.Orange) with { Text = TextLook.WhiteNumber.On(Tint.Orange) with { Size = 64, Lip = 4 } },
            Pinned(Alignment.MiddleRight, -40, 4, 256, 122))
        {
            Text = product.Price,
            ComesLast = true,
        };
        // The pack holds the button and the button's handler calls the pack, so the button is made
        // first and its handler added last.
        var pack = new BundlePack { productId = productId, buyButton = price, Seller = popup };
        price.Clicked.Add(pack.PressBuyButton);
        var panel = new Panel("Pack", "kit/tile-yellow", Pinned(Alignment.LowerCenter, 0, -400, 960, 232))
        {
            new CellSize { IsLeftOut = true },
            pack,
            new Ribbon("Name", Pinned(Alignment.UpperLeft, 60, 52, 580, 96)) { Key = "level.rescue" },
            new Sticker("Moves", Sticker.Gold, 90, Pinned(Alignment.MiddleLeft, 34, -10, 120, 120), $"+{BoughtMoves}"),
            price,
        };
        // Rewards are 108 wide and stand 124 apart, which leaves 16 between them. The fourth runs
        // from 160 + 3 * 124 = 532 to 640, and the price button begins at 960 - 40 - 256 = 664, so
        // there is room for four.
        foreach (var (i, (type, count)) in product.pack.Rewards.Index())
            panel.Add(new SceneObject("Reward", Pinned(Alignment.MiddleLeft, 160 + i * 124, 0, 108, 108))
            {
                new Image { Sprite = RewardSpriteTable.Get(type), KeepsAspect = true, TakesTouches = false },
                new Caption("Count", TextLook.Number with { Size = 46 }, Pinned(Alignment.LowerCenter, 0, -44, 128, 56), $"x{count}"),
            });
        return panel;
    }
}
