using Velvet.Measuring;

namespace Velvet.Adverts;

/// <summary>
/// Keeps one format: shows the advert of the best network that has one, and loads again after each. All networks load side by side.
/// Callbacks hear the ad unit id, or none when there was no advert.
/// </summary>
public abstract partial class BaseAdManager<T> : StagehandSingleton<T> where T : BaseAdManager<T>, new()
{
    private readonly Dictionary<AdNetwork, AdAdapterInterface> adAdapterInstances = [];

    /// <summary>The networks that have started. The others can't be asked yet.</summary>
    private readonly HashSet<AdNetwork> started = [];

    public bool initialized { get; private set; }

    /// <summary>The latest advert has begun. One that ends without that was not seen.</summary>
    public bool HasBegun { get; private set; }

    public bool Available => initialized && Find(IsReady) is not null;

    /// <summary>Best network first.</summary>
    protected List<AdNetworkItem> networkItems { get; private set; } = [];
    protected Dictionary<string, object> extraParameters { get; set; } = [];

    /// <summary>Comes for each network that has started, always with the placements of all.</summary>
    public virtual void Init(List<AdNetworkItem>? adConfigs, AdNetwork adNetwork, Dictionary<string, object>? extraParameters)
    {
        if (!Take(adConfigs, adNetwork, extraParameters)) return;
        LoadAd(adNetwork);
        TellInitialized(adNetwork);
    }

    /// <summary>Asks every network that is neither ready nor asked already.</summary>
    public virtual void LoadAd()
    {
        if (initialized) LoadAd(AdNetwork.ALL);
        else
        {
            Tell("Ad has not been initialized");
            onAdFailToLoad?.Invoke(null);
        }
    }

    public void LoadAd(AdNetwork adNetwork)
    {
        foreach (var item in networkItems)
        {
            if (GetAdAdapter(item.adNetwork) is not { } adapter || adapter.Available() || adapter.IsLoading() || adapter.IsShowing()) continue;
            Prepare(adapter, item);
            if (IsStarted(item) && (adNetwork == AdNetwork.ALL || adNetwork == item.adNetwork)) _ = adapter.LoadAd();
        }
    }

    /// <summary>None when the network has no adverts of this format, whatever the placements say.</summary>
    public AdAdapterInterface? GetAdAdapter(AdNetwork adNetwork)
    {
        if (adAdapterInstances.TryGetValue(adNetwork, out var known)) return known;
        if (InitAdapters(adNetwork) is not { } adapter) return null;
        return adAdapterInstances[adNetwork] = adapter;
    }

    /// <summary>To pixels that do not depend on the density.</summary>
    protected static float ConvertPixelsToDP(float pixels) =>
        pixels * (Device.Model.StartsWith("iPad", StringComparison.Ordinal) ? 132 : 160) / Device.DotsPerInch;

    /// <summary>What serves this format at a network.</summary>
    protected abstract AdAdapterInterface? InitAdapters(AdNetwork adNetwork);

    /// <summary>False when there is nothing to do for the network.</summary>
    protected bool Take(List<AdNetworkItem>? adConfigs, AdNetwork adNetwork, Dictionary<string, object>? extraParameters)
    {
        if (adConfigs is null || !adConfigs.Exists(item => item.adNetwork == adNetwork)) return false;
        networkItems = adConfigs;
        this.extraParameters = extraParameters ?? this.extraParameters;
        started.Add(adNetwork);
        return initialized = true;
    }

    protected bool IsStarted(AdNetworkItem item) => started.Contains(item.adNetwork);

    protected void Prepare(AdAdapterInterface adapter, AdNetworkItem item)
    {
        adapter.Init(this, item, extraParameters);
        Wire(adapter);
    }

    protected void Tell(string message) => Logger.Info($"{GetType().Name} {message}");
    protected void TellInitialized(AdNetwork adNetwork) => Logger.Note($"{GetType().Name} {adNetwork} has been initialized");

    private static bool IsReady(AdAdapterInterface adapter) => adapter.Available();

    /// <summary>The best network of which something holds.</summary>
    protected AdAdapterInterface? Find(Predicate<AdAdapterInterface> holds)
    {
        foreach (var item in networkItems)
            if (GetAdAdapter(item.adNetwork) is { } adapter && holds(adapter)) return adapter;
        return null;
    }
}
