/*
 * Carries a rainbow's idle effect along the roll and starts a RainbowChipMixEffect at its end,
 * while the base class keeps the sweet until Fire is over.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A sweet and a rainbow: comets fly from where the roll ends.</summary>
public sealed class SmallCandyRainbowBombMixEffect : SmallCandyAfterMixEffect
{
    private protected override void AfterRollingObjectCreate() => Carry(SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.RainbowIdleAnimation), 0);

    private protected override Chip? GetAfterChipEffect(Vector3 place) =>
        SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.RainbowChipMixEffect).ShowAt(place)?.Get<RainbowChipMixEffect>();

    private protected override IEnumerator Fire(Chip power)
    {
        var rainbow = (RainbowChipMixEffect)power;
        var isOver = false;
        // Set before the start, so that an action called during StartMixEffect is not missed and
        // the loop below can end.
        rainbow.CrushAction = () => isOver = true;
        rainbow.targetId = targetId;
        rainbow.StartMixEffect();
        while (!isOver) yield return null;
    }
}
