/*
 * Crushes a square around its cell in a single frame, half a second after its picture appears. It
 * then stays for another second before it scores and leaves, and IsMatching is cleared only then.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Two bombs: a large square goes at once.</summary>
public sealed class SimpleSimpleMixEffect : BombMixEffect
{
    private const int Radius = 2;

    public override void StartMixEffect() => StartRoutine(MixEffect());

    private IEnumerator MixEffect()
    {
        while (parentSlot == null) yield return null;
        var middle = Arrive();
        var paints = middle.IsPaintedJelly;
        SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.BombBombMixCrush).ShowAt(Transform.Position, 2);
        yield return Wait.Seconds(0.5f);
        SoundSFX.Play(SFXIndex.SimpleSimpleBombMix, false, 0);
        var blast = new Blast(id, subId);
        // From -2 to 2 both ways makes 25 cells, the middle included. Near an edge some of these
        // positions lie outside the board and are passed to Crush all the same.
        for (var y = -Radius; y <= Radius; y++)
            for (var x = -Radius; x <= Radius; x++)
                blast.Crush(middle.x + x, middle.y + y, SimpleBomb.FindRollingDirection(x, y), paints);
        yield return Wait.Seconds(1);
        IsMatching = false;
        Blast.Score(middle, ScoreType.MixItem3x3to3x3);
        Leave();
    }
}
