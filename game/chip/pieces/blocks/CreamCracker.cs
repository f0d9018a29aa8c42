using System.Collections;

namespace Velvet.ChipCore;

/// <summary>The cracker that is dunked into the milk: it leaves the board where such things go out.</summary>
public sealed class CreamCracker : Chip
{
    protected override void OnCreate()
    {
        base.OnCreate();
        (chipType, destroyable) = (ChipType.CreamCracker, false);
    }

    /// <summary>Looks in every step, as it may only be falling past: the milk lies in the middle of the board.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (destroying || parentSlot == null || !parentSlot.slot.bringDownEndSlot) return;
        if (!GameMain.main.isPlaying || AnimationAssistant.main.Swaping) return;
        destroying = true;
        StartRoutine(Leave());
    }

    private IEnumerator Leave()
    {
        GameMain.main.targetBringDownRemainCount--;
        ParentRemove();
        yield return null;
        GameMain.main.DecreaseCollect(CollectBlockType.CreamCracker, true);
        SpawnPool.Despawn(Owner);
    }
}
