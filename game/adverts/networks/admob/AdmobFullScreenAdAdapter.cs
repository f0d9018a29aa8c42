namespace Velvet.Adverts;

/// <summary>An advert of this network that covers the screen can be shown once.</summary>
public abstract class AdmobFullScreenAdAdapter<U>(AdvertFormat format) : BaseAdmobAdAdapter<IAdvert, U> where U : AdmobFullScreenAdAdapter<U>, new()
{
    public override bool Available() => !string.IsNullOrEmpty(adUnitId) && ad is { CanShow: true };

    protected override void LoadAdInternal(string adId) => Platform.Adverts.Load(format, adId, (advert, error) =>
    {
        if (advert is null) TellLoadFailed(adId, error);
        else Hear(advert);
        Resolve(adId, advert);
    });

    protected override void ShowInternal() => ad!.Show();

    protected override void DestroyInternal()
    {
        ad?.Destroy();
        ad = null;
    }

    private void Hear(IAdvert advert)
    {
        TellLoaded(advert.Response);
        advert.Closed += HandleAdDidDismissFullScreenContent;
        advert.FailedToOpen += HandleAdFailedToPresentFullScreenContent;
        advert.Opened += HandleAdDidPresentFullScreenContent;
        advert.Impression += HandleAdDidRecordImpression;
        advert.Clicked += HandleAdClicked;
        advert.Paid += HandlePaidEvent;
    }
}
