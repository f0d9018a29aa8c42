/*
 * Serves rewarded adverts through the inherited full-screen handling, and adds what happens when
 * the reward is earned.
 */
namespace Velvet.Adverts;

public sealed class AdmobRewardedAdAdapter() : AdmobFullScreenAdAdapter<AdmobRewardedAdAdapter>(AdvertFormat.Rewarded)
{
    protected override string AdType() => "REWARDED_VIDEO";

    /// <summary>
    /// Being non-null, this makes ShowInternal pass a reward callback, which counts only while its
    /// advert is the one shown last.
    /// </summary>
    protected override Action<AdvertReward> Rewarded => reward =>
    {
        TellReward(adUnitId);
        Tell($"Recorded rewarded received, reward = {reward}");
    };
}
