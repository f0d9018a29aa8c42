/*
 * Keeps for each background picture what stirs, shines and floats in it, the light on the heroine
 * and where the cat lies. HomeRoom asks Of for the entry under the picture's path, then hands
 * Sways, Shines and Air to its LivingPicture, the light to the heroine and Cat to the touch
 * button. The table is built once and its entries are shared by whoever asks. Y counts downward
 * here; HomeRoom and LivingPicture turn it round when they place things.
 */
namespace Dressup;

/// <summary>What lives in the picture of a place. All in pixels from the upper left.</summary>
/// <param name="Light">Shines on one side of her.</param>
/// <param name="Cat">Where the cat is; nowhere in the rain.</param>
public sealed record HomePlace(Color Light, Vector2? Cat)
{
    /// <summary>
    /// Serves both as a key of the table and as the path HomeRoom loads at first and for a chapter
    /// without a background. A sprite's path has to equal a key to the letter, or Of returns
    /// Unknown.
    /// </summary>
    public const string Attic = "backgrounds/evening";

    /// <summary>
    /// Static fields are set from top to bottom, so Lamp, Sun and Dust have to stay above Places:
    /// Bulbs reads Lamp while the table is built, and an entry without its own Air takes Dust at
    /// that moment.
    /// </summary>
    private static readonly Color Lamp = Color.Hex("FFC46A"), Sun = Color.Hex("FFE0A0");

    /// <summary>Gold in the sunlight.</summary>
    private static readonly Drift Dust = new("effects/glow", Color.Hex("FFE7A8"), 30, new(22, 22), new(3, -16)) { Sway = 30, Glitters = true };

