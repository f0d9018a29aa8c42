namespace Velvet.GridCore;

/// <summary>A kind of obstacle: what it does to the piece under it, and what gets through to it.</summary>
public sealed partial record ObstacleKind(ObstacleType Type, ItemTraits Traits)
{
    /// <summary>How many hits it bears at most.</summary>
    public int MostHits { get; init; } = 1;
}
