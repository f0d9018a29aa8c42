/*
 * Builds the pictures of the interface by describing plates, rounded bodies with gradients, rims,
 * lips and shadows, and having each plate draw itself. Draw gathers them all: fixed plates come
 * from a table, tinted buttons from Buttons, and pressable things from States, which draws a plate
 * twice, at rest and sunk. The small factories and properties below return new Plate values, and
 * variants are made from them with record copies, so no plate is changed after it is built. Sizes,
 * colours and offsets live here, while Plate works out the margins and the stretch borders from
 * them.
 */
using SkiaSharp;

namespace Velvet.Tools.Pictures.Kit;

/// <summary>The interface kit: one row a picture, one method a family.</summary>
public static class KitPictures
{
    /// <summary>
    /// The list is filled at once, so every picture is drawn before this returns. Singles and tints
    /// are drawn on several threads, and AsOrdered keeps the results in the order of their tables.
    /// That works because each Plate.Draw makes its own pixels and canvas; a Mark used on a plate
    /// must likewise keep no shared state. The third argument of States is the sink: it has to stay
    /// below the lip's Down, or no lip is left under the pressed body.
    /// </summary>
    public static IEnumerable<Picture> Draw() =>
    [
        .. Singles.AsParallel().AsOrdered().Select(p => p.Plate.Draw($"kit/{p.Name}")),
        .. Tint.All.AsParallel().AsOrdered().SelectMany(Buttons),
        .. States("side-button", SideButton, 7),
        .. States("quiet", Quiet, 5),
        .. States("booster", Lilac, 7),
        .. States("booster-on", Chosen, 7),
        .. States("garment", Cell, 7),
        .. States(
            "garment-on",
            Cell with { Rim = new Band(7, "#ffc23a"), Shades =
            [
                new Shade(0, 0, 4, "#fff"),
                new Shade(13, 0, 4, "#d08a20"),
                new Shade(0, 36, 8, "#ffd34dcc"),
            ] },
            7),
        .. States("tile-yellow", Tile("#ffe6a8", "#ffc861", "#d9902a"), 6),
        .. States("tile-sky", Tile("#c2efff", "#7fcdf0", "#4a9cc8"), 6),
        .. States("tile-lilac", Tile("#ddceff", "#b294ee", "#7a55be"), 6),
        .. States("prop", Bar with { Width = 140, Height = 160, Radius = 60 }, 7),
        .. States("prop-gold", Bar with { Width = 140, Height = 160, Radius = 60, Top = "#fff3c4", Bottom = "#ffcf6e" }, 7),
        .. States("choice", Choice("#fff", "#fff0e0", "#efb998"), 6),
        .. States("choice-on", Choice(Tint.Green.Top, Tint.Green.Bottom, Tint.Green.Lip) with { Light = new Band(7, Tint.Green.Light) }, 6),
        .. new[] { Tint.Pink, Tint.Grey }.SelectMany(tint =>
            States("choice-" + tint.Name, Choice(tint.Top, tint.Bottom, tint.Lip) with { Light = new Band(7, tint.Light) }, 6)),
        .. Doors.SelectMany(door => States("door-" + door.Name, Choice(door.Top, door.Bottom, door.Lip) with { Radius = 46 }, 6)),
        .. States("close", Round(Tint.Red) with { Mark = Cross }, 5),
        .. Enumerable.Range(1, 3).Select(Ice.Draw),
    ];

