/*
 * Builds a page for trying out touches: a board that reports them, a choice of board sizes and a
 * button for a veil. Choosing a size lays the board anew and then fits the camera to the same
 * columns and rows. The board writes what it hears into the caption on the card.
 */
using System.Globalization;
using JxCore;
using JxCore.UI;
using Velvet.Desktop.Staging;
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>A board that the camera fits at any size, and that shows what it hears of the finger; a veil that takes all touches.</summary>
[GalleryPage(PageGroup.Outside, "Touch", "icons/hand-up")]
internal static class TouchScene
{
    /// <summary>
    /// Columns come first, then rows. The handler below splits at " x " and parses both parts, so
    /// new entries must keep this form.
    /// </summary>
    private static readonly string[] Sizes = ["9 x 9", "7 x 7", "12 x 9", "9 x 14"];

    public static void Build()
    {
        var view = new CameraAdapter();
        SceneSetup.AddCamera(new(), new JxStandaloneInputModule()).Add(view);
        Stage.AddBackdrop("backgrounds/hills").Add(new BackgroundAdapter());

        var told = new Caption("Told", TextLook.Heading, Pinned(Alignment.LowerCenter, 0, 24, 940, 80), "Touch the board");
        var sizes = new Choices("Sizes", Pinned(Alignment.UpperLeft, 30, -24, 660, 124));
        var board = new TouchedBoard { Told = told.Label };
        // The board looks up the collider and the touch simulator on its own object, so all three
        // have to sit together.
        _ = new SceneObject("Board", new Transform { LocalPosition = new(0, 1) }) { new BoxCollider(), new TouchSimulator(), board };
        var screen = SceneSetup.AddScreen(new() { SortingOrder = 10 });
        screen.Add(new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 36, 1000, 250))
        {
            sizes,
            new PushButton("Veil", ButtonLook.Small(Tint.Purple), Pinned(Alignment.UpperRight, -30, -30, 260, 112))
            {
                Text = "Veil",
                Clicked = { () => AddVeil(screen) },
            },
            told,
        });
        // The only place that lays the board: "9 x 14" gives 9 columns and 14 rows.
        sizes.Changed.Add(name =>
        {
            var numbers = name.Split(" x ");
            var (columns, rows) = (int.Parse(numbers[0], CultureInfo.InvariantCulture), int.Parse(numbers[1], CultureInfo.InvariantCulture));
            board.Lay(columns, rows);
            view.RefreshCameraAndUI2(columns, rows);
        });
        // Filled after the handler is added, so that a choice made while filling is not missed.
        sizes.Fill(Sizes);
    }

    /// <summary>
    /// A click on the veil destroys the veil itself, and the next press of the button makes a new
    /// one.
    /// </summary>
    private static void AddVeil(SceneObject screen)
    {
        var veil = new SceneObject("Veil", new RectTransform());
        screen.Add(veil);
        var overlay = veil.Add<ModalOverlay>();
        overlay.color = new(0.2f, 0, 0.2f, 0.6f);
        overlay.clickHandler = () => World.Destroy(veil);
    }
}
