namespace Velvet.Actions;

public enum JxActionTag
{
    Invalid = -1,
}

/// <summary>What to change and over how long. It holds nothing of a run, so one action may run on many objects at once.</summary>
public abstract class JxAction
{
    /// <summary>Set by callers who want to find or stop the run later.</summary>
    public int Tag { get; set; } = (int)JxActionTag.Invalid;

    /// <summary>Begins a run on an object. Called by the scheduler and by composite runs.</summary>
    public virtual JxActionState? StartAction(SceneObject target) => null;
}