    /// <summary>
    /// A Sway begins with the middle and size of its patch, then how far it gives way across and
    /// down; a Shine begins with its middle and width. The garland in the rain has 20 bulbs and
    /// divides by 19, so both ends hang at 552: bulb 0 is at (160, 552), bulb 9 near (520, 576),
    /// bulb 19 at (920, 552). Change both numbers together. A key written twice would quietly
    /// replace the earlier entry.
    /// </summary>
    private static readonly Dictionary<string, HomePlace> Places = new()
    {
        [Attic] = new(Color.Hex("FFD27A"), new(168, 1310))
        {
            Sways =
            [
                new(270, 540, 360, 520, 8, 0, 6.3f), new(810, 540, 360, 520, -8, 0, 7.1f), // curtains
                new(970, 1050, 330, 380, 7, 0, 5.2f), // dresses
                new(380, 930, 170, 190, 4, 2, 4.7f), new(700, 930, 170, 190, 4, 2, 5.6f), new(40, 960, 130, 130, 3, 1, 4.1f), // leaves
                new(210, 1295, 170, 130, 0, 6, 3.3f), // the cat
            ],
            Shines =
            [
                new(355, 790, 760, Sun * 0.3f, 9, 0.3f),
                .. Bulbs((83, 820), (124, 809), (167, 822), (200, 852), (220, 893), (226, 935), (218, 981), (198, 1024), (50, 852), (28, 893)),
            ],
        },
        ["places/flat"] = new(Color.Hex("FFF1C4"), new(155, 1260))
        {
            Sways =
            [
                new(185, 640, 210, 860, 9, 0, 6.3f), new(890, 760, 210, 900, -9, 0, 7.1f),
                new(1010, 1080, 150, 340, 6, 0, 5.2f), new(70, 880, 110, 150, 4, 0, 4.4f),
                new(345, 980, 150, 220, 4, 2, 4.7f), new(735, 970, 150, 240, 4, 2, 5.6f),
                new(655, 545, 220, 90, 10, 0, 23), new(420, 680, 170, 80, -9, 0, 27),
                new(155, 1300, 150, 130, 0, 4, 3.3f), new(255, 1280, 90, 150, 7, 0, 2.6f),
            ],
            Shines = [new(690, 800, 620, Sun * 0.3f, 9, 0.3f)],
        },
        ["places/rain"] = new(Color.Hex("BFE3FF").WithA(0.45f), null)
        {
            LightReach = new(-2, 1),
            Air = new("effects/streak", Color.Hex("DCEBFF") * 0.4f, 40, new(150, 5), new(-330, 1500)),
            Sways = [new(115, 1440, 280, 260, 7, 3, 3.7f), new(900, 1500, 420, 340, 4, 5, 4.9f)],
            Shines =
            [
                new(65, 640, 330, Lamp * 0.6f, 3.1f, 0.6f), new(1018, 640, 330, Lamp * 0.6f, 4.3f, 0.6f), new(540, 235, 300, Lamp * 0.5f, 5, 0.3f),
                new(540, 860, 900, Lamp * 0.25f, 8, 0.2f), new(540, 1480, 700, Lamp * 0.2f, 6, 0.1f),
                .. Bulbs([.. Enumerable.Range(0, 20).Select(static i => (160f + 40 * i, 552 + 24 * MathF.Sin(MathF.PI * i / 19)))]),
            ],
        },
        ["places/backstage"] = new(Color.Hex("FFDFA0"), new(85, 1470))
        {
            Sways =
            [
                new(300, 800, 330, 940, 10, 0, 7.3f), new(760, 800, 330, 940, -10, 0, 8.1f), new(965, 1060, 260, 400, 6, 0, 5.2f),
                new(85, 520, 110, 170, 5, 0, 4.1f), new(40, 605, 100, 160, -5, 0, 4.8f), new(125, 685, 110, 160, 5, 0, 5.3f),
                new(1005, 520, 110, 170, -5, 0, 4.4f), new(1045, 650, 110, 160, 5, 0, 5.1f),
                new(85, 1500, 140, 130, 0, 4, 3.3f), new(180, 1475, 90, 140, 7, 0, 2.6f),
            ],
            Shines =
            [
                new(540, 820, 1300, Sun * 0.22f, 9, 0.2f),
                new(228, 272, 300, Lamp * 0.6f, 5, 0.3f), new(350, 272, 300, Color.Hex("FF8FB4") * 0.6f, 6, 0.3f),
                new(728, 272, 300, Color.Hex("A08CFF") * 0.6f, 5.5f, 0.3f), new(848, 272, 300, Lamp * 0.6f, 6.5f, 0.3f),
                .. Bulbs((46, 778), (85, 776), (126, 776), (168, 776), (211, 776), (211, 809), (211, 865), (211, 915), (211, 965), (211, 1017)),
            ],
        },
        ["places/workshop"] = new(Color.Hex("FFE9B8"), new(80, 1560))
        {
            Sways =
            [
                new(194, 1480, 170, 200, 6, 0, 4.9f), new(954, 1500, 270, 230, 6, 0, 5.7f), new(900, 640, 330, 270, 4, 2, 5.2f),
                new(395, 1010, 120, 300, 4, 2, 4.7f), new(696, 1030, 120, 280, -4, 2, 5.6f),
                new(75, 1590, 140, 130, 0, 4, 3.3f), new(165, 1580, 80, 130, 6, 0, 2.6f),
            ],
            Shines = [new(180, 251, 420, Lamp * 0.5f, 5, 0.5f), new(899, 251, 420, Lamp * 0.5f, 6.1f, 0.5f), new(540, 780, 900, Sun * 0.22f, 9, 0.2f)],
        },
        ["places/roof"] = new(Color.Hex("FF9E7A"), new(826, 1560))
        {
            Sways =
            [
                new(100, 480, 210, 330, 14, 0, 5.1f), // smoke
                new(170, 400, 320, 180, 14, 0, 26), new(877, 354, 460, 230, -14, 0, 31), new(557, 217, 260, 110, 11, 0, 24), new(297, 742, 170, 90, 18, 8, 13),
                new(986, 1450, 230, 240, 6, 2, 4.3f), new(164, 1125, 190, 90, 4, 1, 3.9f), new(929, 1125, 190, 90, -4, 1, 4.5f),
                new(835, 1590, 130, 130, 0, 4, 3.3f), new(768, 1580, 80, 130, 6, 0, 2.6f),
            ],
            Shines =
            [
                new(534, 760, 1100, Sun * 0.25f, 9, 0.2f), new(539, 384, 260, Color.Hex("D9C4FF") * 0.7f, 2.3f),
                new(500, 350, 90, Color.White, 1.7f), new(575, 405, 90, Color.White, 2.1f),
                .. Bulbs(
                    (169, 612),
                    (212, 596),
                    (256, 573),
                    (297, 548),
                    (329, 520),
                    (363, 500),
                    (395, 475),
                    (429, 450),
                    (612, 468),
                    (637, 489),
                    (655, 509),
                    (678, 530),
                    (715, 559),
                    (747, 589),
                    (788, 616),
                    (822, 639)),
            ],
        },
    };

    /// <summary>
    /// Without a cat, HomeRoom switches the cat's button off; without sways the walls are not bent.
    /// Air still falls back to Dust, so motes drift even here.
    /// </summary>
    private static readonly HomePlace Unknown = new(Color.Hex("FFD27A"), null);

    /// <summary>
    /// LivingPicture reckons each sway from the unbent pixel and adds up the shifts, so their order
    /// does not matter. The walls hold this very array, and writing into it would change the place
    /// itself.
    /// </summary>
    public Sway[] Sways { get; private init; } = [];
    public Shine[] Shines { get; private init; } = [];

    /// <summary>
    /// Only the rain sets its own. Y grows downward, so the -16 in Dust makes it rise, at 12.8 to
    /// 19.2 pixels a second, because Drift.Draw scales the speed of each piece by 0.8 to 1.2.
    /// </summary>
    public Drift Air { get; private init; } = Dust;

    /// <summary>How far the light on her reaches beyond her outline; a wide one in a cool colour would look cut out.</summary>
    public Vector2 LightReach { get; private init; } = new(-4.5f, 2);

    /// <summary>The place of a picture; a picture that nobody knows stands still.</summary>
    public static HomePlace Of(string picture) => Places.GetValueOrDefault(picture, Unknown);

    /// <summary>Small lamps that shimmer one after another.</summary>
    private static IEnumerable<Shine> Bulbs(params (float X, float Y)[] places) =>
        places.Select(static (place, i) => new Shine(place.X, place.Y, 80, Lamp * 0.8f, 2.4f + i % 3 * 0.5f));
}
