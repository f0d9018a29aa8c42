using System.Collections;

namespace Velvet.ChipCore;

/// <summary>
/// Throws chocolate over a chip every few turns. A hit stuns it for a turn; only the hammer breaks it, and even then it stays in its cell.
/// </summary>
public sealed partial class PastryBag : BlockInterface
{
    /// <summary>Turns since its last shot.</summary>
    public int currentTurnCount;

    public Vector3 effectPosOffset = new(0, 0, -1);

    /// <summary>Broken by the hammer, for good.</summary>
    public bool isCrushed;

    /// <summary>Hit in this turn, so it does not shoot at its end.</summary>
    public bool isStunned;

    /// <summary>Chocolates a shot, as the level says. The bag makes only one, whatever that is.</summary>
    public int makeChocolateCount = 1;

    /// <summary>Turns that it lets pass between two shots.</summary>
    public int makeTurnCount = 1;

    public SceneObject? mObjCrushedEffect;
    public SceneObject? objCrushedEffect;
    public Vector3 PosOffset = new(1.7f, 10);
    public Routine? shotCoroutine;

    public override bool EnableBoosterHammer => !isCrushed && !IsNeeded;

    /// <summary>The goal asks for more jails than there are, and nothing else makes them.</summary>
    private static bool IsNeeded =>
        GameMain.main.countOfEachTargetCountPreValue[(int)CollectBlockType.ChocolateJail]
            > BoardManager.main.Cells().Count(static cell => cell.GetBlock() is ChocolateJail { destroying: false });

    private Vector3 EffectPlace => Transform.Position + effectPosOffset;

    public override void Initialize()
    {
        base.Initialize();
        Transform.Position += PosOffset;
        aniType = AnimationController.IdleAnimationType.PastryBag;
    }

    public override void BlockCrush(int fromCrushId, int subId)
    {
        Crush();
        if (!BoosterMagicHammer.isMagicHammerUsing && !isStunned && !isCrushed) StartRoutine(Stun());
    }

    public void CrushByBooster(BoosterType type)
    {
        if (type == BoosterType.Hammer) StartRoutine(CrushByMagicHammer());
    }

    public override void PlayIdleAnimation(AnimationController.IdleAnimationType type, AnimationProperty prop)
    {
        if (animator != null) animator.SetTrigger(AnimationController.IdleAnimationName);
    }

    private IEnumerator Stun()
    {
        isStunned = true;
        if (shotCoroutine is not null || mObjCrushedEffect != null) yield break;
        Utils.DisableAllSpriteRenderer(Owner);
        ShowEffect(SpawnStringEffectType.PastryBagStunStart, EffectPlace, 0.583f);
        SoundSFX.PlayCap(SFXIndex.PastryBagStun);
        yield return Wait.Seconds(0.583f);
        mObjCrushedEffect = ShowEffect(SpawnStringEffectType.PastryBagStunLoop, EffectPlace);
    }

    private IEnumerator EndStun()
    {
        SpawnPool.Despawn(mObjCrushedEffect);
        mObjCrushedEffect = null;
        ShowEffect(SpawnStringEffectType.PastryBagStunEnd, EffectPlace, 0.15f);
        yield return Wait.Seconds(0.15f);
        Utils.EnableAllSpriteRenderer(Owner);
    }

    private IEnumerator CrushByMagicHammer()
    {
        isCrushed = true;
        // A shot under way breaks it at its end.
        if (shotCoroutine is not null) yield break;
        if (mObjCrushedEffect != null) yield return EndStun();
        Utils.DisableAllSpriteRenderer(Owner);
        ShowEffectOn(Transform, SpawnStringEffectType.PastryBagDamaged, effectPosOffset, 0.833f);
        yield return Wait.Seconds(0.833f);
        objCrushedEffect = ShowEffectOn(Transform, SpawnStringEffectType.PastryBagCrushed, effectPosOffset);
    }
}
