using Yq.Tracker;

namespace Velvet.Adverts;

/// <summary>A format of the network that names its adverts by unit id and tells of all of them through one event.</summary>
public abstract class MaxAdAdapter : BaseAdAdapter
{
    protected MaxAdAdapter(AdFormat format) : base(format) => Platform.Mediation.Happened += Hear;

    private void Hear(AdvertEvent told)
    {
        if (told.Format != Format.AtNetwork()) return;
        switch (told.Kind)
        {
            case AdvertEventKind.Loaded: Answer(told.UnitId, isLoaded: true); break;
            case AdvertEventKind.LoadFailed: Answer(told.UnitId, isLoaded: false); break;
            case AdvertEventKind.Displayed or AdvertEventKind.Expanded: Opened(); break;
            case AdvertEventKind.DisplayFailed: FailedToDisplay(); break;
            case AdvertEventKind.Clicked: Clicked(); break;
            case AdvertEventKind.Hidden: Closed(); break;
            case AdvertEventKind.Reward: Rewarded(); break;
            case AdvertEventKind.Revenue: MMPTracker.LogMaxRevenue(told.Revenue, adUnitId, Format.InReports()); break;
        }
    }
}

public sealed class MaxFullScreenAdAdapter(AdFormat format) : MaxAdAdapter(format)
{
    public override bool Available => adUnitId.Length > 0 && Platform.Mediation.IsReady(Format.AtNetwork(), adUnitId);

    protected override void LoadAdInternal(string adId) => Platform.Mediation.Load(Format.AtNetwork(), adId);
    protected override void ShowInternal() => Platform.Mediation.Show(Format.AtNetwork(), adUnitId);
    protected override void DestroyInternal() => Platform.Mediation.Cancel(Format.AtNetwork(), adUnitId);
}

/// <summary>Banners and rectangles.</summary>
public sealed class MaxBannerAdAdapter(AdFormat format) : MaxAdAdapter(format)
{
    private bool isDestroyed;

    public override bool Available => adUnitId.Length > 0 && !isDestroyed && Platform.Mediation.IsStarted;

    protected override void LoadAdInternal(string adId)
    {
        isDestroyed = false;
        Platform.Mediation.CreateView(Format.AtNetwork(), adId, Place);
    }

    protected override void ShowInternal()
    {
        Platform.Mediation.MoveView(adUnitId, Place);
        Platform.Mediation.ShowView(adUnitId);
    }

    protected override void HideInternal() => Platform.Mediation.HideView(adUnitId);

    protected override void DestroyInternal()
    {
        isDestroyed = true;
        Platform.Mediation.DestroyView(adUnitId);
    }
}
