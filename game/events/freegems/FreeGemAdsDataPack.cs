using System.Globalization;
using Velvet.Shop;

namespace Velvet.Activities;

/// <summary>A pack of the daily programme.</summary>
/// <param name="bundleId">The product to buy; empty when it costs no money.</param>
public sealed record FreeGemAdsDataPack(
    FreeGemType type, RewardType rewardType, string bundleId, float priceInUSD, float discountPercent, int rewardCount)
{
    public Pack Reward => new(FreeGemAdsUtility.Source, (rewardType, rewardCount));

    /// <summary>The price as the store tells it.</summary>
    public string Price => IAPManager.Instance?.GetProduct(bundleId)?.LocalizedPrice ?? "$" + priceInUSD.ToString("0.00", CultureInfo.InvariantCulture);

    /// <summary>Without the discount, in the same money.</summary>
    public string FullPrice => TimedOffer.FullPrice(Price, (decimal)discountPercent);
}
