namespace VelvetEngine;

/// <summary>
/// One way in which a control shows its state; derive from it for others. Its references are copied with a template when all its state is public.
/// </summary>
public abstract class ControlLook
{
    private static readonly List<ControlLook> Changing = [];

    static ControlLook()
    {
        World.OnReset(Changing.Clear);
        World.OnStep(Phase.Animation, StepAll);
    }

    /// <summary>Seconds that a change takes, whatever the time scale.</summary>
    public float FadeTime { get; set; } = 0.08f;

    /// <summary>The state that is shown, or faded to.</summary>
    public ControlState State { get; set; }

    /// <summary>From 0 to 1 on the way to the state.</summary>
    public float Progress { get; set; } = 1;

    /// <summary>A change has begun; what fades remembers here where it starts.</summary>
    protected abstract void Leave();

    /// <summary>Shows the way from where it started to the state; 1 is there.</summary>
    protected abstract void Show(ControlState state, float progress);

    /// <summary>The one of these that belongs to a state.</summary>
    protected static T Choose<T>(ControlState state, T normal, T highlighted, T pressed, T selected, T disabled) => state switch
    {
        ControlState.Highlighted => highlighted,
        ControlState.Pressed => pressed,
        ControlState.Selected => selected,
        ControlState.Disabled => disabled,
        _ => normal,
    };

    internal void Begin(ControlState state) => Change(state, atOnce: true);

    /// <summary>Fades to a state, or shows it at once.</summary>
    public void Change(ControlState state, bool atOnce)
    {
        State = state;
        Leave();
        Progress = atOnce || FadeTime <= 0 ? 1 : 0;
        Show(state, Progress);
        if (Progress < 1 && !Changing.Contains(this)) Changing.Add(this);
    }

    private static void StepAll()
    {
        for (var i = Changing.Count - 1; i >= 0; i--)
        {
            var look = Changing[i];
            look.Progress = Numbers.Clamp01(look.Progress + Clock.StepLength / look.FadeTime);
            look.Show(look.State, look.Progress);
            if (look.Progress >= 1) Changing.RemoveAt(i);
        }
    }
}
