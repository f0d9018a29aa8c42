namespace Velvet.Desktop.Gallery;

/// <summary>A tray of chips on which every power and every mix can be set off.</summary>
[GalleryPage(PageGroup.Screens, "Powers", "icons/bomb")]
internal static class PowersPage
{
    public static void Build() => EndlessTray.Build<PowerShow>("Powers");
}
