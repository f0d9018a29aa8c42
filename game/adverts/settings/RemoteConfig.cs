using Velvet.Measuring;
using Yq;

namespace Velvet.Adverts;

/// <summary>Fetches the values that can change after the game was shipped, hands them to their owners and says that they are there.</summary>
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
        if (isLoading) return;
        isLoading = true;
        Service.CheckDependencies(fault =>
        {
            if (fault is null) Service.SetDefaults(CollectDefaults(), () => Service.Fetch(TimeSpan.Zero, FetchComplete));
            else Logger.Error("Remote values cannot be had: " + fault);
        });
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

    private static void Tell() => EventDispatcher<YqEventId>.Instance.NotifyEvent(YqEventId.RemoteConfig);
}
