/*
 * Routes the network's events to one handler per kind, which logs and then tells the base adapter.
 * Loads end in Resolve, with true for success and null for failure; displays, clicks and closings
 * end in the callbacks of the format's manager. Kinds without a handler go to HearMore, where a
 * derived format picks what concerns it.
 */
using Velvet.Measuring;
using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>
/// A format of the network that keeps its adverts itself, by ad unit id, and tells of all of them through one event.
/// What the adapter holds for an advert only says that there is one.
/// </summary>
public abstract class BaseMaxAdAdapter<U>(AdvertFormat format) : BaseAdAdapter<object, U> where U : BaseMaxAdAdapter<U>, new()
{
    protected AdvertFormat Format => format;

    /// <summary>
    /// Init calls this only the first time, so a repeated Init does not subscribe again and double
    /// each callback.
    /// </summary>
    protected override void InitInternal() => Platform.Mediation.Happened += Hear;
    /// <summary>
    /// TellClosed goes through Hide, so this is also reached when an advert closes by itself;
    /// full-screen formats have nothing to take away then.
    /// </summary>
    protected override void HideInternal() { }
    protected override void DestroyInternal() { }

    protected virtual void OnAdLoadedEvent(string adId, AdvertEvent adInfo)
    {
        Tell($"ad loaded, id = {adId} with response {adInfo}");
        // The boxed true only makes ad non-null; no advert object is held.
        Resolve(adId, true);
    }

    /// <summary>What only some formats tell of.</summary>
    protected virtual void HearMore(AdvertEvent told) { }

    private void Hear(AdvertEvent told)
    {
        // The event is shared by all formats, so those of others are dropped before any state
        // changes.
        if (told.Format != format) return;
        switch (told.Kind)
        {
            case AdvertEventKind.Loaded: OnAdLoadedEvent(told.UnitId, told); break;
            case AdvertEventKind.LoadFailed: OnAdLoadFailedEvent(told.UnitId, told.Error); break;
            case AdvertEventKind.Displayed: OnAdDisplayedEvent(told.UnitId, told); break;
            case AdvertEventKind.Clicked: OnAdClickedEvent(told.UnitId, told); break;
            case AdvertEventKind.Hidden: OnAdHiddenEvent(told.UnitId, told); break;
            case AdvertEventKind.DisplayFailed: OnAdFailedToDisplayEvent(told.UnitId, told.Error); break;
            case AdvertEventKind.Revenue: OnAdRevenuePaidEvent(told.UnitId, told); break;
            // Expanded, Collapsed and Reward, for example, end up here.
            default: HearMore(told); break;
        }
    }

    private void OnAdLoadFailedEvent(string adId, string error)
    {
        Logger.Info($"{GetType().Name} ad failed to load, id = {adId} with response {error}");
        Resolve(adId, null);
    }

    private void OnAdDisplayedEvent(string adId, AdvertEvent adInfo)
    {
        Tell($"ad displayed, id = {adId} with response {adInfo}");
        // Show has set this already in the usual case; set again, it lets EndShow do its work even
        // if the flag was cleared before the display was told.
        isShowingAd = true;
        TellShowed();
    }

    private void OnAdClickedEvent(string adId, AdvertEvent adInfo)
    {
        Tell($"Recorded ad clicked, id = {adId} with response {adInfo}");
        TellClicked();
    }

    private void OnAdHiddenEvent(string adId, AdvertEvent adInfo)
    {
        Tell($"ad close, id = {adId} with response {adInfo}");
        TellClosed();
    }

    /// <summary>
    /// Listeners get two callbacks, first the closing and then the failure to display.
    /// </summary>
    private void OnAdFailedToDisplayEvent(string adId, string error) => TellNotShown($"failed to present the ad id = {adId} (reason: {error})");

    private void OnAdRevenuePaidEvent(string adId, AdvertEvent adInfo)
    {
        Tell($"ad revenue paid, id = {adId} with response {adInfo}");
        // Earnings are booked under the id the adapter holds, not the one in the event, and under
        // an empty text when it holds none.
        MMPTracker.LogMaxRevenue(adInfo, adUnitId ?? "");
    }
}
