/*
 * Scales a target from its size at the start of a run to an end size; JxScaleTo and JxScaleBy
 * share one State and differ in the end they hand it.
 */
namespace Velvet.Actions;

/// <summary>Scales to a size.</summary>
public class JxScaleTo(float duration, Vector3 scale) : JxFiniteTimeAction(duration)
{
    public JxScaleTo(float duration, float scale) : this(duration, new Vector3(scale, scale, scale)) { }
    public JxScaleTo(float duration, float x, float y, float z) : this(duration, new Vector3(x, y, z)) { }

    /// <summary>The size at the end; for <see cref="JxScaleBy"/> the factor.</summary>
    public Vector3 Scale { get; set; } = scale;

    public override JxActionState? StartAction(SceneObject target) => new State(this, target, Scale);

    protected sealed class State(JxScaleTo action, SceneObject target, Vector3 end) : JxTargetState(action, target)
    {
        private readonly Vector3 start = target.Transform.LocalScale;

        /// <summary>
        /// Unclamped, so a t outside 0 to 1 goes past the ends: from 1 to 2, t = 1.1 gives 2.1.
        /// </summary>
        protected override void Show(SceneObject item, float t) => item.Transform.LocalScale = Vector3.LerpUnclamped(start, end, t);
    }
}

/// <summary>Scales by a factor.</summary>
public sealed class JxScaleBy(float duration, Vector3 scale) : JxScaleTo(duration, scale)
{
    public JxScaleBy(float duration, float scale) : this(duration, new Vector3(scale, scale, scale)) { }
    public JxScaleBy(float duration, float x, float y, float z) : this(duration, new Vector3(x, y, z)) { }

    /// <summary>
    /// Worked out once at the start: factor 2 on size 3 ends at 6, a second run at 12.
    /// </summary>
    public override JxActionState? StartAction(SceneObject target) => new State(this, target, Scale * target.Transform.LocalScale);
    /// <summary>
    /// Inverts the factor per axis, 2 to 0.5, so no axis may be zero.
    /// </summary>
    public override JxFiniteTimeAction Reverse() => new JxScaleBy(Duration, 1 / Scale.X, 1 / Scale.Y, 1 / Scale.Z);
}
