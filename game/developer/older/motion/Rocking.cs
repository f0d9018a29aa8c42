/*
 * Turns an object to one angle and then to the other. The base class runs Cycle, repeats it while
 * looping, and calls PutBack when the component is switched off. Turn keeps the current tween in
 * motion, so that a new turn or PutBack can end it.
 */
using System.Collections;

namespace Velvet.Developer;

/// <summary>Rocks an object from side to side, as a box with something alive in it.</summary>
public sealed class Rocking : WorldObjectAnimation
{
    private Vector3 start;
    private Tween motion;

    /// <summary>What rocks; its own object without one.</summary>
    public SceneObject? Terget { get; set; }
    public int RotateZ_Max { get; set; } = 10;
    public int RotateZ_Min { get; set; } = -10;
    public float DelayTime { get; set; } = 0.1f;
    public float RepeatTime { get; set; } = 1;

    private Transform Rocked => Terget == null ? Transform : Terget.Transform;

    protected override void OnCreate() => start = Transform.LocalPosition;

    protected override IEnumerator Cycle()
    {
        // This delay is part of each cycle, not just the first: by default one cycle takes 0.1 + 1
        // + 1 = 2.1 seconds.
        yield return Wait.Seconds(DelayTime);
        Turn(RotateZ_Min);
        yield return Wait.Seconds(RepeatTime);
        Turn(RotateZ_Max);
        // Waits as long as the turn lasts, so that the next cycle does not cut it short.
        yield return Wait.Seconds(RepeatTime);
    }

    protected override void PutBack()
    {
        motion.Kill();
        Transform.LocalPosition = start;
    }

    private void Turn(float angle)
    {
        motion.Kill();
        motion = Tween.RotateLocal(Rocked, angle, RepeatTime).Ease(Ease.InOutSine);
    }
}
