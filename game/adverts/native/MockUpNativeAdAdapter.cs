using System.Collections;
using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>Praises something of the game's own where no network serves adverts.</summary>
public sealed class MockUpNativeAdAdapter(Component runner) : NativeAdAdapter<MockUpNativeAd>
{
    private const float LoadTime = 0.5f;

    protected override void LoadAdInternal(string adId) => runner.StartRoutine(Load(adId));

    protected override void Show(MockUpNativeAd ad, NativeAdUI card)
    {
        card.Fill(ad.Content);
        YqTracker.LogEvent("in_house_ad", Tracker.Parameters(("showed", card.Owner.Name)));
        YqTracker.LogEvent("in_house_ad_showed");
    }

    protected override void HideInternal() => Tell("Hide Mock ad");

    protected override void DestroyInternal()
    {
        Tell("Destroy Mock ad");
        Ad = null;
    }

    private IEnumerator Load(string adId)
    {
        yield return Wait.Seconds(LoadTime);
        Ad = MockUpNativeAdSettings.Instance?.mockUpNativeAd is { HasPicture: true } own ? own : null;
        Answer(adId, Ad is not null);
    }
}
