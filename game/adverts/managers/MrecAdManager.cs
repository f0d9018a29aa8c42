namespace Velvet.Adverts;

/// <summary>Rectangles that are laid over the game. One that loads late is not shown: it would jump under the player's finger.</summary>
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
