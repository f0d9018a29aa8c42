using Velvet.Measuring;
using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>Keeps the advert of a network from its load to its end, and tells the manager of the format what becomes of it.</summary>
/// <typeparam name="T">What the network gives for an advert.</typeparam>
/// <typeparam name="U">The adapter itself.</typeparam>
public abstract partial class BaseAdAdapter<T, U> : AdAdapterInterface where T : class where U : BaseAdAdapter<T, U>, new()
{
    private static U? instance;

    private AdNetworkItem adConfig = new();
    private Component? adManager;
    private Action<object>? onAdLoaded;
    private Action<string?>? onAdShowed, onAdClose, onAdFailToLoad, onAdFailToDisplay, onAdClicked, rewardToUser;
    private bool initialized;

    static BaseAdAdapter() => World.OnReset(static () => instance = null);

    /// <summary>One for the whole run.</summary>
    public static U Instance => instance ??= new();

    protected T? ad { get; set; }

    /// <summary>The ad unit id that the advert came from.</summary>
    protected string? adUnitId { get; private set; }
    protected DateTime loadTime { get; private set; } = WallClock.UtcNow;
    protected bool isShowingAd { get; set; }
    protected Dictionary<string, object>? extraParameters { get; private set; }

    /// <summary>The manager, on which all routines run.</summary>
    protected Component Runner => adManager!;

    public bool Available() => Guarded.Ask(IsReady, otherwise: false);

    public virtual void Init(Component adManager, AdNetworkItem adConfig, Dictionary<string, object>? extraParameters)
    {
        (this.adManager, this.adConfig, retryCount) = (adManager, adConfig, 0);
        SetExtraParameters(extraParameters);
        loader.Init(adConfig.adUnitIds.Where(static id => !string.IsNullOrEmpty(id)));
        if (initialized) return;
        InitInternal();
        initialized = true;
    }

    public void SetExtraParameters(Dictionary<string, object>? extraParameters) => this.extraParameters = extraParameters ?? this.extraParameters;
    public void SetOnAdLoaded(Action<object>? onAdLoaded) => this.onAdLoaded = onAdLoaded;
    public void SetOnAdFailToLoad(Action<string?>? onAdFailToLoad) => this.onAdFailToLoad = onAdFailToLoad;
    public void SetOnAdShowed(Action<string?>? onAdShowed) => this.onAdShowed = onAdShowed;
    public void SetOnAdFailToDisplay(Action<string?>? onAdFailToShow) => onAdFailToDisplay = onAdFailToShow;
    public void SetOnAdClicked(Action<string?>? onAdClicked) => this.onAdClicked = onAdClicked;
    public void SetOnAdClose(Action<string?>? onAdClose) => this.onAdClose = onAdClose;
    public void SetOnRewardToUser(Action<string?>? rewardToUser) => this.rewardToUser = rewardToUser;

    public AdNetworkItem GetAdConfig() => adConfig;
    public virtual bool IsShowing() => isShowingAd;

    public void Show()
    {
        Tell($"===> AD SHOW id={adUnitId}");
        YqTracker.CrashlyticsLog($"{GetType().Name} show ad id {adUnitId}");
        isShowingAd = true;
        Guarded.Ask(ShowInternal, fault => TellNotShown($"cannot show its ad: {fault}"));
    }

    public void Hide()
    {
        Tell("hide ad");
        if (EndShow()) Guarded.Call(HideInternal);
    }

    public void Destroy()
    {
        Tell("destroy ad");
        if (EndShow()) Guarded.Call(DestroyInternal);
    }

    /// <summary>The network has an advert that can be shown now.</summary>
    protected virtual bool IsReady() => ad is not null;

    /// <summary>Comes once: here an adapter begins to hear its network.</summary>
    protected abstract void InitInternal();
    protected abstract void ShowInternal();
    protected abstract void HideInternal();
    protected abstract void DestroyInternal();

    protected void Tell(string message) => Logger.Info($"{GetType().Name} {message}");

    /// <summary>Logs where a banner lies, when that is a point; edges need no words.</summary>
    protected void TellPoint(string doing, string name, AdvertPlace place)
    {
        if (place.Point is { } point) Tell($"{doing} {char.ToUpperInvariant(name[0])}{name[1..]} pos x={point.X} y={point.Y} ");
    }

    protected void TellShowed() => TellShowed(adUnitId);
    protected void TellShowed(string? adId) => onAdShowed?.Invoke(adId);
    protected void TellClicked() => onAdClicked?.Invoke(adUnitId);
    protected void TellReward(string? adId) => rewardToUser?.Invoke(adId);

    /// <summary>For a network that tells what it pays, and is not followed by <see cref="MMPTracker"/>.</summary>
    protected static void LogTroasFirebaseAdRevenueEvent(double revenue) => MMPTracker.LogTroasFirebaseAdRevenueEvent(revenue);

    /// <summary>The advert is over.</summary>
    protected void TellClosed()
    {
        Hide();
        onAdClose?.Invoke(adUnitId);
    }

    /// <summary>The advert is over before it has begun.</summary>
    protected void TellNotShown(string message)
    {
        Logger.Warning($"{GetType().Name} {message}");
        TellClosed();
        onAdFailToDisplay?.Invoke(adUnitId);
    }

    /// <summary>False when there is nothing to end: no advert was showing, or it has gone already.</summary>
    private bool EndShow()
    {
        if (!isShowingAd) return false;
        isShowingAd = false;
        return !string.IsNullOrEmpty(adUnitId) && ad is not null;
    }
}
