namespace Velvet.Desktop.Gallery;

/// <summary>Every piece and cover of the house's board in all its states. What is pressed plays what is chosen.</summary>
[GalleryPage(PageGroup.Content, "House pieces", "icons/die")]
internal static class HousePiecesPage
{
    public static SceneObject Build(GalleryStage stage) => new HousePieceShow(stage);
}
