using System.Collections;
using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>Praises something of the game's own where no network serves adverts.</summary>
public sealed class MockUpNativeAdAdapter(Component runner) : BaseAdAdapter(AdFormat.NATIVEAD), NativeAdInterface
{
    private const float LoadTime = 0.5f;

    private MockUpNativeAd? ad;
    private NativeAdUI? nativeAdUI;

    public override bool Available => ad is not null;

    public void SetNativeAdUI(NativeAdUI nativeAdUI) => this.nativeAdUI = nativeAdUI;

    protected override void LoadAdInternal(string adId) => runner.StartRoutine(Load(adId));

    protected override void ShowInternal()
    {
        if (nativeAdUI == null || ad is null)
        {
            Hide();
            return;
        }
        nativeAdUI!.Fill(ad.Content);
        YqTracker.LogEvent("in_house_ad", Tracker.Parameters(("showed", nativeAdUI.Owner.Name)));
        YqTracker.LogEvent("in_house_ad_showed");
    }

    protected override void DestroyInternal() => ad = null;

    private IEnumerator Load(string adId)
    {
        yield return Wait.Seconds(LoadTime);
        ad = MockUpNativeAdSettings.Instance?.mockUpNativeAd is { HasPicture: true } own ? own : null;
        Answer(adId, ad is not null);
    }
}