    /// <summary>
    /// Plates drawn once, with no pressed state; each name becomes the path kit/name, so it must
    /// differ from the names used in Draw. Shades are listed uppermost first, and Plate draws them
    /// in reverse, so a lip stands before the shadow it covers. The order matters where they
    /// overlap. Plates with equal Top and Bottom have no gradient to protect and get short upper
    /// and lower borders: "line" is 74 high with a corner of 34, so its borders are 35 and 4 rows
    /// are left to stretch.
    /// </summary>
    private static readonly (string Name, Plate Plate)[] Singles =
    [
        ("card", Card),
        ("sign", new Plate(200, 200, 92) { Top = "#8a2a78", Bottom = "#5a1560", Tall = true, Rim = new Band(18, "#ffc43a"), Shades =
        [
            new Shade(18, 0, 0, "#9c500c"),
            new Shade(60, 60, 0, "#1a0630bb"),
        ] }),
        ("row", new Plate(124, 136, 54) { Top = "#fff", Bottom = "#fff4e6", Tall = true, Rim = new Band(5, "#fff"), Shades =
        [
            new Shade(9, 0, 0, "#e9ab8b"),
            new Shade(18, 22, 0, "#6a2a4a3a"),
        ] }),
        // One line of a list on a card, and the line that the list is about.
        ("line", new Plate(74, 74, 34) { Top = "#ffffff88", Bottom = "#ffffff88" }),
        ("line-gold", new Plate(84, 84, 39) { Top = "#fff3b8", Bottom = "#ffd873", Rim = new Band(5, "#ffb52e"), Shades =
        [
            new Shade(8, 0, 0, "#d98322"),
            new Shade(16, 24, 0, "#c9701f44"),
        ] }),

        // The four families of looks, what stands behind the chosen one, and the mark of a new one.
        ("look-0", Look("#fff0f4", "#ffc4d6", "#d9809c")),
        ("look-1", Look("#f0ebff", "#c3b5f7", "#8a74cc")),
        ("look-2", Look("#eafbe9", "#b5e8bd", "#6fb586")),
        ("look-3", Look("#dcfbf9", "#96e2e0", "#4aa3a8")),
        ("look-on", new Plate(120, 120, 56) { Top = "#ffc42e", Bottom = "#ffc42e", Rim = new Band(6, "#fff"), Shades =
        [
            new Shade(13, 0, 0, "#e08a1c"),
            new Shade(0, 46, 12, "#ffd45acc"),
        ] }),
        ("flag", new Plate(60, 52, 26) { Top = "#ff7a86", Bottom = "#ea2f50", Rim = new Band(4, "#fff"), Shades = [new Shade(5, 0, 0, "#a81a3a")] }),
        ("tray-pale", new Plate(100, 116, 46) { Top = "#f9dcc4", Bottom = "#ffeedd", Tall = true, Hollows =
        [
            new Shade(0, 0, 3, "#efb99333"),
            new Shade(5, 12, 0, "#c4704a4d"),
        ], Shades = [new Shade(3, 0, 0, "#fffc")] }),
        ("strip", new Plate(46, 44, 22) { Top = "#fffdf6", Bottom = "#ffeedb", Rim = new Band(3, "#fff"), Shades =
        [
            new Shade(4, 0, 0, "#c77b6088"),
            new Shade(6, 8, 0, "#5a2a6044"),
        ] }),
        ("ribbon", Ribbon(Tint.Pink)),
        ("ribbon-purple", Ribbon(Tint.Purple)),
        ("pill", new Plate(112, 92, 46) { Top = "#3b1149", Bottom = "#74408a", Rim = new Band(5, "#fff"), Light = new Band(5, "#2c0a3a"), Shades =
        [
            new Shade(7, 0, 0, "#3a134a"),
            new Shade(16, 22, 0, "#1c042a77"),
        ] }),
        ("price", new Plate(104, 92, 46) { Top = "#0a4a20aa", Bottom = "#0a4a2088", Hollows = [new Shade(4, 8, 0, "#04240e99")] }),
        ("price-orange", new Plate(104, 92, 46) { Top = "#9a3c08b8", Bottom = "#9a3c0899", Hollows = [new Shade(4, 8, 0, "#5a200099")] }),
        ("label", new Plate(50, 48, 24)
        {
            Top = "#8f4aa8", Bottom = "#65307f",
            Rim = new Band(3, "#fff"),
            Shades = [new Shade(5, 8, 0, "#1c042a77")],
        }),

        ("progress", new Plate(64, 60, 30)
        {
            Top = "#3b1149", Bottom = "#6c3a84",
            Rim = new Band(5, "#fff"),
            Hollows = [new Shade(5, 8, 0, "#1d052b99")],
            Shades =
            [
                new Shade(5, 0, 0, "#d99a86"),
                new Shade(10, 14, 0, "#5a1a4a55"),
            ],
        }),
        ("frame-sky", Frame("#d8f6ff", "#8ed4ec")),
        ("frame-lilac", Frame("#f2e4ff", "#c3a0ec")),
        ("frame-gold", Frame("#fff0cc", "#ffd68e")),
        ("frame-pink", Frame("#ffe8f0", "#ffb4cf")),
        ("progress-fill", Fill("#ffe27a", "#ffab2e", "#fff9")),
        ("progress-fill-green", Fill("#a4ec6f", "#35b34a", "#fff9")),
        ("progress-fill-blue", Fill("#a8ecff", "#3a8ff0", "#fff9")),
        ("progress-fill-pink", Fill("#ff9fc1", "#e2417f", "#fff9")),

        ("tab", new Plate(92, 92, 40) { Top = "#8a3f9a99", Bottom = "#7b3590aa", Rim = new Band(5, "#fff8") }),
        ("tab-on", new Plate(92, 92, 40)
        {
            Top = Tint.Pink.Top, Bottom = Tint.Pink.Bottom,
            Rim = new Band(5, "#fff"),
            Light = new Band(5, Tint.Pink.Light),
            Shades = [new Shade(8, 0, 0, Tint.Pink.Lip)],
        }),
        ("toggle", new Plate(148, 76, 38)
        {
            Top = "#7d5a8c", Bottom = "#a684b3",
            Rim = new Band(5, "#fff"),
            Shades = [new Shade(6, 0, 0, "#d98a6a66")],
            Stretches = false,
        }),
        ("toggle-on", new Plate(148, 76, 38)
        {
            Top = "#35b34a", Bottom = "#7fdb5c",
            Rim = new Band(5, "#fff"),
            Shades = [new Shade(6, 0, 0, "#d98a6a66")],
            Stretches = false,
        }),
        ("knob", new Plate(68, 68, 34) { Top = "#fff", Bottom = "#ffe3c9", Rim = new Band(4, "#fff"), Shades =
        [
            new Shade(6, 0, 0, "#c77b60"),
            new Shade(10, 10, 0, "#5a2a6066"),
        ], Stretches = false }),
        ("slider", new Plate(40, 32, 16) { Top = "#6a3a7c99", Bottom = "#8a5a9c99", Rim = new Band(4, "#fffc") }),
        ("slider-fill", new Plate(28, 24, 12) { Top = "#ff9fc1", Bottom = "#e2417f", Light = new Band(4, "#fff6") }),
        ("input", new Plate(76, 88, 32)
        {
            Top = "#f3dccb", Bottom = "#fffaf2",
            Rim = new Band(5, "#fff"),
            Shades = [new Shade(5, 0, 0, "#d98a6a55")],
        }),
        ("scroll", new Plate(18, 26, 9) { Top = "#8a3f7826", Bottom = "#8a3f7826" }),
        ("scroll-thumb", new Plate(18, 26, 9) { Top = "#d69acb", Bottom = "#b873b0" }),
        ("toast", new Plate(112, 104, 48)
        {
            Top = "#5b2a72f2", Bottom = "#3d1d56f2",
            Rim = new Band(4, "#fff6"),
            Shades = [new Shade(14, 28, 0, "#2a103866")],
        }),
        ("tooltip", new Plate(84, 100, 36) { Top = "#fffaf2", Bottom = "#ffead6", Tall = true, Rim = new Band(5, "#fff"), Shades =
        [
            new Shade(7, 0, 0, "#d98a6a"),
            new Shade(14, 24, 0, "#5a2a6055"),
        ] }),

        ("mark", new Plate(68, 68, 34)
        {
            Top = "#e2c6d8", Bottom = "#f6e4ee",
            Rim = new Band(5, "#fff"),
            Shades = [new Shade(4, 0, 0, "#e8b8a0")],
            Stretches = false,
        }),
        ("mark-on", new Plate(68, 68, 34) { Top = "#fff", Bottom = "#eaffd8", Shades = [new Shade(4, 0, 0, Tint.Green.Lip)], Stretches = false }),

        ("board", new Plate(130, 130, 60) { Top = "#3d1d56cc", Bottom = "#3d1d56cc", Shades =
        [
            new Shade(0, 0, 10, "#fff6"),
            new Shade(0, 0, 18, "#7c4aa8"),
            new Shade(24, 50, 0, "#0006"),
        ] }),
        ("cell-a", new Plate(108, 108, 20) { Top = "#ffffff1f", Bottom = "#ffffff1f" }),
        ("cell-b", new Plate(108, 108, 20) { Top = "#ffffff12", Bottom = "#ffffff12" }),

        ("moves", new Plate(232, 232, 116) { Top = "#fffdf6", Bottom = "#ffd9b4", Rim = new Band(12, Tint.Pink.Top), Shades =
        [
            new Shade(0, 0, 6, "#fff"),
            new Shade(17, 0, 2, Tint.Pink.Lip),
            new Shade(28, 30, 0, "#1d073388"),
        ], Stretches = false }),
        ("tray", new Plate(140, 150, 64) { Top = "#6a3a8add", Bottom = "#3d1d56ee", Rim = new Band(6, "#fff6"), Shades =
        [
            new Shade(12, 0, 0, "#2a1046aa"),
            new Shade(24, 36, 0, "#1d073388"),
        ] }),
        ("tag", new Plate(64, 66, 26)
        {
            Top = Tint.Pink.Top, Bottom = Tint.Pink.Bottom,
            Rim = new Band(5, "#fff"),
            Light = new Band(4, Tint.Pink.Light),
            Shades =
            [
                new Shade(7, 0, 0, Tint.Pink.Lip),
                new Shade(12, 14, 0, "#5a2a6055"),
            ],
        }),

        ("bar", Bar),
        ("count", Count("#7b3f95", "#4b1d5a", "#351044")),
        ("count-done", Count("#7be05a", "#2ba348", "#1f7a35")),

        ("drawer", new Plate(164, 200, 72)
        {
            Top = "#7c4496", Middle = "#4d2169", Bottom = "#3b1553", Tall = true,
            Rim = new Band(8, "#fff"),
            Light = new Band(6, "#b583cc"),
            Shades =
            [
                new Shade(12, 0, 0, "#2c0d42"),
                new Shade(0, 60, 0, "#2a0a3a99"),
            ],
        }),
        ("sill", new Plate(60, 40, 18) { Top = "#fffdf6", Bottom = "#ffd4bd", Rim = new Band(3, "#fff"), Shades =
        [
            new Shade(8, 0, 0, "#d98a6a"),
            new Shade(14, 16, 0, "#5a1a4a55"),
        ] }),
        ("gold-line", new Plate(110, 110, 50) { Top = "#0000", Bottom = "#0000", Rim = new Band(3, "#ffd27a88") }),
        ("disc", new Plate(180, 180, 90) { Stretches = false }),
        ("medallion", new Plate(296, 296, 148)
        {
            Top = "#fff2b8", Middle = "#f9c255", Bottom = "#b9661c", Mark = Disc, Stretches = false,
            Shades = [new Shade(14, 0, 0, "#7a3a12"), new Shade(26, 36, 0, "#0b0114cc")],
        }),

        // Cut out of a veil, it lets a thing be seen in a soft light.
        ("light", new Plate(96, 96, 40) { Shades = [new Shade(0, 26, 10, "#fff")] }),

        ("pixel", new Plate(8, 8, 0) { Stretches = false }),
    ];

