namespace Velvet.Adverts;

/// <summary>Adverts when the player comes back to the game.</summary>
public sealed class AppOpenAdManager : BaseAdManager<AppOpenAdManager>
{
    protected override AdAdapterInterface? InitAdapters(AdNetwork adNetwork) => adNetwork switch
    {
        AdNetwork.ADMOB => AdmobAppOpenAdAdapter.Instance,
        AdNetwork.MAX => MaxOpenAdAdapter.Instance,
        _ => null,
    };
}
