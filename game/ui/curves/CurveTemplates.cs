/*
 * Makes two kinds of movement available by name: curves that play on one target, and curves that
 * many flights share. Register hands Players to PooledTemplate and gives Templates a factory for
 * each row of FlightCurves. CreateCurveTemplate and AnimCurveManager ask for the same prefixed
 * names, so a prefix has to change on both sides. FlightCurves must stay above Flights, because
 * static initialisers run from top to bottom and Flights reads its rows.
 */
using System.Runtime.CompilerServices;
using Velvet.Assets;

namespace Velvet.Ui;

/// <summary>
/// The movements of popups and rewards ("CurveTemplate/…") and the flights from the board ("Popup/…"), each a choice of curves:
/// how far across and up, how large, how turned.
/// </summary>
internal static class CurveTemplates
{
    /// <summary>
    /// These are keys for Resources.Load, so a value may change only together with the name of the
    /// stored curve.
    /// </summary>
    private const string Smooth = "smooth";
    private const string Late = "late";
    private const string Soon = "soon";
    private const string BackFirst = "pop-out";

    /// <summary>Slides begin with their content above the screen, by the distance that they are given.</summary>
    private static readonly Player[] Players =
    [
        new("window1_in", static () => Sized("pop-in", "pop-in", 0.45f)) { Place = PoolPlace.Global, Ready = 2 },
        new("window1_out", static () => Sized("pop-away", "pop-away", 0.25f)) { Place = PoolPlace.Global, Ready = 2 },
        new("window2_in", static () => Sized("jelly", "jelly-tall", 0.6f)),
        new("window2_out", static () => Sized("pop-away", "pop-away", 0.3f)),
        new("popupJellyCurve_in", static () => Sized("jelly", "jelly-tall", 0.85f)) { Place = PoolPlace.Global, Ready = 4 },
        new("popupJellyCurve_out", static () => Sized("pop-away", "pop-away", 0.45f)) { Place = PoolPlace.Global, Ready = 2 },
        new("Dialog_in", static () => Sized("pop-in", "jelly-tall", 0.4f)),
        new("Dialog_out", static () => Sized("pop-away", "pop-away", 0.2f)),
        new("ChatBubble_Scale", static () => Sized("pop-in", "pop-in", 0.3f)),
        new("PimSlideDown", static () => new() { animY = Curve("drop-in"), info = { duration = 0.85f, autoDestroy = false } }),
        new("PimSlideUp", static () => new() { animY = Curve(BackFirst), info = { duration = 0.5f, autoDestroy = false } }),
        new("Heart_flying", static () => Flying(Late, BackFirst, 1)),
        new("IceCreamProp_Fly", static () => Flying(BackFirst, Soon, 0.95f)),
        new("Icecream_nei_FlyCurve", static () => Flying(Soon, "hop-over", 1.2f)),
        new("PropFly1", static () => Flying(BackFirst, Late, 0.95f)),
        new("PropFly2", static () => Flying(BackFirst, Smooth, 0.95f)),
        new("PropFly3", static () => Flying(Late, BackFirst, 0.95f)),
        new("PropFlyGold", static () => Flying(Soon, Late, 0.8f)),
    ];

