using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A sweet and a line bomb: a row and a column go where the roll ends.</summary>
public sealed class SmallCandyHVBombMixEffect : SmallCandyAfterMixEffect
{
    private const float MakingTime = 0.5f;

    public override void CreateMix(Side side)
    {
        SpawnStringEffect.GetSpawnEffectObjectSmallCandyHVMixMake(id).ShowAt(Transform.Position + Above, MakingTime);
        StartRoutine(WaitCreateMix(MakingTime, side));
    }

    private protected override void AfterRollingObjectCreate() => Carry(SpawnStringEffect.GetSpawnEffectObjectSmallCandyHVMixLine(id), -2);

    private protected override Chip? GetAfterChipEffect(Vector3 place) =>
        SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.CandyAfterMixEffectHVBomb).ShowAt(place)?.Get<HVBombMixEffect>();

    /// <summary>The lines run on without the sweet.</summary>
    private protected override IEnumerator Fire(Chip power)
    {
        ((HVBombMixEffect)power).StartMixEffect();
        yield break;
    }
}
