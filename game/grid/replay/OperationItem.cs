namespace Velvet.GridCore;

/// <summary>Something that happened between two boards at rest.</summary>
public readonly record struct OperationItem(int OperType, int roundId, long time)
{
    public const int Swap = 1, Prop = 2, Shuffle = 3;

    public int r1 { get; init; }
    public int c1 { get; init; }
    public int r2 { get; init; }
    public int c2 { get; init; }

    /// <summary>The board took the swap.</summary>
    public bool success { get; init; }
    public PropsType propIdx { get; init; }
}
