/*
 * Builds the party after a won level, complete but hidden: Party is inactive and the curtain open.
 * Show draws the curtain over the board; Begin then turns Party on behind it, sets the words,
 * starts the movements and opens the curtain again. Parts that move or change later, such as the
 * balloons, the heroine's window and the amounts, are therefore held by the popup as well as by
 * the tree.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

public sealed partial class PopupGameWin
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupGameWin, Build);

    private static SceneObject Build()
    {
        var coins = new Bonus("Coins", "icons/coin", 206, 134, At(-180, 0, 520, 250));
        var gems = new Bonus("Gems", "icons/gem", 166, 134, At(274, 0, 332, 250));
        // Hidden until ShowStars has made room. Coins reach from -440 to 80 and gems from 108 to
        // 440, where the stars would cover them; narrowed, coins end at -16, gems take -8 to 208,
        // and the stars fit from 216 to 440.
        var stars = new Bonus("Stars", "icons/star", 112, 116, At(328, 0, 224, 250)) { Item = { Active = false } };
        var (moreCoins, moreGems) = (NewAmount(), NewAmount());
        // Their order is the order of rising: Begin starts each 0.12 seconds after the one before,
        // so the last sets off after 0.36.
        SceneObject[] balloons =
        [
            Balloon("popups/balloon-pink", -430, -660, 210, 2.3f),
            Balloon("popups/balloon-purple", 430, -650, 200, 2.6f),
            Balloon("popups/balloon-yellow", -310, -840, 150, 2.9f),
            Balloon("popups/balloon-blue", 320, -840, 150, 2.1f),
        ];
        var popup = new PopupGameWin
        {
            Card = new() { Delay = CardDelay },
            CoinPill = new("Coins", "icons/coin", Pinned(Alignment.UpperLeft, 90, -40, 410, 104)),
            GemPill = new("Gems", "icons/gem", Pinned(Alignment.UpperRight, -70, -40, 410, 104)),
            BonusCoin = coins,
            BonusGem = gems,
            BonusStars = stars,
            Heroine = new("Nerys", Pinned(Alignment.UpperCenter, 0, -640, 960, 1440)) { Figure = { IsFromHome = true } },
            Window = Pinned(Alignment.UpperCenter, 0, RoomAbove, 1400, WholeWindow),
            Curtain = new("Curtain") { Closed = 0 },
            Party = new("Party", new RectTransform().Fill()) { Active = false },
            Balloons = [.. balloons.Select(static balloon => (RectTransform)balloon.Transform)],
            Title = new("Title", Sticker.Gold, 186, Pinned(Alignment.UpperCenter, 0, -276, 1010, 300)),
            Words = new("Words", Color.White, 84, Pinned(Alignment.UpperCenter, 0, -156, 960, 116).ByMiddle()),
            Sky = new RectTransform().Fill(),
            ContinueGroup = new() { BlocksTouches = false },
            Filling = new(ButtonLook.Large(Tint.Green), 580, 186),
            moreCoinText = moreCoins,
            moreGemText = moreGems,
            moreCoinButton = Offer("More coins", "icons/coin", moreCoins, Pinned(Alignment.UpperLeft, 40, -344, 420, 150)),
            moreGemButton = Offer("More gems", "icons/gem", moreGems, Pinned(Alignment.UpperRight, -40, -344, 368, 150)),
            orText = new("Or", TextLook.Heading, Pinned(Alignment.UpperCenter, 26, -390, 84, 60)) { Key = "level.or", Inside = { new Latecomer() } },
            SeniorTag = new Icon("Member", "icons/crown", Pinned(Alignment.UpperRight, 20, 30, 80, 80)),
        };
        popup.moreCoinButton.Clicked.Add(popup.GetMore50PercentCoin);
        popup.moreGemButton.Clicked.Add(popup.GetMoreGems);
        // As a child of the gem button the crown leaves with it; TakeOffersAway names only the two
        // buttons and the word between them.
        popup.moreGemButton.Add(popup.SeniorTag);
        // It hangs on the card's lower edge and so moves up when the card folds. Of its 186 units
        // 110 are below the edge and 76 on the card: at full height it begins at 548, under the
        // offers, which end at 494.
        var next = new PushButton("Continue", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 0, -110, 580, 186))
        {
            Inside = { popup.Filling },
            Key = "button.continue",
            Clicked = { popup.OnPressContinue },
        };
        next.Add(popup.ContinueGroup);
        // A tap on the back counts as a press of the button. Both call OnPressContinue, which does
        // nothing until CanContinue is true.
        var anywhere = new Button();
        anywhere.Clicked.Add(popup.OnPressContinue);
        // Listed from back to front: the card comes after the heroine's window and so hides where
        // that ends.
        SceneObject[] party =
        [
            new SceneObject("Back", new RectTransform().Fill())
            {
                new Image { Sprite = Resources.Picture("stage/back") },
                anywhere,
                new TouchFeel { Target = next.Rect },
            },
            new Aura("Light", 0, 220, size: 1.1f),
            Drape(0, 1),
            Drape(1, -1),
            Festive("party", 0),
            .. balloons,
            Festive("confetti", -420),
            Festive("confetti", 420),
            new SceneObject("Window", popup.Window) { new ClipArea { Softness = new(0, EdgeOfWindow) }, popup.Heroine },
            new SceneObject("Valance", Pinned(Alignment.UpperCenter, 0, 130, Screen.Width, 500))
            {
                new Image { Sprite = Resources.Picture("stage/valance"), TakesTouches = false },
            },
            FootLights(),
            new Panel("Card", "kit/card", Pinned(Alignment.UpperCenter, 0, -CardTop, 960, FullHeight))
            {
                popup.Card,
                new SceneObject("Bonus", Pinned(Alignment.UpperCenter, 0, -179, 0, 0)) { coins, gems, stars },
                popup.moreCoinButton,
                popup.orText,
                popup.moreGemButton,
                next,
            },
            popup.Title,
            popup.Words,
            popup.CoinPill,
            popup.GemPill,
            new SceneObject("Sky", popup.Sky),
        ];
        foreach (var part in party) popup.Party.Add(part);
        // The popup sits beside Party, not in it, because it has to run while Party is still
        // inactive. The curtain comes last, to cover both.
        return new("PopupGameWin", new RectTransform().Fill()) { popup, popup.Party, popup.Curtain };
    }

    /// <summary>
    /// The margins keep the amount 8 clear of the icons in Offer: the film ends at 34 + 78 = 112,
    /// and the currency takes 28 + 80 = 108 at the right.
    /// </summary>
    private static Caption NewAmount() => new("Amount", ButtonLook.Advert.Text, new RectTransform().Fill(left: 120, right: 116));

    private static PushButton Offer(string name, [Names<Sprite>] string currency, Caption amount, RectTransform place) => new(name, ButtonLook.Advert, place)
    {
        Inside =
        {
            new Icon("Film", "kit/advert", Pinned(Alignment.MiddleLeft, 34, 4, 78, 78)),
            amount,
            new Icon("Currency", currency, Pinned(Alignment.MiddleRight, -28, 4, 80, 80)),
        },
    };

    /// <summary>Hangs at a side of the stage; the right one is the left one in a mirror.</summary>
    private static SceneObject Drape(float side, float mirror) =>
        new("Drape", new RectTransform { Anchor = new(side, 1), Pivot = new(0, 1), SizeDelta = new(400, 1960), LocalScale = new(mirror, 1, 1) })
        {
            // The pivot is at the left edge, so a scale of -1 turns the right drape inwards from
            // its side of the stage.
            new Image { Sprite = Resources.Picture("stage/drape"), TakesTouches = false },
        };

    private static SceneObject FootLights()
    {
        const int Lights = 12;
        var edge = new Icon("Foot lights", "stage/foot-lights", Pinned(Alignment.LowerCenter, 0, 0, Screen.Width, 64));
        // Lights stand a twelfth of the width apart, from -5.5 to 5.5 twelfths, which leaves half
        // a step at both ends. Dividing by 2f matters: whole numbers would give 5 and shift the
        // row to the right.
        for (var i = 0; i < Lights; i++)
            edge.Add(new SceneObject("Light", At((i - (Lights - 1) / 2f) * Screen.Width / Lights, -6, 120, 120))
            {
                new Image { Sprite = Resources.Picture("effects/glow"), Color = Color.Hex("FFE9A0"), TakesTouches = false },
                new Chasing { Place = i },
            });
        return edge;
    }

    /// <summary>
    /// Begin moves the outer object from -1500 to 0, while the picture inside keeps its own place
    /// and its swaying.
    /// </summary>
    private static SceneObject Balloon([Names<Sprite>] string picture, float x, float y, float width, float time) =>
        new("Balloon", new RectTransform().Fill())
        {
            new Icon("Picture", picture, Pinned(Alignment.UpperCenter, x, y, width, 2 * width)) { new Swaying { Time = time } },
        };

    /// <summary>Lets an effect rise from the middle of the screen, or from beside it, behind what comes later in the tree.</summary>
    internal static SceneObject Festive([Names<ParticleEffect>] string name, float x, [Names<Sprite>] string? picture = null, Color? tint = null) =>
        new("Festive", At(x, -240, 0, 0)) { new ParticlePicture(), ParticleEffect.Build(name, tint: tint, picture: picture, size: ParticleEffect.OnCanvas) };
}
