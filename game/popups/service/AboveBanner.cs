using Velvet.Adverts;

namespace Velvet.Popups;

/// <summary>What stands at the lower edge of the screen goes up while a banner lies there.</summary>
internal sealed class AboveBanner : Component
{
    private float risen;

    protected override void OnFrame()
    {
        var rect = (RectTransform)Transform;
        var isCovered = AdvertisementManager.Instance?.IsBannerAdShowing() is true;
        var rise = isCovered ? AdvertSize.Banner.Y * Device.Density / Screen.Height * ((RectTransform)rect.Parent!).Rect.Height : 0;
        rect.AnchoredPosition += new Vector2(0, rise - risen);
        risen = rise;
    }
}
