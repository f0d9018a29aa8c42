using System.Globalization;
using Velvet.Activities;
using static Velvet.GoodsCore.RewardType;
using static VelvetEngine.ProductKind;

namespace Velvet.Shop;

/// <summary>Everything that has a price in money.</summary>
public sealed partial class IAPManager
{
    /// <summary>Whatever has been saved in it.</summary>
    private static readonly Pack PiggyBank = new("piggy-bank") { Marks = PiggyBankUtility.Empty };

    private static readonly ProductDefinition[] Products =
    [
        new("bundle_coin_1", Consumable, 2.99f) { pack = new("coin-store", (CurrencyCoin, 1000), (CurrencyStaminaInf, 1800)) },
        new("bundle_coin_2", Consumable, 3.99f)
        {
            pack = new("coin-store", (CurrencyCoin, 1500), (IngameBoosterHammer, 1), (IngameBoosterBomb, 1), (IngameBoosterLighting, 1)),
        },
        new("bundle_coin_3", Consumable, 26.99f)
        {
            pack = new(
                "coin-store", (CurrencyCoin, 10000), (StartBoosterMove, 6), (IngameBoosterHammer, 6), (IngameBoosterBomb, 6), (IngameBoosterLighting, 6)),
        },
        new("bundle_coin_4", Consumable, 49.99f)
        {
            pack = new(
                "coin-store",
                (CurrencyCoin, 50000),
                (StartBoosterMove, 12),
                (IngameBoosterHammer, 12),
                (IngameBoosterBomb, 12),
                (IngameBoosterLighting, 12)),
        },
        new("bundle_1", Consumable, 1.99f)
        {
            pack = new("gem-store", (CurrencyGem, 60), (IngameBoosterHammer, 1), (IngameBoosterBomb, 1), (IngameBoosterLighting, 1)),
        },
        new("bundle_2", Consumable, 14.99f)
        {
            pack = new(
                "gem-store", (CurrencyGem, 300), (StartBoosterMove, 6), (IngameBoosterHammer, 6), (IngameBoosterBomb, 6), (IngameBoosterLighting, 6)),
        },
        new("bundle_3", Consumable, 49.99f)
        {
            pack = new(
                "gem-store", (CurrencyGem, 1500), (StartBoosterMove, 12), (IngameBoosterHammer, 12), (IngameBoosterBomb, 12), (IngameBoosterLighting, 12)),
        },
        new("gemshop_1", Consumable, 9.99f) { pack = new("gem-store", (CurrencyGem, 50)) },
        new("gemshop_2", Consumable, 24.99f) { pack = new("gem-store", (CurrencyGem, 1450)) },
        new("starter_pack_1", Consumable, 2.99f)
        {
            pack = new(
                "starter-bundle",
                (CurrencyGem, 60),
                (CurrencyStaminaInf, 3600),
                (IngameBoosterHammer, 2),
                (IngameBoosterLighting, 2),
                (StartBoosterRocket, 2),
                (StartBoosterBomb, 2))
            {
                Marks = static player => player.purchasedStartPack = true,
            },
        },
        new("mini_gem_4", Consumable, 29.99f) { pack = new("mini-gem-store", (CurrencyGem, 4200)) },
        new("mini_gem_3", Consumable, 14.99f) { pack = new("mini-gem-store", (CurrencyGem, 2000)) },
        new("mini_gem_2", Consumable, 7.99f) { pack = new("mini-gem-store", (CurrencyGem, 450)) },
        new("mini_gem_1", Consumable, 2.99f) { pack = new("mini-gem-store", (CurrencyGem, 100)) },
        new("weekly_pack", Consumable, 6.99f)
        {
            pack = new("weekly-bundle", (CurrencyGem, 500), (IngameBoosterLighting, 3), (IngameBoosterHammer, 3), (IngameBoosterBomb, 3), (StartBoosterBomb, 3))
            {
                Marks = static player =>
                {
                    player.weeklyPackPurchaseNo = WeeklyPackUtility.GetWeekOfYear();
                    player.RemoveAds();
                },
            },
        },
        new("monthly_pack", Consumable, 14.99f)
        {
            pack = new(
                "monthly-bundle",
                (CurrencyGem, 1000),
                (CurrencyStaminaInf, 3600),
                (IngameBoosterLighting, 5),
                (IngameBoosterHammer, 5),
                (IngameBoosterBomb, 5))
            {
                Marks = static player =>
                {
                    player.monthlyPackPurchaseNo = MonthlyPackUtility.GetMonthOfYear();
                    player.RemoveAds();
                },
            },
        },
        new("piggy_bank_1", Consumable, 0.99f) { pack = PiggyBank, IsOffered = static () => PiggyBankUtility.CanSmash(1) },
        new("piggy_bank_2", Consumable, 2.99f) { pack = PiggyBank, IsOffered = static () => PiggyBankUtility.CanSmash(2) },
        new("piggy_bank_3", Consumable, 5.99f) { pack = PiggyBank, IsOffered = static () => PiggyBankUtility.CanSmash(3) },
        new("piggy_bank_4", Consumable, 7.99f) { pack = PiggyBank, IsOffered = static () => PiggyBankUtility.CanSmash(4) },
        new("piggy_bank_5", Consumable, 9.99f) { pack = PiggyBank, IsOffered = static () => PiggyBankUtility.CanSmash(5) },
        new("no_ads", NonConsumable, 2.99f) { pack = new("remove-ads") { Marks = static player => player.RemoveAds() } },
        new("rescure_pack", Consumable, 4.99f)
        {
            pack = new("rescue-bundle", (CurrencyGem, 100), (IngameBoosterHammer, 5), (IngameBoosterLighting, 5), (StartBoosterMove, 5)),
        },
        new("free_gem_bundle_1", Consumable, 1.99f) { pack = new("free-gifts", (CurrencyGem, 25)) { Marks = FreeGemAdsUtility.PassPurchase } },
        new("christmas_pack", Consumable, 9.99f)
        {
            pack = new(
                "christmas-bundle",
                (CurrencyGem, 1000),
                (CurrencyStaminaInf, 3600),
                (IngameBoosterLighting, 5),
                (IngameBoosterHammer, 5),
                (IngameBoosterBomb, 5),
                (StartBoosterBomb, 5))
            {
                Marks = static player =>
                {
                    player.christmasPackPurchaseTime = DateTimeUtility.ToText(DateTimeUtility.GetNow());
                    player.RemoveAds();
                },
            },
        },
        new("halloween_pack", Consumable, 9.99f)
        {
            pack = new(
                "haloween-bundle",
                (CurrencyGem, 1000),
                (CurrencyStaminaInf, 3600),
                (IngameBoosterLighting, 5),
                (IngameBoosterHammer, 5),
                (IngameBoosterBomb, 5))
            {
                Marks = static player =>
                {
                    player.halloweenPackPurchaseNo = HalloweenPackUtility.GetYearOfYear();
                    player.RemoveAds();
                },
            },
        },
        new(SeniorMemberManager.ProductId, Subscription, 4.99f) { pack = new("senior-member") { Marks = SeniorMemberManager.Begin } },
    ];

    /// <summary>A product and what it gives.</summary>
    public sealed record ProductDefinition(string id, ProductKind type, float priceInUSD)
    {
        public required Pack pack { get; init; }

        /// <summary>What is shown until the store has told the price in the player's money.</summary>
        public string Price => "$" + priceInUSD.ToString("0.00", CultureInfo.InvariantCulture);

        /// <summary>There is something to get at this moment.</summary>
        public Func<bool> IsOffered { get; init; } = static () => true;
    }
}
