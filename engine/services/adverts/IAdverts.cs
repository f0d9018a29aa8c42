namespace VelvetEngine;

/// <summary>An advert network with an object for each advert.</summary>
public interface IAdverts
{
    bool IsMuted { get; set; }
    float Volume { get; set; }

    /// <summary>Tells when the program comes to the front or leaves it.</summary>
    event Action<bool>? ProgramStateChanged;

    void Start(Action started);

    /// <summary>Answers with a full-screen advert or with an error.</summary>
    void Load(AdvertFormat format, string unitId, Action<IAdvert?, string?> loaded);

    /// <summary>A banner or a rectangle, which still has to be loaded.</summary>
    IAdvertView NewView(AdvertFormat format, string unitId, Vector2 size, AdvertPlace place);

    /// <summary>Answers with an advert that the game draws itself, or with an error.</summary>
    void LoadNative(string unitId, Action<INativeAdvert?, string?> loaded);
}

/// <summary>A full-screen advert. It can be shown once; reward and end come in either order.</summary>
public interface IAdvert
{
    event Action? Opened;
    event Action? Closed;
    event Action<string>? FailedToOpen;
    event Action? Impression;
    event Action? Clicked;
    event Action<AdvertRevenue>? Paid;

    bool CanShow { get; }
    string Response { get; }

    /// <summary>Shows it; who watches a rewarded one to its end gets the reward.</summary>
    void Show(Action<AdvertReward>? rewarded = null);
    void Destroy();
}

/// <summary>An advert laid over the game. It shows itself as soon as it has loaded, unless it was hidden before.</summary>
public interface IAdvertView
{
    event Action? Loaded;
    event Action<string>? LoadFailed;
    event Action? Opened;
    event Action? Impression;
    event Action? Clicked;
    event Action<AdvertRevenue>? Paid;

    string Response { get; }

    void Load(IReadOnlyDictionary<string, string> extras);
    void MoveTo(AdvertPlace place);
    void Show();
    void Hide();
    void Destroy();
}
