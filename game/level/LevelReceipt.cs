using Velvet.Shop;

namespace Velvet.Levels;

/// <summary>What a won level has paid. It is the player's already.</summary>
/// <param name="Title">What the level was called when it was played.</param>
public sealed record LevelReceipt(TextKey Title, int Coins)
{
    /// <summary>What it has brought for the house.</summary>
    public int Stars { get; init; }

    /// <summary>None where there is no pig to feed.</summary>
    public PigMeal? Pig { get; init; }
}
