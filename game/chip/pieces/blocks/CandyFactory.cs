using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A jar of jam. Hits fill it; full, it throws jam over chips of other colours, which take its own.</summary>
public sealed class CandyFactory : OnceHitBlock
{
    /// <summary>It is not in the middle of a throw.</summary>
    public bool completeBombCandyFactory = true;

    /// <summary>Hits that fill it.</summary>
    public int CreateCount = 3;
    public int needCreateCandyCount;

    /// <summary>Drops in a load.</summary>
    public int SpewCandyCount = 3;

    /// <summary>Its colour.</summary>
    public int SpewCandyID = 5;

    /// <summary>All that it has thrown.</summary>
    [Fresh] public List<SceneObject> listObjDropEffect = [];

    /// <summary>The other jars wait for it.</summary>
    private bool isSpewing;

    public override bool EnableBoosterHammer => true;
    public override bool CanBeCrushedByNearSlot() => true;

    public override void Initialize()
    {
        base.Initialize();
        needCreateCandyCount = CreateCount;
        ShowFilled();
    }

    /// <summary>The hammer empties it at once, with a double load.</summary>
    public void SpewCandyByBooster(BoosterType type)
    {
        if (type == BoosterType.Hammer) StartRoutine(SpreadJam(isExplode: true));
    }

    protected override void Hit(int fromCrushId, int subId)
    {
        // The hammer empties it in its own way.
        if (GameMain.main.isGameResult || BoosterMagicHammer.isMagicHammerUsing || --needCreateCandyCount < 0) return;
        ShowFilled();
        SoundSFX.PlayCap(SFXIndex.JamFilling);
        animator.SetTrigger("InputJam");
        if (needCreateCandyCount == 0) StartRoutine(SpreadJam(isExplode: false));
    }

    protected override void OnDestroyed()
    {
        if (isSpewing && GameMain.main != null) GameMain.main.SpewingCandyFactoryCount--;
        foreach (var drop in listObjDropEffect) SpawnPool.Despawn(drop);
        listObjDropEffect.Clear();
    }

    /// <summary>Waits for the end of the move, then for its turn among the jars.</summary>
    private IEnumerator SpreadJam(bool isExplode)
    {
        var game = GameMain.main;
        if (isExplode)
        {
            needCreateCandyCount = 0;
            ShowFilled();
        }
        completeBombCandyFactory = false;
        animator.SetTrigger("ExplodeJam");
        while (!game.canBombCandyFactory) yield return null;
        yield return Utils.WaitFor(game.CanIWait, 0.1f);
        // Several jars may have waited for the same moment.
        do yield return Utils.WaitFor(game.CanISpewCandyFactory, 0.1f);
        while (!game.CanISpewCandyFactory());
        animator.SetTrigger("EndWating");
        isSpewing = true;
        game.SpewingCandyFactoryCount++;
        yield return ThrowLoad(isExplode);
        game.SpewingCandyFactoryCount--;
        isSpewing = false;
        needCreateCandyCount = CreateCount;
        ShowFilled();
        yield return Utils.WaitFor(game.CanIWait, 0.1f);
        if (needCreateCandyCount > 0) completeBombCandyFactory = true;
        game.SetBestMovesNull();
    }

    /// <summary>Its pictures go from empty to full.</summary>
    private void ShowFilled() => spriteRenderer!.Sprite = levelSprites[CreateCount - needCreateCandyCount];

    private IEnumerator ThrowLoad(bool isExplode)
    {
        var targets = BoardManager.main.Chips().OfType<SimpleChip>().Where(TakesJam).Select(static chip => chip.parentSlot!.slot).ToList();
        yield return Wait.Seconds(RandomSource.Range(0.01f, 0.1f));
        Utils.Shuffle(targets);
        Routine? last = null;
        foreach (var target in targets.Take(isExplode ? 2 * SpewCandyCount : SpewCandyCount))
        {
            last = StartRoutine(Throw(target));
            if (isExplode) yield return Wait.Seconds(0.1f);
        }
        yield return last;
    }

    private bool TakesJam(SimpleChip chip) =>
        chip.id != SpewCandyID && chip.parentSlot != null && chip.parentSlot.slot is { isSafeObs: false } cell && cell.GetBlock() == null;

    private IEnumerator Throw(Slot target)
    {
        var drop = SpawnStringEffect.GetSpawnEffectObjectJamShoot(SpewCandyID).ShowAt(Transform.Position);
        if (drop != null) listObjDropEffect.Add(drop);
        SoundSFX.PlayCap(SFXIndex.JamThrowing);
        yield return ThrownDrop.Fly(drop, Transform.Position, target.Transform.Position);
        // Something else may have fallen there meanwhile.
        if (target == null || target.GetChip() is { IsNeeded: true }) yield break;
        SpawnStringEffect.GetSpawnEffectObjectJamSpread(SpewCandyID).ShowAt(target.Transform.Position, 1.9f);
        SoundSFX.PlayCap(SFXIndex.JamDrop);
        var covered = target.GetChip();
        if (BoardManager.main.GetNewSimpleChip(target.x, target.y, Transform.Position, SpewCandyID) is { } chip)
            chip.Transform.Position = target.Transform.Position;
        if (covered != null) SpawnPool.Despawn(covered.Owner);
    }
}
