using System.Collections;

namespace Velvet.ChipCore;

/// <summary>
/// Spreads over a chip at the end of every turn, unless one of its children was removed in it. A hit stuns it for a turn; only the hammer
/// kills it, and even then it stays in its cell.
/// </summary>
public sealed partial class GreenSlimeParent : BlockInterface
{
    public bool CanBreeding = true;

    /// <summary>Killed by the hammer, for good.</summary>
    public bool isCrushed;

    /// <summary>It is just being stunned.</summary>
    public bool isEffecting;

    public SceneObject? objCrushedEffect;
    public SceneObject? objDeathLoopEffect;
    [Fresh] public List<GreenSlimeChild> listSimeChild = [];

    public override bool EnableBoosterHammer => !isCrushed;

    public override void Initialize()
    {
        base.Initialize();
        listSimeChild.Clear();
    }

    public override void BlockCrush(int fromCrushId, int subId)
    {
        if (!BoosterMagicHammer.isMagicHammerUsing && !isCrushed && !isEffecting && objCrushedEffect == null) StartRoutine(Stun());
    }

    public void CrushByBooster(BoosterType type)
    {
        if (type == BoosterType.Hammer) StartRoutine(Die());
    }

    private IEnumerator Stun()
    {
        (CanBreeding, isEffecting) = (false, true);
        Utils.DisableAllSpriteRenderer(Owner);
        SoundSFX.PlayCap(SFXIndex.GreenSlimeParentHit);
        ShowEffect(SpawnStringEffectType.GreenSlimeParentStunStart, Transform.Position, 0.167f);
        yield return Wait.Seconds(0.167f);
        SoundSFX.PlayCap(SFXIndex.GreenSlimeParentStun);
        objCrushedEffect = ShowEffectOn(Transform, SpawnStringEffectType.GreenSlimeParentStunLoop, Vector3.Zero);
        isEffecting = false;
    }

    private IEnumerator EndStun()
    {
        SpawnPool.Despawn(objCrushedEffect);
        objCrushedEffect = null;
        ShowEffect(SpawnStringEffectType.GreenSlimeParentStunEnd, Transform.Position, 0.333f);
        yield return Wait.Seconds(0.333f);
        Utils.EnableAllSpriteRenderer(Owner);
    }

    private IEnumerator Die()
    {
        isCrushed = true;
        if (objCrushedEffect != null) yield return EndStun();
        Utils.DisableAllSpriteRenderer(Owner);
        SoundSFX.PlayCap(SFXIndex.GreenSlimeParentHit);
        ShowEffectOn(Transform, SpawnStringEffectType.GreenSlimeParentDeathStart, Vector3.Zero, 0.417f);
        yield return Wait.Seconds(0.417f);
        objDeathLoopEffect = ShowEffectOn(Transform, SpawnStringEffectType.GreenSlimeParentDeathLoop, Vector3.Zero);
    }
}
