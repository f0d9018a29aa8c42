namespace Velvet.Desktop.Gallery;

/// <summary>Every burst, blast and flight of the house's board.</summary>
[GalleryPage(PageGroup.Content, "House effects", "icons/sparkles")]
internal static class HouseEffectsPage
{
    public static SceneObject Build(GalleryStage stage) => new HouseEffectShow(stage);
}
