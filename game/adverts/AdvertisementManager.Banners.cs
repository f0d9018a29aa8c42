using VelvetEngine;
using Remote = Velvet.Adverts.AdvertisementRemoteConfigHandler;

namespace Velvet.Adverts;

/// <summary>Adverts that are laid over the game.</summary>
public sealed partial class AdvertisementManager
{
    private static readonly Vector2 AboveBanner = new(0, 80);

    private static bool AreBannersAllowed => AreUnaskedAllowed && Level >= Remote.levelStartAds;

    public void ShowBannerAd()
    {
        if (AreBannersAllowed && Remote.bannerAd) Banners.Show(AdPosition.Bottom);
    }

    public void HideBannerAd() => Remove(Banners);
    public bool IsBannerAdShowing() => Banners.IsShowing;

    public void ShowMrecAd(AdPosition adPosition, Vector2 marginEdge)
    {
        if (AreBannersAllowed && Remote.mrecAd) Rectangles.Show(adPosition, marginEdge);
    }

    public void ShowMrecAd(Vector2 position)
    {
        if (AreBannersAllowed && Remote.mrecAd) Rectangles.Show(position);
    }

    public void ShowMrecAdOverBanner() => ShowMrecAd(AdPosition.Bottom, AboveBanner);
    public void HideMrecAd() => Remove(Rectangles);

    private static void Remove(BannerAdManager manager)
    {
        if (Remote.bannerHideInsteadOfDestroy) manager.Hide();
        else manager.Destroy();
    }
}