    /// <summary>
    /// Colours for Choice, which Draw gives a radius of 46 in place of 56. Lip is written out here,
    /// unlike that of a Tint, which comes from its Kind. Each row yields two pictures, such as
    /// door-sky and door-sky-pressed.
    /// </summary>
    private static readonly (string Name, string Top, string Bottom, string Lip)[] Doors =
    [
        ("yellow", "#fff4cc", "#ffdd96", "#eebc5e"), ("lilac", "#f6ecff", "#dcc4fa", "#b595dc"), ("pink", "#fff0f4", "#ffccdc", "#eda0ba"),
        ("sky", "#e2f5ff", "#a4dcfb", "#74b4dc"), ("green", "#edfbe6", "#c4ecb4", "#93c984"), ("cream", "#fff3e6", "#ffd9b8", "#e9ae84"),
    ];

    /// <summary>
    /// Root of a chain of copies: Cell starts from it, and SideButton, Chosen and Lilac start from
    /// Cell. A change to the gradient, Tall or Light here reaches those that don't set their own.
    /// Being Tall, it keeps its gradient between the borders: the corner of 64 gives borders of 65,
    /// so the colours change within the middle 50 of its 180. The hollow has a negative Down, which
    /// lifts its hole and tints the lower inner edge.
    /// </summary>
    private static Plate Card => new(140, 180, 64)
    {
        Top = Tint.Cream.Top,
        Middle = Tint.Cream.Middle,
        Bottom = Tint.Cream.Bottom,
        Tall = true,
        Rim = new Band(8, "#fff"),
        Hollows = [new Shade(-10, 24, 0, "#ffbf9a77")],
        Light = new Band(4, "#fff"),
        Shades = [new Shade(14, 0, 0, Tint.Cream.Lip), new Shade(30, 50, 0, "#1a063088")],
    };

