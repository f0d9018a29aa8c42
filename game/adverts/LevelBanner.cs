using System.Collections.Generic;
using Popup;
using Velvet.App;
using VelvetEngine;

namespace Velvet.Adverts;

/// <summary>An advert lies below a level as long as neither a popup nor the curtain covers it. What stands at the lower edge makes room for it.</summary>
public sealed class LevelBanner : Component
{
    private const float Rise = 102, RiseTime = 0.3f;

    private bool isWanted, isRaised;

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
        foreach (var part in Above) Tween.MoveAnchoredY(part, part.AnchoredPosition.Y + (isRaised ? Rise : -Rise), RiseTime).Ease(Ease.OutQuad);
    }

    protected override void OnDestroyed()
    {
        if (isWanted) AdvertisementManager.Instance?.HideBannerAd();
    }
}
