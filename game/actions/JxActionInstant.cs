/*
 * Stepping ignores the frame time and shows the end at once with Update(1); IsDone is constantly
 * true, so the scheduler stops the run right after its first step.
 */
namespace Velvet.Actions;

/// <summary>An action whose work is done in one step.</summary>
public class JxActionInstant : JxFiniteTimeAction
{
    public override JxActionState? StartAction(SceneObject target) => new JxActionInstantState(this, target);
    public override JxFiniteTimeAction Reverse() => new JxActionInstant();
}

public class JxActionInstantState(JxActionInstant action, SceneObject target) : JxFiniteTimeActionState(action, target)
{
    public override bool IsDone => true;
    public override void Step(float dt) => Update(1);
}
