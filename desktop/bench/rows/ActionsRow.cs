/*
 * Runs ten thousand actions at once and measures time and allocation of a step. The four kinds are
 * dealt out by turns, 2500 objects each, and the same action objects are run on many pieces.
 */
using Velvet.Actions;
using Velvet.Extras;

namespace Velvet.Desktop.Bench.Rows;

internal sealed class ActionsRow : IBenchRow
{
    private const int Count = 10_000;
    /// <summary>
    /// Far longer than the measured steps, so no action ends and the load stays the same
    /// throughout.
    /// </summary>
    private const float AnHour = 3600;
    private const int Steps = 600;
    private const double Most = 1.5;

    private static readonly JxFiniteTimeAction[] Actions =
    [
        new JxMoveBy(AnHour, 100, 50, 0),
        new JxEaseSineInOut(new JxScaleTo(AnHour, 2)),
        new JxSequence(new JxDelayTime(0.5f), new JxEaseBackOut(new JxMoveTo(AnHour, new(9, 9)))),
        new JxSpawn(new JxRotateBy(AnHour, 0, 0, 7200), new JxJumpBy(AnHour, new(5, 0), 2, 900)),
    ];

    public string What => $"{Count} running actions, milliseconds a step";
    public string Goal => $"at most {Most}, 0 bytes";

    public Figure Measure()
    {
        World.Begin();
        for (var i = 0; i < Count; i++) new SceneObject("Piece").RunAction(Actions[i % Actions.Length]);
        var step = StepCost.Measure(Steps, Steps);
        var time = step.Seconds * 1000;
        // Both limits must hold: a single allocated byte on average misses the goal, however fast
        // the step.
        return new($"{time:0.00}, {step.Bytes:0.#} bytes", time <= Most && step.Bytes == 0);
    }
}
