/*
 * Counts down in OnFrame and then sends a wave of arrows along each stream: ShowArrows follows
 * next from the heads that have a generator, and ShowArrow puts off each arrow by the delay of its
 * cell. Pause stops the countdown, but not arrows already put off.
 */
using Velvet.Actions;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>Shows from time to time with arrows which way pieces fall, from each source along its stream.</summary>
public sealed class DirectionGuide : Component
{
    private const float StepTime = 0.2f;
    private const float ShowTime = 1;

    /// <summary>Seconds before the first arrows.</summary>
    private const float First = 3;

    private const float BeforePieces = -10;

    private bool isRunning = true;
    private float untilNext = First;

    public void Pause() => isRunning = false;
    public void Resume() => isRunning = true;

    protected override void OnFrame()
    {
        // The countdown is the last condition, so time does not run while paused or during
        // FirstSight.
        if (!isRunning || LevelController.current!.FirstSight is { IsShown: true } || (untilNext -= Clock.Delta) > 0) return;
        untilNext = GameConfig.DIR_INTERVAL + ShowArrows();
    }

    /// <summary>Answers how long they are seen.</summary>
    private float ShowArrows()
    {
        var grid = LevelController.current!.level.currGrid;
        var longest = 0f;
        foreach (var head in grid.heads)
        {
            if (!head.HasGenerator || head.next is null) continue;
            var delay = 0f;
            // Skipped cells take up their time too, which keeps the wave even.
            for (var cell = head; cell is not null; cell = cell.next, delay += StepTime)
                if (cell.direction != Vector2.Zero && grid.IsActiveCell(cell)) ShowArrow(cell, delay);
            // Five cells leave delay at 1 after the loop, so 1 - 0.2 + 1 = 1.8 seconds.
            longest = MathF.Max(longest, delay - StepTime + ShowTime);
        }
        return longest;
    }

    private void ShowArrow(CellModel cell, float delay) => Owner.RunActions(new JxDelayTime(delay), new JxCallFunc(() =>
    {
        if (AssetUtility.InstantiatePrefab("Level/Grid/arrow_down") is not { } arrow) return;
        var place = arrow.Transform;
        place.HangIn(Transform, new(cell.col, cell.row, BeforePieces));
        // The picture points down without a turn.
        place.LocalAngles = new(
            0, 0, DirectionUtil.v2ToDir(cell.direction) switch { Direction.Up => 180, Direction.Left => -90, Direction.Right => 90, _ => 0 });
        arrow.Hide();
        arrow.RunActions(new JxFadeIn(0.2f), new JxDelayTime(0.1f), new JxFadeOut(0.2f), new JxDestroy(0));
    }));
}
