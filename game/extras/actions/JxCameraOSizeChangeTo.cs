/*
 * Leads a camera's Size evenly from where it stands at the start of the run to the Size asked for.
 */
using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>Changes how much a camera sees, for as long as the target is there.</summary>
public sealed class JxCameraOSizeChangeTo(float duration, float size, Camera camera) : JxFiniteTimeAction(duration)
{
    public float Size { get; set; } = size;
    public Camera Camera { get; set; } = camera;

    public override JxActionState? StartAction(SceneObject target) => new State(this, target);
    public override JxFiniteTimeAction Reverse() => new JxCameraOSizeChangeTo(Duration, 0 - Size, Camera);

    private sealed class State(JxCameraOSizeChangeTo action, SceneObject target) : JxTargetState(action, target)
    {
        /// <summary>
        /// Taken once, so that changing the action during a run does not bend it. From 5 to 3, t =
        /// 0.5 gives 4.
        /// </summary>
        private readonly Camera camera = action.Camera;
        private readonly float start = action.Camera.Size;
        private readonly float end = action.Size;

        protected override void Show(SceneObject item, float t) => camera.Size = JxMathHelper.Lerp(start, end, t);
    }
}
