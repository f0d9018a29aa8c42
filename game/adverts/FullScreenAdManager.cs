using Velvet.Measuring;
using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>Shows the advert of the best network that has one. All networks load side by side, and again after each advert.</summary>
public sealed class FullScreenAdManager(AdFormat format, Component runner) : BaseAdManager(format, runner)
{
    private Action<bool>? closed;
    private Action? rewarded;

    /// <summary>The names of the events that are measured.</summary>
    public AdEventNames Events { get; init; } = new();

    /// <summary>An advert shows, or somebody still waits for one.</summary>
    public bool IsBusy => closed is not null || IsShowing;

    /// <summary>Says once, when it is over, whether an advert was seen. A reward comes before or after that.</summary>
    public void Show(Action<bool> onAdClose, Action? rewardToUser = null)
    {
        if (IsShowing) Tell("Ad is already showing");
        else if (FindReady() is { } adapter)
        {
            (closed, rewarded) = (onAdClose, rewardToUser);
            adapter.Show();
            return;
        }
        else LoadAd();
        onAdClose(false);
    }

    /// <summary>An advert that has been asked for and has not begun by now has failed, and comes no more.</summary>
    public void GiveUp()
    {
        foreach (var adapter in Adapters) adapter.GiveUp();
    }

    /// <summary>An advert lies ready. If not, a new load begins, so that whoever asks later may have more luck.</summary>
    public bool FindAdvert()
    {
        if (!Available) LoadAd();
        return Available;
    }

    public void LoadAd()
    {
        if (Adapters.Count == 0) Tell("Ad has not been initialized");
        foreach (var adapter in Adapters) adapter.LoadAd();
    }

    protected override void OnInit() => LoadAd();

    internal override void OnAdLoaded(BaseAdAdapter adapter) => Measure(Events.Loaded);
    internal override void OnAdFailToLoad(BaseAdAdapter adapter) => Measure(Events.FailedToLoad);
    internal override void OnAdShowed() => Measure(Events.Showed);
    internal override void OnAdFailToDisplay() => Measure(Events.FailedToDisplay);
    internal override void OnAdClicked() => Measure(Events.Clicked);

    internal override void OnAdClose(BaseAdAdapter adapter, bool isShown)
    {
        Logger.Info($"{adapter} ad closed, reload ad");
        LoadAd();
        var told = closed;
        closed = null;
        if (!isShown) rewarded = null;
        told?.Invoke(isShown);
    }

    internal override void OnRewardToUser()
    {
        var told = rewarded;
        rewarded = null;
        told?.Invoke();
    }

    private static void Measure(string? eventName)
    {
        if (eventName is not null) Tracker.LogEvent(eventName);
    }
}

/// <summary>What is measured of a format; without a name it is not.</summary>
public sealed record AdEventNames(
    string? Loaded = null, string? Clicked = null, string? FailedToLoad = null, string? Showed = null, string? FailedToDisplay = null);
