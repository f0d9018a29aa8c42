using Velvet.Measuring;

namespace Velvet.Adverts;

/// <summary>Fills one area of a screen with adverts that the game draws itself. Until one has come, something else stands there.</summary>
public sealed class NativeAdManager(RectTransform adParent, Component runner) : BaseAdManager(AdFormat.NATIVEAD, runner)
{
    private NativeAdUIType type;
    private NativeAdUI? currentAdUI;

    /// <summary>An advert that loads later is still to be shown.</summary>
    private bool isWanted;

    /// <summary>The screen that it belongs to has closed.</summary>
    public bool IsOver => adParent == null;

    public bool IsInitialized => Adapters.Count > 0;

    public void Show(NativeAdUIType type)
    {
        this.type = type;
        if (currentAdUI == null || !currentAdUI.Owner.Active) ShowPlaceholder();
        if (FindObstacle() is { } obstacle)
        {
            Logger.Error($"{this} {obstacle}");
            return;
        }
        isWanted = true;
        if (FindReady() is { } ready) Show(ready);
        else foreach (var adapter in Adapters) adapter.LoadAd();
    }

    public void Hide()
    {
        isWanted = false;
        Tell("hide ad");
        foreach (var adapter in Adapters.Where(static adapter => adapter.IsShowing)) adapter.Hide();
        if (currentAdUI != null) currentAdUI!.Owner.Active = false;
    }

    public void Destroy()
    {
        isWanted = false;
        Tell("destroy ad");
        foreach (var adapter in Adapters.Where(static adapter => adapter.IsShowing)) adapter.Destroy();
        if (currentAdUI != null) World.Destroy(currentAdUI!.Owner);
        currentAdUI = null;
    }

    /// <summary>The first that has loaded is shown; what others bring waits for the next time.</summary>
    internal override void OnAdLoaded(BaseAdAdapter adapter)
    {
        if (isWanted && currentAdUI == null && !IsOver && adParent.Owner.ActiveInScene) Show(adapter);
    }

    protected override BaseAdAdapter? NewAdapter(AdNetwork network) => network switch
    {
        AdNetwork.ADMOB => new AdmobNativeAdAdapter(),
        AdNetwork.MOCKUP => new MockUpNativeAdAdapter(Runner),
        _ => null,
    };

    /// <summary>Why no advert can be shown now; none when one can.</summary>
    private string? FindObstacle()
    {
        if (!IsInitialized) return "Ad has not been initialized";
        if (NativeAdSettings.GetPrefab(type) is null) return $"Prefab not found, type={type}";
        return adParent.Owner.ActiveInScene ? null : "parent object not active or visible";
    }

    private void Show(BaseAdAdapter adapter)
    {
        Clear();
        currentAdUI = Templates.Copy(NativeAdSettings.GetPrefab(type)!, adParent).Get<NativeAdUI>()!;
        ((NativeAdInterface)adapter).SetNativeAdUI(currentAdUI);
        adapter.Show();
    }

    internal void ShowPlaceholder()
    {
        Clear();
        if (NativeAdSettings.placeholderUI is { } placeholder) Templates.Copy(placeholder, adParent);
    }

    private void Clear()
    {
        foreach (var child in adParent.Children.ToArray()) World.Destroy(child.Owner);
    }
}
