using Velvet.Actions;

namespace Velvet.Assets;

/// <summary>Gives the target back once a run, however often a composite shows it; it is gone after the delay.</summary>
public sealed class JxDestroy(float delayTime) : JxActionInstant
{
    private readonly float delayTime = delayTime;

    public override JxActionState? StartAction(SceneObject target) => new State(this, target);
    public override JxFiniteTimeAction Reverse() => new JxDestroy(this.delayTime);

    private sealed class State(JxDestroy action, SceneObject target) : JxActionInstantState(action, target)
    {
        private bool isGivenBack;

        public override void Update(float t)
        {
            if (isGivenBack || Target == null) return;
            isGivenBack = true;
            ObjectPool_N.PoolDestroy(Target, action.delayTime);
        }
    }
}
