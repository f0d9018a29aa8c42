using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A coloured chip. Some give moves, some change their colour.</summary>
public partial class SimpleChip : Chip
{
    private const int GivenMoves = 5;

    /// <summary>Seconds that its pieces are seen.</summary>
    private const float CrushTime = 1;

    /// <summary>Gives moves when it is crushed.</summary>
    public bool increaseMoveCount;

    [Fresh] public SimpleChipSubType subType { get; private set; }

    private SpriteRenderer? picture;
    private Sprite? usual;

    /// <summary>Wears the look that the player has chosen.</summary>
    public void Dress()
    {
        if (picture is not null && usual is not null) picture.Sprite = JewelPack.Dress(usual);
    }

    public override void OnSpawned()
    {
        base.OnSpawned();
        Dress();
    }

    public override void OnDespawned()
    {
        base.OnDespawned();
        EndChameleon();
    }

    public override void PlayIdleAnimation(AnimationController.IdleAnimationType type, AnimationProperty prop) =>
        Utils.PlayChildrenParticleSystem(ObjChameleonIdle);

    public override IEnumerator DestroyChipFunction()
    {
        (canMove, IsMatching) = (false, true);
        if (increaseMoveCount) GameMain.main.IncreaseMoveCount(GivenMoves);
        if (isCollected) Utils.DisableAllSpriteRenderer(Owner);
        else FallApart();
        yield return Wait.Seconds(GameMain.BlockDropDelayTime);
        ParentRemove();
        SpawnPool.Despawn(Owner);
    }

    /// <summary>Its crumbs wait until it has swollen.</summary>
    private void FallApart()
    {
        Burst(LookAnimator.SwellTime);
        SpawnStringEffect.GetSpawnEffectObjectSimpleChipCrush(id).ShowAt(Transform.Position, CrushTime);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        chipType = ChipType.SimpleChip;
        picture = GetBelow<SpriteRenderer>(inactiveToo: true);
        usual = picture?.Sprite;
    }
}
