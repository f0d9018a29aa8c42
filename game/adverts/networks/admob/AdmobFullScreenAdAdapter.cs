namespace Velvet.Adverts;

/// <summary>An advert of this network that covers the screen can be shown once.</summary>
public abstract class AdmobFullScreenAdAdapter<U>(AdvertFormat format) : BaseAdmobAdAdapter<IAdvert, U> where U : AdmobFullScreenAdAdapter<U>, new()
{
    /// <summary>The advert that the player saw last. What earlier ones still tell does not count.</summary>
    private IAdvert? shown;

    protected override IAdvert? Shown => shown;

    protected override bool IsReady() => !string.IsNullOrEmpty(adUnitId) && ad is { CanShow: true };

    protected override void LoadAdInternal(string adId) => Platform.Adverts.Load(format, adId, (advert, error) =>
    {
        if (advert is null) TellLoadFailed(adId, error);
        else Hear(advert);
        Resolve(adId, advert);
    });

    /// <summary>Whoever watches to the end is told so; none for adverts that pay nothing.</summary>
    protected virtual Action<AdvertReward>? Rewarded => null;

    protected override void ShowInternal()
    {
        var advert = shown = ad!;
        advert.Show(Rewarded is { } pay ? reward => While(advert, () => pay(reward)) : null);
    }

    protected override void DestroyInternal()
    {
        ad?.Destroy();
        ad = null;
    }

    private void Hear(IAdvert advert)
    {
        TellLoaded(advert.Response);
        advert.Closed += () => While(advert, HandleAdDidDismissFullScreenContent);
        advert.FailedToOpen += error => While(advert, () => HandleAdFailedToPresentFullScreenContent(error));
        advert.Opened += () =>
        {
            // It may have been given up before.
            shown = advert;
            HandleAdDidPresentFullScreenContent();
        };
        advert.Impression += () => While(advert, HandleAdDidRecordImpression);
        advert.Clicked += HandleAdClicked;
        advert.Paid += HandlePaidEvent;
    }

    private void While(IAdvert advert, Action heard)
    {
        if (advert == shown) heard();
    }
}
