/*
 * Lets a caller play the present step without a player. FindMove reports the gesture the step
 * waits for, as screen points, or NotYet while the step cannot take it; Do carries the step out
 * directly. Both depend on what showing the step has filled in: CtrlList for a swap, lifted for a
 * prop.
 */
namespace Velvet.GridCore;

/// <summary>Does what the step asks for, as a player would.</summary>
public sealed partial class TutorLayer
{
    private static readonly FoundMove NotYet = new(default, default, "the lesson has just begun");

    public FoundMove FindMove() => step.tutoType switch
    {
        SWAP_TYPE => TutorManager.Instance!.CtrlList.Count > 0 && Level!.IsOperatable() ? Taught() : NotYet,
        USE_PROP => Level!.IsOperatable() && lifted.Count > 0 ? Tap(PlaceOfProp()) : NotYet,
        _ => btnShowed && Clock.Now - createTime > step.touchDelay ? Tap(Vector2.Zero) : NotYet,
    };

    /// <summary>Makes the taught move, uses the prop, or goes on when there is only something to read.</summary>
    public void Do()
    {
        // With one cell in CtrlList, from and cells[^1] are the same cell, which Make takes as a
        // bomb to set off.
        if (step.tutoType is SWAP_TYPE && TutorManager.Instance!.CtrlList is [var from, ..] cells) Make(Level!, from, cells[^1]);
        else if (step.tutoType is USE_PROP && lifted.Count > 0 && CellAt(Level!, step.hightCells[0]) is { } place)
        {
            lifted.Keys.First().Get<LevelBottomBarItem>()!.OnCliked();
            LevelBottomBar.current!.OnPropsUse(place);
        }
        else if (step.tutoType is not (SWAP_TYPE or USE_PROP)) TutorManager.Instance!.TutoDone();
    }

    private static void Make(LevelController level, CellModel from, CellModel to)
    {
        // Only the bomb branch ends the step here, and only if the bomb was triggered.
        if (from != to) level.Swap(from, to);
        else if (Engine.Instance!.TriggerBombByClick(from)) TutorManager.Instance!.TutoDone();
    }

    private FoundMove Taught()
    {
        var (from, to) = (Middle(step.ctrlCells[0]), Middle(step.ctrlCells[^1]));
        return from == to ? Tap(from) with { Taps = LevelController.TapsOnBomb } : new(OnScreen(from), OnScreen(to));
    }

    /// <summary>The card of the prop, then the cell that it is for.</summary>
    private Vector2 PlaceOfProp() =>
        LevelBottomBar.current is { activeProp: PropsType.None } ? ScreenPlace.PointOf(lifted.Keys.First().Transform) : Middle(step.hightCells[0]);

    private static Vector2 Middle(GridPosition cell) => Level!.PlaceOf([cell]).Center;
    private static FoundMove Tap(Vector2 point) => new(OnScreen(point), OnScreen(point)) { Taps = 1 };
    /// <summary>
    /// Moves the origin from the middle of the screen to its corner: on a 1080 by 1920 screen, (0,
    /// 0) becomes (540, 960).
    /// </summary>
    private static Vector2 OnScreen(Vector2 point) => point + new Vector2(Screen.Width, Screen.Height) / 2;
}
