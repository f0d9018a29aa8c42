/*
 * Shows a card over all scenes with two halves that are switched separately: the frame rate with
 * its graph, and four counters. Both public switches go through Show, which builds the single
 * overlay when it is first needed, fits the card to the visible halves, and destroys everything
 * once both are off. While it is enabled, Tell runs every quarter of a second and copies the
 * figures of the shared FPSCounter and the number of pieces into the labels.
 */
using System.Globalization;
using Velvet.ChipCore;
using Velvet.Developer;
using Velvet.GridCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Developer;

/// <summary>Stays over the game, whatever scene comes: the frame rate with its latest frames, and counters beside it.</summary>
internal sealed class Overlay : Component
{
    private const int OverAll = 210;
    private const float Height = 112, RateWidth = 508, CountersWidth = 492;

    /// <summary>Numbers that change with each frame cannot be read.</summary>
    private const float ReadingTime = 0.25f;

    private static readonly Color Quiet = Color.Hex("CDB3EA");

    /// <summary>
    /// Null whenever no overlay stands, which both switches read as off.
    /// </summary>
    private static Overlay? current;

    /// <summary>
    /// Feeds the graph and the labels alike. Show adds it to the overlay's own object, so it goes
    /// when the overlay goes.
    /// </summary>
    private readonly FPSCounter frames = new();
    private readonly Caption now = new("Now", TextLook.Number with { Color = FrameGraph.Good, Size = 68 }, At(-196, 0, 92, 80));
    private readonly Label average = NewNumber(), lowest = NewNumber(), highest = NewNumber(), pieces = NewNumber();
    private readonly SceneObject rate, counters;
    private readonly Panel card;

    /// <summary>
    /// A world reset drops the reference, so that the next Show builds a new overlay and does not
    /// reach for one from the old world.
    /// </summary>
    static Overlay() => World.OnReset(static () => current = null);

    private Overlay()
    {
        rate = new("Rate", Pinned(Alignment.MiddleLeft, 0, 0, RateWidth, Height))
        {
            now,
            new Caption("Unit", TextLook.WhiteWords with { Size = 28 }, At(-122, -12, 56, 40)) { Key = "workshop.overlay.fps" },
            new SceneObject("Graph", At(76, 0, FrameGraph.Width, FrameGraph.Height)) { new FrameGraph { Frames = frames.Frames } },
        };
        counters = new("Counters", Pinned(Alignment.MiddleRight, 0, 0, CountersWidth, Height))
        {
            NewCounter("workshop.overlay.average", average, 0),
            NewCounter("workshop.overlay.lowest", lowest, 1),
            NewCounter("workshop.overlay.highest", highest, 2),
            NewCounter("workshop.editor.layer.pieces", pieces, 3),
        };
        // The width of 0 is only a start: Show sets the real one. The card takes no touches, so
        // that it does not catch those meant for the game below.
        card = new("Card", "kit/board", Pinned(Alignment.UpperLeft, 40, -30, 0, Height)) { Image = { TakesTouches = false }, Inside = { rate, counters } };
    }

    /// <summary>
    /// The setter hands on the present state of the counters, so switching one half leaves the
    /// other as it was.
    /// </summary>
    public static bool ShowsRate { get => current != null && current.rate.Active; set => Show(value, ShowsCounters); }

    /// <summary>How the latest frames were, and how many pieces lie on the board.</summary>
    public static bool ShowsCounters { get => current != null && current.counters.Active; set => Show(ShowsRate, value); }

    protected override void OnEnabled() => CallRepeatedly(Tell, ReadingTime);
    protected override void OnDisabled() => CancelCalls();

    private static void Show(bool rate, bool counters)
    {
        // The object is built in full before its halves are switched below, so the same lines
        // serve a new overlay and a standing one.
        if (current == null)
        {
            current = new();
            Scenes.Keep(new("Overlay", new RectTransform())
            {
                new Canvas { Place = CanvasPlace.OverAll, SortingOrder = OverAll },
                current.frames,
                current,
                current.card,
            });
        }
        (current.rate.Active, current.counters.Active) = (rate, counters);
        // Both halves make 508 + 492 = 1000. The rate is pinned left and the counters right, so
        // either one alone fills the narrower card exactly.
        current.card.Rect.Size = new((rate ? RateWidth : 0) + (counters ? CountersWidth : 0), Height);
        if (rate || counters) return;
        // Destroyed, not hidden, which also ends the repeated calls. The reference is cleared with
        // it, so that the next Show starts afresh.
        World.Destroy(current.Owner);
        current = null;
    }

    private static Label NewNumber() => (TextLook.WhiteNumber with { Size = 34 }).NewLabel(align: Alignment.MiddleLeft);

    /// <summary>
    /// Counters stand 122 apart: place 2 begins at 14 + 244 = 258.
    /// </summary>
    private static SceneObject NewCounter(TextKey name, Label number, int place) => new("Counter", Pinned(Alignment.MiddleLeft, 14 + place * 122, 0, 116, 90))
    {
        new Caption("Name", TextLook.WhiteWords with { Color = Quiet, Size = 28 }, Pinned(Alignment.UpperLeft, 0, 0, 116, 42), align: Alignment.MiddleLeft)
        {
            Key = name,
        },
        new SceneObject("Number", Pinned(Alignment.LowerLeft, 0, 2, 116, 46)) { number },
    };

    private static void Write(Label label, float number, string format) => label.Text = number.ToString(format, CultureInfo.InvariantCulture);

    /// <summary>On whichever board is played.</summary>
    private static int CountPieces()
    {
        // The boards are tried in turn and the first one found is counted; with none of them the
        // answer is 0. Only cells that hold something count here and for the jellies.
        if (LevelController.current is { level: { } level } grid && grid != null) return level.currGrid.AllCells().Count(static cell => cell.element is not null);
        if (BoardManager.main is { } chips && chips != null) return chips.Chips().Count;
        return BoardCore.MatchManager.Instance is { } jellies && jellies != null ? jellies.m_ListBoard.Count(static cell => cell.m_Item != null) : 0;
    }

    private void Tell()
    {
        var seen = frames.Frames;
        // A rate of 0 leaves the labels as they are, so the overlay does not show figures before
        // there are any.
        if (seen.CurrFPS == 0) return;
        now.Label.Color = FrameGraph.ColourOf(seen, seen.CurrFPS);
        Write(now.Label, seen.CurrFPS, "0");
        Write(average, seen.CacheAverageFPS, "0.00");
        Write(lowest, seen.CacheMinFPS, "0.00");
        Write(highest, seen.CacheMaxFPS, "0.00");
        Write(pieces, CountPieces(), "0");
    }
}
