namespace Popup;

/// <summary>Which parts of the currency bar stay while a popup is open.</summary>
public sealed record CurrencyInfo
{
    public bool showCurrency { get; init; }
    public bool showSetting { get; init; }
    public bool showMoreGem { get; init; }
    public bool showMoreCoin { get; init; }
}
