namespace Velvet.Actions;

/// <summary>A run that goes by the frame time and not by the share that it is shown at. Its clock begins at 0 and is one frame behind.</summary>
public abstract class JxOwnClockState(JxFiniteTimeAction action, SceneObject target) : JxTargetState(action, target)
{
    private float time;

    protected sealed override void Show(SceneObject item, float t)
    {
        Show(item.Transform, MathF.Min(1, time / Duration));
        time += Clock.Delta;
    }

    protected abstract void Show(Transform place, float share);
}
