using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;

namespace VelvetEngine;

/// <summary>A shop where nothing costs anything. What was bought for good and what is pending outlives the program.</summary>
public sealed class StoreStandIn : StandIn, IStore
{
    private const string OwnedKey = "store_owned";
    private const string PendingKey = "store_pending";

    private readonly Dictionary<string, StoreProduct> products = new(StringComparer.Ordinal);
    private IStoreListener? listener;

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
        foreach (var item in catalogue)
            products[item.Id] = new(item.Id, item.Kind, "$" + item.PriceInUsd.ToString("0.00", CultureInfo.InvariantCulture));
        hears.OnStoreStarted();
        foreach (var id in Stored(PendingKey)) Deliver(id);
    });

    public StoreProduct? Find(string id) => products.GetValueOrDefault(id);

    public void Buy(StoreProduct product) => Later(() =>
    {
        if (Failure is { } reason) listener?.OnPurchaseFailed(product, reason);
        else if (Stored(OwnedKey).Contains(product.Id)) listener?.OnPurchaseFailed(product, PurchaseFailure.DuplicateTransaction);
        else if (Platform.Stage is { } stage) stage.AskForPurchase(product, wanted => Decide(product, wanted));
        else Decide(product, true);
    });

    public void Restore(Action<bool, string> done) => Later(() =>
    {
        foreach (var id in Stored(OwnedKey)) Deliver(id);
        done(listener is not null, LoadFault ?? "");
    });

    private void Decide(StoreProduct product, bool wanted)
    {
        if (!wanted)
        {
            listener?.OnPurchaseFailed(product, PurchaseFailure.UserCancelled);
            return;
        }
        if (product.Kind == ProductKind.NonConsumable) Store(OwnedKey, product.Id, true);
        Deliver(product.Id);
    }

    private void Deliver(string id)
    {
        if (listener is null || Find(id) is not { } product) return;
        Store(PendingKey, id, true);
        var transaction = $"{WallClock.UtcSeconds}-{id}";
        var receipt = $$"""{"Payload":"","Store":"offline","TransactionID":"{{transaction}}"}""";
        if (listener.OnPurchased(product with { Receipt = receipt }) == PurchaseResult.Complete) Store(PendingKey, id, false);
    }

    private static string[] Stored(string key) => Preferences.GetText(key).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private static void Store(string key, string id, bool isIn) =>
        Preferences.SetText(key, string.Join(' ', isIn ? Stored(key).Union([id]) : Stored(key).Except([id])));
}
