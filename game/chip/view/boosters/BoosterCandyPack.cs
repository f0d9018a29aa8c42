using System.Collections;
using Velvet.Popups;
using Velvet.Ui;
using VelvetEngine;

namespace Velvet.ChipCore;

/// <summary>A bag of candy drops on a cell and bursts over the whole board.</summary>
public sealed class BoosterCandyPack(BoosterType type, BoosterCard card) : Booster(type, card)
{
    private const float DropHeight = 107;
    private const float DropTime = 0.16f;
    private const float OpeningTime = 2.14f;

    protected override IEnumerator Use(Slot cell)
    {
        SoundSFX.PlayCap(SFXIndex.GameItemUseCandyBomb);
        var pack = ContentAssistant.main.GetItem("Eff_item_candypack_bomb", cell.Transform.Position + new Vector3(0, DropHeight, 0));
        yield return Wait.Seconds(DropTime);
        Tween.Shake(Camera.Main!.Transform, 0.3f, 3);
        yield return Wait.Seconds(OpeningTime);
        var kept = SetAside.Clear(cell);
        if (SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.RainbowRainbowMixEffect)?.Get<RainbowRainbowMixEffect>() is { } burst)
        {
            cell.SetChip(burst);
            burst.Transform.LocalPosition = Vector3.Zero;
            burst.StartRoutine(burst.BoosterKingCandyEffect());
            while (burst.parentSlot == cell.slotForChip) yield return null;
        }
        kept.Return();
        World.Destroy(pack, 1);
    }
}
