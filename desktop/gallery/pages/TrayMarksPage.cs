using Velvet.ChipCore;
using Velvet.Desktop.Staging;
using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>What adorns a tray of chips, above one on which a line can be drawn over boxes of fruits.</summary>
[GalleryPage(PageGroup.Screens, "Tray marks", "icons/gift")]
internal static class TrayMarksPage
{
    /// <summary>Over the tray of helpers, which nobody needs here.</summary>
    private const int AboveScreen = 20;

    public static void Build()
    {
        TrialPlayer.Begin();
        ChipStage.BuildScene(null);
        _ = new SceneObject("Marks", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingOrder = AboveScreen },
            new CanvasTouches(),
            new MarkShow(),
        };
    }
}
