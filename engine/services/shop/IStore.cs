namespace VelvetEngine;

public enum ProductKind { Consumable, NonConsumable, Subscription }

/// <summary>What the game wants to sell.</summary>
public readonly record struct StoreItem(string Id, ProductKind Kind, float PriceInUsd);

/// <summary>A product as the store knows it.</summary>
public sealed record StoreProduct(string Id, ProductKind Kind, string LocalizedPrice)
{
    public bool IsAvailable { get; init; } = true;

    /// <summary>What <see cref="LocalizedPrice"/> says, as a number.</summary>
    public double Price { get; init; }
    public string Currency { get; init; } = "USD";

    /// <summary>The store's proof of a purchase; empty before it.</summary>
    public string Receipt { get; init; } = "";

    /// <summary>The number of a purchase, the same however often it is delivered.</summary>
    public string Transaction { get; init; } = "";
}

/// <summary>A pending purchase is delivered again at the next start.</summary>
public enum PurchaseResult { Complete, Pending }

public enum StoreFailure { PurchasingUnavailable, NoProductsAvailable, AppNotKnown }

public enum PurchaseFailure
{
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    Unknown,
}

/// <summary>Hears what the store does.</summary>
public interface IStoreListener
{
    void OnStoreStarted();
    void OnStoreFailed(StoreFailure reason, string message);
    PurchaseResult OnPurchased(StoreProduct product);
    void OnPurchaseFailed(StoreProduct product, PurchaseFailure reason);
}

/// <summary>Sells products for money.</summary>
public interface IStore
{
    void Start(IReadOnlyList<StoreItem> catalogue, IStoreListener listener);

    /// <summary>None before the store has started and for ids that it does not know.</summary>
    StoreProduct? Find(string id);

    void Buy(StoreProduct product);

    /// <summary>Delivers again what lasts; answers with success and a message.</summary>
    void Restore(Action<bool, string> done);
}
