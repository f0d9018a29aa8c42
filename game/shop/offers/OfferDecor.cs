using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

/// <summary>The season that an offer is dressed in: its room, its gift, and who jumps out of it.</summary>
internal sealed record OfferDecor([Names<Sprite>] string Backdrop, OfferGift Gift, string Clothes, [Names<SoundClip>] string Sound)
{
    public static readonly OfferDecor Winter = new("shop-backdrops/winter", OfferGift.Red, "dress-party+hair-long+hat-fur", "sleigh_bells")
    {
        Lights = Colors("FFD35A", "FF6F9F", "7FE0FF", "8BE05C"),
        Falling = "effects/snow",
        RibbonCap = "offers/snow-cap",
        Things = static () =>
        [
            new Icon("Small gift", OfferGift.Violet.Front, At(-388, -590, 190, 141)),
            new Icon("Small gift", OfferGift.Blue.Front, At(388, -600, 190, 141)),
        ],
    };

    public static readonly OfferDecor Autumn = new("shop-backdrops/autumn", OfferGift.Violet, "dress-midnight+hair-long+hat-witch", "spell")
    {
        Lights = Colors("FF9A3C", "B87AFF", "FFD35A", "8BE05C"),
        Falling = "effects/leaf",
        FallingTint = Color.Hex("FF9A3C"),
        Ink = Color.Hex("FFD9A0"),
        Things = static () => [Cobweb(isRight: false), Cobweb(isRight: true)],
    };

    public static readonly OfferDecor Party = new("shop-backdrops/party", OfferGift.Blue, "dress-party+hair-long", "cheer_1")
    {
        Lights = Colors("FFD35A", "FF8FB8", "7FE0FF", "B98AF8"),
        HasFlags = true,
        Falling = "effects/confetti",
        FallingTint = Sticker.Gold,
        Things = static () => [Balloon("popups/balloon-yellow", -400, 2.3f), Balloon("popups/balloon-purple", 400, 2.9f)],
    };

    /// <summary>For the days off.</summary>
    public static readonly OfferDecor Weekend = Party with { Clothes = "dress-summer+hair-waves+hat-straw", Gift = OfferGift.Red };

    /// <summary>A month ends grandly.</summary>
    public static readonly OfferDecor Gala = Party with { Clothes = "dress-gala+hair-bun+hat-tiara", Gift = OfferGift.Violet };

    /// <summary>The colours of the lights on its strings, or of the flags.</summary>
    public required Color[] Lights { get; init; }
    public bool HasFlags { get; init; }

    /// <summary>What comes down all the time.</summary>
    [Names<Sprite>] public required string Falling { get; init; }
    public Color FallingTint { get; init; } = Color.White;

    /// <summary>The colour of the price that is crossed out.</summary>
    public Color Ink { get; init; } = Color.Hex("8A5AB8");

    /// <summary>What lies upon the ribbon, if anything does.</summary>
    [Names<Sprite>] public string RibbonCap { get; init; } = "";

    /// <summary>What else stands on the card.</summary>
    public required Func<SceneObject[]> Things { get; init; }

    private static Color[] Colors(params string[] colors) => Array.ConvertAll(colors, static color => Color.Hex(color));

    private static Icon Balloon([Names<Sprite>] string picture, float x, float time) =>
        new("Balloon", picture, At(x, -560, 150, 300)) { new Swaying { Time = time } };

    /// <summary>In an upper corner of the card.</summary>
    private static Icon Cobweb(bool isRight) => new("Cobweb", "offers/cobweb", new()
    {
        Anchor = new(isRight ? 1 : 0, 1),
        Pivot = new(0, 1),
        AnchoredPosition = new(isRight ? -14 : 14, -14),
        SizeDelta = new(290, 318),
        LocalScale = new(isRight ? -1 : 1, 1, 1),
    });
}

/// <summary>A big gift in one colour, whose lid comes off.</summary>
internal sealed record OfferGift([Names<Sprite>] string Inside, [Names<Sprite>] string Front, [Names<Sprite>] string Lid)
{
    public static readonly OfferGift
        Red = new("offers/gift-red-back", "offers/gift-red", "offers/gift-red-lid"),
        Violet = new("offers/gift-violet-back", "offers/gift-violet", "offers/gift-violet-lid"),
        Blue = new("offers/gift-blue-back", "offers/gift-blue", "offers/gift-blue-lid");
}
