using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>Every component, effect and screen on a page where it can be tried alone.</summary>
internal static class GalleryScene
{
    public const string Name = "gallery";

    public static void Build()
    {
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        _ = new SceneObject("Events") { new EventSystem() };
        var things = new SceneObject("Things");
        _ = new SceneObject("Gallery", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 50, SortingOrder = -1 },
            new CanvasTouches(),
            new GalleryFrame { Things = things },
        };
    }
}
