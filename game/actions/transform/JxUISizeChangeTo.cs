/*
 * Takes the SizeDelta of a target's RectTransform evenly with t from its value at the start to
 * Size; later changes to Size do not reach a run already made.
 */
using VelvetEngine;

namespace Velvet.Actions;

/// <summary>Changes the size that a rectangle of the UI has beyond its anchors.</summary>
public sealed class JxUISizeChangeTo(float duration, Vector2 size) : JxFiniteTimeAction(duration)
{
    public Vector2 Size { get; set; } = size;

    public override JxActionState? StartAction(SceneObject target) => new State(this, target);
    public override JxFiniteTimeAction? Reverse() => null;

    private sealed class State(JxUISizeChangeTo action, SceneObject target) : JxTargetState(action, target)
    {
        /// <summary>
        /// Null for a target with another kind of transform; start is then the default and Show
        /// leaves the target alone.
        /// </summary>
        private readonly RectTransform? rect = target.Transform as RectTransform;
        private readonly Vector2 start = (target.Transform as RectTransform)?.SizeDelta ?? default;
        private readonly Vector2 end = action.Size;

        protected override void Show(SceneObject item, float t)
        {
            if (rect is not null) rect.SizeDelta = start + (end - start) * t;
        }
    }
}
