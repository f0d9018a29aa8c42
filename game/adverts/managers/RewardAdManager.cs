/*
 * Logs the steps of rewarded adverts to the tracker: Init sets handlers for load, click, show and
 * failed show before the base starts, and InitAdapters picks the adapter of a network.
 */
using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>Adverts that players watch for something.</summary>
public sealed class RewardAdManager : BaseAdManager<RewardAdManager>
{
    public override void Init(List<AdNetworkItem>? adConfigs, AdNetwork adNetwork, Dictionary<string, object>? extraParameters)
    {
        SetOnAdLoaded(static _ => Tracker.LogEvent("ads_reward_load"));
        SetOnAdClicked(static _ => Tracker.LogEvent("ads_reward_click"));
        SetOnAdShowed(static _ => Tracker.LogEvent("ads_reward_show_success"));
        SetOnAdFailToDisplay(static _ => Tracker.LogEvent("ads_reward_show_fail"));
        base.Init(adConfigs, adNetwork, extraParameters);
    }

    /// <summary>
    /// A network without a rewarded adapter here gives null, not an exception.
    /// </summary>
    protected override AdAdapterInterface? InitAdapters(AdNetwork adNetwork) => adNetwork switch
    {
        AdNetwork.ADMOB => AdmobRewardedAdAdapter.Instance,
        AdNetwork.MAX => MaxRewardedAdAdapter.Instance,
        _ => null,
    };
}
