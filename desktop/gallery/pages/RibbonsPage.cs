namespace Velvet.Desktop.Gallery;

/// <summary>A tray with a knotted ribbon and lanterns, and chips that are pushed, lean and pulse: what no level of chips has.</summary>
[GalleryPage(PageGroup.Screens, "Ribbons", "icons/gift")]
internal static class RibbonsPage
{
    public static void Build() => EndlessTray.Build<RibbonShow>("Ribbons");
}
