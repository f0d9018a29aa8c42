using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>The popup of a level over the room.</summary>
[GalleryPage(PageGroup.Popups, "Popup", "icons/gift", IsWhole = true)]
internal static class PopupPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        var page = HomePage.Build(stage);
        page.Add(LevelPopup.New(stage));
        return page;
    }
}
