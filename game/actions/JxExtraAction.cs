namespace Velvet.Actions;

/// <summary>The empty partner of a single action in a composite.</summary>
public sealed class JxExtraAction : JxFiniteTimeAction
{
    public override JxActionState? StartAction(SceneObject target) => new State(this, target);
    public override JxFiniteTimeAction Reverse() => new JxExtraAction();

    private sealed class State(JxFiniteTimeAction action, SceneObject target) : JxFiniteTimeActionState(action, target)
    {
        public override void Step(float dt) { }
    }
}
