namespace Velvet.GridCore;

/// <summary>One thing that the player did: 1 is a swap, 2 a booster, 3 a shuffle.</summary>
public sealed class OperationItem
{
    public int OperType;
    public int r1, c1, r2, c2;
    public bool success;
    public int roundId;
    public PropsType propIdx;

    /// <summary>Milliseconds since the recording began.</summary>
    public long time;
}
