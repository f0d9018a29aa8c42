using Velvet.Measuring;
using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>Keeps the networks of one format, best first, and hears what becomes of their adverts.</summary>
public abstract class BaseAdManager(AdFormat format, Component runner)
{
    private readonly Dictionary<AdNetwork, BaseAdAdapter> started = [];

    public bool Available => Adapters.Any(static adapter => adapter.Available);
    public bool IsShowing => Adapters.Any(static adapter => adapter.IsShowing);

    /// <summary>Lives as long as the manager; waiting runs on it.</summary>
    internal Component Runner => runner;

    protected AdFormat Format => format;
    protected IReadOnlyList<BaseAdAdapter> Adapters { get; private set; } = [];

    /// <summary>Adds a network that has started; those before it stay.</summary>
    public void Init(IReadOnlyList<AdNetworkItem> adConfigs, AdNetwork adNetwork)
    {
        if (adConfigs.FirstOrDefault(item => item.adNetwork == adNetwork) is not { } placement) return;
        if ((started.GetValueOrDefault(adNetwork) ?? NewAdapter(adNetwork)) is not { } adapter) return;
        started[adNetwork] = adapter;
        adapter.Init(this, placement);
        Adapters = [.. adConfigs.Select(static item => item.adNetwork).Distinct().Where(started.ContainsKey).Select(network => started[network])];
        OnInit();
        Logger.Note($"{this} {adNetwork} has been initialized");
    }

    public override string ToString() => $"{GetType().Name} {format}";

    internal abstract void OnAdLoaded(BaseAdAdapter adapter);
    internal virtual void OnAdFailToLoad(BaseAdAdapter adapter) { }
    internal virtual void OnAdShowed() { }
    internal virtual void OnAdFailToDisplay() { }
    internal virtual void OnAdClicked() { }
    internal virtual void OnAdClose(BaseAdAdapter adapter, bool isShown) { }
    internal virtual void OnRewardToUser() { }

    protected virtual void OnInit() { }

    protected void Tell(string message) => Logger.Info($"{this} {message}");

    /// <summary>The advert that is to be shown now. Without one it is told why.</summary>
    protected BaseAdAdapter? FindReady()
    {
        Tell("Request to Show Ad");
        if (Adapters.Count == 0)
        {
            Tell("Ad has not been initialized");
            return null;
        }
        YqTracker.CrashlyticsLog($"{this} show ad");
        var ready = Adapters.FirstOrDefault(static adapter => adapter.Available);
        if (ready is null) Tell("requestShowAd error, try to load ad");
        return ready;
    }

    /// <summary>None when the network has no adverts of this format, whatever the placements say.</summary>
    protected virtual BaseAdAdapter? NewAdapter(AdNetwork network) => (network, IsLaidOver: format is AdFormat.BANNER or AdFormat.MREC) switch
    {
        (AdNetwork.ADMOB, true) => new AdmobBannerAdAdapter(format),
        (AdNetwork.ADMOB, false) => new AdmobFullScreenAdAdapter(format),
        (AdNetwork.MAX, true) => new MaxBannerAdAdapter(format),
        (AdNetwork.MAX, false) when format != AdFormat.REWARDED_INTERSTITIAL => new MaxFullScreenAdAdapter(format),
        _ => null,
    };
}
