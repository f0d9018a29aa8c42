using Velvet.ChipCore;
using Velvet.Desktop.Staging;
using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>A tray with every obstacle of the chip board, which can be hit and act.</summary>
[GalleryPage(PageGroup.Screens, "Obstacles", "icons/lock")]
internal static class ObstaclesPage
{
    /// <summary>Over the tray of helpers, which nobody needs here.</summary>
    private const int AboveScreen = 20;

    public static void Build()
    {
        TrialPlayer.Begin();
        ChipStage.BuildScene(null);
        _ = new SceneObject("Obstacles", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingOrder = AboveScreen },
            new CanvasTouches(),
            new ObstacleShow(),
        };
    }
}
