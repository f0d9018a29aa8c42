namespace Velvet.Actions;

/// <summary>A run that changes something of its target, for as long as the target is there.</summary>
public abstract class JxTargetState(JxFiniteTimeAction action, SceneObject target) : JxFiniteTimeActionState(action, target)
{
    public sealed override void Update(float t)
    {
        if (Target is { } item && item != null) Show(item, t);
    }

    protected abstract void Show(SceneObject item, float t);
}
