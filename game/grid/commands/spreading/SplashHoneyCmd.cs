/*
 * Spreads honey outwards from the jar, one cell further on both sides with each step. Update
 * derives from the elapsed time how many steps are due and calls Splash for each. A side is
 * finished for good once SplashAt meets a position out of the active range, and the command ends
 * when both are.
 */
namespace Velvet.GridCore;

/// <summary>A honey jar splashes along its row or column, from its own cell to both sides.</summary>
public sealed class SplashHoneyCmd(int row, int col, HoneyJarType type) : BaseCommand
{
    private const float ShortestTime = 0.4f;

    /// <summary>Jars that name no direction splash sideways.</summary>
    private readonly Vector2 along = type == HoneyJarType.Vertical ? Vector2.Up : Vector2.Right;
    private float timeCount;
    private int step;
    private bool isDoneBehind;
    private bool isDoneAhead;

    public SplashHoneyCmd(ElementModel honeyJar) : this(honeyJar.row, honeyJar.col, (HoneyJarType)honeyJar.subType)
    {
    }

    public override void Start() => EffectController.current?.ShowSplashHoneyEffect(row, col, along == Vector2.Up ? 90 : 0);

    public override void Update(float deltaTime)
    {
        timeCount += deltaTime;
        // A long frame catches up on several steps: at a speed of 10, 0.25 seconds allow steps 0,
        // 1 and 2.
        for (; !(isDoneBehind && isDoneAhead) && step <= timeCount * GameConfig.HONEYJAR_EXPLODE_SPEED; step++) Splash();
        if (isDoneBehind && isDoneAhead && timeCount >= ShortestTime) Done();
    }

    private void Splash()
    {
        isDoneBehind = isDoneBehind || !SplashAt(-step);
        // Step 0 is the jar's own cell, already splashed by the line above.
        if (step > 0) isDoneAhead = isDoneAhead || !SplashAt(step);
        Engine.StartSideEliminate();
        Engine.StartSideShake();
    }

    /// <summary>False beyond the edge of what the camera shows.</summary>
    private static bool IsShown(int row, int col) => Engine.grid.activeRange.Contains(row, col);

    private bool SplashAt(int distance)
    {
        var (toRow, toCol) = (row + (int)along.Y * distance, col + (int)along.X * distance);
        if (!IsShown(toRow, toCol)) return false;
        // A gap without a cell takes no honey but does not stop the splash.
        if (Engine.grid.GetCellAt(toRow, toCol) is { } cell) Engine.SplashHoney(cell);
        return true;
    }
}
