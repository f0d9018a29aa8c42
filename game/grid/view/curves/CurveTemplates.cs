/*
 * Registers a template by name for each popup player and each flight, built from curve resources.
 * Two tables hold the data: Players carries a function that builds a finished component,
 * FlightCurves only the names of curves, which Register turns into an AnimCurveTemplate. Every
 * template also gets a PooledObj. Static initialisers run in textual order, so FlightCurves must
 * stay above Flights, which reads it.
 */
using System;
using System.Runtime.CompilerServices;
using Velvet.Assets;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>
/// The players of popups and rewards ("CurveTemplate/…") and the flights from the board ("Popup/…"), each a choice of curves:
/// how far across and up, how large, how turned.
/// </summary>
internal static class CurveTemplates
{
    /// <summary>
    /// This name and the three below are resource names handed to Curve, just like those written
    /// out in the tables, so a change here must match the resource.
    /// </summary>
    private const string Smooth = "smooth";
    private const string Late = "late";
    private const string Soon = "soon";
    private const string BackFirst = "pop-out";

    /// <summary>Slides begin with their content above the screen, by the distance that they are given.</summary>
    private static readonly (string Name, Func<CurveTemplate> Build)[] Players =
    [
        ("window1_in", static () => Sized("pop-in", "pop-in", 0.45f)),
        ("window1_out", static () => Sized("pop-away", "pop-away", 0.25f)),
        ("window2_in", static () => Sized("jelly", "jelly-tall", 0.6f)),
        ("window2_out", static () => Sized("pop-away", "pop-away", 0.3f)),
        ("popupJellyCurve_in", static () => Sized("jelly", "jelly-tall", 0.85f)),
        ("popupJellyCurve_out", static () => Sized("pop-away", "pop-away", 0.45f)),
        ("Dialog_in", static () => Sized("pop-in", "jelly-tall", 0.4f)),
        ("Dialog_out", static () => Sized("pop-away", "pop-away", 0.2f)),
        ("ChatBubble_Scale", static () => Sized("pop-in", "pop-in", 0.3f)),
        ("PimSlideDown", static () => new() { animY = Curve("drop-in"), info = { duration = 0.85f, autoDestroy = false } }),
        ("PimSlideUp", static () => new() { animY = Curve(BackFirst), info = { duration = 0.5f, autoDestroy = false } }),
        ("Heart_flying", static () => Flying(Late, BackFirst, 1)),
        ("IceCreamProp_Fly", static () => Flying(BackFirst, Soon, 0.95f)),
        ("Icecream_nei_FlyCurve", static () => Flying(Soon, "hop-over", 1.2f)),
        ("PropFly1", static () => Flying(BackFirst, Late, 0.95f)),
        ("PropFly2", static () => Flying(BackFirst, Smooth, 0.95f)),
        ("PropFly3", static () => Flying(Late, BackFirst, 0.95f)),
        ("PropFlyGold", static () => Flying(Soon, Late, 0.8f)),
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
        ("GoldFlyCurve", Late, Soon, "swell"),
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
    ];

    /// <summary>The names of all flights.</summary>
    public static string[] Flights { get; } = Array.ConvertAll(FlightCurves, static flight => flight.Name);

    /// <summary>
    /// The runtime calls this once, before other code of the module uses its types or methods, so
    /// nobody has to call it and the names are there from the start.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        // The lambda runs when a template is built, not now. Calling build() inside it gives each
        // object a component of its own, and name and build are fresh variables in each round of
        // the loop. "window1_in" becomes "CurveTemplate/window1_in".
        foreach (var (name, build) in Players) Templates.Register("CurveTemplate/" + name, () => new SceneObject(name) { build(), new PooledObj() });
        foreach (var (name, x, y, size) in FlightCurves)
        {
            // The prefix differs from that of the players, and Flights gives the names without it,
            // so code that looks up a template by path must add "Popup/" itself.
            Templates.Register("Popup/" + name, () => new SceneObject(name)
            {
                new AnimCurveTemplate
                {
                    // X and Y have separate curves, which is what bends the path, while both
                    // scales use the same one, so the object keeps its proportions. For
                    // "ThrowFlyCurve" that is "smooth" across, "hop-over" up and "swell" for the
                    // size. Only "GoldFlyCurve1" shifts its target, by 5 upwards.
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
    /// Fills only the scale curves, so the popup changes size and has no curve for its place.
    /// Different names for the two axes make it wobble: "window2_in" uses "jelly" across and
    /// "jelly-tall" up for 0.6 seconds.
    /// </summary>
    private static CurveTemplate Sized(string across, string up, float seconds) =>
        new() { animScaleX = Curve(across), animScaleY = Curve(up), info = { duration = seconds } };

    /// <summary>
    /// The counterpart of Sized: only the curves for the place are set, and the size has none.
    /// </summary>
    private static CurveTemplate Flying(string across, string up, float seconds) =>
        new() { animX = Curve(across), animY = Curve(up), info = { duration = seconds } };

    /// <summary>
    /// The result may be null, and it is put into the template as it is. Loading happens when a
    /// template is built, not at registration.
    /// </summary>
    private static Curve? Curve(string name) => Resources.Load<Curve>(name);
}
