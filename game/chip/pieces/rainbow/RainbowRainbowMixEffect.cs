/*
 * Crushes the board in widening circles around one cell. StartMixEffect runs MixEffect, which
 * shows an opening effect and waits 2.5 seconds before the circles; BoosterKingCandyEffect is a
 * routine for its caller to run and shakes the board for a mere 0.12 seconds first. Both wait for
 * a parentSlot, take the middle from Arrive and set HoldsFalling, then share CrushCircles and End,
 * which clears that flag again.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Two rainbows: after a long breath the whole board goes in growing circles.</summary>
public sealed class RainbowRainbowMixEffect : BombMixEffect
{
    /// <summary>
    /// Reaches a cell twelve columns and twelve rows from the middle, since 144 + 144 = 288 is
    /// within 17 * 17 = 289.
    /// </summary>
    private const int LastRadius = 17;

    private static readonly Vector3 MakingOffset = new(-1, 21, 0);

    public override void StartMixEffect() => StartRoutine(MixEffect());

    /// <summary>The same circles at once, as the candy pack throws them.</summary>
    public IEnumerator BoosterKingCandyEffect()
    {
        while (parentSlot == null) yield return null;
        var middle = Arrive();
        HoldsFalling = true;
        BoardShake.Start(1.3f, 20);
        yield return Wait.Seconds(0.12f);
        yield return CrushCircles(middle);
        End();
    }

    private IEnumerator MixEffect()
    {
        ShowLarge(SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.RainbowRainbowMixMake), Transform.Position + MakingOffset, 3.45f);
        while (parentSlot == null) yield return null;
        var middle = Arrive();
        HoldsFalling = true;
        SoundSFX.Play(SFXIndex.RainbowRainbowBombMix, false, 0);
        yield return Wait.Seconds(2.5f);
        ShowLarge(SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.RainbowRainbowMixRemove), Transform.Position, 1.9f);
        yield return Wait.Seconds(0.12f);
        yield return CrushCircles(middle);
        End();
    }

    private static void ShowLarge(SceneObject? effect, Vector3 place, float seconds)
    {
        if (effect.ShowAt(place, seconds) is { } shown) shown.Transform.LocalScale = baseScale;
    }

    /// <summary>Circles that reach nothing new take no time.</summary>
    private IEnumerator CrushCircles(Slot middle)
    {
        // Read before the first blast, so that all circles carry the paint the middle had at the
        // start, whatever the crushing changes.
        var paints = middle.IsPaintedJelly;
        var crushed = new HashSet<Slot>();
        for (var radius = 1; radius <= LastRadius; radius++)
        {
            var before = crushed.Count;
            foreach (var cell in Within(middle.x, middle.y, radius))
            {
                // A circle contains the smaller ones: on an open board radius 1 covers 5 cells and
                // radius 2 covers 13, of which 8 are new. The set keeps a cell from being crushed
                // twice.
                if (!crushed.Add(cell)) continue;
                new Blast(id).Crush(cell.x, cell.y, Side.Null, paints);
                // Drinks are emptied whatever their colour.
                if (cell.block is SpriteDrink drink && drink != null) drink.CrushByForce();
            }
            if (crushed.Count > before) yield return Wait.Seconds(0.1f);
        }
    }

    private static IEnumerable<Slot> Within(int middleX, int middleY, int radius)
    {
        for (var x = -radius; x <= radius; x++)
            for (var y = -radius; y <= radius; y++)
                if (x * x + y * y <= radius * radius && BoardManager.main.GetSlot(middleX + x, middleY + y) is { } cell) yield return cell;
    }

    private void End()
    {
        IsMatching = false;
        HoldsFalling = false;
        Leave();
    }
}
