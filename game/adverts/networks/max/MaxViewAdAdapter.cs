/*
 * Has the network create, move, show, hide and destroy a view that is known by its ad unit id.
 * Creation gives back no object: a Loaded event fills ad, which then serves as the sign that the
 * view exists.
 */
namespace Velvet.Adverts;

/// <summary>What this network lays over the game, with the ad unit id as its name.</summary>
/// <param name="name">What the log calls it.</param>
public abstract class MaxViewAdAdapter<U>(AdvertFormat format, string name) : BaseMaxAdAdapter<U>(format) where U : MaxViewAdAdapter<U>, new()
{
    protected override bool IsReady() => !string.IsNullOrEmpty(adUnitId) && Platform.Mediation.IsStarted && ad is not null;

    protected override void LoadAdInternal(string adId)
    {
        // A missing place stops the load before the network is asked for a view.
        var place = BannerPlace.Find(extraParameters) ?? throw new InvalidOperationException("Nobody has said where it lies");
        TellPoint("Create", name, place);
        Platform.Mediation.CreateView(Format, adId, place);
    }

    protected override void ShowInternal()
    {
        if (BannerPlace.Find(extraParameters) is { } place)
        {
            TellPoint("Show", name, place);
            // Comes before ShowView, so the view does not appear first at its old place.
            Platform.Mediation.MoveView(adUnitId!, place);
        }
        Platform.Mediation.ShowView(adUnitId!);
    }

    protected override void HideInternal()
    {
        Tell($"Hide MAX {name} ad");
        Platform.Mediation.HideView(adUnitId!);
    }

    protected override void DestroyInternal()
    {
        Tell($"Destroy MAX {name} ad");
        Platform.Mediation.DestroyView(adUnitId!);
        // The network's view is gone, so the sign for it must go too, or IsReady would still offer
        // it.
        ad = null;
    }

    protected override void HearMore(AdvertEvent told)
    {
        Tell($"MAX banner ad {told.Kind}");
        // An expanded banner is on screen, and only with this flag set will Hide or Destroy reach
        // the network. Collapsing leaves the flag alone.
        if (told.Kind == AdvertEventKind.Expanded) isShowingAd = true;
    }
}