    /// <summary>What stands above and below the board of the house on the hill.</summary>
    private static Plate Bar => new(110, 130, 44)
    {
        Top = "#fffaf0",
        Bottom = "#ffe6cd",
        Rim = new Band(6, "#fff"),
        Shades = [new Shade(12, 0, 0, "#d98a6a"), new Shade(24, 34, 0, "#3a105866")],
    };

    /// <summary>Behind the number of a goal.</summary>
    private static Plate Count(string top, string bottom, string lip) =>
        new(76, 58, 29) { Top = top, Bottom = bottom, Rim = new Band(4, "#fff"), Shades = [new Shade(5, 0, 0, lip)] };

    /// <summary>A small card that is pressed.</summary>
    private static Plate Cell => Card with
    {
        Width = 110,
        Height = 150,
        Radius = 48,
        Rim = new Band(6, "#fff"),
        Hollows = [new Shade(-8, 16, 0, "#ffbf9a77")],
        Shades = [new Shade(10, 0, 0, Tint.Cream.Lip), new Shade(18, 26, 0, "#3a134a66")],
    };

    /// <summary>
    /// Tall and the white Light still come from Card through Cell. The first and last shades have a
    /// Down of 0, so the ring and the glow travel with the body when it is pressed; the lip stays
    /// where it is and shows 13 - 7 = 6 instead of 13. Ring and lip share a spread of 5, which
    /// keeps the lip as wide as the ring.
    /// </summary>
    private static Plate Chosen => Cell with
    {
        Top = "#ffe88a",
        Middle = "#ffd052",
        Bottom = "#ffb02e",
        Rim = new Band(8, "#fff"),
        Hollows = [new Shade(-8, 16, 0, "#f0800066")],
        Shades = [new Shade(0, 0, 5, "#ffb52e"), new Shade(13, 0, 5, "#c9700c"), new Shade(0, 40, 10, "#ffd25ecc")],
    };

