namespace Velvet.Actions;

/// <summary>An action with a length in seconds.</summary>
public abstract class JxFiniteTimeAction : JxAction
{
    private float duration;

    protected JxFiniteTimeAction(float duration = 0) => Duration = duration;

    /// <summary>A length of exactly 0 is kept as the smallest number, so that it can be divided by.</summary>
    public virtual float Duration
    {
        get => duration;
        set => duration = value == 0 ? Numbers.Smallest : value;
    }

    public override JxActionState? StartAction(SceneObject target) => new JxFiniteTimeActionState(this, target);

    /// <summary>A new action that plays this one backwards. Some have none, others do not know how and fail.</summary>
    public virtual JxFiniteTimeAction? Reverse() => throw new NotImplementedException($"{GetType().Name} cannot be reversed");

    /// <summary>The reverse for a composite, which cannot do without.</summary>
    internal JxFiniteTimeAction Reversed => Reverse() ?? throw new NotImplementedException($"{GetType().Name} has no reverse");
}

/// <summary>A run that measures its time: its first step shows the start, whatever the frame time.</summary>
public class JxFiniteTimeActionState(JxFiniteTimeAction action, SceneObject target) : JxActionState(action, target)
{
    private bool firstTick = true;

    public virtual float Duration { get; set; } = action.Duration;
    public float Elapsed { get; protected set; }

    public override bool IsDone => Elapsed >= Duration;

    public override void Step(float dt)
    {
        if (firstTick)
        {
            firstTick = false;
            Elapsed = 0;
        }
        else
        {
            Elapsed += dt;
        }
        Update(MathF.Max(0, MathF.Min(1, Elapsed / MathF.Max(Duration, Numbers.Smallest))));
    }
}
