/*
 * Creates a view for an ad unit id, keeps it hidden while it loads, and hands it to Resolve once
 * it has loaded. Showing and hiding then work on that same object in ad, so it can come and go
 * without another load until it is destroyed.
 */
using Remote = Velvet.Adverts.AdvertisementRemoteConfigHandler;

namespace Velvet.Adverts;

/// <summary>What this network lays over the game. It stays loaded while it is hidden, and follows the place that is asked for last.</summary>
/// <param name="name">What the log calls it.</param>
public abstract class AdmobViewAdAdapter<U>(AdvertFormat format, string name) : BaseAdmobAdAdapter<IAdvertView, U> where U : AdmobViewAdAdapter<U>, new()
{
    protected abstract Vector2 Size { get; }

    protected override string AdType() => "BANNER";

    /// <summary>It waits unseen until it is shown.</summary>
    protected override void LoadAdInternal(string adId)
    {
        // Without a place the load fails here, before any view exists that would need destroying.
        var place = BannerPlace.Find(extraParameters) ?? throw new InvalidOperationException("Nobody has said where it lies");
        TellPoint("Create", name, place);
        var view = Platform.Adverts.NewView(format, adId, Size, place);
        view.Hide();
        // Only logged; listeners learn that the view is seen from its impression, once per view.
        view.Opened += () => Tell("Displayed Admob ad");
        view.Impression += HandleAdDidRecordImpression;
        view.Clicked += HandleAdClicked;
        view.Paid += HandlePaidEvent;
        view.LoadFailed += error =>
        {
            TellLoadFailed(adId, error);
            // A failed view never gets into ad, so DestroyInternal could not reach it later.
            view.Destroy();
            Resolve(adId, null);
        };
        view.Loaded += () =>
        {
            TellLoaded(view.Response);
            Resolve(adId, view);
        };
        // Comes after all handlers are attached, so that no answer is missed. With collapsible
        // banners switched off the network gets an empty set of parameters.
        view.Load(Remote.collapsibleBannerAd ? new() { ["collapsible"] = BannerPlace.GetCollapsibleValue(extraParameters) } : new Dictionary<string, string>());
    }

    protected override void ShowInternal()
    {
        // When no place is found the view is shown where it already lies.
        if (BannerPlace.Find(extraParameters) is { } place)
        {
            TellPoint("Show", name, place);
            ad!.MoveTo(place);
        }
        ad!.Show();
    }

    protected override void HideInternal()
    {
        Tell($"Hide Admob {name} view.");
        ad?.Hide();
    }

    protected override void DestroyInternal()
    {
        Tell($"Destroying Admob {name} view.");
        ad?.Destroy();
        // With ad null, IsReady turns false and a further Hide or Destroy ends in EndShow.
        ad = null;
    }
}
