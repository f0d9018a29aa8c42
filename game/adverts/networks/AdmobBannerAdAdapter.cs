/*
 * Loads, places and shows AdMob banner views. LoadAdInternal makes a hidden view and wires its
 * events before loading; only once loaded does the view become ad, which makes Available true.
 * ShowInternal then moves and shows it, and DestroyInternal lets it go.
 */
using Yq.Tracker;
using Remote = Velvet.Adverts.AdvertisementRemoteConfigHandler;

namespace Velvet.Adverts;

/// <summary>Banners and rectangles of the network with an object for each.</summary>
public sealed class AdmobBannerAdAdapter(AdFormat format) : BaseAdAdapter(format)
{
    private IAdvertView? ad;

    public override bool Available => ad is not null;

    /// <summary>It waits unseen until it is shown.</summary>
    protected override void LoadAdInternal(string adId)
    {
        if (Format == AdFormat.BANNER) TellPlace("Create");
        var view = Platform.Adverts.NewView(Format.AtNetwork(), adId, Place);
        view.Hide();
        view.Loaded += () =>
        {
            ad = view;
            Answer(adId, isLoaded: true, $"ad loaded with response : {view.Response}");
        };
        view.LoadFailed += fault =>
        {
            // A view whose first load fails is not held in ad, so DestroyInternal would not reach
            // it.
            view.Destroy();
            Answer(adId, isLoaded: false, $"failed to load ad id {adId}. (reason: {fault})");
        };
        view.Opened += () => Tell("Displayed Admob ad");
        // The impression counts as opening here; the view's own Opened is only noted.
        view.Impression += () => Opened("Recorded Admob ad impression");
        view.Clicked += () => Clicked("Admob ad clicked");
        view.Paid += revenue => Paid(revenue, MMPTracker.LogAdmobRevenue);
        view.Load(Remote.collapsibleBannerAd ? new Dictionary<string, string> { ["collapsible"] = IsAbove ? "top" : "bottom" } : []);
    }

    /// <summary>
    /// A place given as a point, or in the centre, counts as above and yields "top"; the anchor
    /// Bottom yields "bottom".
    /// </summary>
    private bool IsAbove =>
        Place is { Point: not null } or { Anchor: AdvertAnchor.Top or AdvertAnchor.TopLeft or AdvertAnchor.TopRight or AdvertAnchor.Center };

    protected override void ShowInternal()
    {
        TellPlace("Show");
        // Place is read again here, so a change since the load takes effect.
        ad!.MoveTo(Place);
        ad.Show();
    }

    protected override void HideInternal()
    {
        Tell($"Hide Admob {View} view.");
        ad?.Hide();
    }

    protected override void DestroyInternal()
    {
        Tell($"Destroying Admob {View} view.");
        ad?.Destroy();
        ad = null;
    }
}
