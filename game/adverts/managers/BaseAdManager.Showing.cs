using System.Collections;
using Velvet.Measuring;
using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>Whoever asks for an advert hears of its end, also when there was none.</summary>
public abstract partial class BaseAdManager<T>
{
    /// <summary>An advert that loads from now on stays unseen until the next wish.</summary>
    protected bool hideOnLoaded { get; private set; }

    /// <summary>It is shown as soon as it has loaded.</summary>
    protected bool showOnLoaded { get; private set; }

    public void SetHideOnLoaded(bool hideOnLoaded) => this.hideOnLoaded = hideOnLoaded;
    public void SetShowOnLoaded(bool showOnLoaded) => this.showOnLoaded = showOnLoaded;

    public virtual bool IsShowing() => Find(static adapter => adapter.IsShowing()) is not null;

    public virtual void Show()
    {
        hideOnLoaded = false;
        Tell("Request to Show Ad");
        if (!initialized) Tell("Ad has not been initialized");
        else if (IsShowing()) Tell("Ad is already showing");
        else
        {
            HasBegun = false;
            YqTracker.CrashlyticsLog($"{GetType().Name} show ad");
            if (Find(IsReady) is { } adapter)
            {
                Show(adapter);
                return;
            }
            Tell("requestShowAd error, try to load ad");
            LoadAd();
        }
        onAdClose?.Invoke(null);
    }

    public virtual void Hide()
    {
        hideOnLoaded = true;
        Tell("hide ad");
        EndShows(static adapter => adapter.Hide());
    }

    public virtual void Destroy()
    {
        hideOnLoaded = true;
        Tell("destroy ad");
        EndShows(static adapter => adapter.Destroy());
    }

    /// <summary>An advert that was asked for and has not begun by now has failed, and comes no more.</summary>
    public void GiveUp()
    {
        if (HasBegun || !IsShowing()) return;
        Destroy();
        LoadAd();
        onAdClose?.Invoke(null);
        onAdFailToDisplay?.Invoke(null);
    }

    /// <summary>For <see cref="Component.StartRoutine"/>: what loads meanwhile stays unseen, too.</summary>
    public IEnumerator IEHide(float delay)
    {
        hideOnLoaded = true;
        yield return Wait.RealSeconds(delay);
        Tell("hide ad after delay");
        Hide();
    }

    /// <summary>Hides a new advert or shows it, whichever was asked for last.</summary>
    protected virtual void OnAdLoaded(object result)
    {
        if (hideOnLoaded) Guarded.Call(Hide);
        else if (showOnLoaded) Guarded.Call(Show);
        onAdLoaded?.Invoke(result);
    }

    /// <summary>Comes just before an adapter shows its advert.</summary>
    protected virtual void ShowInternal(AdAdapterInterface adapter) { }

    private void EndShows(Action<AdAdapterInterface> end)
    {
        foreach (var item in networkItems)
            if (GetAdAdapter(item.adNetwork) is { } adapter && adapter.IsShowing()) end(adapter);
    }

    private void Show(AdAdapterInterface adapter)
    {
        adapter.SetExtraParameters(extraParameters);
        Wire(adapter);
        adapter.SetOnAdShowed(id =>
        {
            HasBegun = true;
            onAdShowed?.Invoke(id);
        });
        adapter.SetOnAdClose(id =>
        {
            Logger.Info($"{adapter.GetType().Name} ad closed, reload ad");
            LoadAd();
            onAdClose?.Invoke(id);
        });
        ShowInternal(adapter);
        adapter.Show();
    }
}
