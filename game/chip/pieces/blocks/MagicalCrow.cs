/*
 * Puts an attack before the plain crow's walk. DoMoveCrow draws a neighbouring chip that is not a
 * simple one and not needed, and only if there is none falls back to Crow's own move. Attack marks
 * the chip with this crow before its first wait, which keeps it out of WaysTo for others, and
 * destroys it only if the mark is still there.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A crow that rather destroys a power beside it than moves.</summary>
public sealed class MagicalCrow : Crow
{
    private static readonly Acts Magical = new(
        CollectBlockType.MagicalCrow, 0.8f, 0,
        SpawnStringGamePlayingType.MagicalCrowMove, SpawnStringGamePlayingType.MagicalCrowBeAttacked, SpawnStringGamePlayingType.MagicalCrowRemove);

    protected override Acts Show => Magical;

    public override void Initialize()
    {
        base.Initialize();
        aniType = AnimationController.IdleAnimationType.MagicalCrow;
    }

    protected override IEnumerator DoMoveCrow()
    {
        var powers = WaysTo(static chip => chip.chipType != ChipType.SimpleChip && !chip.IsNeeded);
        if (powers.Count > 0)
        {
            yield return Attack(powers[RandomSource.Range(0, powers.Count)]);
            yield break;
        }
        // The other crows that attack choose their target before this one moves.
        yield return null;
        // Looks for its ways anew after the wait, so chips that were marked in between are left
        // out.
        yield return base.DoMoveCrow();
    }

    /// <summary>
    /// Goes straight to FlyOff, without the hit sound of the plain crow.
    /// </summary>
    protected override IEnumerator RemoveCrow() => FlyOff();

    private IEnumerator Attack(Side side)
    {
        var target = Beside(side)!;
        var chip = target.GetChip()!;
        GameMain.main.magicalCrowHitCount++;
        chip.targetAttakMagicCrow = this;
        Turn(side);
        ObjHide.Active = false;
        if (ShowPlay(SpawnStringGamePlayingType.MagicalCrowAttack, Transform.Position, 1.117f) is { } spell) spell.Transform.LocalScale = Facing(Show.Size);
        yield return Wait.Seconds(0.26f);
        SoundSFX.PlayCap(SFXIndex.CrowBoomBlock);
        yield return Wait.Seconds(0.34f);
        ShowPlay(SpawnStringGamePlayingType.MagicalCrowAttackedBlock, target.Transform.Position, 0.667f);
        yield return Wait.Seconds(0.1f);
        // By now 0.7 seconds have passed since the mark was set. If the chip no longer bears this
        // crow's mark, it is spared.
        if (chip.targetAttakMagicCrow == this) chip.HideChip(true);
        yield return Wait.Seconds(0.4f);
        ObjHide.Active = true;
    }
}
