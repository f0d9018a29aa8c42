/*
 * Puts together the scene of the reward screen and registers it under its popup type. Build first
 * makes the parts that the panel must reach later, then the panel that holds them, then the click
 * handlers, which need the panel, and last the tree in which everything is placed. Texts and
 * values stay unset here, since OnShowEffectStart fills them in at each opening. Foam is the
 * exception to building ahead: Arrive calls it once the goblet is full, and it adds a further
 * effect to the finished scene.
 */
using System.Runtime.CompilerServices;
using Velvet.GridCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Extras;

public sealed partial class UILevelReward
{
    /// <summary>
    /// Left, middle, right: Arrive lands the stars in this order, and StartStarFly takes index 1
    /// for the middle one. Arrive also picks a sound from Bells by the same index, so a fourth
    /// place would need a fourth sound.
    /// </summary>
    private static readonly (float X, float Y, float Size)[] StarPlaces = [(-250, -360, 232), (0, -290, 304), (250, -360, 232)];

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<UILevelReward>("Popup/StarAwards", PopupPanelType.LevelReward, Build);

    private static SceneObject Build()
    {
        // ToArray keeps these three icons; a bare Select would build new ones each time it is gone
        // through.
        var stars = StarPlaces.Select(static place => new Icon("Star", "reward/star", Pinned(Alignment.UpperCenter, 0, 0, place.Size, place.Size))).ToArray();
        // With the pivot in the middle, X and Y place the star's centre, and the shrinking from
        // 2.2 to 1 in Arrive happens around that point.
        foreach (var (star, place) in stars.Zip(StarPlaces)) (star.Rect.Pivot, star.Rect.AnchoredPosition) = (Vector2.Half, new(place.X, place.Y));
        var (coins, gems) = (NewAmount(), NewAmount());
        var coin = new Icon("Coin", "icons/coin", Pinned(Alignment.MiddleLeft, 30, 0, 150, 150));
        var gem = new Icon("Gem", "icons/gem", Pinned(Alignment.MiddleLeft, 24, 0, 130, 130));
        // The empty goblet; Arrive replaces the picture with goblet-1 to goblet-3 as it fills.
        var goblet = new Icon("Goblet", "grid/goblet-0", Pinned(Alignment.UpperCenter, 0, -732, 450, 475));
        // OpenChest puts this same picture back after the chest was open, so a new one has to be
        // named in both places.
        var chest = new Icon("Chest", "reward/chest", Pinned(Alignment.UpperCenter, 340, -1520, 184, 184));
        var points = new Caption("Points", TextLook.OnBar with { Size = 54 }, new RectTransform().Fill());
        var bar = new ProgressBar("Progress", Pinned(Alignment.UpperCenter, -60, -1580, 720, 100)) { Inside = { points } };
        var claim = new PushButton("Claim", ButtonLook.Large(Tint.Green), At(0, -560, 560, 186)) { Key = "button.collect" };
        var holder = At(0, -260, 900, 200);
        var open = new SceneObject("Treasure", new RectTransform().Fill())
        {
            new Ui.Veil { Darkness = 0.9f },
            new Aura("Light", 0, 160),
            new SceneObject("Items", holder),
            claim,
        };
        var hint = new Caption("Go on", TextLook.WhiteWords with { Size = 52 }, Pinned(Alignment.UpperCenter, 0, -1770, 800, 70)) { Key = "gift.continue" };
        // Brought is required, so it starts as an empty reward until OnShowEffectStart takes the
        // one in Info.data.
        var panel = new UILevelReward
        {
            Brought = new(0, 0),
            Stars = [.. stars.Select(static star => star.Rect)],
            Title = new("Title", Sticker.Gold, 186, Pinned(Alignment.UpperCenter, 0, -440, 1010, 240)),
            Heroine = new("Nerys", Pinned(Alignment.UpperCenter, -270, -610, 760, 1140)) { Figure = { IsFromHome = true } },
            Goblet = goblet,
            CoinPill = new("Coins", "icons/coin", Pinned(Alignment.UpperLeft, 90, -40, 410, 104)),
            GemPill = new("Gems", "icons/gem", Pinned(Alignment.UpperRight, -70, -40, 410, 104)),
            LabelCoinReward = coins.Label,
            LabelGemReward = gems.Label,
            CoinIcon = coin.Rect,
            GemIcon = gem.Rect,
            continueWord = hint,
            Friend = new("Kaya", Pinned(Alignment.UpperCenter, 290, -680, 420, 630)),
            treasureProgress = bar,
            treasureText = points.Label,
            treasureBox = chest,
            treasurePanel = open,
            itemHolder = holder,
            claimAllButton = claim,
        };
        claim.Clicked.Add(panel.Claim);
        var anywhere = new Button();
        anywhere.Clicked.Add(panel.OnClick);
        // Two switches, because claim lies inside open: OpenChest shows the panel first and the
        // button only after the presents are laid out.
        open.Active = claim.Item.Active = false;
        // Later children lie in front of earlier ones: the back comes first, the middle star after
        // its neighbours, and the treasure panel last, over everything. Drapes, valance and dusk
        // take no touches, so that these reach the button on Back.
        return new("StarAwards", new RectTransform().Fill())
        {
            panel,
            new SceneObject("Back", new RectTransform().Fill())
            {
                new Image { Sprite = Resources.Picture("stage/back") },
                anywhere,
                new TouchFeel { Target = hint.Rect },
            },
            new Aura("Light", 0, 320, size: 1.1f),
            Dusk(),
            Curtain(0, 1),
            Curtain(1, -1),
            new SceneObject("Valance", Pinned(Alignment.UpperCenter, 0, 200, Screen.Width, 500))
            {
                new Image { Sprite = Resources.Picture("stage/valance"), TakesTouches = false },
            },
            Festive("party"),
            stars[0],
            stars[2],
            stars[1],
            new SceneObject("Window", new RectTransform().Fill(bottom: 500)) { new ClipArea(), panel.Heroine },
            panel.Friend,
            new Icon("Podium", "stage/podium", Pinned(Alignment.UpperCenter, 0, -1085, 720, 207)),
            goblet,
            panel.Title,
            new Panel("Card", "kit/card", Pinned(Alignment.UpperCenter, 0, -1252, 840, 250))
            {
                new Panel("Coins", "kit/row", Pinned(Alignment.MiddleLeft, 30, 4, 470, 180)) { coin, coins },
                new Panel("Gems", "kit/row", Pinned(Alignment.MiddleRight, -30, 4, 290, 180)) { gem, gems },
            },
            bar,
            chest,
            hint,
            panel.CoinPill,
            panel.GemPill,
            open,
        };
    }

