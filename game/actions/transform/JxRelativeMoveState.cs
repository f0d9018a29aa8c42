namespace Velvet.Actions;

/// <summary>A run that moves its target by an offset. Several of them add up, and what other code moves meanwhile stays moved.</summary>
public abstract class JxRelativeMoveState(JxFiniteTimeAction action, SceneObject target) : JxTargetState(action, target)
{
    /// <summary>The local place that the offset counts from.</summary>
    public Vector3 StartPosition { get; private set; } = target.Transform.LocalPosition;

    /// <summary>The local place that this run wrote last.</summary>
    public Vector3 PreviousPosition { get; private set; } = target.Transform.LocalPosition;

    protected sealed override void Show(SceneObject item, float t)
    {
        StartPosition += item.Transform.LocalPosition - PreviousPosition;
        item.Transform.LocalPosition = PreviousPosition = StartPosition + OffsetAt(t);
    }

    protected abstract Vector3 OffsetAt(float t);
}
