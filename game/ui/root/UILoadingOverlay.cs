using JxCore.UI;

namespace Velvet.Ui;

/// <summary>Keeps touches from everything while the game is not ready for them.</summary>
internal static class UILoadingOverlay
{
    public static SceneObject New()
    {
        var overlay = new SceneObject("UILoadingOverlay", new RectTransform().Fill())
        {
            new ModalOverlay(),
            new Canvas { OverridesSorting = true, SortingLayer = SortingLayers.Find("UILoading") },
            new JxGraphicRaycaster(),
        };
        overlay.Active = false;
        return overlay;
    }
}
