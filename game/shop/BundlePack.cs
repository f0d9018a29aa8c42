namespace Velvet.Shop;

/// <summary>Something with a price on it. What it gives stands in the catalogue.</summary>
public sealed class BundlePack : Component
{
    public required string productId { get; init; }
    public required PushButton buyButton { get; init; }
    public required SellingPopup Seller { get; init; }

    public void PressBuyButton() => Seller.Buy(productId);

    /// <summary>The store knows the price in the player's own money.</summary>
    protected override void OnEnabled()
    {
        if (IAPManager.Instance?.GetProduct(productId) is { } product) buyButton.Text = product.LocalizedPrice;
    }
}
