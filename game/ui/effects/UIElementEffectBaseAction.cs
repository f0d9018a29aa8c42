using System;
using Velvet.Actions;
using VelvetEngine;

namespace Velvet.Ui;

/// <summary>A movement that a <see cref="UIElementEffect"/> can play.</summary>
public abstract class UIElementEffectBaseAction : Component
{
    private Action? _finishCallback;
    private JxActionState? run;

    /// <summary>Seconds before it begins.</summary>
    public float delayTime { get; set; }

    /// <summary>Begins from the present state of a thing, and tells how long it takes.</summary>
    public virtual float StartAction(Transform target, Action finishCallback)
    {
        StopAction();
        _finishCallback = finishCallback;
        var movement = Begin(target);
        run = target.Owner.RunActions(movement, new JxCallFunc(FinishAction));
        return movement.Duration;
    }

    public virtual void StopAction()
    {
        JxActionManager.StopAction(run);
        (run, _finishCallback) = (null, null);
    }

    protected void FinishAction()
    {
        var waiting = _finishCallback;
        StopAction();
        waiting?.Invoke();
    }

    protected override void OnDestroyed() => StopAction();

    /// <summary>Puts the thing where the movement starts, and gives the movement.</summary>
    protected abstract JxFiniteTimeAction Begin(Transform target);

    protected void Await(Action finishCallback) => _finishCallback = finishCallback;
}
