using Velvet.Measuring;
using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>What the network with an object for each advert tells of them.</summary>
public abstract class BaseAdmobAdAdapter<T, U> : BaseAdAdapter<T, U> where T : class where U : BaseAdmobAdAdapter<T, U>, new()
{
    /// <summary>The latest advert that was told to be seen.</summary>
    private T? seen;

    /// <summary>The advert that the network tells of.</summary>
    protected virtual T? Shown => ad;

    /// <summary>What reports of earnings call the format.</summary>
    protected abstract string AdType();

    /// <summary>Each advert is heard by itself.</summary>
    protected override void InitInternal() { }
    protected override void HideInternal() { }
    protected override void DestroyInternal() { }

    protected void HandleAdDidDismissFullScreenContent()
    {
        Tell("Closed Admob ad");
        TellClosed();
    }

    protected void HandleAdFailedToPresentFullScreenContent(string error) => TellNotShown($"Failed to present the Admob ad (reason: {error})");

    protected void HandleAdDidPresentFullScreenContent()
    {
        Tell("Displayed Admob ad");
        isShowingAd = true;
        TellSeen();
    }

    protected void HandleAdDidRecordImpression()
    {
        Tell("Recorded Admob ad impression");
        TellSeen();
    }

    protected void HandleAdClicked()
    {
        Tell("Admob ad clicked");
        TellClicked();
    }

    protected void HandlePaidEvent(AdvertRevenue value)
    {
        MMPTracker.LogAdmobRevenue(value, adUnitId ?? "", AdType());
        Tell($"ad revenue paid, id = {adUnitId} with response {value}");
    }

    protected void TellLoadFailed(string adId, string? error) => Logger.Info($"{GetType().Name} failed to load ad id {adId}. (reason: {error})");
    protected void TellLoaded(string response) => Tell($"ad loaded with response : {response}");

    /// <summary>Tells once for each advert that it is seen: both its opening and its impression say so.</summary>
    protected void TellSeen()
    {
        if (seen == Shown) return;
        seen = Shown;
        TellShowed();
    }
}
