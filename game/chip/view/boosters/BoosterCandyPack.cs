/*
 * Plays the fall and opening of a pack above the chosen cell, then puts a RainbowRainbowMixEffect
 * on that cell and lets it act. Use keeps the time with its own waits, while Drop only starts the
 * animation and returns. SetAside empties the cell before the burst and gives back afterwards what
 * it kept.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A bag of candy drops on a cell and bursts over the whole board.</summary>
public sealed class BoosterCandyPack(BoosterType type, BoosterCard card) : StockedBooster(type, card)
{
    private const float DropHeight = 107;
    private const float DropTime = 0.16f;
    private const float OpeningTime = 2.14f;
    private const float FallHeight = 420;
    private const float BurstTime = 1.5f;

    protected override IEnumerator Use(Slot cell)
    {
        SoundSFX.PlayCap(SFXIndex.GameItemUseCandyBomb);
        var pack = ContentAssistant.main.GetItem("Eff_item_candypack_bomb", cell.Transform.Position + new Vector3(0, DropHeight, 0));
        if (pack != null) Drop(pack.Transform);
        yield return Wait.Seconds(DropTime);
        Tween.Shake(Camera.Main!.Transform, 0.3f, 3);
        yield return Wait.Seconds(OpeningTime);
        // Without a pack the waits above still run, so the burst comes at the same moment.
        if (pack != null)
        {
            SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.LargeCandyChipCrush).ShowAt(pack.Transform.Position, BurstTime);
            World.Destroy(pack);
        }
        var kept = SetAside.Clear(cell);
        if (SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.RainbowRainbowMixEffect)?.Get<RainbowRainbowMixEffect>() is { } burst)
        {
            cell.SetChip(burst);
            burst.Transform.LocalPosition = Vector3.Zero;
            // The loop below ends when the burst has left the cell, not when this routine has
            // finished.
            burst.StartRoutine(burst.BoosterKingCandyEffect());
            while (burst.parentSlot == cell.slotForChip) yield return null;
        }
        // Reached without a burst as well: Clear may have taken a chip off and paused the cell's
        // gravity, and only this undoes both.
        kept.Return();
    }

    /// <summary>It lands, trembles more and more with what is inside, and springs open when its time is over.</summary>
    private static void Drop(Transform pack)
    {
        // The pack already stands at its landing place, 107 above the cell; that is read before it
        // is raised by another 420.
        var place = pack.Position;
        pack.Position = place + new Vector3(0, FallHeight, 0);
        // Nothing waits for this sequence: Use removes the pack 2.3 s after the start, so changed
        // step times must be matched with DropTime and OpeningTime.
        Tween.Sequence()
            .Append(Tween.Move(pack, place, DropTime).Ease(Ease.InQuad))
            .Append(Tween.Scale(pack, new Vector3(1.25f, 0.74f, 1), 0.07f))
            .Append(Tween.Scale(pack, new Vector3(0.9f, 1.12f, 1), 0.11f))
            .Append(Tween.Scale(pack, 1, 0.16f).Ease(Ease.OutBack))
            .Append(Tween.RotateLocal(pack, 4, 0.1f))
            .Append(Tween.RotateLocal(pack, -4, 0.14f).Loop(3, backAndForth: true))
            .Append(Tween.RotateLocal(pack, 8, 0.08f))
            .Append(Tween.RotateLocal(pack, -8, 0.09f).Loop(5, backAndForth: true))
            .Append(Tween.RotateLocal(pack, 0, 0.05f))
            .Append(Tween.Scale(pack, new Vector3(1.22f, 0.8f, 1), 0.26f).Ease(Ease.OutQuad))
            .Append(Tween.Scale(pack, new Vector3(1.1f, 1.4f, 1), 0.2f).Ease(Ease.OutBack))
            .Append(Tween.Scale(pack, 1.6f, 0.3f))
            .On(pack);
    }
}
