using System.Runtime.CompilerServices;
using Popup;
using Velvet.Adverts;
using Velvet.Measuring;

namespace Velvet.Shop;

/// <summary>
/// Sells for money, one product at a time. What the player is to get is noted before the store asks, and waits for its answer, also over restarts. Once it is paid
/// it is credited here, in one save with the number of its purchase, whether or not the popup that sells it is still there: popups only show what was given.
/// </summary>
public sealed partial class IAPManager : StagehandSingleton<IAPManager>, IStoreListener
{
    /// <summary>In dollars: when a player has spent so much, that is measured, once.</summary>
    private const float MuchMoney = 5;

    /// <summary>So many seconds a popup waits for the store. An answer that comes later is credited all the same.</summary>
    private const float Patience = 60;

    private const string Kind = "purchase";

    private Sale? sale;
    private bool isInitialized;

    /// <summary>Something came since the last search for purchases began.</summary>
    private bool hasDelivered;

    /// <summary>The player has not decided yet, or the store has not answered, and there is still hope that it will.</summary>
    public bool IsSelling => sale is { } pending && Clock.RealNow - pending.Begin < Patience;

    /// <summary>A purchase waits for its answer. The day of the piggy bank does not end meanwhile.</summary>
    public static bool IsAsking => World.First<IAPManager>() is { IsSelling: true };

    [ModuleInitializer]
    internal static void Register()
    {
        Attention.Others.Add(static () => IsAsking);
        Deals.Add(new(Kind) { Pay = Pay, Waits = true });
    }

    /// <summary>The product as the store knows it, with its price in the player's currency.</summary>
    public StoreProduct? GetProduct(string productID)
    {
        var product = isInitialized ? Find(productID) : null;
        if (product is null) Log.Warning(isInitialized ? "No product has id " + productID : "Purchasing is not initialized");
        return product;
    }

    /// <summary>The catalogue's entry; none for an unknown id.</summary>
    public static ProductDefinition? GetProductDefinition(string id) => Array.Find(Products, product => product.id == id);

    /// <summary>
    /// One of the two is called, once, when the store has answered; success comes after everything was credited.
    /// Neither is called when the store has not started.
    /// </summary>
    public void PurchaseButtonClick(string productId, Action<StoreProduct, Pack>? success, Action<StoreProduct?, PurchaseFailure>? fail)
    {
        if (!isInitialized)
        {
            Log.Error("Purchasing is not initialized");
            return;
        }
        if (IsSelling)
        {
            fail?.Invoke(null, PurchaseFailure.ExistingPurchasePending);
            return;
        }
        if (PlayerData.current is not { } player || GetProductDefinition(productId) is not { } definition || !definition.IsOffered()
            || Find(productId) is not { IsAvailable: true } product)
        {
            Log.Error($"Not purchasing product, id {productId} either is not found or is not available for purchase");
            fail?.Invoke(null, PurchaseFailure.ProductUnavailable);
            return;
        }
        sale = new(productId, Clock.RealNow, success, fail);
        Deals.Open(NewClaim(definition, player));
        Guarded.Ask(() => Platform.Store.Buy(product), _ => OnPurchaseFailed(product, PurchaseFailure.Unknown));
    }

    /// <summary>Brings back what was bought for good, and says how that went.</summary>
    public void RestorePurchases()
    {
        Log.Info("RestorePurchases started ...");
        hasDelivered = false;
        Guarded.Ask(() => Platform.Store.Restore(TellRestored), error => TellRestored(false, error));
    }

    private void TellRestored(bool isRestored, string message)
    {
        PopupUtility.OpenPopupLiteMessage(Texts.Of(!isRestored ? "shop.notRestored" : hasDelivered ? "shop.restored" : "shop.nothingToRestore"));
        Log.Info($"RestorePurchases continuing: {isRestored}. Message: {message}");
    }

    public void OnStoreStarted()
    {
        Log.Info("Initializing IAP!");
        isInitialized = true;
    }

    public void OnStoreFailed(StoreFailure reason, string message) => Log.Error("Billing failed to initialize! " + reason switch
    {
        StoreFailure.PurchasingUnavailable => "Billing disabled!",
        StoreFailure.NoProductsAvailable => "No products available for purchase!",
        _ => "Is your App correctly uploaded on the relevant publisher console?",
    } + $" {message}");

    /// <summary>A purchase stays pending, and comes again at the next start, until the record that holds it is saved.</summary>
    public PurchaseResult OnPurchased(StoreProduct product)
    {
        hasDelivered = true;
        if (PlayerData.current is not { } player || GetProductDefinition(product.Id) is not { } definition)
        {
            Log.Error($"{product.Id} was paid and cannot be credited yet");
            return PurchaseResult.Pending;
        }
        Pack? receipt = null;
        if (!player.creditedPurchases.Contains(product.Transaction))
        {
            player.creditedPurchases = [.. player.creditedPurchases, product.Transaction];
            Yq.Tracker.Tracker.LogIAP(definition.priceInUSD);
            receipt = Deals.Find(Kind, product.Id) is { } claim ? Deals.Pay(claim) : Pay(player, NewClaim(definition, player), 1);
        }
        var isMilestone = player.tempData is { spentIAP: >= MuchMoney, push_spentIAP_event: false };
        player.tempData.push_spentIAP_event |= isMilestone;
        var isSaved = PlayerFiles.Save();
        if (isSaved) Yq.Tracker.Tracker.TrackIAP(product);
        if (isSaved && isMilestone) AppEventTracker.PushEventSpentIAP_Gequal_5Dollar();
        if (player.noAds) AdvertisementManager.Instance?.HideBannerAd();
        if (EndSale(product.Id) is { } ended && receipt is not null) ended.Success?.Invoke(product, receipt);
        return isSaved ? PurchaseResult.Complete : PurchaseResult.Pending;
    }

    /// <summary>What the player owns already is not paid again but brought back.</summary>
    public void OnPurchaseFailed(StoreProduct product, PurchaseFailure reason)
    {
        if (Deals.Find(Kind, product.Id) is { } claim) Deals.Drop(claim);
        EndSale(product.Id)?.Fail?.Invoke(product, reason);
        if (reason is PurchaseFailure.DuplicateTransaction) RestorePurchases();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Instance == this) Platform.Store.Start([.. Products.Select(static product => new StoreItem(product.id, product.type, product.priceInUSD))], this);
    }

    private static StoreProduct? Find(string productId) => Guarded.Ask(() => Platform.Store.Find(productId), otherwise: null);

    /// <summary>What the player is about to pay for, as it is now.</summary>
    private static Deal NewClaim(ProductDefinition product, PlayerData player) => new()
    {
        kind = Kind,
        what = product.id,
        since = DateTimeUtility.ToText(DateTimeUtility.GetUtcNow()),
        pays = Deal.Note(product.Filling?.Invoke(player) ?? product.pack),
    };

    private static Pack Pay(PlayerData player, Deal claim, int times)
    {
        var product = GetProductDefinition(claim.what)!;
        product.Marks(player, claim);
        return claim.Credit(player, times, product.pack.Item);
    }

    /// <summary>None when it is another product that was sold, as one that was left over from an earlier run.</summary>
    private Sale? EndSale(string productId)
    {
        if (sale?.ProductId != productId) return null;
        var ended = sale;
        sale = null;
        return ended;
    }

    private sealed record Sale(string ProductId, float Begin, Action<StoreProduct, Pack>? Success, Action<StoreProduct?, PurchaseFailure>? Fail);
}
