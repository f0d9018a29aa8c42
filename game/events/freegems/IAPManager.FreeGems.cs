/*
 * Hands the player to FreeGemAdsUtility, which advances only when the pack for money is next.
 */
using Velvet.Activities;

namespace Velvet.Shop;

public sealed partial class IAPManager
{
    private static partial void PassFreeGems(PlayerData player) => FreeGemAdsUtility.PassPurchase(player);
}
