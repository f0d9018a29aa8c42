namespace Velvet.Desktop.Gallery;

/// <summary>What adorns a tray of chips, above one on which a line can be drawn over boxes of fruits.</summary>
[GalleryPage(PageGroup.Screens, "Tray marks", "icons/gift")]
internal static class TrayMarksPage
{
    public static void Build() => EndlessTray.Build<MarkShow>("Marks");
}
