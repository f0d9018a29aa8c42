namespace Velvet.Desktop.Gallery;

/// <summary>A tray with every obstacle of the chip board, which can be hit and act.</summary>
[GalleryPage(PageGroup.Screens, "Obstacles", "icons/lock")]
internal static class ObstaclesPage
{
    public static void Build() => EndlessTray.Build<ObstacleShow>("Obstacles");
}
