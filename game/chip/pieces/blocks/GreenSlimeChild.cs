/*
 * Covers a chip on behalf of a GreenSlimeParent; a hit bars that parent from its next spreading,
 * and Leave frees the chip after the pop.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Slime over a chip. Removing it keeps its parent from spreading at the end of the turn.</summary>
public sealed class GreenSlimeChild : ChipCover
{
    private const float LeaveTime = 0.333f;

    public GreenSlimeParent parentSlime = null!;

    public override bool EnableBoosterHammer => true;
    public override bool EnableBoosterCandyPack => true;
    public override bool CanBeCrushedByNearSlot() => true;

    public void Initialize(GreenSlimeParent parent)
    {
        Initialize();
        parentSlime = parent;
    }

    protected override void Hit(int fromCrushId, int subId)
    {
        destroying = true;
        // Only the parent that made this child is barred, even if the child touches another's
        // slime. The parent's next Breed lifts the bar again.
        parentSlime.CanBreeding = false;
        StartRoutine(Leave());
    }

    private IEnumerator Leave()
    {
        SoundSFX.PlayCap(SFXIndex.GreenSlimeRemove);
        ShowEffect(SpawnStringEffectType.GreenSlimePop, Transform.Position, 1);
        // The child stays in its cell during this wait.
        yield return Wait.Seconds(LeaveTime);
        Uncover();
    }
}
