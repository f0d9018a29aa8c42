/*
 * Plays a store without payment, handing each purchase to the listener from Start as a transaction
 * with a made-up receipt. Start fills the catalogue and delivers what is still pending; Buy leads
 * through Decide, which records a new transaction, to Deliver, which takes it off the pending list
 * once the listener answers Complete. Restore sends the owned transactions down the same path.
 * Until a Start succeeds there is no listener, so nothing is delivered.
 */
using System.Globalization;

namespace VelvetEngine;

/// <summary>A shop where nothing costs anything. What was bought for good and what is pending outlives the program.</summary>
public sealed class StoreStandIn : StandIn, IStore
{
    /// <summary>
    /// Both keys hold transactions separated by spaces, each a product id, a colon and a unique
    /// number, so an id may contain neither a space nor a colon.
    /// </summary>
    private const string OwnedKey = "store_owned";
    private const string PendingKey = "store_pending";

    private readonly Dictionary<string, StoreProduct> products = new(StringComparer.Ordinal);
    private readonly Dictionary<string, string> memory = new(StringComparer.Ordinal);
    private IStoreListener? listener;

    /// <summary>For somebody who only tries things out: it knows nothing of the player's purchases, and its own end with the program.</summary>
    public bool IsForgetful { get; init; }

    /// <summary>Why every purchase fails; none lets the player decide.</summary>
    public PurchaseFailure? Failure { get; set; }

    public void Start(IReadOnlyList<StoreItem> catalogue, IStoreListener hears) => Later(() =>
    {
        if (Mood is not StandInMood.Ready)
        {
            hears.OnStoreFailed(Mood == StandInMood.NoFill ? StoreFailure.NoProductsAvailable : StoreFailure.PurchasingUnavailable, LoadFault ?? "");
            return;
        }
        listener = hears;
        // Rounding as a double drops the float's noise: 0.99f, about 0.9900000095, becomes 0.99,
        // in line with "$0.99".
        foreach (var item in catalogue)
            products[item.Id] = new(item.Id, item.Kind, "$" + item.PriceInUsd.ToString("0.00", CultureInfo.InvariantCulture)) { Price = Math.Round(item.PriceInUsd, 2) };
        hears.OnStoreStarted();
        // Needs the listener and the products set above, since Deliver skips a transaction without
        // them.
        foreach (var transaction in Stored(PendingKey)) Deliver(transaction);
    });

    public StoreProduct? Find(string id) => products.GetValueOrDefault(id);

    public void Buy(StoreProduct product) => Later(() =>
    {
        // A set Failure comes before the check for ownership, and both before the player is asked.
        if (Failure is { } reason) listener?.OnPurchaseFailed(product, reason);
        else if (Stored(OwnedKey).Any(owned => ProductOf(owned) == product.Id)) listener?.OnPurchaseFailed(product, PurchaseFailure.DuplicateTransaction);
        else if (Platform.Stage is { } stage) stage.AskForPurchase(product, failure => Decide(product, failure));
        else Decide(product, null);
    });

    public void Restore(Action<bool, string> done) => Later(() =>
    {
        foreach (var transaction in Stored(OwnedKey)) Deliver(transaction);
        done(listener is not null, LoadFault ?? "");
    });

    private void Decide(StoreProduct product, PurchaseFailure? failure)
    {
        if (failure is { } reason)
        {
            listener?.OnPurchaseFailed(product, reason);
            return;
        }
        // Never the same in two runs, even when both begin with the same seed and clock.
        var transaction = $"{product.Id}:{Guid.NewGuid():N}";
        // Recorded before the delivery, so a purchase that is cut short or answered with Pending
        // comes again at the next start.
        Store(PendingKey, transaction, true);
        // Consumables and subscriptions are not kept as owned, so they can be bought again and
        // Restore passes them over.
        if (product.Kind == ProductKind.NonConsumable) Store(OwnedKey, transaction, true);
        Deliver(transaction);
    }

    private void Deliver(string transaction)
    {
        // A pending transaction whose product has left the catalogue stays on the list.
        if (listener is null || Find(ProductOf(transaction)) is not { } product) return;
        var receipt = $$"""{"Payload":"","Store":"offline","TransactionID":"{{transaction}}"}""";
        if (listener.OnPurchased(product with { Receipt = receipt, Transaction = transaction }) == PurchaseResult.Complete)
            Store(PendingKey, transaction, false);
    }

    private static string ProductOf(string transaction) => transaction.Split(':')[0];

    /// <summary>
    /// The array is a copy, so Deliver may shorten the stored list while a caller loops over it.
    /// </summary>
    private string[] Stored(string key) =>
        (IsForgetful ? memory.GetValueOrDefault(key, "") : Preferences.GetText(key)).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private void Store(string key, string transaction, bool isIn)
    {
        var transactions = string.Join(' ', isIn ? Stored(key).Union([transaction]) : Stored(key).Except([transaction]));
        if (IsForgetful) memory[key] = transactions;
        else Preferences.SetText(key, transactions);
    }
}
