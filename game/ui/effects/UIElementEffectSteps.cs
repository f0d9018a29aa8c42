using Velvet.Actions;

namespace Velvet.Ui;

/// <summary>A movement in steps.</summary>
public abstract class UIElementEffectSteps : UIElementEffectBaseAction
{
    private JxActionState? run;

    public override void StopAction()
    {
        JxActionManager.StopAction(run);
        run = null;
        base.StopAction();
    }

    protected sealed override float Begin(Transform target)
    {
        var steps = StepsOf(target);
        run = target.Owner.RunActions(steps, new JxCallFunc(FinishAction));
        return steps.Duration;
    }

    /// <summary>Puts the thing where the movement starts, and gives the movement.</summary>
    protected abstract JxFiniteTimeAction StepsOf(Transform target);
}
