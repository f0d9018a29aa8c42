/*
 * Serves the game's own advert through the same steps as a network's. Load waits half a second,
 * then passes the advert from MockUpNativeAdSettings to Resolve. ShowInternal needs a card from
 * SetNativeAdUI, fills it and logs two events; without a card or an advert it hides instead.
 */
using System.Collections;
using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>Praises something of the game's own where no network serves adverts.</summary>
public sealed class MockUpNativeAdAdapter : BaseAdAdapter<MockUpNativeAd, MockUpNativeAdAdapter>, NativeAdInterface
{
    private const float LoadTime = 0.5f;

    private NativeAdUI? nativeAdUI;

    public void SetNativeAdUI(NativeAdUI nativeAdUI) => this.nativeAdUI = nativeAdUI;

    protected override void InitInternal() { }

    protected override void LoadAdInternal(string adId) => Runner.StartRoutine(Load(adId));

    protected override void ShowInternal()
    {
        if (ad is null || nativeAdUI == null)
        {
            Hide();
            return;
        }
        nativeAdUI.Fill(ad.Content);
        YqTracker.LogEvent("in_house_ad", Tracker.Parameters(("showed", nativeAdUI.Owner.Name)));
        YqTracker.LogEvent("in_house_ad_showed");
    }

    protected override void HideInternal() => Tell("Hide Mock ad");

    protected override void DestroyInternal()
    {
        Tell("Destroy Mock ad");
        // Only the reference goes; the advert belongs to the settings and can serve the next load
        // again.
        ad = null;
    }

    private IEnumerator Load(string adId)
    {
        yield return Wait.Seconds(LoadTime);
        // Missing settings or an advert without a picture answer null, which counts as no advert
        // found.
        Resolve(adId, MockUpNativeAdSettings.Instance?.mockUpNativeAd is { HasPicture: true } own ? own : null);
    }
}
