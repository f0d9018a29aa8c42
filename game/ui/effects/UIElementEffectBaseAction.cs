namespace Velvet.Ui;

/// <summary>A movement that a <see cref="UIElementEffect"/> can play.</summary>
public abstract class UIElementEffectBaseAction : Component
{
    private Action? finishCallback;

    /// <summary>Seconds before it begins.</summary>
    public float delayTime { get; set; }

    /// <summary>Begins from the present state of a thing, and tells how long it takes.</summary>
    public float StartAction(Transform target, Action finishCallback)
    {
        StopAction();
        this.finishCallback = finishCallback;
        return Begin(target);
    }

    public virtual void StopAction() => finishCallback = null;

    /// <summary>Moves the thing, and calls <see cref="FinishAction"/> at the end.</summary>
    protected abstract float Begin(Transform target);

    protected void FinishAction()
    {
        var waiting = finishCallback;
        StopAction();
        waiting?.Invoke();
    }

    protected override void OnDestroyed() => StopAction();
}
