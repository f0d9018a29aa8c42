/*
 * Lays out a grid of named cards and lets each one fill itself. The Cards table pairs a name with
 * the method that draws it, and Build walks the table in order, makes the panel and the name,
 * places the card and then calls its Show. A new card needs only a new entry, as its place follows
 * from its index.
 */
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>Every shader, way of mixing, mask and camera picture on a card of its own.</summary>
[GalleryPage(PageGroup.Motion, "Drawing", "icons/palette")]
internal static partial class DrawingScene
{
    private const int Columns = 4;
    private const float Seconds = 1.6f;
    private const float Picture = 1.5f;
    private static readonly Vector2 Cell = new(2.62f, 2.5f);

    /// <summary>
    /// The order here is the order on screen, four to a row. Blend is written with its namespace in
    /// the entries because this class has a method of the same name, which would be found first.
    /// </summary>
    private static readonly (string Name, Action<SceneObject> Show)[] Cards =
    [
        ("grey", card => Shade(card, "pieces/strawberry", "grey", "_AdjustPercentage", 0, 1)),
        ("highlight", card => Shade(card, "pieces/orange", "highlight", "_AdjustPercentage", 0, 1)),
        ("brightness", card => Shade(card, "pieces/grapes", "brightness", "_Brightness", 0, 1)),
        ("silhouette", Silhouette),
        ("gloss", Gloss),
        ("progress", Blend),
        ("repeat", Repeat),
        ("outline", Outline),
        ("holes", Holes),
        ("stripes", Stripes),
        ("additive", card => Mix(card, VelvetEngine.Blend.Additive)),
        ("multiply", card => Mix(card, VelvetEngine.Blend.Multiply)),
        ("screen", card => Mix(card, VelvetEngine.Blend.Screen)),
        ("from behind", Turn),
        ("stencil window", card => Window(card, Compare.Equal)),
        ("outside of it", card => Window(card, Compare.NotEqual)),
        ("sprite mask", card => Mask(card, MaskUse.Inside)),
        ("around a mask", card => Mask(card, MaskUse.Outside)),
        ("sorted as one", Group),
        ("by depth", Depths),
        ("camera picture", card => Television(card, isBlurred: false)),
        ("blurred", card => Television(card, isBlurred: true)),
    ];

    public static void Build()
    {
        SceneSetup.AddCamera(new() { Background = Stage.Cream });
        for (var i = 0; i < Cards.Length; i++)
        {
            var card = new SceneObject(Cards[i].Name) { Stage.NewPanel("kit/card", Cell * 0.96f), Stage.NewName(Cards[i].Name, 0.3f, -0.92f) };
            // Set before Show runs, since Television works out its camera's place from it. Four
            // columns lie around the middle at -1.5 to 1.5 cells: card 5 is in column 1 of row 1,
            // at x -1.31 and y 3.7.
            card.Transform.Position = new((i % Columns - 1.5f) * Cell.X, 6.2f - i / Columns * Cell.Y);
            Cards[i].Show(card);
        }
    }
}
