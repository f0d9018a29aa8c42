namespace Velvet.GridCore;

/// <summary>What hits do to a piece, and which of them count.</summary>
public sealed partial record PieceKind
{
    /// <summary>How many it bears at most.</summary>
    public int MostHits { get; init; } = 1;

    /// <summary>It may be hit from several sides in one step.</summary>
    public bool BearsManySideHits { get; init; }

    /// <summary>Which hits count for a goal.</summary>
    public CountedHits Counted { get; init; }

    /// <summary>A goal for it takes it in any colour.</summary>
    public bool CountsInAnyColor { get; init; }

    /// <summary>Where no goal asks for it, it counts as a jelly of its colour.</summary>
    public bool CountsAsJelly { get; init; }

    /// <summary>The fairy is glad when it goes from her road.</summary>
    public bool ClearsRoad { get; init; }

    /// <summary>It takes the spoon although bombs may not hit it.</summary>
    public Func<ElementModel, bool> TakesSpoon { get; init; } = Never;

    /// <summary>Seconds for which its cells take no new piece after a hit.</summary>
    public float CloseTime { get; init; } = 0.334f;

    /// <summary>Seconds for which its cells stay empty once it has gone: until its farewell is over.</summary>
    public float HoldTime { get; init; }
    public float? HoldTimeFacingDown { get; init; }

    /// <summary>The same for one that counts for a goal, and flies there only when it has been seen.</summary>
    public float HoldTimeForGoal { get; init; }

    /// <summary>The command that shows a hit; none shows nothing.</summary>
    internal Func<ElementHit, BaseCommand?> OnHit { get; init; } = static hit => new ElimElementCmd(hit.Element, hit.TargetIndex);

    /// <summary>How often it is hit where all of a cell is cleared, and what has to be done with it before.</summary>
    internal Func<ElementModel, int> HitsToClear { get; init; } = static _ => CellClearing.Unlimited;

    public float HoldTimeOf(ElementModel piece) =>
        piece.direction is Foundation.Direction.Down && HoldTimeFacingDown is { } facingDown ? facingDown : HoldTime;

    internal static bool Always(ElementModel piece) => true;

    private static bool Never(ElementModel piece) => false;
}
