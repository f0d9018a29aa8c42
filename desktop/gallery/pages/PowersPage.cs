using Velvet.ChipCore;
using Velvet.Desktop.Staging;
using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>A tray of chips on which every power and every mix can be set off.</summary>
[GalleryPage(PageGroup.Screens, "Powers", "icons/bomb")]
internal static class PowersPage
{
    /// <summary>Over the tray of helpers, which nobody needs here.</summary>
    private const int AboveScreen = 20;

    public static void Build()
    {
        TrialPlayer.Begin();
        ChipStage.BuildScene(null);
        _ = new SceneObject("Powers", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingOrder = AboveScreen },
            new CanvasTouches(),
            new PowerShow(),
        };
    }
}
