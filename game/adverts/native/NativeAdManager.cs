using Velvet.Measuring;

namespace Velvet.Adverts;

/// <summary>Fills one area of a screen with adverts that the game draws itself. Until one has come, something else stands there.</summary>
public sealed class NativeAdManager : BaseAdManager<NativeAdManager>
{
    private NativeAdUIType type;
    private NativeAdUI? currentAdUI;

    /// <summary>The area. It goes with its screen.</summary>
    public RectTransform? adParent { get; private set; }

    /// <summary>Seconds that an advert is meant to stay.</summary>
    public int refreshPeriod { get; private set; } = 120;

    public void Init(List<AdNetworkItem> adConfigs, AdNetwork adNetwork, int refreshPeriod)
    {
        this.refreshPeriod = refreshPeriod;
        Init(adConfigs, adNetwork, null);
    }

    /// <summary>Takes an area, which waits for its advert from now on.</summary>
    public void Reserve(RectTransform adParent, NativeAdUIType type)
    {
        (this.adParent, this.type) = (adParent, type);
        if (!IsShowing()) ShowPlaceholder();
    }

    /// <summary>From now on what loads is shown at once.</summary>
    public void Show(RectTransform adParent, NativeAdUIType type)
    {
        Reserve(adParent, type);
        if (FindObstacle() is { } obstacle)
        {
            Logger.Error($"{GetType().Name} {obstacle}");
            onAdClose?.Invoke(null);
            return;
        }
        SetShowOnLoaded(true);
        Show();
    }

    /// <summary>Any other advert may take the place of the game's own.</summary>
    public override bool IsShowing() => Find(static adapter => adapter.IsShowing() && adapter.GetAdConfig().adNetwork != AdNetwork.MOCKUP) is not null;

    public override void Hide()
    {
        base.Hide();
        if (currentAdUI != null) currentAdUI.Owner.Active = false;
    }

    public override void Destroy()
    {
        base.Destroy();
        if (currentAdUI != null) World.Destroy(currentAdUI.Owner);
        currentAdUI = null;
    }

    /// <summary>No single one for the whole game: there is one for each area.</summary>
    protected override void OnCreate() { }

    protected override AdAdapterInterface? InitAdapters(AdNetwork adNetwork) => adNetwork switch
    {
        AdNetwork.ADMOB => new AdmobNativeAdAdapter(),
        AdNetwork.MOCKUP => new MockUpNativeAdAdapter(),
        _ => null,
    };

    protected override void ShowInternal(AdAdapterInterface adapter)
    {
        if (adParent == null || NativeAdSettings.GetPrefab(type) is not { } card) return;
        Clear();
        currentAdUI = Templates.Copy(card, adParent).Get<NativeAdUI>()!;
        ((NativeAdInterface)adapter).SetNativeAdUI(currentAdUI);
    }

    /// <summary>What loads while its screen is closed waits for the next time.</summary>
    protected override void OnAdLoaded(object result)
    {
        if (adParent != null && adParent.Owner.ActiveInScene) base.OnAdLoaded(result);
    }

    /// <summary>Why no advert can be shown now; none when one can.</summary>
    private string? FindObstacle()
    {
        if (!initialized) return "Ad has not been initialized";
        if (NativeAdSettings.GetPrefab(type) is null) return $"Prefab not found, type={type}";
        return adParent!.Owner.ActiveInScene ? null : "parent object not active or visible";
    }

    private void ShowPlaceholder()
    {
        Clear();
        if (NativeAdSettings.placeholderUI is { } placeholder) Templates.Copy(placeholder, adParent);
    }

    private void Clear()
    {
        foreach (var child in adParent!.Children.ToArray()) World.Destroy(child.Owner);
    }
}
