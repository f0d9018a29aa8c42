namespace Velvet.Actions;

/// <summary>One run of an action on an object.</summary>
public abstract class JxActionState(JxAction action, SceneObject target)
{
    /// <summary>What the run changes; none once it was stopped.</summary>
    public SceneObject? Target { get; protected set; } = target;

    /// <summary>What the run was started on; the scheduler files it under this object.</summary>
    public SceneObject OriginalTarget { get; } = target;

    public JxAction Action { get; } = action;

    public virtual bool IsDone => true;

    /// <summary>Called once when the run finishes; a run that is removed early is not stopped.</summary>
    public virtual void Stop() => Target = null;

    /// <summary>Moves the run on by frame time.</summary>
    public virtual void Step(float dt) { }

    /// <summary>Shows the run at a share of its length, normally from 0 to 1; eases may leave that range.</summary>
    public virtual void Update(float t) { }
}
