/*
 * Each cycle waits, then turns the object about Y to 180 degrees, or to 0 if it is there already.
 */
using System.Collections;
using Velvet.Developer;

namespace Velvet.Extras;

/// <summary>Turns its object round to look the other way.</summary>
public sealed class Reverse : WorldObjectAnimation
{
    private const float Round = 180;

    private Tween motion;

    public float DelayTime { get; set; } = 1;
    public float RepeatTime { get; set; } = 0.1f;

    protected override float Rest => DelayTime;

    protected override IEnumerator Cycle()
    {
        yield return Wait.Seconds(RepeatTime);
        var angles = Transform.LocalAngles;
        // Rounding lets 179.9 count as 180, so it turns to 0; 0 or 37 would turn to 180.
        motion = Tween.RotateLocal(Transform, angles.WithY(float.Round(angles.Y) == Round ? 0 : Round), RepeatTime);
        yield return Wait.Seconds(RepeatTime);
    }

    protected override void PutBack() => motion.Kill();
}
