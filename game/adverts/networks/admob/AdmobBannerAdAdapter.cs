namespace Velvet.Adverts;

/// <summary>A banner as wide as the screen.</summary>
public sealed class AdmobBannerAdAdapter() : AdmobViewAdAdapter<AdmobBannerAdAdapter>(AdvertFormat.Banner, "banner")
{
    protected override Vector2 Size => AdvertSize.WideBanner;
}
