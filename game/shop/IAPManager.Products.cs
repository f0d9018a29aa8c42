/*
 * Holds the catalogue from which the rest of IAPManager sells. The store is started with the id,
 * kind and dollar price of each entry, and GetProductDefinition searches the same table for every
 * request and every payment. A request first asks IsOffered, then notes the content in a Deal,
 * taken from Filling or, without one, from pack. On payment, Pay calls Marks with that Deal and
 * only then credits what the Deal holds. When no Deal is waiting for a paid product, OnPurchased
 * makes one on the spot, so its time and content are those of the payment.
 */
using System.Globalization;
using static Velvet.GoodsCore.RewardType;
using static VelvetEngine.ProductKind;

namespace Velvet.Shop;

/// <summary>Everything that has a price in money.</summary>
public sealed partial class IAPManager
{
    /// <summary>Goes on in the row of free gems, where one of the gifts is a pack for money.</summary>
    private static partial void PassFreeGems(PlayerData player);

    /// <summary>
    /// Ids must be unique, because the search stops at the first match. An id also has to stay
    /// while a payment for it may still arrive: OnPurchased answers Pending to one it can't find
    /// here. In packs that a GemPopup sells, the gems must come first, since it reads Rewards[0]
    /// for its animation: 500 gems let 50 particles fly, while 1450 would give 145 and are held at
    /// 60.
    /// </summary>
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
        new("gemshop_1", Consumable, 9.99f) { pack = new("gem-store", (CurrencyGem, 500)) },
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
                (StartBoosterBomb, 2)),
            Marks = static (player, _) => player.purchasedStartPack = true,
        },
        new("mini_gem_4", Consumable, 29.99f) { pack = new("mini-gem-store", (CurrencyGem, 4200)) },
        new("mini_gem_3", Consumable, 14.99f) { pack = new("mini-gem-store", (CurrencyGem, 2000)) },
        new("mini_gem_2", Consumable, 7.99f) { pack = new("mini-gem-store", (CurrencyGem, 450)) },
        new("mini_gem_1", Consumable, 2.99f) { pack = new("mini-gem-store", (CurrencyGem, 100)) },
        new("weekly_pack", Consumable, 6.99f)
        {
            pack = new("weekly-bundle", (CurrencyGem, 500), (IngameBoosterLighting, 3), (IngameBoosterHammer, 3), (IngameBoosterBomb, 3), (StartBoosterBomb, 3)),
            Marks = static (player, claim) =>
            {
                // The week comes from the time noted in the claim, not from the clock: a pack
                // asked for just before a week ends and paid just after counts for the earlier
                // one. Unlike the Christmas and Halloween packs, this one doesn't convert the time
                // to local.
                player.weeklyPackPurchaseNo = WeeklyPackUtility.GetWeekOfYear(DateTimeUtility.Get(claim.since));
                // The reward list doesn't mention ads, so this call alone brings that part of the
                // pack. It runs before OnPurchased saves, which puts it into the same save as the
                // gems and boosters.
                player.RemoveAds();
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
                (IngameBoosterBomb, 5)),
            Marks = static (player, claim) =>
            {
                // Asked for on 31 January at 23:59 UTC and paid on 1 February, the pack still
                // hands a moment in January to GetMonthOfYear.
                player.monthlyPackPurchaseNo = MonthlyPackUtility.GetMonthOfYear(DateTimeUtility.Get(claim.since));
                // The pack is Consumable and can be bought again, so this also runs for players
                // whose ads are already gone.
                player.RemoveAds();
            },
        },
        Pig(1, 0.99f),
        Pig(2, 2.99f),
        Pig(3, 5.99f),
        Pig(4, 7.99f),
        Pig(5, 9.99f),
        new("no_ads", NonConsumable, 2.99f) { pack = new("remove-ads"), Marks = static (player, _) => player.RemoveAds() },
        new("rescure_pack", Consumable, 4.99f)
        {
            pack = new("rescue-bundle", (CurrencyGem, 100), (IngameBoosterHammer, 5), (IngameBoosterLighting, 5), (StartBoosterMove, 5)),
        },
        new("free_gem_bundle_1", Consumable, 1.99f) { pack = new("free-gifts", (CurrencyGem, 60)), Marks = static (player, _) => PassFreeGems(player) },
        new("christmas_pack", Consumable, 9.99f)
        {
            pack = new(
                "christmas-bundle",
                (CurrencyGem, 1000),
                (CurrencyStaminaInf, 3600),
                (IngameBoosterLighting, 5),
                (IngameBoosterHammer, 5),
                (IngameBoosterBomb, 5),
                (StartBoosterBomb, 5)),
            Marks = static (player, claim) =>
            {
                // Keeps the whole moment as text, in the player's local time: 24 December 23:30
                // UTC is stored as 25 December 00:30 at UTC+1. Whoever compares it must use local
                // time too.
                player.christmasPackPurchaseTime = DateTimeUtility.ToText(DateTimeUtility.Get(claim.since).ToLocalTime());
                // Pay credits the rewards only after Marks returns, so an exception here would
                // keep them from the player.
                player.RemoveAds();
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
                (IngameBoosterBomb, 5)),
            Marks = static (player, claim) =>
            {
                // Only the year is kept, so one purchase marks the whole local year. At UTC+1, 31
                // December 23:30 UTC already belongs to the next.
                player.halloweenPackPurchaseNo = DateTimeUtility.Get(claim.since).ToLocalTime().Year;
                // Has to happen within Marks: OnPurchased looks at player.noAds once Pay is
                // through, and hides the banner in the same call.
                player.RemoveAds();
            },
        },
        new(SeniorMemberManager.ProductId, Subscription, 4.99f)
        {
            pack = SeniorMemberManager.Welcome,
            Filling = SeniorMemberManager.WelcomeOf,
            Marks = static (player, _) => SeniorMemberManager.Begin(player),
        },
    ];

    /// <summary>Gives whatever has been saved in it.</summary>
    private static ProductDefinition Pig(int level, float price) => new($"piggy_bank_{level}", Consumable, price)
    {
        pack = new("piggy-bank"),
        Filling = static player => new("piggy-bank", (CurrencyGem, player.piggyBankData.gemCount)),
        Marks = (_, claim) => PiggyBankUtility.Break(level, claim.pays[0].count),
        IsOffered = () => PiggyBankUtility.CanSmash(level),
    };

    /// <summary>A product and what it gives.</summary>
    public sealed record ProductDefinition(string id, ProductKind type, float priceInUSD)
    {
        /// <summary>
        /// With a Filling, the amounts credited come from there, and this pack only lends its Item
        /// to the credit. A piggy bank therefore lists no rewards here: with 240 gems in it when
        /// asked for, the claim notes 240, and that is what is paid. For no_ads the empty list is
        /// the real content, and Marks does the rest.
        /// </summary>
        public required Pack pack { get; init; }

        /// <summary>For products whose content depends on the player: what is in it at this moment.</summary>
        public Func<PlayerData, Pack>? Filling { get; init; }

        /// <summary>What else it changes in the record. It belongs to the time at which it was asked for, however late the store answers.</summary>
        public Action<PlayerData, Deal> Marks { get; init; } = static (_, _) => { };

        /// <summary>What is shown until the store has told the price in the player's money.</summary>
        public string Price => "$" + priceInUSD.ToString("0.00", CultureInfo.InvariantCulture);

        /// <summary>There is something to get at this moment.</summary>
        public Func<bool> IsOffered { get; init; } = static () => true;
    }
}
