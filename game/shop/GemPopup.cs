namespace Velvet.Shop;

/// <summary>Sells gems that fly from their shelf into the counter above it. It stays open.</summary>
public abstract class GemPopup : SellingPopup
{
    private const int GemsOfParticle = 10, MostParticles = 60;

    public required List<BundlePack> bundlePacks { get; init; }

    /// <summary>What the player has, over everything that is sold here.</summary>
    public required CurrencyBar Currencies { get; init; }

    protected override void OnBought(IAPManager.ProductDefinition product)
    {
        var pack = bundlePacks.Find(pack => pack.productId == product.id)!;
        pack.Owner.Get<Wares>()?.LeapTo(Currencies.View.gemButton.Picture.Rect.Position);
        LetFly(product.pack.Rewards[0].Count, pack.Transform);
    }

    /// <summary>Gems that have been credited come out of a place.</summary>
    protected static void LetFly(int gems, Transform from)
    {
        AudioManager.Play_SFX(AudioClipId.DailyBonus);
        EventDispatcher<GlobalEventId>.Instance.NotifyEvent(GlobalEventId.GemAnimChange,
            new CurrencyChangeParams { rewardCount = Math.Clamp(gems / GemsOfParticle, 5, MostParticles), sourcePosition = from.Position });
    }
}
