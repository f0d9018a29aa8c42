/*
 * Teaches LookAnimator the motions of blocks that are made of tweens, each under the name it is
 * asked for by. A motion is a function from the transform of a look to a new tween sequence, so
 * nothing moves while Teach runs at module load.
 */
using System.Runtime.CompilerServices;

namespace Velvet.ChipCore;

/// <summary>How blocks move in their cells.</summary>
internal static class BlockMotions
{
    [ModuleInitializer]
    internal static void Teach()
    {
        // Angles are targets, not steps, so the last 0 brings the look back to rest, after 0.3 in
        // all.
        LookAnimator.Teach("SetLevelDown", static look => Tween.Sequence()
            .Append(Tween.RotateLocal(look, 4, 0.05f))
            .Append(Tween.RotateLocal(look, -4, 0.09f))
            .Append(Tween.RotateLocal(look, 2, 0.08f))
            .Append(Tween.RotateLocal(look, 0, 0.08f)));
        // Width and height change in opposite directions, which reads as squashing: 1.16 by 0.84
        // keeps about 97% of the area.
        LookAnimator.Teach("InputJam", static look => Tween.Sequence()
            .Append(Tween.Scale(look, new Vector3(1.16f, 0.84f, 1), 0.08f))
            .Append(Tween.Scale(look, new Vector3(0.92f, 1.1f, 1), 0.12f))
            .Append(Tween.Scale(look, 1, 0.2f).Ease(Ease.OutBack)));
        // Starts and ends at angle 0, so the rounds of the loop join without a jump.
        LookAnimator.Teach("ExplodeJam", static look => Tween.Sequence()
            .Append(Tween.RotateLocal(look, 5, 0.06f)).Append(Tween.RotateLocal(look, -5, 0.12f)).Append(Tween.RotateLocal(look, 0, 0.06f)).Loop());
        LookAnimator.Teach("EndWating", static look => Tween.Sequence()
            .Append(Tween.Scale(look, new Vector3(1.25f, 0.7f, 1), 0.12f))
            .Append(Tween.Scale(look, new Vector3(0.82f, 1.24f, 1), 0.1f))
            .Append(Tween.Scale(look, 1, 0.4f).Ease(Ease.OutBack)));
        // Freed gingermen jump up and wave.
        LookAnimator.Teach("NoRotation", static look => Wave(look, 0));
        // The same wave around a resting angle of -90, swinging between -82 and -98.
        LookAnimator.Teach("Rotation", static look => Wave(look, -90));
    }

    /// <summary>
    /// Join runs the turn alongside the growth, so both take 0.3 together. The look ends at the
    /// resting angle but keeps the scale of 1.1.
    /// </summary>
    private static Tween Wave(Transform look, float upright) => Tween.Sequence()
        .Append(Tween.Scale(look, 1.1f, 0.3f).Ease(Ease.OutBack))
        .Join(Tween.RotateLocal(look, upright, 0.3f))
        .Append(Tween.RotateLocal(look, upright + 8, 0.12f))
        .Append(Tween.RotateLocal(look, upright - 8, 0.2f))
        .Append(Tween.RotateLocal(look, upright + 6, 0.18f))
        .Append(Tween.RotateLocal(look, upright, 0.12f));
}
