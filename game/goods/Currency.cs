namespace Velvet.GoodsCore;

/// <summary>What something on the dress-up side costs.</summary>
public sealed class Currency
{
    public CurrencyType type = CurrencyType.Coin;
    public int value;

    /// <summary>A variant at this price has to be paid for apart; all others come with their piece.</summary>
    public bool IsExtra => type is CurrencyType.Gem or CurrencyType.Ads;
}

/// <summary>What is paid with. The numbers stand in stored tables.</summary>
public enum CurrencyType
{
    None = 0,
    Coin = 125,
    Gem = 256,
    Star = 312,

    /// <summary>Watching an advert.</summary>
    Ads = 543,
}
