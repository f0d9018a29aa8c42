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
        var view = Platform.Adverts.NewView(Format.AtNetwork(), adId, Place);
        view.Hide();
        view.Loaded += () =>
        {
            ad = view;
            Answer(adId, isLoaded: true);
        };
        view.LoadFailed += _ =>
        {
            view.Destroy();
            Answer(adId, isLoaded: false);
        };
        view.Impression += Opened;
        view.Clicked += Clicked;
        view.Paid += revenue => MMPTracker.LogAdmobRevenue(revenue, adUnitId, Format.InReports());
        view.Load(Remote.collapsibleBannerAd ? new Dictionary<string, string> { ["collapsible"] = IsAbove ? "top" : "bottom" } : []);
    }

    private bool IsAbove =>
        Place is { Point: not null } or { Anchor: AdvertAnchor.Top or AdvertAnchor.TopLeft or AdvertAnchor.TopRight or AdvertAnchor.Center };

    protected override void ShowInternal()
    {
        ad!.MoveTo(Place);
        ad.Show();
    }

    protected override void HideInternal() => ad?.Hide();

    protected override void DestroyInternal()
    {
        ad?.Destroy();
        ad = null;
    }
}
