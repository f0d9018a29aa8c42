/*
 * Finds the effect that belongs to two swapped pieces and sets it to work in the cell where the
 * dragged piece arrived. ContainsPair tells beforehand whether a pair has an effect, and Mix looks
 * it up in the same table. Mix then holds both cells, puts the effect into its cell, starts it and
 * at last calls Follow, which a kind of mix may override to decide what becomes of the two cells.
 */
namespace Velvet.ChipCore;

/// <summary>Which pieces mix, and what comes of it when the player swaps them.</summary>
public partial class BombMixEffect
{
    /// <summary>The cell from which the dragged piece came refills so much later.</summary>
    private const float OldCellPause = 0.24f;

    /// <summary>
    /// Each pair stands here in one order only, since BombPair treats both orders as equal. A
    /// second entry with the pieces exchanged would be the same key and silently replace the first.
    /// </summary>
    private static readonly Dictionary<BombPair, SpawnStringBlockType> Data = new()
    {
        [new(ChipType.SimpleBomb, ChipType.SimpleBomb)] = SpawnStringBlockType.SimpleSimpleMixEffect,
        [new(ChipType.VBomb, ChipType.VBomb)] = SpawnStringBlockType.HVBombMixEffect,
        [new(ChipType.HBomb, ChipType.HBomb)] = SpawnStringBlockType.HVBombMixEffect,
        [new(ChipType.HBomb, ChipType.VBomb)] = SpawnStringBlockType.HVBombMixEffect,
        [new(ChipType.VBomb, ChipType.SimpleBomb)] = SpawnStringBlockType.SimpleVBombMixEffect,
        [new(ChipType.HBomb, ChipType.SimpleBomb)] = SpawnStringBlockType.SimpleHBombMixEffect,
        [new(ChipType.RainbowBomb, ChipType.SimpleChip)] = SpawnStringBlockType.RainbowChipMixEffect,
        [new(ChipType.RainbowBomb, ChipType.RainbowBomb)] = SpawnStringBlockType.RainbowRainbowMixEffect,
        [new(ChipType.RainbowBomb, ChipType.SimpleBomb)] = SpawnStringBlockType.RainbowSimpleMixEffect,
        [new(ChipType.RainbowBomb, ChipType.HBomb)] = SpawnStringBlockType.RainbowHBombMixEffect,
        [new(ChipType.RainbowBomb, ChipType.VBomb)] = SpawnStringBlockType.RainbowVBombMixEffect,
        [new(ChipType.CandyChip, ChipType.CandyChip)] = SpawnStringBlockType.LargeCandyMixEffect,
        [new(ChipType.CandyChip, ChipType.HBomb)] = SpawnStringBlockType.SmallCandyHVBombMixEffect,
        [new(ChipType.CandyChip, ChipType.VBomb)] = SpawnStringBlockType.SmallCandyHVBombMixEffect,
        [new(ChipType.CandyChip, ChipType.SimpleBomb)] = SpawnStringBlockType.SmallCandySimpleBombMixEffect,
        [new(ChipType.CandyChip, ChipType.RainbowBomb)] = SpawnStringBlockType.SmallCandyRainbowBombMixEffect,
    };

    /// <summary>
    /// It is compared through CompareTo, so it matches whichever of the two was dragged.
    /// </summary>
    private static readonly BombPair LateSound = new(ChipType.SimpleBomb, ChipType.CandyChip);

    public static bool ContainsPair(ChipType pa, ChipType pb) => ContainsPair(new BombPair(pa, pb));
    public static bool ContainsPair(BombPair pair) => Data.ContainsKey(pair);

    /// <summary>Starts what two pieces do together, which are both gone already.</summary>
    /// <param name="slot">The cell where the dragged piece arrived.</param>
    /// <param name="slotFrom">The one that it came from.</param>
    public static void Mix(ChipType pa, ChipType pb, SlotForChip slot, SlotForChip slotFrom, int targetId, int subId, Side swapDirection) =>
        Mix(new BombPair(pa, pb), slot, slotFrom, targetId, subId, swapDirection);

    /// <summary>
    /// A pair without an entry, or a template that yields no effect, ends the call before the board
    /// is changed: no cell is held and no jelly spread.
    /// </summary>
    public static void Mix(BombPair pair, SlotForChip slot, SlotForChip slotFrom, int targetId, int subId, Side swapDirection)
    {
        if (!Data.TryGetValue(pair, out var template)) return;
        if (SpawnStringBlock.GetSpawnBlockObject(template)?.Get<BombMixEffect>() is not { } mix) return;
        // Jelly spreads before the effect starts, because effects read IsPaintedJelly of their
        // cell when they arrive and pass it on to every crush.
        SpreadJelly(slot.slot, slotFrom.slot);
        // Both cells are empty now, and neither may refill before the effect has its place. The
        // mix keeps them in its own list, so they are released even if it is despawned early.
        mix.Hold(slot.slot);
        mix.Hold(slotFrom.slot);
        (mix.id, mix.targetId, mix.subId) = (targetId, targetId, subId);
        // The effects wait for parentSlot and take their middle from it, so the mix needs its cell
        // to begin.
        slot.SetChip(mix);
        mix.Transform.LocalPosition = Vector3.Zero;
        mix.StartMixEffect();
        if (pair.CompareTo(LateSound)) SoundSFX.Play(SFXIndex.Fusion, false, 0.2f);
        else SoundSFX.PlayCap(SFXIndex.Fusion);
        mix.Follow(slot.slot, slotFrom.slot, swapDirection);
    }

    /// <summary>Goes on from the swap. What rolls takes the way of the dragged piece; others keep only their own cell empty.</summary>
    private protected virtual void Follow(Slot cell, Slot from, Side swapDirection)
    {
        // Release strikes the cell off the mix's list first, so the timed pause that follows
        // belongs to the cell alone and does not end with the mix.
        Release(from);
        from.PauseGravity(OldCellPause);
    }

    private static void SpreadJelly(Slot slot, Slot slotFrom)
    {
        // One painted cell of the two is enough to paint both; without any, or with another goal,
        // nothing happens.
        if (MapData.main.target != GoalTarget.Jelly || !slot.IsPaintedJelly && !slotFrom.IsPaintedJelly) return;
        slot.PaintJelly(true);
        slotFrom.PaintJelly(true);
    }
}
