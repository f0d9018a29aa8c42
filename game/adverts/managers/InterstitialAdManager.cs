/*
 * Logs interstitial adverts to the tracker: Init hands the base manager one handler each for load,
 * click, failed load and show, then lets it start, and InitAdapters names the adapter for each
 * network.
 */
using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>Adverts between two parts of the game.</summary>
public sealed class InterstitialAdManager : BaseAdManager<InterstitialAdManager>
{
    public override void Init(List<AdNetworkItem>? adConfigs, AdNetwork adNetwork, Dictionary<string, object>? extraParameters)
    {
        SetOnAdLoaded(static _ => Tracker.LogEvent("ad_inter_load_success"));
        SetOnAdClicked(static _ => Tracker.LogEvent("ad_inter_click"));
        SetOnAdFailToLoad(static _ => Tracker.LogEvent("ad_inter_load_fail"));
        SetOnAdShowed(static _ => Tracker.LogEvent("ad_inter_show"));
        // Comes last, so that the handlers are in place before the base starts its work.
        base.Init(adConfigs, adNetwork, extraParameters);
    }

    protected override AdAdapterInterface? InitAdapters(AdNetwork adNetwork) => adNetwork switch
    {
        AdNetwork.ADMOB => AdmobInterstitialAdAdapter.Instance,
        AdNetwork.MAX => MaxInterstitialAdAdapter.Instance,
        _ => null,
    };
}
