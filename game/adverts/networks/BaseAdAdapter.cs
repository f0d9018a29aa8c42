using System.Collections;
using Velvet.Measuring;
using Yq.Tracker;
using Remote = Velvet.Adverts.AdvertisementRemoteConfigHandler;

namespace Velvet.Adverts;

/// <summary>
/// One format at one network: loads an advert by asking one unit id after the other, again after a while when none had any,
/// and tells its manager what becomes of it.
/// </summary>
public abstract class BaseAdAdapter(AdFormat format)
{
    private BaseAdManager manager = null!;
    private string[] unitIds = [];

    /// <summary>The unit ids that this pass still has to ask.</summary>
    private readonly Queue<string> left = [];

    /// <summary>The unit id whose answer is awaited; answers to an earlier one come too late.</summary>
    private string? asked;
    private int passes;
    private bool hasOpened;

    /// <summary>An advert lies ready.</summary>
    public abstract bool Available { get; }
    public bool IsLoading { get; private set; }
    public bool IsShowing { get; private set; }

    /// <summary>Whose adverts it brings.</summary>
    public AdNetwork Network { get; private set; }

    /// <summary>The unit id that had an advert.</summary>
    protected string adUnitId { get; set; } = "";
    protected AdFormat Format => format;

    /// <summary>What the log calls that which is laid over the game.</summary>
    protected string View => format == AdFormat.BANNER ? "banner" : "MRec";

    /// <summary>Where it is laid over the game.</summary>
    public AdvertPlace Place { get; set; } = new(AdvertAnchor.Bottom);

    public void Init(BaseAdManager adManager, AdNetworkItem adConfig)
    {
        (manager, Network) = (adManager, adConfig.adNetwork);
        unitIds = Array.FindAll(adConfig.adUnitIds, static id => !string.IsNullOrWhiteSpace(id));
    }

    public void LoadAd()
    {
        Tell("Load ad ==> call load ad");
        if (IsLoading || Available)
        {
            Tell($"Load ad ==> ad {(IsLoading ? "loading" : "available")}!!! => do no thing!");
            return;
        }
        Tell("Load ad ==> start load ad");
        IsLoading = true;
        passes = 0;
        Pass();
    }

    public void Show()
    {
        Tell($"===> AD SHOW id={adUnitId}");
        YqTracker.CrashlyticsLog($"{this} show ad id {adUnitId}");
        IsShowing = true;
        hasOpened = false;
        try
        {
            ShowInternal();
        }
        catch (Exception error)
        {
            FailedToDisplay($"cannot show its advert: {error.Message}");
        }
    }

    /// <summary>Calls back what has not begun.</summary>
    public void GiveUp()
    {
        if (!IsShowing || hasOpened) return;
        DestroyInternal();
        FailedToDisplay("has not begun to show its advert");
    }

    public void Hide()
    {
        Tell("hide ad");
        if (!IsShowing) return;
        IsShowing = false;
        HideInternal();
    }

    public void Destroy()
    {
        Tell("destroy ad");
        if (!IsShowing) return;
        IsShowing = false;
        DestroyInternal();
    }

    public override string ToString() => $"{GetType().Name} {format}";

    /// <summary>Asks the network, which answers through <see cref="Answer(string, bool)"/>.</summary>
    protected abstract void LoadAdInternal(string adId);
    protected abstract void ShowInternal();
    protected virtual void HideInternal() { }
    protected virtual void DestroyInternal() { }

    /// <summary>The network has an advert, or has none. Only the first answer counts.</summary>
    protected void Answer(string adId, bool isLoaded)
    {
        if (asked != adId) return;
        asked = null;
        if (!isLoaded)
        {
            AskNext();
            return;
        }
        Tell("Load ad ==> ad loaded");
        (adUnitId, IsLoading) = (adId, false);
        manager.OnAdLoaded(this);
    }

    protected void Answer(string adId, bool isLoaded, string message)
    {
        Tell(message);
        Answer(adId, isLoaded);
    }

    protected void Tell(string message) => Logger.Info($"{this} {message}");

    /// <summary>What is laid over the game tells where, unless it lies at an edge.</summary>
    protected void TellPlace(string doing)
    {
        if (Place.Point is { } point) Tell($"{doing} {(format == AdFormat.BANNER ? "Banner" : "MRec")} pos x={(int)point.X} y={(int)point.Y} ");
    }

    protected void Opened(string message)
    {
        Tell(message);
        IsShowing = hasOpened = true;
        manager.OnAdShowed();
    }

    protected void Clicked(string message)
    {
        Tell(message);
        manager.OnAdClicked();
    }

    protected void Rewarded(string message)
    {
        manager.OnRewardToUser();
        Tell(message);
    }

    /// <summary>Each network's revenue is reported in its own way.</summary>
    protected void Paid(AdvertRevenue revenue, Action<AdvertRevenue, string, string> report)
    {
        report(revenue, adUnitId, Format.InReports());
        Tell($"ad revenue paid, id = {adUnitId} with response {revenue}");
    }

    /// <summary>Only what was seen counts as shown.</summary>
    protected void Closed(string message)
    {
        Tell(message);
        IsShowing = false;
        manager.OnAdClose(this, hasOpened);
    }

    protected void FailedToDisplay(string message)
    {
        Logger.Warning($"{this} {message}");
        IsShowing = false;
        manager.OnAdClose(this, isShown: false);
        manager.OnAdFailToDisplay();
    }

    private void Pass()
    {
        passes++;
        left.Clear();
        foreach (var id in unitIds) left.Enqueue(id.Trim());
        AskNext();
    }

    private void AskNext()
    {
        if (!left.TryDequeue(out var adId))
        {
            EndPass();
            return;
        }
        asked = adId;
        Logger.Note($"{this} load ad id {adId}");
        try
        {
            LoadAdInternal(adId);
        }
        catch (Exception error)
        {
            Logger.Error($"Error requesting ad: {error.Message}");
            Answer(adId, isLoaded: false);
        }
    }

    private void EndPass()
    {
        if (passes < Remote.retryMax)
        {
            manager.Runner.StartRoutine(PassLater());
            return;
        }
        IsLoading = false;
        Tell("reach max retry count!!! => stop request");
        Tell("Load ad ==> ad failed to load");
        manager.OnAdFailToLoad(this);
    }

    private IEnumerator PassLater()
    {
        Tell($"No ad available!!! => retry request after {Remote.retryDelay}s");
        yield return Wait.RealSeconds(Remote.retryDelay);
        Tell("=> retry request");
        Pass();
    }
}