    /// <summary>
    /// Keeps the size, rim and light of Cell. Its lip is one deeper than Cell's, so a sink of 7
    /// leaves 4 of 11 to be seen.
    /// </summary>
    private static Plate Lilac => Cell with
    {
        Top = "#fbf0ff",
        Middle = "#e2c8ff",
        Bottom = "#c6a4f4",
        Hollows = [new Shade(-8, 14, 0, "#8a58cc55")],
        Shades = [new Shade(11, 0, 0, "#8357bd"), new Shade(18, 26, 0, "#3a134a66")],
    };

    /// <summary>
    /// The radius is half the height, so the ends are half circles. Without Tall the gradient fills
    /// the whole height, and the borders of 42 above and below leave 2 of the 86 rows to stretch.
    /// </summary>
    private static Plate Quiet => new(94, 86, 43)
    {
        Top = "#4a1a5c",
        Bottom = "#6a3180",
        Rim = new Band(5, "#fff"),
        Shades = [new Shade(7, 0, 0, "#3a134a"), new Shade(12, 16, 0, "#1c042a66")],
    };

    /// <summary>
    /// Only the width differs from Cell, whose height and radius are restated. The blur of 26
    /// reaches 31.2, rounded up to 32 at each side; less or plus its Down of 18 that makes 14 above
    /// and 50 below. The picture is thus 214 by 214 around a body of 150 by 150.
    /// </summary>
    private static Plate SideButton => Cell with { Width = 150, Height = 150, Radius = 48 };

