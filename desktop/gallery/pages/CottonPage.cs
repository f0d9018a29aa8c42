using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>Cotton candy of the house's board as it grows.</summary>
[GalleryPage(PageGroup.Motion, "Cotton candy", "icons/ferris-wheel")]
internal static class CottonPage
{
    public static void Build()
    {
        TrialPlayer.Begin();
        CottonShow.BuildScene();
    }
}
