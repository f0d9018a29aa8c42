namespace Velvet.Desktop.Gallery;

/// <summary>A page that the gallery can turn to: what it says about itself, and what makes its contents.</summary>
internal sealed record GalleryPage(GalleryPageAttribute Card, Func<GalleryStage, SceneObject> Build);

/// <summary>A scene of its own that the index leads to.</summary>
internal sealed record GalleryDoor(GalleryPageAttribute Card, Action Build);
