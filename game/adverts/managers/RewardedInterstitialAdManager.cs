namespace Velvet.Adverts;

/// <summary>Adverts that come by themselves, and give something to who watches them.</summary>
public sealed class RewardedInterstitialAdManager : BaseAdManager<RewardedInterstitialAdManager>
{
    protected override AdAdapterInterface? InitAdapters(AdNetwork adNetwork) =>
        adNetwork == AdNetwork.ADMOB ? AdmobRewardedInterstitialAdAdapter.Instance : null;
}
