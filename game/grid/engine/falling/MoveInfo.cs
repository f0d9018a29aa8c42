namespace Velvet.GridCore;

/// <summary>How a piece falls. It lasts from one cell to the next, so that a fall over many cells is one movement.</summary>
public sealed class MoveInfo
{
    /// <summary>Cells a second; 0 at rest.</summary>
    public float velocity;

    /// <summary>What was left of a step when the last cell was reached, in cells: the next move begins that far along.</summary>
    public float lengthLeft;
    public Vector2 moveEndDirection;
    public CellModel? destCell;

    public void Reset()
    {
        velocity = 0;
        lengthLeft = 0;
        moveEndDirection = Vector2.Zero;
        destCell = null;
    }

    public void Clone(MoveInfo info)
    {
        velocity = info.velocity;
        lengthLeft = info.lengthLeft;
        moveEndDirection = info.moveEndDirection;
        destCell = info.destCell;
    }

    public override string ToString() => $"[MoveInfo]v:{velocity} destCell:{destCell?.pos} lengthLeft:{lengthLeft} moveEndDir:{moveEndDirection}";
}
