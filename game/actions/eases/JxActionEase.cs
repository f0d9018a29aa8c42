namespace Velvet.Actions;

/// <summary>Reshapes the time of an action. This one leaves it even; others override <see cref="Shape"/>.</summary>
public class JxActionEase(JxFiniteTimeAction action) : JxFiniteTimeAction(action.Duration)
{
    public JxFiniteTimeAction InnerAction { get; } = action;

    public sealed override JxActionState? StartAction(SceneObject target) => new JxActionEaseState(this, target);
    public override JxFiniteTimeAction? Reverse() => new JxActionEase(InnerAction.Reversed);

    /// <summary>What the inner action is shown at when a share of the time has passed.</summary>
    public virtual float Shape(float t) => t;
}

public sealed class JxActionEaseState(JxActionEase action, SceneObject target) : JxFiniteTimeActionState(action, target)
{
    public JxActionState? InnerActionState { get; } = action.InnerAction.StartAction(target);

    public override void Update(float t) => InnerActionState?.Update(action.Shape(t));

    public override void Stop()
    {
        InnerActionState?.Stop();
        base.Stop();
    }
}
