namespace Velvet.Adverts;

/// <summary>A rectangle that comes late would jump under the player's finger.</summary>
public sealed class MrecAdManager : BaseBannerAdManager<MrecAdManager>
{
    protected override Vector2 GetBannerSize() => AdvertSize.Rectangle;
    protected override bool ShouldShowOnLoad() => false;

    protected override AdAdapterInterface? InitAdapters(AdNetwork adNetwork) => adNetwork switch
    {
        AdNetwork.ADMOB => AdmobMrecAdAdapter.Instance,
        AdNetwork.MAX => MaxMrecAdAdapter.Instance,
        _ => null,
    };
}
