/*
 * Adds a value to each clock in the given cells and, if one falls below 1, shows its end and marks
 * the level as failed. Update is a small chain of steps, each waiting for the delay that the one
 * before has set: count, then the end show if it is needed, then Done. Count sets willGameover,
 * which picks the path.
 */
namespace Velvet.GridCore;

/// <summary>Alarm clocks count a move. One that reaches zero ends the level.</summary>
public sealed class CountDownClockCmd(CellModel[] cells, int value) : BaseCommand
{
    private const float TimeBeforeCount = 0.1f;
    private const float TimeAfterCount = 0.7f;
    private const float TimeOfEnd = 1;

    private readonly List<Element> endViews = [];
    private float delay = TimeBeforeCount;
    private int step;
    private bool willGameover;

    public override void Start()
    {
        foreach (var cell in cells) GridView?.GetElement(cell.element)?.ShowAnim("change", false);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        delay -= deltaTime;
        if (delay > 0) return;
        // Without an ended clock, step 1 fails its guard and falls to default, so Done comes right
        // after the count; otherwise step 2 gets there.
        switch (step++)
        {
            case 0:
                foreach (var cell in cells) Count(cell);
                delay = TimeAfterCount;
                break;
            case 1 when willGameover:
                ShowEnd();
                delay = TimeOfEnd;
                break;
            default:
                Done();
                break;
        }
    }

    protected override void Done()
    {
        // Set before base.Done, so the reason is in place by the time the command is done.
        if (willGameover) Controller.LevelFailState = LevelFailReason.ClockTimeUp;
        base.Done();
    }

    private void Count(CellModel cell)
    {
        if (cell.element is not { type: ElementType.Clock } clock) return;
        var before = clock.subType;
        // A negative value counts down: with -1, a clock at 2 goes to 1 and runs on, while one at
        // 1 goes to 0 and ends the level.
        clock.subType += value;
        var view = GridView?.GetElement(clock);
        view?.GetBelow<AlarmClockNumber>()?.PlayCountDownAnim(before, clock.subType);
        if (clock.subType >= 1) return;
        willGameover = true;
        if (view != null) endViews.Add(view);
    }

    private void ShowEnd()
    {
        foreach (var view in endViews)
        {
            if (view.Transform.ChildCount > 0) GridView?.SetBetweenItemTopAndEffect(view.Transform.GetChild(0));
            view.ShowAnim("Over_show", false);
            view.AddAnim("Over_still", true, 0);
        }
        Sound?.PlayClockSound(SoundManager_N.ClockSoundType.TimeUp);
    }
}
