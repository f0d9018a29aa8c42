/*
 * Serves rewarded interstitials through the inherited full-screen handling, passing on that a
 * reward was earned.
 */
namespace Velvet.Adverts;

public sealed class AdmobRewardedInterstitialAdAdapter() : AdmobFullScreenAdAdapter<AdmobRewardedInterstitialAdAdapter>(AdvertFormat.RewardedInterstitial)
{
    protected override string AdType() => "REWARDED_INTERSTITIAL";
    /// <summary>
    /// The amount is dropped: listeners get only the ad unit id.
    /// </summary>
    protected override Action<AdvertReward> Rewarded => _ => TellReward(adUnitId);
}
