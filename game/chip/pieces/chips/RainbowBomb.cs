/*
 * Makes way for a mix effect when it is hit: the bomb leaves its cell, and a RainbowChipMixEffect
 * is set there and started with the colour to clear. The rest ties it to its making, its idle
 * movement and the event sent when it returns to its pool.
 */
namespace Velvet.ChipCore;

/// <summary>Takes all chips of a colour from the board.</summary>
public sealed class RainbowBomb : PowerChip
{
    private protected override float SeenAfter => 0.7f;
    private protected override SceneObject? NewMaking() => SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.RainbowBombMake);

    protected override void OnCreate()
    {
        base.OnCreate();
        chipType = ChipType.RainbowBomb;
        aniType = AnimationController.IdleAnimationType.Rainbow;
    }

    public override void OnDespawned()
    {
        base.OnDespawned();
        GlobalEventObserver.InvokeTriggerSpecialBombEvent(chipType);
    }

    /// <summary>A hit lets it clear the colour of whatever hit it.</summary>
    protected override bool GoOff(int fromCrushId, Side crushDir)
    {
        // Read first, because HideChip clears parentSlot. It is not null here: DestroyChip has
        // checked it.
        var (cell, place) = (parentSlot!, Transform.Position);
        HideChip(true);
        if (SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.RainbowChipMixEffect).ShowAt(place)?.Get<RainbowChipMixEffect>() is not { } rainbow)
            return true;
        (rainbow.canMove, rainbow.targetId) = (false, fromCrushId);
        cell.SetChip(rainbow);
        rainbow.StartMixEffect();
        // True keeps DestroyChip from crushing and counting the bomb a second time.
        return true;
    }

    public override void PlayIdleAnimation(AnimationController.IdleAnimationType type, AnimationProperty prop)
    {
        PlayIdle(prop);
        if (!prop.isLoop) Utils.PlayChildrenParticleSystem(Owner);
    }
}
