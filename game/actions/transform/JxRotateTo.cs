/*
 * Turns a target's local rotation from where it stands when the run is made to the action's
 * Rotation; both are read once then, so a Rotation set later reaches only runs started after it.
 */
namespace Velvet.Actions;

/// <summary>Turns below the parent to an orientation, the short way.</summary>
public sealed class JxRotateTo(float duration, Quaternion rotation) : JxFiniteTimeAction(duration)
{
    public JxRotateTo(float duration, Vector3 angles) : this(duration, Quaternion.Euler(angles)) { }
    public JxRotateTo(float duration, float x, float y, float z) : this(duration, Quaternion.Euler(x, y, z)) { }

    public Quaternion Rotation { get; set; } = rotation;

    public override JxActionState? StartAction(SceneObject target) => new State(this, target);

    private sealed class State(JxRotateTo action, SceneObject target) : JxTargetState(action, target)
    {
        private readonly Quaternion from = target.Transform.LocalRotation;
        private readonly Quaternion to = action.Rotation;

        /// <summary>
        /// Writes the whole rotation from fixed ends, so turns that other code makes meanwhile are
        /// lost.
        /// </summary>
        protected override void Show(SceneObject item, float t) => item.Transform.LocalRotation = Quaternion.Lerp(from, to, t);
    }
}
