namespace Velvet.Shop;

/// <summary>What a pig was fed: the gems that were in it before, those that came, and those that are in it now.</summary>
public readonly record struct PigMeal(int Before, int Gems, int After);
