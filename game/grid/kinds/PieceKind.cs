namespace Velvet.GridCore;

/// <summary>One row of the table of pieces: what a kind may do, what it bears, and what it counts for.</summary>
public sealed partial record PieceKind(ElementType Type, ItemTraits Traits = 0)
{
    /// <summary>What only some variants may do.</summary>
    public Func<ElementModel, ItemTraits>? VariantTraits { get; init; }

    /// <summary>Rows and columns that it always covers; 1 leaves it to the level.</summary>
    public int Span { get; init; } = 1;

    /// <summary>It counts hits down, does its work and starts again.</summary>
    public bool CountsHits { get; init; }

    /// <summary>How many pieces come out of one.</summary>
    public int GivesOut { get; init; }

    public bool FitsIntoBubble { get; init; }

    /// <summary>It only falls in with a colour: a record without one stands for all colours of the level.</summary>
    public bool NeedsColor { get; init; }

    /// <summary>It only falls in while one of these lies on the board.</summary>
    public ElementType FallsInFor { get; init; }

    /// <summary>Its variant is a number that levels give: the moves of a clock, the stage of a mushroom.</summary>
    public bool IsNumbered { get; init; }

    public ItemTraits TraitsOf(ElementModel piece) => Traits | (VariantTraits?.Invoke(piece) ?? 0);
}
