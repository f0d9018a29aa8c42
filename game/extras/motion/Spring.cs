/*
 * A cycle tweens the Y scale to MinScale and then to MaxScale, both absolute values, while PutBack
 * restores the whole scale noted at creation.
 */
using System.Collections;
using Velvet.Developer;

namespace Velvet.Extras;

/// <summary>Squashes its object and lets it stretch again.</summary>
public sealed class Spring : WorldObjectAnimation
{
    private Vector3 start;
    private Tween motion;

    public float MaxScale { get; set; } = 1;
    public float MinScale { get; set; } = 0.9f;
    public float DelayTime { get; set; }
    public float RepeatTime { get; set; } = 0.2f;

    protected override float Rest => DelayTime;

    /// <summary>A single cycle, also of one that loops.</summary>
    public void Once()
    {
        // IsLoop is off only during the call to Actor, so the owner's setting is kept.
        var loops = IsLoop;
        IsLoop = false;
        Actor();
        IsLoop = loops;
    }

    protected override void OnCreate() => start = Transform.LocalScale;

    protected override IEnumerator Cycle()
    {
        yield return Wait.Seconds(RepeatTime);
        Stretch(MinScale);
        yield return Wait.Seconds(RepeatTime);
        // The cycle ends as this begins: it lasts 0.4 seconds by default, and the stretch runs on
        // for 0.2 more.
        Stretch(MaxScale);
    }

    protected override void PutBack()
    {
        motion.Kill();
        Transform.LocalScale = start;
    }

    private void Stretch(float scale)
    {
        // Two tweens must not pull at the same scale.
        motion.Kill();
        motion = Tween.ScaleY(Transform, scale, RepeatTime);
    }
}
