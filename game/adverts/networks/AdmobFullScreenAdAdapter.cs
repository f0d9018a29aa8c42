/*
 * Loads and shows full-screen AdMob adverts, one held at a time, for the format given at
 * construction. The load callback stores the advert and wires its events in Take, then reports
 * through Answer. ShowInternal uses ad without a null test, so an advert has to be loaded before
 * it runs.
 */
using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>Full-screen adverts of the network with an object for each.</summary>
public sealed class AdmobFullScreenAdAdapter(AdFormat format) : BaseAdAdapter(format)
{
    /// <summary>Adverts for coming back go stale.</summary>
    private static readonly TimeSpan FreshTime = TimeSpan.FromHours(4);

    private IAdvert? ad;
    private DateTime loadTime;

    /// <summary>
    /// Only OPENAD has an age limit: loaded at 08:00, it can be shown until just before 12:00.
    /// Other formats depend on CanShow alone.
    /// </summary>
    public override bool Available => ad is { CanShow: true } && (Format != AdFormat.OPENAD || WallClock.UtcNow - loadTime < FreshTime);

    protected override void LoadAdInternal(string adId) => Platform.Adverts.Load(Format.AtNetwork(), adId, (advert, fault) =>
    {
        // Comes before Answer, so that whoever hears of the load finds ad already set.
        if (advert is not null) Take(advert);
        Answer(
            adId,
            advert is not null,
            advert is null ? $"failed to load ad id {adId}. (reason: {fault})" : $"ad loaded with response : {advert.Response}");
    });

    protected override void ShowInternal()
    {
        // Only the rewarded formats pass a handler for the reward.
        if (Format is AdFormat.REWARDED or AdFormat.REWARDED_INTERSTITIAL) ad!.Show(reward => Rewarded($"Recorded rewarded received, reward = {reward}"));
        else ad!.Show();
    }

    protected override void DestroyInternal()
    {
        ad?.Destroy();
        ad = null;
    }

    private void Take(IAdvert advert)
    {
        ad = advert;
        loadTime = WallClock.UtcNow;
        advert.Opened += () => Opened("Displayed Admob ad");
        advert.Closed += () => Closed("Closed Admob ad");
        advert.FailedToOpen += fault => FailedToDisplay($"Failed to present the Admob ad (reason: {fault})");
        advert.Impression += () => Tell("Recorded Admob ad impression");
        advert.Clicked += () => Clicked("Admob ad clicked");
        advert.Paid += revenue => Paid(revenue, MMPTracker.LogAdmobRevenue);
    }
}
