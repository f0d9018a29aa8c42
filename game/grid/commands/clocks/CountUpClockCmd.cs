namespace Velvet.GridCore;

/// <summary>Alarm clocks gain the moves that were bought at once, and count them up for all to see.</summary>
public sealed class CountUpClockCmd(CellModel[] cells, int value) : BaseCommand
{
    private const float TimeBefore = 1.4f;
    private const float TimeOfReturn = 0.5f;

    /// <summary>Seconds after each number.</summary>
    private static readonly float[] Beats = [0.06f, 0.06f, 0.06f, 0.1f, 0.1f];

    private readonly List<(Element View, int Before)> views = [];
    private float delay = TimeBefore;
    private int beat = -1;

    public override void Start()
    {
        foreach (var cell in cells)
        {
            if (cell.element is not { type: ElementType.Clock } clock) continue;
            if (GridView?.GetElement(clock) is { } view) views.Add((view, clock.subType));
            clock.subType += value;
        }
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        delay -= deltaTime;
        if (delay > 0) return;
        if (beat < 0) BringBack();
        else if (beat < Beats.Length) ShowNumbers();
        else Done();
        beat++;
    }

    /// <summary>Clocks that had run out were lifted over everything: they go back into their cells.</summary>
    private void BringBack()
    {
        foreach (var (view, before) in views)
        {
            if (before >= 1) continue;
            view.ShowAnim("Over_+5", false);
            if (view.Transform.ChildCount > 0) view.Transform.GetChild(0).LocalPosition = Vector3.Zero;
            delay = TimeOfReturn;
        }
    }

    /// <summary>The last number is the real one, however many moves there were.</summary>
    private void ShowNumbers()
    {
        var gained = value * (beat + 1) / Beats.Length;
        foreach (var (view, before) in views) view.GetBelow<AlarmClockNumber>()?.SetNumber(before + gained);
        Sound?.PlayClockSound(SoundManager_N.ClockSoundType.ExtraMoves);
        delay = Beats[beat];
    }
}
