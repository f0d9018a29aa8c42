namespace Velvet.Shop;

/// <summary>Whole numbers from the least to the most, both included.</summary>
public readonly record struct IntegerRange(int min, int max)
{
    public int GetRandom() => JxRandom.GetRandomInt(min, max);
}
