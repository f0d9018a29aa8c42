namespace VelvetEngine;

public enum AdvertEventKind { Loaded, LoadFailed, Displayed, DisplayFailed, Clicked, Hidden, Expanded, Collapsed, Revenue, Reward }

/// <summary>Something that happened to the adverts of a unit id.</summary>
public readonly record struct AdvertEvent(AdvertEventKind Kind, AdvertFormat Format, string UnitId)
{
    /// <summary>Why it failed.</summary>
    public string Error { get; init; } = "";

    public AdvertRevenue Revenue { get; init; }
    public AdvertOrigin Origin { get; init; } = new();
    public AdvertReward Reward { get; init; }
}

/// <summary>An advert network that keeps its adverts by unit id and tells of all of them through one event.</summary>
public interface IMediation
{
    event Action<AdvertEvent>? Happened;

    bool IsStarted { get; }

    void Start(Action started);
    void Load(AdvertFormat format, string unitId);

    /// <summary>A loaded full-screen advert is there; showing it ends that.</summary>
    bool IsReady(AdvertFormat format, string unitId);

    void Show(AdvertFormat format, string unitId);

    /// <summary>Calls off an advert that was to be shown and has not begun yet.</summary>
    void Cancel(AdvertFormat format, string unitId);

    /// <summary>Makes and loads a banner or a rectangle, which shows only when told.</summary>
    void CreateView(AdvertFormat format, string unitId, AdvertPlace place);

    /// <summary>Settings of its own by name, such as "adaptive_banner" for one as wide as the screen.</summary>
    void SetViewParameter(string unitId, string name, string value);
    void SetViewBackground(string unitId, Color color);

    /// <summary>Brings another advert from time to time, and tells that it has loaded.</summary>
    void StartViewRefresh(string unitId);
    void MoveView(string unitId, AdvertPlace place);
    void ShowView(string unitId);
    void HideView(string unitId);
    void DestroyView(string unitId);
}
