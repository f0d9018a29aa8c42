namespace Velvet.GridCore;

/// <summary>One row of the table of pieces: all that the game knows of a kind.</summary>
public sealed partial record PieceKind(ElementType Type, ItemTraits Traits = 0)
{
    /// <summary>What only some variants may do.</summary>
    public Func<ElementModel, ItemTraits>? VariantTraits { get; init; }

    /// <summary>Rows and columns that it always covers; 1 leaves it to the level.</summary>
    public int Span { get; init; } = 1;

    /// <summary>It counts hits down, does its work and starts again.</summary>
    public bool CountsHits { get; init; }

    /// <summary>It may be hit from several sides in one step.</summary>
    public bool BearsManySideHits { get; init; }

    public bool FitsIntoBubble { get; init; }

    /// <summary>It only falls in with a colour: a record without one stands for all colours of the level.</summary>
    public bool NeedsColor { get; init; }

    /// <summary>It takes the spoon although bombs may not hit it.</summary>
    public Func<ElementModel, bool> TakesSpoon { get; init; } = Never;

    /// <summary>Seconds for which its cells stay empty once it has gone: until its farewell is over.</summary>
    public float HoldTime { get; init; }
    public float? HoldTimeFacingDown { get; init; }

    /// <summary>The end of the name of its skeleton, for kinds whose variants look different.</summary>
    public Func<int, string>? ResSuffix { get; init; }

    public ItemTraits TraitsOf(ElementModel piece) => Traits | (VariantTraits?.Invoke(piece) ?? 0);

    public float HoldTimeOf(ElementModel piece) =>
        piece.direction is Foundation.Direction.Down && HoldTimeFacingDown is { } facingDown ? facingDown : HoldTime;

    public string ResSuffixOf(ElementModel piece) => ResSuffix?.Invoke(piece.subType) ?? "";

    internal static bool Always(ElementModel piece) => true;

    private static bool Never(ElementModel piece) => false;
}
