using System.Collections;

namespace Velvet.Extras;

/// <summary>Dips and comes up again, with an effect as it does.</summary>
public sealed class Dounce : UpAndDown
{
    private bool hasBegun;

    /// <summary>The effect. Without one it is that which <see cref="AnimationManager"/> knows by <see cref="EffectName"/>, if there is one.</summary>
    public MyTweenerActor? Effect { get; set; }
    public string EffectName { get; set; } = "";
    public float EffectSize { get; set; } = 1;
    public int UpMove { get; set; } = 5;
    public int DownMove { get; set; } = 5;
    public float m_DelayTime { get; set; } = 0.1f;
    public float RepeatTime { get; set; } = 1;

    /// <summary>Things beside each other don't move as one.</summary>
    public bool RandomStartDelay { get; set; }

    public float DelayTime => RandomStartDelay ? RandomSource.Range(0, m_DelayTime) : m_DelayTime;

    protected override IEnumerator Cycle()
    {
        if (RandomStartDelay && !hasBegun) yield return Wait.Seconds(RandomSource.Range(0, RepeatTime + m_DelayTime));
        hasBegun = true;
        yield return Wait.Seconds(DelayTime);
        yield return Wait.Seconds(RepeatTime);
        MoveBy(-DownMove, RepeatTime);
        yield return Wait.Seconds(RepeatTime);
        MoveBy(UpMove, RepeatTime);
        PlayEffect();
    }

    protected override void PutBack()
    {
        base.PutBack();
        hasBegun = false;
    }

    private void PlayEffect()
    {
        if (Effect == null) Effect = AnimationManager.TakeEffect(EffectName, IsLoop ? Transform : null);
        if (Effect == null || Effect.IsPlay) return;
        (Effect.RepeatTime, Effect.Size) = (DelayTime + RepeatTime, EffectSize);
        Effect.PlayAt(Transform);
    }
}
