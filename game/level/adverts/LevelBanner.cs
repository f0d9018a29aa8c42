using Popup;
using Velvet.Adverts;
using Velvet.App;

namespace Velvet.Levels;

/// <summary>An advert lies below a level as long as neither a popup nor the curtain covers it. What stands at the lower edge makes room for it.</summary>
public sealed class LevelBanner : Component
{
    private const float Rise = 102, RiseTime = 0.3f;

    private bool isWanted, isRaised;
    private float height;
    private Tween rising;

    /// <summary>What stands where the banner comes.</summary>
    public required List<RectTransform> Above { get; init; }

    protected override void OnFrame()
    {
        if (AdvertisementManager.Instance is not { } adverts) return;
        var isFree = PopupSystem.Instance is { } popups && !popups.IsShowingPopup() && !LoadingScreenController.HidesScene;
        if (isWanted != isFree)
        {
            isWanted = isFree;
            if (isFree) adverts.ShowBannerAd();
            else adverts.HideBannerAd();
        }
        if (isRaised == adverts.IsBannerAdShowing()) return;
        isRaised = !isRaised;
        rising.Kill();
        rising = Tween.To(() => height, RaiseTo, isRaised ? Rise : 0, RiseTime).Ease(Ease.OutQuad).On(this);
    }

    protected override void OnDestroyed()
    {
        if (isWanted) AdvertisementManager.Instance?.HideBannerAd();
    }

    private void RaiseTo(float value)
    {
        foreach (var part in Above) part.AnchoredPosition += new Vector2(0, value - height);
        height = value;
    }
}
