namespace Velvet.Adverts;

public sealed class AdmobRewardedAdAdapter() : AdmobFullScreenAdAdapter<AdmobRewardedAdAdapter>(AdvertFormat.Rewarded)
{
    protected override string AdType() => "REWARDED_VIDEO";

    protected override void ShowInternal() => ad!.Show(reward =>
    {
        TellReward(adUnitId);
        Tell($"Recorded rewarded received, reward = {reward}");
    });
}
