using System.Collections;
using Velvet.Developer;

namespace Velvet.Extras;

/// <summary>Plays an effect that <see cref="AnimationManager"/> knows by its name, at a place of its own.</summary>
public sealed class EffectActpr : WorldObjectAnimation
{
    public string EffectName { get; set; } = "";

    /// <summary>Where it plays; at its own object without one.</summary>
    public Transform? Pivot { get; set; }
    public MyTweenerActor? AnimationActor { get; set; }

    public override bool IsPlay => AnimationActor != null ? AnimationActor.IsPlay : base.IsPlay;

    public override void Actor()
    {
        if (AnimationActor == null) AnimationActor = AnimationManager.TakeEffect(EffectName, IsLoop ? Transform : null);
        if (AnimationActor == null || AnimationActor.IsPlay) return;
        AnimationActor.IsLoop = IsLoop;
        AnimationActor.PlayAt(Pivot == null ? Transform : Pivot);
    }

    protected override IEnumerator Cycle() => throw new NotSupportedException("The effect has the cycles");
}
