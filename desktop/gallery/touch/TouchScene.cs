using System.Globalization;
using JxCore;
using JxCore.UI;
using Velvet.Foundation;
using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>A board that the camera fits at any size, and that shows what it hears of the finger; a veil that takes all touches.</summary>
internal static class TouchScene
{
    public const string Name = "touch";

    private static readonly string[] Sizes = ["9 x 9", "7 x 7", "12 x 9", "9 x 14"];

    public static void Build()
    {
        var view = new CameraAdapter();
        new SceneObject("Camera") { new Camera(), view }.Transform.Position = new(0, 0, -50);
        new SceneObject("Hills") { new SpriteRenderer { Sprite = Resources.Picture("backgrounds/hills"), SortingOrder = -10 }, new BackgroundAdapter() }.Transform.Position = new(0, 0, 1);
        _ = new SceneObject("Events") { new EventSystem { Module = new JxStandaloneInputModule() } };

        var (sizes, told) = (new Choices(), new Label { Size = 44, Color = Color.Hex("7B2D6B") });
        var board = new TouchedBoard { Told = told };
        new SceneObject("Board") { new BoxCollider(), new TouchSimulator(), board }.Transform.Position = new(0, 1);
        var panel = new SceneObject("Panel", new RectTransform()) { new Canvas { SortingOrder = 10 }, new CanvasTouches() };
        panel.Add(new SceneObject("Card", RectTransform.Pinned(Alignment.LowerCenter, 0, 36, 1000, 250))
        {
            new Image { Sprite = Resources.Picture("kit/card") },
            Choices.New(RectTransform.Pinned(Alignment.UpperLeft, 30, -30, 660, 110), sizes),
            new SceneObject("Veil", RectTransform.Pinned(Alignment.UpperRight, -30, -36, 260, 100))
            {
                new Image { Sprite = Resources.Picture("kit/small-button-cream") },
                new Button { Clicked = { () => AddVeil(panel) } },
                new SceneObject("Text", new RectTransform().Fill()) { new Label { Text = "veil", Size = 36, Color = Color.Hex("8A3F78") } },
            },
            new SceneObject("Told", RectTransform.Pinned(Alignment.LowerCenter, 0, 24, 940, 80)) { told },
        });
        sizes.Chose = name =>
        {
            var numbers = name.Split(" x ");
            var (columns, rows) = (int.Parse(numbers[0], CultureInfo.InvariantCulture), int.Parse(numbers[1], CultureInfo.InvariantCulture));
            board.Lay(columns, rows);
            view.RefreshCameraAndUI2(columns, rows);
        };
        sizes.Fill(Sizes);
    }

    private static void AddVeil(SceneObject panel)
    {
        var veil = new SceneObject("Veil", new RectTransform());
        panel.Add(veil);
        var overlay = veil.Add<ModalOverlay>();
        overlay.color = new(0.2f, 0, 0.2f, 0.6f);
        overlay.clickHandler = () => World.Destroy(veil);
    }
}
