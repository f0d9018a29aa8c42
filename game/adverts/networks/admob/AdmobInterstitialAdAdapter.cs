/*
 * Serves interstitials through the inherited full-screen handling, and settles only the format and
 * the name used in earnings reports.
 */
namespace Velvet.Adverts;

public sealed class AdmobInterstitialAdAdapter() : AdmobFullScreenAdAdapter<AdmobInterstitialAdAdapter>(AdvertFormat.Interstitial)
{
    protected override string AdType() => "INTERSTITIAL";
}
