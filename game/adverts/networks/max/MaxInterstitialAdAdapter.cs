/*
 * Serves interstitials with the inherited full-screen handling, adding nothing but the format.
 */
namespace Velvet.Adverts;

public sealed class MaxInterstitialAdAdapter() : MaxFullScreenAdAdapter<MaxInterstitialAdAdapter>(AdvertFormat.Interstitial);
