/*
 * Throws chocolate over a random chip once enough turns have passed. ShotChocolate checks for
 * death, stun and the turn count in that order, then waits for DoShotChocolate. The new jail takes
 * its cell at the start but stays hidden until Land shows it and releases the held game. Land also
 * runs from OnDestroyed, so a bag that goes in mid-throw leaves neither a hidden jail nor a held
 * game behind.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>What it does at the end of a turn.</summary>
public sealed partial class PastryBag
{
    private static readonly Vector3 BelowChip = new(0, -34, -1);

    /// <summary>Holds its chip already and is seen when the chocolate has landed; none while nothing flies.</summary>
    private ChocolateJail? comingJail;

    public IEnumerator ShotChocolate()
    {
        if (isCrushed) yield break;
        // The first turn after a stun is only skipped; the effect ends in the next one, which then
        // counts as usual.
        if (isStunned)
        {
            isStunned = false;
            yield break;
        }
        if (mObjCrushedEffect != null) yield return EndStun();
        // Compares before it counts: with a makeTurnCount of 2 the calls see 0, 1 and 2, so every
        // third one shoots.
        if (currentTurnCount++ < makeTurnCount) yield break;
        currentTurnCount = 0;
        shotCoroutine = StartRoutine(DoShotChocolate());
        yield return shotCoroutine;
        shotCoroutine = null;
        // It was not crushed when this call began, so the hammer must have struck during the
        // throw; the crushing is shown now that the throw is over.
        if (isCrushed) StartRoutine(CrushByMagicHammer());
    }

    /// <summary>What it has thrown arrives without it.</summary>
    protected override void OnDestroyed() => Land();

    private void Land()
    {
        if (comingJail != null) Utils.EnableAllSpriteRenderer(comingJail.Owner);
        comingJail = null;
        if (GameMain.main != null) GameMain.main.ReleasePlay(this);
    }

    private static bool TakesChocolate(Slot cell)
    {
        var (board, at) = (BoardManager.main, new BoardPosition(cell.x, cell.y));
        return cell.GetBlock() == null && !cell.isRailRoad && board.boardData.tunnel[cell.x, cell.y] == 0
            && !board.dicGeneratorDrop.ContainsKey(at) && !board.dicGeneratorSpecialDrop.ContainsKey(at);
    }

    private IEnumerator DoShotChocolate()
    {
        var targets = BoardManager.main.Chips().Where(static chip => chip.parentSlot != null && TakesChocolate(chip.parentSlot.slot)).ToList();
        // The turn count is already back at 0, so a bag without a target waits its full number of
        // turns again.
        if (targets.Count == 0) yield break;
        Utils.Shuffle(targets);
        var cell = targets[0].parentSlot!.slot;
        // Set before any wait: the cell now has a block, so TakesChocolate refuses it to another
        // bag that chooses later.
        comingJail = NewJail(cell);
        GameMain.main.HoldPlay(this);
        Utils.DisableAllSpriteRenderer(Owner);
        ShowEffect(SpawnStringEffectType.PastryBagAction, EffectPlace, 1.667f);
        SoundSFX.PlayCapDelay(this, 0.416f, SFXIndex.PastryBagAction);
        yield return Wait.Seconds(0.567f);
        StartRoutine(ThrownDrop.Fly(
            SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.ThrowingChocolateDrop), Transform.Position, cell.Transform.Position));
        yield return Wait.Seconds(1.08f);
        // The bag was hidden for 1.647 seconds and its action effect runs for 1.667, so the
        // picture is back just before the effect ends.
        Utils.EnableAllSpriteRenderer(Owner);
        yield return Wait.Seconds(0.02f);
        ShowEffect(SpawnStringEffectType.ChocolateJailMake, cell.Transform.Position + BelowChip, 1.083f);
        SoundSFX.PlayCapDelay(this, 0.333f, SFXIndex.PastryBagChocolateJailCreate);
        yield return Wait.Seconds(1.083f);
        Land();
    }

    private static ChocolateJail NewJail(Slot cell)
    {
        var jail = BoardManager.NewBlock<ChocolateJail>("ChocolateJail", "ChocolateJail_", cell);
        jail.Initialize();
        cell.SetBlock(jail);
        Utils.DisableAllSpriteRenderer(jail.Owner);
        return jail;
    }
}
