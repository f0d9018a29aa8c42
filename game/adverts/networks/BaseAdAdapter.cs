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

    /// <summary>The unit id that had an advert.</summary>
    protected string adUnitId { get; private set; } = "";
    protected AdFormat Format => format;

    /// <summary>Where it is laid over the game.</summary>
    public AdvertPlace Place { get; set; } = new(AdvertAnchor.Bottom);

    public void Init(BaseAdManager adManager, AdNetworkItem adConfig)
    {
        manager = adManager;
        unitIds = Array.FindAll(adConfig.adUnitIds, static id => !string.IsNullOrWhiteSpace(id));
    }

    public void LoadAd()
    {
        if (IsLoading || Available) return;
        IsLoading = true;
        passes = 0;
        Pass();
    }

    public void Show()
    {
        IsShowing = true;
        hasOpened = false;
        try
        {
            ShowInternal();
        }
        catch (Exception error)
        {
            Logger.Error($"{this} cannot show its advert: {error.Message}");
            FailedToDisplay();
        }
    }

    /// <summary>Calls back what has not begun.</summary>
    public void GiveUp()
    {
        if (!IsShowing || hasOpened) return;
        Logger.Warning($"{this} has not begun to show its advert");
        DestroyInternal();
        FailedToDisplay();
    }

    public void Hide()
    {
        if (!IsShowing) return;
        IsShowing = false;
        HideInternal();
    }

    public void Destroy()
    {
        if (!IsShowing) return;
        IsShowing = false;
        DestroyInternal();
    }

    public override string ToString() => $"{GetType().Name} {format}";

    /// <summary>Asks the network, which answers through <see cref="Answer"/>.</summary>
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
            Logger.Info($"{this}: {adId} has no advert");
            AskNext();
            return;
        }
        Logger.Info($"{this}: {adId} has an advert");
        (adUnitId, IsLoading) = (adId, false);
        manager.OnAdLoaded(this);
    }

    protected void Opened()
    {
        IsShowing = hasOpened = true;
        manager.OnAdShowed();
    }

    protected void Clicked() => manager.OnAdClicked();
    protected void Rewarded() => manager.OnRewardToUser();

    /// <summary>Only what was seen counts as shown.</summary>
    protected void Closed()
    {
        IsShowing = false;
        manager.OnAdClose(hasOpened);
    }

    protected void FailedToDisplay()
    {
        IsShowing = false;
        manager.OnAdClose(isShown: false);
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
        YqTracker.CrashlyticsLog($"{this} load ad id {adId}");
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
        manager.OnAdFailToLoad(this);
    }

    private IEnumerator PassLater()
    {
        yield return Wait.RealSeconds(Remote.retryDelay);
        Pass();
    }
}
