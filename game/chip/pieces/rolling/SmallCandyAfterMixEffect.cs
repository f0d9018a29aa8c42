using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A rolling sweet that carries a power and fires it where the roll ends.</summary>
public abstract class SmallCandyAfterMixEffect : SmallCandyMixEffect
{
    /// <summary>The power, ready to fire at a place of the world; none where it has no template.</summary>
    private protected abstract Chip? GetAfterChipEffect(Vector3 place);

    private protected override void RemoveEffect()
    {
        base.RemoveEffect();
        StartRoutine(AfterEffect(lastPositionSlot!));
    }

    /// <summary>It stays until the power has fired.</summary>
    private protected override void EndRolling() { }

    private IEnumerator AfterEffect(Slot cell)
    {
        if (GetAfterChipEffect(cell.Transform.Position) is { } power)
        {
            power.isCandyMix = true;
            power.id = id;
            // The cell does not learn of it and may take in another piece meanwhile.
            power.parentSlot = cell.slotForChip;
            yield return Fire(power);
        }
        base.EndRolling();
    }

    private protected virtual IEnumerator Fire(Chip power) => power.DestroyChipFunction();
}
