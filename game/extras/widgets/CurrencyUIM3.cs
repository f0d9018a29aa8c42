namespace Velvet.Extras;

/// <summary>Marks the currencies that stand over a level.</summary>
public sealed class CurrencyUIM3 : Component;