    private static Caption NewAmount() => new("Amount", TextLook.Number with { Size = 104, Color = Palette.Berry }, new RectTransform().Fill(160, 0, 16, 0));

    /// <summary>The front of the stage lies in the dark, so that white words can be read there.</summary>
    private static SceneObject Dusk() => new("Dusk", Pinned(Alignment.LowerCenter, 0, 0, Screen.Width, 900))
    {
        new Image { TakesTouches = false },
        new Gradient { StartColor = Color.Hex("3A1263"), EndColor = Color.Hex("3A1263").WithA(0), Offset = 0.3f },
    };

    /// <summary>
    /// The pivot is the left edge on both sides. Curtain(0, 1) hangs from the upper left corner and
    /// reaches 300 to the right; Curtain(1, -1) hangs from the upper right, where the scale of -1
    /// flips it around that edge, so that it reaches 300 inwards instead of off the screen.
    /// </summary>
    private static SceneObject Curtain(float side, float mirror) =>
        new("Curtain", new RectTransform { Anchor = new(side, 1), Pivot = new(0, 1), SizeDelta = new(300, 1960), LocalScale = new(mirror, 1, 1) })
        {
            new Image { Sprite = Resources.Picture("stage/drape"), TakesTouches = false },
        };

    /// <summary>The goblet throws confetti.</summary>
    private void Foam() => Goblet.Add(Festive("confetti"));

    /// <summary>
    /// An effect can have several particle systems, so the sorting order is set on each one found
    /// and not just on one.
    /// </summary>
    private static SceneObject Festive([Names<ParticleEffect>] string name)
    {
        var effect = ParticleEffect.Build(name, size: ParticleEffect.OnCanvas);
        foreach (var layer in effect.GetAllBelow<ParticleSystem>()) layer.SortingOrder = GridScreen.AboveBoard + 1;
        return effect;
    }
}