    /// <summary>
    /// Lip has exactly six hex digits, so two more can be appended as its alpha; a short or already
    /// translucent colour would not allow that. The corner of 52 gives side borders of 53, which
    /// leave 10 of the 116 columns to stretch. The soft shadow has one colour whatever the tint.
    /// </summary>
    private static Plate Ribbon(Tint tint) => new(116, 160, 52)
    {
        Top = tint.Top,
        Middle = tint.Middle,
        Bottom = tint.Bottom,
        Rim = new Band(8, "#fff"),
        Hollows = [new Shade(-10, 18, 0, tint.Lip + "66")],
        Light = new Band(6, tint.Light),
        Shades = [new Shade(12, 0, 0, tint.Lip), new Shade(24, 30, 0, "#5a0f3a66")],
    };

    /// <summary>
    /// With no shades the margins are 0, and the picture is exactly 50 by 44. With no rim either,
    /// the light lies right on the upper edge of the body.
    /// </summary>
    private static Plate Fill(string top, string bottom, string light) => new(50, 44, 22) { Top = top, Bottom = bottom, Light = new Band(5, light) };

    /// <summary>Behind the picture of a thing.</summary>
    private static Plate Frame(
        string top,
        string bottom) => new(100, 112, 48)
        {
            Top = top,
            Bottom = bottom,
            Hollows = [new Shade(8, 14, 0, "#5a1a4a33")],
            Shades = [new Shade(3, 0, 0, "#fffc")],
        };

    /// <summary>What a choice lies on.</summary>
    private static Plate Look(string top, string bottom, string lip) => new(110, 118, 44)
    {
        Top = top,
        Bottom = bottom,
        Rim = new Band(7, "#fff"),
        Light = new Band(5, "#ffffffaa"),
        Shades = [new Shade(10, 0, 0, lip), new Shade(18, 20, 0, "#5a2a6033")],
    };

    /// <summary>
    /// The side borders are 49 each, which leaves 6 of the 104 columns to stretch; a larger radius
    /// would soon use them up. Of the lip of 9, a sink of 6 leaves 3.
    /// </summary>
    private static Plate Tile(string top, string bottom, string lip) => new(104, 124, 48)
    {
        Top = top,
        Bottom = bottom,
        Rim = new Band(6, "#fff"),
        Shades = [new Shade(9, 0, 0, lip), new Shade(16, 20, 0, "#2a0a3a66")],
    };

    /// <summary>One of several things to choose from.</summary>
    private static Plate Choice(string top, string bottom, string lip) => new(124, 138, 56)
    {
        Top = top,
        Bottom = bottom,
        Rim = new Band(5, "#fff"),
        Shades = [new Shade(9, 0, 0, lip), new Shade(14, 18, 0, "#b8605a44")],
    };

    /// <summary>
    /// Width and height are twice the radius, which makes a circle, and Stretches is off so that no
    /// split is recorded and it stays round. The light of 0 makes Plate skip the light band. The
    /// copy can take a Mark as well, as "close" does in Draw.
    /// </summary>
    private static Plate Round(Tint tint) => Body(tint, 110, 110, 55, 8, 0) with
    {
        Hollows = [new Shade(-6, 12, 0, tint.Lip + "77")],
        Shades = [new Shade(8, 0, 0, tint.Lip), new Shade(12, 18, 0, "#5a2a6044")],
        Stretches = false,
    };

