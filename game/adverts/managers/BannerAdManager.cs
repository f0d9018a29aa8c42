/*
 * Supplies the banner size and network adapters; the base class does the placing and loading.
 */
namespace Velvet.Adverts;

public sealed class BannerAdManager : BaseBannerAdManager<BannerAdManager>
{
    protected override Vector2 GetBannerSize() => AdvertSize.Banner;
    /// <summary>
    /// Keeps the wish alive, so a late banner still appears.
    /// </summary>
    protected override bool ShouldShowOnLoad() => true;

    protected override AdAdapterInterface? InitAdapters(AdNetwork adNetwork) => adNetwork switch
    {
        AdNetwork.ADMOB => AdmobBannerAdAdapter.Instance,
        AdNetwork.MAX => MaxBannerAdAdapter.Instance,
        _ => null,
    };
}
