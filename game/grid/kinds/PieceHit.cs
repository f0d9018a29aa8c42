namespace Velvet.GridCore;

/// <summary>Which hits on a piece count for a goal.</summary>
public enum CountedHits
{
    Each,
    Last,
    None,
}

/// <summary>What a hit on a kind of piece does: the command that shows it, and whether it counts.</summary>
/// <param name="Show">None shows nothing.</param>
/// <param name="CloseTime">Seconds for which its cells take no new piece.</param>
internal sealed record PieceHit(Func<ElementHit, BaseCommand?>? Show, CountedHits Counted = CountedHits.Each, float CloseTime = 0.334f);
