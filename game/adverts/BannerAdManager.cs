using Velvet.Measuring;

namespace Velvet.Adverts;

/// <summary>Lays banners or rectangles over the game. Networks are asked one after the other until one has an advert.</summary>
public sealed class BannerAdManager(AdFormat format, Component runner) : BaseAdManager(format, runner)
{
    private AdvertPlace place;

    /// <summary>The latest wish counts: what was hidden while it loaded stays hidden.</summary>
    public bool IsWanted { get; private set; }

    public void Show(AdPosition adPosition) => Show(new AdvertPlace((AdvertAnchor)adPosition));

    /// <summary>With its upper left corner at a point, in density-independent pixels.</summary>
    public void Show(Vector2 coordinatePosition) => Show(AdvertPlace.At((int)coordinatePosition.X, (int)coordinatePosition.Y));

    /// <summary>Away from the edges by a margin.</summary>
    public void Show(AdPosition adPosition, Vector2 marginEdge)
    {
        var scale = Device.DotsPerInch / 160f;
        var body = new AdvertPlace((AdvertAnchor)adPosition).OnScreen(Format.AtNetwork());
        var corner = new Vector2(body.X, Screen.Height - body.Y - body.Height) / scale;
        var fromRight = adPosition is not (AdPosition.TopLeft or AdPosition.BottomLeft);
        var fromBottom = adPosition is AdPosition.Bottom or AdPosition.BottomLeft or AdPosition.BottomRight or AdPosition.Center;
        Show(corner + new Vector2(fromRight ? -marginEdge.X : marginEdge.X, fromBottom ? -marginEdge.Y : marginEdge.Y));
    }

    public void Hide()
    {
        IsWanted = false;
        Tell("hide ad");
        foreach (var adapter in Adapters.Where(static adapter => adapter.IsShowing)) adapter.Hide();
    }

    public void Destroy()
    {
        IsWanted = false;
        Tell("destroy ad");
        foreach (var adapter in Adapters.Where(static adapter => adapter.IsShowing)) adapter.Destroy();
    }

    protected override void OnInit()
    {
        if (IsWanted && !Available) Show(place);
    }

    /// <summary>A rectangle that comes late would jump under the player's finger.</summary>
    internal override void OnAdLoaded(BaseAdAdapter adapter)
    {
        if (IsWanted && Format == AdFormat.BANNER) Show(place);
    }

    internal override void OnAdFailToLoad(BaseAdAdapter adapter) => Load(Adapters.SkipWhile(next => next != adapter).Skip(1).FirstOrDefault());

    private void Show(AdvertPlace at)
    {
        (place, IsWanted) = (at, true);
        foreach (var adapter in Adapters) adapter.Place = at;
        if ((Adapters.FirstOrDefault(static adapter => adapter.IsShowing) ?? FindReady()) is { } ready) ready.Show();
        else if (!Adapters.Any(static adapter => adapter.IsLoading)) Load(Adapters.FirstOrDefault());
    }

    private void Load(BaseAdAdapter? adapter)
    {
        if (adapter is null) return;
        Logger.Note($"{this} load ad network {adapter.Network}");
        adapter.LoadAd();
    }
}
