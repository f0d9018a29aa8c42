namespace Velvet.Adverts;

/// <summary>The network says whether an advert that covers the screen is ready: each is shown once.</summary>
public abstract class MaxFullScreenAdAdapter<U>(AdvertFormat format) : BaseMaxAdAdapter<U>(format) where U : MaxFullScreenAdAdapter<U>, new()
{
    protected override bool IsReady() =>
        !string.IsNullOrEmpty(adUnitId) && Platform.Mediation.IsStarted && Platform.Mediation.IsReady(Format, adUnitId);

    protected override void LoadAdInternal(string adId) => Platform.Mediation.Load(Format, adId);
    protected override void ShowInternal() => Platform.Mediation.Show(Format, adUnitId!);

    /// <summary>What has not begun yet comes no more.</summary>
    protected override void DestroyInternal() => Platform.Mediation.Cancel(Format, adUnitId!);
}
