/*
 * Watches each frame for the moment when the piece rests in an end cell, then runs its collection
 * as a routine. The routine lowers the goal's count, hides the piece, shows light and swallow
 * effect, frees the cell and sends the effect flying to the goal.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Nothing crushes it: it is led down to a cell where it is collected.</summary>
public sealed class BringDownChip : Chip
{
    public BringDownSpriteType spriteType;

    private SceneObject? light;
    private SceneObject? swallowed;

    protected override void OnCreate()
    {
        base.OnCreate();
        chipType = ChipType.BringDown;
        // DestroyChip returns at once because of this, and IsNeeded becomes true.
        destroyable = false;
        Utils.EnableAllSpriteRenderer(Owner);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (destroying || move || parentSlot == null || !parentSlot.slot.bringDownEndSlot) return;
        if (!GameMain.main.isPlaying || AnimationAssistant.main.Swaping) return;
        // Set before the routine starts, so that the next frame does not start a second one.
        destroying = true;
        StartRoutine(Collect(parentSlot.slot));
    }

    public override void OnDespawned()
    {
        base.OnDespawned();
        SpawnPool.Despawn(light);
        SpawnPool.Despawn(swallowed);
        // Covers a piece that goes back to its pool in the middle of its collection.
        light = swallowed = null;
    }

    private IEnumerator Collect(Slot cell)
    {
        var game = GameMain.main;
        game.targetBringDownRemainCount--;
        game.PrevThrowCollectItem(CollectBlockType.BringDown);
        canMove = false;
        IsMatching = true;
        Utils.DisableAllSpriteRenderer(Owner);
        var place = cell.Transform.Position;
        light = SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.BringDownEffectLight).ShowAt(place);
        swallowed = SpawnStringEffect.GetSpawnEffectObjectBringDownSwallow((int)spriteType).ShowAt(place);
        if (swallowed is not null) swallowed.Transform.LocalScale = baseScale;
        yield return Wait.Seconds(0.5f);
        canMove = true;
        SpawnPool.Despawn(light);
        ParentRemove();
        yield return null;
        // The flying effect outlives this piece. With the fields emptied, OnDespawned cannot take
        // it back in mid-flight.
        var flying = swallowed;
        (light, swallowed) = (null, null);
        if (flying is not null) game.ThrowCollectItem(flying, CollectBlockType.BringDown, 0);
        SpawnPool.Despawn(Owner, 1);
    }
}
