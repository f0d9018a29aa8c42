namespace Velvet.GridCore;

/// <summary>Which hits on a piece count for a goal.</summary>
public enum CountedHits
{
    Each,
    Last,
    None,
}
