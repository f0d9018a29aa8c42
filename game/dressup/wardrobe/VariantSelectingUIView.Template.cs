/*
 * Builds the panel in which a variant of a piece is chosen. AddTo makes the cells, the buttons and
 * the blocker first, since the view needs them when it is created, then leads their touches to the
 * view and puts everything onto the screen, hidden.
 */
using Dressup;
using static VelvetEngine.RectTransform;

namespace Decor;

public sealed partial class VariantSelectingUIView
{
    /// <summary>How high the panel and its cells reach above the lower edge.</summary>
    public const float Height = 700;

    /// <summary>
    /// AddTo takes one for each cell by its index, so there must be at least VariantData.Count of
    /// them.
    /// </summary>
    [Names<Sprite>]
    private static readonly string[] Frames = ["kit/frame-sky", "kit/frame-gold", "kit/frame-pink"];

    /// <summary>
    /// The middle of the panel is at 62 + 540 / 2 = 332, so the cells end at 332 + 174 + 388 / 2 =
    /// 700, which is Height.
    /// </summary>
    private const float CellWidth = 296, CellHeight = 388, CellStep = 326, CellY = 174;

    /// <summary>Puts the panel onto a screen, hidden.</summary>
    public static VariantSelectingUIView AddTo(SceneObject screen)
    {
        List<VariantElementUIView> cells = [];
        // With i - 1 the second of three cells stands in the middle: x is -326, 0 and 326, which
        // leaves 326 - 296 = 30 between them.
        for (var i = 0; i < VariantData.Count; i++) cells.Add(new("Variant " + (i + 1), Frames[i], At((i - 1) * CellStep, CellY, CellWidth, CellHeight)));
        var dusk = new FadeGroup();
        var blocker = new SceneObject("Blocker", new RectTransform().Fill())
        {
            new Hitbox(),
            new Panel("Dusk", "kit/pixel", Pinned(Alignment.LowerCenter, 0, 0, Screen.Width, 860))
            {
                dusk,
                new Gradient { StartColor = Color.Hex("2C0A3A"), EndColor = Color.Hex("2C0A3A00") },
            },
        };
        var view = new VariantSelectingUIView
        {
            applyButton = new("Apply", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 0, 44, 520, 152)) { Key = "wardrobe.apply" },
            specialButton = new("Pay", ButtonLook.Large(Tint.Orange), Pinned(Alignment.LowerCenter, 0, 44, 520, 152)) { Text = "" },
            exitButton = new("Leave", ButtonLook.Close, Pinned(Alignment.UpperRight, 10, 190, 110, 110)),
            exitPanel = blocker,
            Dusk = dusk,
            elements = cells,
        };
        view.applyButton.Clicked.Add(view.Apply);
        // Both buttons have the same place and lead to Apply.
        view.specialButton.Clicked.Add(view.Apply);
        view.exitButton.Clicked.Add(view.Exit);
        var panel = new Panel("Variants", "kit/drawer", Pinned(Alignment.LowerCenter, 0, 62, 1024, 540))
        {
            new Panel("Line", "kit/gold-line", new RectTransform().Fill(22, 22, 22, 22)),
            view,
            view.applyButton,
            view.specialButton,
        };
        // Each pass has its own index for the handler to keep; the counter of a for loop would be
        // shared, and past the last cell by the time of a touch.
        foreach (var (index, cell) in System.Linq.Enumerable.Index(cells))
        {
            cell.Clicked.Add(() => view.SelectVariant(index));
            panel.Add(cell);
        }
        panel.Add(view.exitButton);
        // The blocker comes first, so that the panel lies over it and still gets its touches. It
        // is no child of the panel and has to be hidden separately.
        screen.Add(blocker);
        screen.Add(panel);
        blocker.Active = panel.Item.Active = false;
        return view;
    }
}
