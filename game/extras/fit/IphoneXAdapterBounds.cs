/*
 * Checks the safe area each frame and, when it differs from the last one applied, turns it into
 * anchors.
 */
namespace Velvet.Extras;

/// <summary>Keeps its element inside of what a notch leaves of the screen.</summary>
public sealed class IphoneXAdapterBounds : Component
{
    private Rect lastSafeArea;

    public Rect GetSafeArea() => IphoneXAdapterManager.LANDSCAPE_SAFE_AREA;

    public void ApplySafeArea(Rect area)
    {
        if (Transform is not RectTransform panel) return;
        // Anchors are shares of the screen: a left edge at 132 of 2436 gives about 0.054.
        var screen = IphoneXAdapterManager.ScreenSize;
        (panel.AnchorMin, panel.AnchorMax) = (new(area.X / screen.X, area.Y / screen.Y), new(area.Right / screen.X, area.Top / screen.Y));
        // Not reached without a RectTransform, so OnFrame then tries again each frame.
        lastSafeArea = area;
    }

    protected override void OnFrame()
    {
        if (IphoneXAdapterManager.isIphoneX && GetSafeArea() != lastSafeArea) ApplySafeArea(GetSafeArea());
    }
}
