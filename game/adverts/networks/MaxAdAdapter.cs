/*
 * Translates the events of Platform.Mediation into calls on the base adapter, and sends load,
 * show, hide and destroy requests the other way, by ad unit id. The abstract class does the
 * listening; the two sealed classes differ in what they ask for, since a full-screen advert is
 * loaded, shown and cancelled, while a view is created, moved, shown, hidden and destroyed. A load
 * request returns nothing: its outcome is heard as a Loaded or LoadFailed event.
 */
using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>A format of the network that names its adverts by unit id and tells of all of them through one event.</summary>
public abstract class MaxAdAdapter : BaseAdAdapter
{
    /// <summary>
    /// Listening starts with construction, before anything has been loaded.
    /// </summary>
    protected MaxAdAdapter(AdFormat format) : base(format) => Platform.Mediation.Happened += Hear;

    private void Hear(AdvertEvent told)
    {
        // Events of all formats come through here, so an interstitial's event must be dropped by
        // the banner adapter.
        if (told.Format != Format.AtNetwork()) return;
        var about = $"id = {told.UnitId} with response {told}";
        switch (told.Kind)
        {
            case AdvertEventKind.Loaded: Answer(told.UnitId, isLoaded: true, $"ad loaded, {about}"); break;
            case AdvertEventKind.LoadFailed: Answer(told.UnitId, isLoaded: false, $"ad failed to load, {about}"); break;
            case AdvertEventKind.Displayed: Opened($"ad displayed, {about}"); break;
            // An expanded banner counts as opened, while a collapsed one is only logged and
            // changes no state.
            case AdvertEventKind.Expanded: Opened("MAX banner ad Expanded"); break;
            case AdvertEventKind.Collapsed: Tell("MAX banner ad Collapsed"); break;
            case AdvertEventKind.DisplayFailed: FailedToDisplay($"failed to present the ad id = {told.UnitId} (reason: {told.Error})"); break;
            case AdvertEventKind.Clicked: Clicked($"Recorded ad clicked, {about}"); break;
            case AdvertEventKind.Hidden: Closed($"ad close, {about}"); break;
            case AdvertEventKind.Reward: Rewarded($"Recorded rewarded received, placement = {told.UnitId} with response {told.Reward}"); break;
            case AdvertEventKind.Revenue: Paid(told.Revenue, MMPTracker.LogMaxRevenue); break;
        }
    }
}

public sealed class MaxFullScreenAdAdapter(AdFormat format) : MaxAdAdapter(format)
{
    /// <summary>
    /// The length is tested first, so the network is never asked about an empty id.
    /// </summary>
    public override bool Available => adUnitId.Length > 0 && Platform.Mediation.IsReady(Format.AtNetwork(), adUnitId);

    protected override void LoadAdInternal(string adId) => Platform.Mediation.Load(Format.AtNetwork(), adId);
    protected override void ShowInternal() => Platform.Mediation.Show(Format.AtNetwork(), adUnitId);
    protected override void DestroyInternal() => Platform.Mediation.Cancel(Format.AtNetwork(), adUnitId);
}

/// <summary>Banners and rectangles.</summary>
public sealed class MaxBannerAdAdapter(AdFormat format) : MaxAdAdapter(format)
{
    public override bool Available => adUnitId.Length > 0 && Platform.Mediation.IsStarted;

    protected override void LoadAdInternal(string adId)
    {
        TellPlace("Create");
        Platform.Mediation.CreateView(Format.AtNetwork(), adId, Place);
    }

    protected override void ShowInternal()
    {
        TellPlace("Show");
        // Moved before it is shown, so that it appears at the present Place even if that has
        // changed since the view was created.
        Platform.Mediation.MoveView(adUnitId, Place);
        Platform.Mediation.ShowView(adUnitId);
    }

    protected override void HideInternal()
    {
        Tell($"Hide MAX {View} ad");
        Platform.Mediation.HideView(adUnitId);
    }

    protected override void DestroyInternal()
    {
        Tell($"Destroy MAX {View} ad");
        Platform.Mediation.DestroyView(adUnitId);
        // Cleared last, because DestroyView still needs the id; from here on Available is false
        // until another id is set.
        adUnitId = "";
    }
}
