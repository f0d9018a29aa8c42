/*
 * Rolls after a making effect and then hands a SimpleBomb to the base class, whose Fire runs its
 * DestroyChipFunction.
 */
namespace Velvet.ChipCore;

/// <summary>A sweet and a bomb: the bomb goes off where the roll ends.</summary>
public sealed class SmallCandySimpleBombMixEffect : SmallCandyAfterMixEffect
{
    /// <summary>
    /// Serves both the effect and the wait, so the roll begins as the effect's one second runs out.
    /// </summary>
    private const float MakingTime = 1;

    public override void CreateMix(Side side)
    {
        SpawnStringEffect.GetSpawnEffectObjectSmallCandyBombMixMake(id).ShowAt(Transform.Position + Above, MakingTime);
        StartRoutine(WaitCreateMix(MakingTime, side));
    }

    private protected override void AfterRollingObjectCreate() => Carry(SpawnStringEffect.GetSpawnEffectObjectSmallCandyBombMixLine(id), -2);

    private protected override Chip? GetAfterChipEffect(Vector3 place) =>
        SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.CandyAfterMixEffectBomb).ShowAt(place)?.Get<SimpleBomb>();
}
