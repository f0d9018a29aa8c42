/*
 * Adds an offset to the target's local angles over the duration. A run notes the angles it begins
 * with and sets start plus offset times progress: from 10 with an offset of 720, half way sets
 * 370.
 */
using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>Turns by angles below the parent, also several times round.</summary>
public sealed class JxRotateBy(float duration, Vector3 angles) : JxFiniteTimeAction(duration)
{
    public JxRotateBy(float duration, float angle) : this(duration, new Vector3(angle, angle, angle)) { }
    public JxRotateBy(float duration, float x, float y, float z) : this(duration, new Vector3(x, y, z)) { }

    public Vector3 Angles { get; set; } = angles;

    public override JxActionState? StartAction(SceneObject target) => new State(this, target);
    public override JxFiniteTimeAction Reverse() => new JxRotateBy(Duration, -Angles);

    private sealed class State(JxRotateBy action, SceneObject target) : JxTargetState(action, target)
    {
        /// <summary>
        /// Read once when the run is made, so each step is worked out from the same start and
        /// rounding errors do not add up.
        /// </summary>
        private readonly Vector3 start = target.Transform.LocalAngles;
        private readonly Vector3 way = action.Angles;

        protected override void Show(SceneObject item, float t) => item.Transform.LocalAngles = start + way * t;
    }
}