    /// <summary>
    /// Called by Plate after the body is drawn. The rectangle already includes the sink, so the
    /// cross moves down with the pressed button without knowing of it.
    /// </summary>
    private static void Cross(SKCanvas canvas, SKRect body)
    {
        // Round caps add half the stroke, 6.5, beyond each end of a line.
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true, IsStroke = true, StrokeWidth = 13, StrokeCap = SKStrokeCap.Round };
        // Measured from the centre along both axes, not along the diagonal. With the caps the
        // cross reaches 14 + 6.5 = 20.5 each way, 41 across, inside the 94 that the rim of 8
        // leaves of a body of 110. It does not grow with the body.
        const float arm = 14;
        canvas.DrawLine(body.MidX - arm, body.MidY - arm, body.MidX + arm, body.MidY + arm, paint);
        canvas.DrawLine(body.MidX - arm, body.MidY + arm, body.MidX + arm, body.MidY - arm, paint);
    }

    /// <summary>Behind a face.</summary>
    private static void Disc(SKCanvas canvas, SKRect body)
    {
        // Leaves a band of the plate's own gradient visible around the disc, as a frame. On the
        // medallion of 296 the disc is 268 across.
        const float ring = 14;
        // The bright centre sits 30% down, and the radius of 70% ends exactly at the bottom of the
        // body: 88.8 + 207.2 = 296 for the medallion. The two shares must add up to 1 for that to
        // hold.
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(
                new(body.MidX, body.Top + body.Height * 0.3f),
                body.Height * 0.7f,
                [Css.Color("#fff3cf"), Css.Color("#ffb58a"), Css.Color("#e0648f")],
                [0, 0.6f, 1],
                SKShaderTileMode.Clamp),
        };
        // The lowest point of the oval is 193.2 from the gradient's centre on the medallion, short
        // of the radius of 207.2, so the last colour is approached but not fully reached.
        canvas.DrawOval(SKRect.Inflate(body, -ring, -ring), paint);
    }

    /// <summary>
    /// Yields seven pictures for a tint: three pairs and a badge. It runs on several threads at
    /// once, one tint to a call, and works only with its argument and its own locals.
    /// </summary>
    private static IEnumerable<Picture> Buttons(Tint tint)
    {
        // The hollow takes the lip's colour with an appended alpha and rises from the lower edge.
        // Pressed by 10, the button keeps 4 of its lip of 14. Borders of 89 above and below leave
        // 2 of the 180 rows, so the gradient stays whole when stretched.
        var large = Body(tint, 150, 180, 70, 8, 0) with
        {
            Shines = true,
            Hollows = [new Shade(-10, 18, 0, tint.Lip + "77")],
            Shades = [new Shade(14, 0, 0, tint.Lip), new Shade(28, 40, 0, "#2a0a3a77")],
        };
        // Not a scaled copy of the large one: rim, hollow, lip and shadow have their own numbers,
        // so a change there has to be repeated here by hand. A sink of 6 leaves 3 of the lip of 9.
        var small = Body(tint, 96, 112, 44, 6, 0) with
        {
            Shines = true,
            Hollows = [new Shade(-7, 12, 0, tint.Lip + "66")],
            Shades = [new Shade(9, 0, 0, tint.Lip), new Shade(16, 20, 0, "#2a0a3a66")],
        };
        // The one caller that asks Body for a light band. It has a shadow but no lip, and so
        // nothing to be pressed onto. Unlike Round it keeps Stretches, with borders of 36 on all
        // sides of its 74.
        var badge = Body(tint, 74, 74, 37, 6, 3) with { Shades = [new Shade(5, 8, 0, "#1c042a66")] };

        // The badge is drawn directly, not through States, so it has no pressed picture.
        return [
            .. States($"button-{tint.Name}", large, 10),
            .. States($"small-button-{tint.Name}", small, 6),
            .. States($"round-{tint.Name}", Round(tint), 5),
            badge.Draw($"kit/badge-{tint.Name}"),
        ];
    }

    /// <summary>
    /// Shared base of the tinted round and button plates. It sets no shades or hollows; callers add
    /// them in a copy, because their depths depend on the size. A light of 0 means no band, as
    /// Plate draws one only above 0.
    /// </summary>
    private static Plate Body(Tint tint, float width, float height, float radius, float rim, float light) => new(width, height, radius)
    {
        Top = tint.Top,
        Middle = tint.Middle,
        Bottom = tint.Bottom,
        Rim = new Band(rim, "#fff"),
        Light = new Band(light, tint.Light),
    };

    /// <summary>
    /// Returns the resting picture first, then the pressed one. Plate measures its margins without
    /// the sink, so both have the same size and split, and only the body moves. A shade's offset
    /// shrinks by the sink while the body drops by it: a lip of 14 under a sink of 10 is drawn 4
    /// below the body, which is 14 below the resting place, just where it was. A shade with a
    /// smaller Down than the sink moves along instead. The sink must also fit in the lower margin,
    /// or the body would be cut off.
    /// </summary>
    private static IEnumerable<Picture> States(string name, Plate plate, float sink) =>
        [plate.Draw($"kit/{name}"), (plate with { Sink = sink }).Draw($"kit/{name}-pressed")];
}
