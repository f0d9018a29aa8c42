/*
 * Sends a wobble outward from one position, ring after ring, until no side of the ring lies on the
 * board. Each Update that is due raises step and lets ShakeRing push the pieces on that ring. The
 * static flag tells whether such a wobble is under way; Start sets it and Done clears it, so a
 * command dropped before Done leaves it set until Reset is called.
 */
namespace Velvet.GridCore;

/// <summary>Pieces wobble away from a blast, ring by ring. One blast at a time does it.</summary>
public sealed class SquareElementShakeCmd(GridPosition pos) : BaseCommand
{
    private const float StepInterval = 0.06f;
    private const float BasicMagnitude = 0.06f;

    /// <summary>Here the wobbling has faded.</summary>
    private const int FarthestRing = 9;

    private readonly GridRange range = Controller.level.currGrid.activeRange;
    private int step;
    private float timeCount;

    public static bool isCommandActive { get; private set; }

    public static void Reset() => isCommandActive = false;

    /// <summary>
    /// The clock starts full, so ring 1 moves in the first Update.
    /// </summary>
    public override void Start() => (isCommandActive, timeCount) = (true, StepInterval);

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeCount += deltaTime;
        if (timeCount < StepInterval) return;
        // Drops what is left over, so a slow frame still moves only one ring.
        timeCount = 0;
        step++;
        if (ShakeRing()) Engine.StartSideShake();
        else Done();
    }

    protected override void Done()
    {
        isCommandActive = false;
        base.Done();
    }

    /// <summary>Whether any side of the ring lies on the board.</summary>
    private bool ShakeRing()
    {
        var touches = pos.row - step >= range.minRow || pos.row + step <= range.maxRow
            || pos.col - step >= range.minCol || pos.col + step <= range.maxCol;
        if (!touches || GridView == null) return touches;
        for (var row = -step; row <= step; row++)
        {
            var apart = Math.Abs(row) == step ? 1 : step * 2;
            for (var col = -step; col <= step; col += apart) Shake(row, col);
        }
        return true;
    }

    private void Shake(int rowsAway, int colsAway)
    {
        // Points away from the blast and weakens by 0.06 a ring: 0.48 on ring 1, 0.24 on ring 5, 0
        // on ring 9. The factors used below, 1, -1.8, 1.3 and -0.5, add up to 0.
        var swing = new Vector2(colsAway, rowsAway).Normalized * (FarthestRing - step) * BasicMagnitude;
        Engine.TryShakeElementOnCell(
            Controller.level.currGrid.GetActiveCellAt(pos.row + rowsAway, pos.col + colsAway),
            [new(swing, 0.2f), new(swing * -1.8f, 0.2f), new(swing * 1.3f, 0.2f), new(swing * -0.5f, 0.3f)]);
    }
}
