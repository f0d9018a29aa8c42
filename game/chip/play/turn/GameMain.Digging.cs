using System.Collections;

namespace Velvet.ChipCore;

/// <summary>When a digging level goes on to the next line, and how fast.</summary>
public sealed partial class GameMain
{
    /// <summary>With no more than so many lines left above the entering edge the next one comes in, and with fewer the board hurries.</summary>
    private const int LowGround = 2;

    public float movingSlotTime { get; private set; } = BoardManager.MOVING_SLOT_TIME;
    public Ease movingSlotEase { get; private set; } = Ease.Linear;

    /// <summary>What was dug out still lies in its cell for a moment, and what falls after a scroll may dig more.</summary>
    private IEnumerator DigOn()
    {
        do
        {
            yield return Wait.Until(Board.IsDugThrough);
            yield return WaitForRest();
        }
        while (!Board.IsDugThrough());
        if (!CheckDiggingCondition()) yield break;
        yield return Board.ProcessDigMoveNextLine();
        yield return DigOn();
    }

    public bool CheckDiggingCondition()
    {
        var ground = Board.SearchHighestDigBlock();
        (movingSlotTime, movingSlotEase) = ground < LowGround
            ? (BoardManager.MOVING_SLOT_TIME * 0.3f, Ease.Linear)
            : (BoardManager.MOVING_SLOT_TIME, Ease.OutBounce);
        return ground <= LowGround && !BoardManager.DigCheckLineDataIndexEnd();
    }
}
