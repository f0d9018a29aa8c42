namespace Velvet.Adverts;

public sealed class AdmobRewardedInterstitialAdAdapter() : AdmobFullScreenAdAdapter<AdmobRewardedInterstitialAdAdapter>(AdvertFormat.RewardedInterstitial)
{
    protected override string AdType() => "REWARDED_INTERSTITIAL";
    protected override void ShowInternal() => ad!.Show(_ => TellReward(adUnitId));
}