    /// <summary>Sizes of flights are factors of the object's own size; without a curve it keeps the size that it has.</summary>
    private static readonly (string Name, string X, string Y, string Size)[] FlightCurves =
    [
        ("ItemFlyCurve1", BackFirst, Late, "swell"),
        ("ItemFlyCurve2", Late, BackFirst, "swell"),
        ("CollectionFlyCurve", BackFirst, Smooth, "grow"),
        ("CollectionFlyCurve1", Smooth, BackFirst, "grow"),
        ("ThrowFlyCurve", Smooth, "hop-over", "swell"),
        ("starFlyCurve", BackFirst, Late, "swell"),
        ("Plus5FlyCurve", Smooth, BackFirst, "swell"),
        ("GoldFlyCurve", Smooth, BackFirst, "swell"),
        ("GoldFlyCurve1", Soon, "hop-over", "swell"),
        ("PopcornFlyCurve", Smooth, "hop-over", "swell"),
        ("MusicBalloonFlyCurve", "wavering", Smooth, "swell"),
        ("ChandelierFlyCurve", BackFirst, Late, "swell"),
        ("CandlelabraCurue", Smooth, "hop-over", ""),
        ("UmbrellaFlyCurve", "wavering", Smooth, "swell"),
        ("TableFlyCurve", BackFirst, Late, "swell"),
        ("KeyCurve", Smooth, "hop-over", "swell"),
        ("DoorFlyCurve", BackFirst, Late, "swell"),
        ("LampFlyCurve", BackFirst, Late, "swell"),
        ("LawnmowerCollectJellyCurve", Smooth, "hop-over", "swell"),
        ("StatueFlyCurve", BackFirst, Late, "swell"),
        ("TelephoneFlyCurve", BackFirst, Late, "swell"),
        ("LayerFlyCurve", BackFirst, Late, "shrink"),
    ];

    /// <summary>The names of all flights.</summary>
    [Names<SceneObject>("Popup/")] public static string[] Flights { get; } = Array.ConvertAll(FlightCurves, static flight => flight.Name);

    /// <summary>
    /// The runtime calls this before other code of the module touches its static fields or methods,
    /// so the names are known before the first lookup.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        PooledTemplate.Register(Players);
        // The four variables are new in each pass, so each factory below keeps its own row however
        // late it runs.
        foreach (var (name, x, y, size) in FlightCurves)
        {
            // AnimCurveManager takes the AnimCurveTemplate out of this object without a check for
            // null, so the object must carry one.
            Templates.Register("Popup/" + name, () => new SceneObject(name)
            {
                new AnimCurveTemplate
                {
                    // An empty size is caught before loading and becomes null, which
                    // AnimCurveTemplate reads as a channel to leave alone. Both scales use one
                    // curve, yet a flight can still stretch them apart by its own scaleX and
                    // scaleY. The offset lengthens the upward way of GoldFlyCurve1: a distanceY of
                    // 100 ends at 105 where the curve reads 1.
                    animX = Curve(x),
                    animY = Curve(y),
                    animScaleX = size == "" ? null : Curve(size),
                    animScaleY = size == "" ? null : Curve(size),
                    targetOffset = name == "GoldFlyCurve1" ? new(0, 5) : default,
                },
                new PooledObj(),
            });
        }
    }

    /// <summary>
    /// The info keeps scaleX and scaleY at 1 and moveTo on, so a curve value is a factor of the
    /// size at the start: 1.1 shows 110 percent of it. Without position curves the target keeps its
    /// place.
    /// </summary>
    private static CurveTemplate Sized([Names<Curve>] string across, [Names<Curve>] string up, float seconds) =>
        new() { animScaleX = Curve(across), animScaleY = Curve(up), info = { duration = seconds } };

    /// <summary>
    /// The distances stay 0 here, so the target does not travel until the caller sets distanceX and
    /// distanceY. The seconds stretch the curves: halfway through 0.95 seconds they are read at
    /// half the length of the longer one.
    /// </summary>
    private static CurveTemplate Flying([Names<Curve>] string across, [Names<Curve>] string up, float seconds) =>
        new() { animX = Curve(across), animY = Curve(up), info = { duration = seconds } };

    /// <summary>
    /// A null result is passed on, and a channel with it counts as one without keys.
    /// </summary>
    private static Curve? Curve([Names<Curve>] string name) => Resources.Load<Curve>(name);

    private sealed class Player(string name, Func<CurveTemplate> curves) : PooledTemplate("CurveTemplate/" + name)
    {
        /// <summary>
        /// Calling the function on each build gives each object a CurveTemplate of its own, which
        /// it needs because target, callbacks and time belong to a single play.
        /// </summary>
        public override SceneObject Build() => new(Name) { curves() };
    }
}
