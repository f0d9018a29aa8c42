/*
 * Sends events, purchases and advert revenue to the attribution and revenue services, and the
 * advert figures to analytics as well. LogAdmobRevenue and LogMaxRevenue bring the data of their
 * networks into one shape with Impression, then LogRevenue hands it to the receivers. Service
 * calls are guarded one by one, so one that fails does not keep the others from hearing. Small
 * revenues are summed in Preferences between calls until they are worth an event.
 */
using System.Globalization;

namespace Yq.Tracker;

/// <summary>What campaigns and revenue services hear.</summary>
public static class MMPTracker
{
    private const string Prefix = "aj_";
    private const string TroasCache = "TroasCache";
    private const double LeastRevenue = 0.01;
    private const double Millionth = 0.000001;

    /// <summary>What the network that asks others for adverts calls the formats.</summary>
    private static readonly Dictionary<AdvertFormat, string> MaxFormats = new()
    {
        [AdvertFormat.AppOpen] = "APPOPEN",
        [AdvertFormat.Interstitial] = "INTER",
        [AdvertFormat.Rewarded] = "REWARD",
        [AdvertFormat.Banner] = "BANNER",
        [AdvertFormat.Rectangle] = "MREC",
    };

    /// <summary>What stays of a price after the store's share.</summary>
    private const double ShareOfPrice = 0.63;

    public static void LogEvent(string name, params IReadOnlyList<KeyValuePair<string, object>> parameters)
    {
        // Names and keys both take the prefix, so "level" arrives as "aj_level".
        YqTracker.Guard(() => Platform.Attribution.Log(Prefix + name, [.. parameters.Select(static p => KeyValuePair.Create(Prefix + p.Key, p.Value))]));
        // This service gets the plain name, and the parameters as one JSON text. ToDictionary
        // throws on a key given twice, and Guard then drops the event for this service alone.
        YqTracker.Guard(() => Platform.Revenue.Log(name, parameters.Count == 0 ? "" : PlainJson.Write(parameters.ToDictionary(), JsonForm.Table)));
    }

    public static void LogIAPRevenue(StoreProduct product)
    {
        // The name is written with its prefix because this call goes past LogEvent. The share of
        // the price is sent as text with at most five decimals: 9.99 gives "6.2937".
        YqTracker.Guard(() => Platform.Attribution.Log("aj_purchase", Tracker.Parameters(
            ("aj_content_id", product.Id),
            ("aj_quantity", 1),
            ("aj_currency", product.Currency),
            ("aj_purchase_price", (product.Price * ShareOfPrice).ToString("#.#####", CultureInfo.InvariantCulture)))));
        var proof = new PayloadAndroid();
        // Reading has a Guard of its own: when the receipt can't be read, proof stays empty and
        // the purchase is still logged below.
        YqTracker.Guard(() =>
        {
            if (PlainJson.Read<Receipt>(product.Receipt) is { Payload.Length: > 0 } receipt) proof = PlainJson.Read<PayloadAndroid>(receipt.Payload) ?? proof;
        });
        // The full price goes here, not the share that attribution hears.
        YqTracker.Guard(() => Platform.Revenue.LogPurchase(product.Id, product.Price, product.Currency, proof.Json, proof.Signature));
    }

    public static void LogAdmobRevenue(AdvertRevenue revenue, string adUnitId, string adType) => LogRevenue("admob_sdk", revenue, adUnitId, adType,
    [
        .. Impression("admob", "admob", revenue, adUnitId, adType, adType),
        .. Tracker.Parameters(("revenue_precision", revenue.Precision)),
    ]);

    public static void LogMaxRevenue(AdvertEvent adInfo, string adUnitId)
    {
        // An advert format needs an entry in MaxFormats: the lookup comes before any Guard and
        // throws without one.
        var (revenue, origin, format) = (adInfo.Revenue, adInfo.Origin, MaxFormats[adInfo.Format]);
        LogRevenue("applovin_max_sdk", revenue, adUnitId, format,
        [
            .. Impression("Applovin", revenue.Network, revenue, adInfo.UnitId, format, origin.Placement),
            .. Tracker.Parameters(
                ("network_placement", origin.NetworkPlacement),
                ("revenue_precision", revenue.Precision),
                ("creative_identifier", origin.Creative),
                ("dsp_name", origin.Demand),
                ("waterfall_info_name", origin.Waterfall)),
        ]);
    }

    /// <summary>Less than a cent is kept for later, also over the end of the program.</summary>
    public static void LogTroasFirebaseAdRevenueEvent(double revenue)
    {
        var total = (float)(Preferences.GetFloat(TroasCache) + revenue);
        // With 0.004 kept, 0.003 more makes 0.007 and waits; another 0.005 makes 0.012, which is
        // sent whole.
        if (total >= LeastRevenue)
        {
            // The cast to double matters: Parameters leaves a double as a number but would turn a
            // float into text.
            YqTracker.LogEvent("Daily_Ads_Revenue", Tracker.Parameters(("revenue", (double)total), ("currency", "USD")));
            total = 0;
        }
        // Stored on both paths, so that a sum already sent is not counted again.
        Preferences.SetFloat(TroasCache, total);
    }

    /// <summary>
    /// Micros are millionths of the currency: 2500 of them become a value of 0.0025.
    /// </summary>
    private static IReadOnlyList<KeyValuePair<string, object>> Impression(
        string platform,
        string source,
        AdvertRevenue revenue,
        string adUnitId,
        string format,
        string placement) => Tracker.Parameters(
            ("ad_platform", platform),
            ("ad_format", format),
            ("currency", revenue.Currency),
            ("value", revenue.Micros * Millionth),
            ("ad_unit_name", adUnitId),
            ("ad_unit_id", adUnitId),
            ("ad_source", source),
            ("placement", placement));

    private static void LogRevenue(
        string source,
        AdvertRevenue revenue,
        string adUnitId,
        string format,
        IReadOnlyList<KeyValuePair<string, object>> impression)
    {
        YqTracker.Guard(() => Platform.Attribution.LogAdvert(source, revenue, adUnitId));
        YqTracker.Guard(() => Platform.Revenue.LogAdvert(format, adUnitId, revenue));
        YqTracker.LogEvent("ad_impression", impression);
        YqTracker.Guard(() => LogTroasFirebaseAdRevenueEvent(revenue.Micros * Millionth));
    }

    /// <summary>A store's proof of a purchase, and what some of them wrap in it.</summary>
    private sealed class Receipt
    {
        public string Payload = "", Store = "", TransactionID = "";
    }

    private sealed class PayloadAndroid
    {
        public string Json = "", Signature = "";
    }
}
