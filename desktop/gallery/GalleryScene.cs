namespace Velvet.Desktop.Gallery;

/// <summary>Every component, effect and screen on a page where it can be tried alone.</summary>
internal static class GalleryScene
{
    public const string Name = "gallery";

    public static void Build()
    {
        // Somebody who has played a level meets everything.
        PlayerData.current ??= new() { mainLevel = 2 };
        SceneSetup.AddCamera(new());
        var things = new SceneObject("Things");
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, Distance = 50, SortingOrder = -1 }).Add(new GalleryFrame { Things = things });
    }
}
