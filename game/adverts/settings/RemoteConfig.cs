using Velvet.Measuring;
using Yq;

namespace Velvet.Adverts;

/// <summary>
/// Fetches the values that can change after the game was shipped, hands them to their owners and says that they are there. It begins by itself.
/// </summary>
public sealed class RemoteConfig : SingletonStagehandBehaviour<RemoteConfig>
{
    /// <summary>Where two have the same key, the default of the first one counts.</summary>
    private readonly BaseRemoteConfigHandler[] handlers =
    [
        new AdvertisementRemoteConfigHandler(),
        new AdButtonRemoteConfigHandler(),
        new GameRemoteConfigHandler(),
    ];
    private bool isLoading;

    private static IRemoteConfig Service => Platform.RemoteConfig;

    /// <summary>Can be called again to load anew; a service that lacks something stays closed for the run.</summary>
    public void Init()
    {
        Logger.Info("RemoteConfig init");
        if (isLoading) return;
        isLoading = true;
        Try(() => Service.CheckDependencies(fault => Try(() => SetDefaults(fault))));
    }

    /// <summary>Logs the names of the maker's values.</summary>
    public static void ShowKeys()
    {
        const string OfLevels = "config_level_s";
        Log.Info("Current Keys:" + Listed(Service.Keys));
        Log.Info($"GetKeysByPrefix(\"{OfLevels}\"):{Listed(Service.Keys.Where(static key => key.StartsWith(OfLevels, StringComparison.Ordinal)))}");
    }

    protected override void OnFirstFrame() => Init();

    private static string Listed(IEnumerable<string> keys) => string.Concat(keys.Select(static key => " " + key));

    /// <summary>A service that fails in the middle can be asked again. Until then the values stay what they are, and nobody waits for others.</summary>
    private void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            isLoading = false;
            Logger.Error($"Remote values cannot be had: {error.Message}");
            Tell();
        }
    }

    private void SetDefaults(string? fault)
    {
        if (fault is null) Service.SetDefaults(CollectDefaults(), () => Try(() => Service.Fetch(TimeSpan.Zero, () => Try(FetchComplete))));
        else Logger.Error("Remote values cannot be had: " + fault);
    }

    private Dictionary<string, object> CollectDefaults()
    {
        var defaults = new Dictionary<string, object>();
        foreach (var handler in handlers)
        {
            foreach (var (key, value) in handler.GetDefaults()) defaults.TryAdd(key, value);
        }
        return defaults;
    }

    private void FetchComplete()
    {
        isLoading = false;
        if (Service.LastFetch.Status == FetchStatus.Success)
        {
            Service.Activate(_ => GetData());
            return;
        }
        Logger.Warning($"No new remote values: {Service.LastFetch.Failure}");
        Tell();
    }

    private void GetData()
    {
        foreach (var handler in handlers)
        {
            try
            {
                handler.HandleData(Service);
            }
            catch (Exception error)
            {
                Logger.Error($"Remote values for {handler.GetType().Name} cannot be read: {error.Message}");
            }
        }
        Tell();
    }

    private static void Tell() => YqEventDispatcher.Notify(YqEventId.RemoteConfig);
}
