using System.Threading.Tasks;
using Velvet.Measuring;

namespace Velvet.Adverts;

/// <summary>Lays adverts over the game. Networks are asked one after the other, best first, until one has an advert.</summary>
public abstract class BaseBannerAdManager<T> : BaseAdManager<T> where T : BaseBannerAdManager<T>, new()
{
    /// <summary>One for each placement, best network first.</summary>
    private Func<Task<bool>>[] adLoaders = [];
    private bool isLoading;

    /// <summary>It is there, or comes as soon as it has loaded.</summary>
    public bool IsWanted => showOnLoaded && !hideOnLoaded;

    public void Init(List<AdNetworkItem>? adConfigs, AdNetwork adNetwork, AdPosition adPosition) => Init(adConfigs, adNetwork, BannerPlace.Of(adPosition));

    public void Init(List<AdNetworkItem>? adConfigs, AdNetwork adNetwork, Vector2 coordinatePosition) =>
        Init(adConfigs, adNetwork, BannerPlace.Of(coordinatePosition));

    /// <summary>Nothing loads before somebody wants to see it.</summary>
    public override void Init(List<AdNetworkItem>? adConfigs, AdNetwork adNetwork, Dictionary<string, object>? extraParameters)
    {
        if (!Take(adConfigs, adNetwork, IsWanted ? this.extraParameters : extraParameters)) return;
        adLoaders = [.. networkItems.Select<AdNetworkItem, Func<Task<bool>>>(item => () => Load(item))];
        TellInitialized(adNetwork);
        if (IsWanted && !IsShowing()) Show();
    }

    public void Show(AdPosition adPosition) => ShowAt(BannerPlace.Of(adPosition));

    /// <summary>With its upper left corner at a point, in density-independent pixels.</summary>
    public void Show(Vector2 coordinatePosition) => ShowAt(BannerPlace.Of(coordinatePosition));

    /// <summary>Away from the edges by a margin.</summary>
    public void Show(AdPosition adPosition, Vector2 marginEdge) => Show(CornerOf(adPosition, marginEdge));

    public override void LoadAd()
    {
        if (initialized) _ = LoadOne();
        else base.LoadAd();
    }

    /// <summary>In density-independent pixels.</summary>
    protected abstract Vector2 GetBannerSize();

    /// <summary>Whether an advert that loads late is shown then: it may come under the player's finger.</summary>
    protected abstract bool ShouldShowOnLoad();

    private static int Half(float length) => (int)length / 2;

    /// <summary>What shows already moves there.</summary>
    private void ShowAt(Dictionary<string, object> place)
    {
        SetShowOnLoaded(ShouldShowOnLoad());
        extraParameters = place;
        if (Find(static adapter => adapter.IsShowing()) is { } shown)
        {
            shown.SetExtraParameters(place);
            shown.Show();
        }
        else Show();
    }

    private Vector2 CornerOf(AdPosition adPosition, Vector2 margin)
    {
        var (size, screen) = (GetBannerSize(), new Vector2(ConvertPixelsToDP(Screen.Width), ConvertPixelsToDP(Screen.Height)));
        var free = screen - size;
        var (middle, right, bottom) = (Half(free.X) - margin.X, (int)free.X - margin.X, (int)screen.Y - size.Y - margin.Y);
        return adPosition switch
        {
            AdPosition.Top => new(middle, margin.Y),
            AdPosition.Bottom => new(middle, bottom),
            AdPosition.TopLeft => margin,
            AdPosition.TopRight => new(right, margin.Y),
            AdPosition.BottomLeft => new(margin.X, bottom),
            AdPosition.BottomRight => new(right, bottom),
            AdPosition.Center => new(middle, Half(free.Y) - margin.Y),
            _ => Vector2.Zero,
        };
    }

    private async Task LoadOne()
    {
        if (isLoading) return;
        isLoading = true;
        foreach (var load in adLoaders)
        {
            try
            {
                if (await load()) break;
            }
            catch (Exception error)
            {
                Logger.Error($"Error load ad: {error.Message}");
            }
        }
        isLoading = false;
    }

    /// <summary>Answers whether there is an advert now.</summary>
    private async Task<bool> Load(AdNetworkItem item)
    {
        if (!IsStarted(item) || GetAdAdapter(item.adNetwork) is not { } adapter) return false;
        if (adapter.Available()) return true;
        Logger.Note($"{GetType().Name} load ad network {item.adNetwork}");
        var completionSource = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        Prepare(adapter, item);
        adapter.SetOnAdLoaded(result =>
        {
            completionSource.TrySetResult(true);
            OnAdLoaded(result);
        });
        adapter.SetOnAdFailToLoad(id =>
        {
            completionSource.TrySetResult(false);
            onAdFailToLoad?.Invoke(id);
        });
        _ = adapter.LoadAd();
        return await completionSource.Task;
    }
}
