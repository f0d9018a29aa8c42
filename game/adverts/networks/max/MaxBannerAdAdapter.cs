namespace Velvet.Adverts;

/// <summary>A banner as wide as the screen, which shows another advert from time to time.</summary>
public sealed class MaxBannerAdAdapter() : MaxViewAdAdapter<MaxBannerAdAdapter>(AdvertFormat.Banner, "banner")
{
    protected override void LoadAdInternal(string adId)
    {
        base.LoadAdInternal(adId);
        Platform.Mediation.SetViewParameter(adId, "adaptive_banner", "true");
        Platform.Mediation.SetViewBackground(adId, Color.Clear);
        Platform.Mediation.StartViewRefresh(adId);
    }

    protected override void OnAdLoadedEvent(string adId, AdvertEvent adInfo)
    {
        base.OnAdLoadedEvent(adId, adInfo);
        TellShowed(adId);
    }
}
