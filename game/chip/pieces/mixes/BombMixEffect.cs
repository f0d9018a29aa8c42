using System.Collections;

namespace Velvet.ChipCore;

/// <summary>
/// What two powers do together. It stands in a cell like a piece while it acts, so the board treats it as one: it may be hit
/// meanwhile and leaves once its work is done.
/// </summary>
public partial class BombMixEffect : Chip
{
    /// <summary>It stays until its effect has cleared this.</summary>
    public bool destroingLock = true;

    /// <summary>The colour that it aims at, -1 without one, and the other one of the swap.</summary>
    public int targetId = -1;
    public int subId = -1;

    public virtual void StartMixEffect() { }

    public override void OnSpawned()
    {
        base.OnSpawned();
        destroingLock = true;
        (id, targetId, subId) = (-1, -1, -1);
    }

    /// <summary>It may be taken away in the middle of its work, when the board goes.</summary>
    public override void OnDespawned()
    {
        base.OnDespawned();
        IsRolling = false;
        HoldsFalling = false;
        ReleaseCells();
    }

    public override IEnumerator DestroyChipFunction()
    {
        while (destroingLock) yield return null;
        ParentRemove();
        SpawnPool.Despawn(Owner);
    }

    /// <summary>Takes its place in its cell; the level waits for it from now on.</summary>
    private protected Slot Arrive()
    {
        var cell = parentSlot!.slot;
        Transform.Position = cell.Transform.Position;
        IsMatching = true;
        GameMain.main.EventCounter();
        return cell;
    }

    private protected void Leave()
    {
        destroingLock = false;
        StartRoutine(DestroyChipFunction());
    }
}
