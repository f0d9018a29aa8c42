namespace Velvet.ChipCore;

/// <summary>A swap that nobody sees.</summary>
public sealed partial class AnimationAssistant
{
    /// <summary>Changes the cells of two chips at once; what lies under a block stays.</summary>
    public static void SwapTwoItemNow(Chip? a, Chip? b)
    {
        if (a == null || b == null || a == b || a.parentSlot is not { slot.block: null } from || b.parentSlot is not { slot.block: null } to) return;
        a.movementID = b.movementID = GameMain.main.GetMovementID();
        to.SetChip(a);
        from.SetChip(b);
    }
}
