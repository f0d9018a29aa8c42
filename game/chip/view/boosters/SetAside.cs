namespace Velvet.ChipCore;

/// <summary>Makes room on a cell for a power. What must not be lost comes back afterwards.</summary>
internal readonly record struct SetAside(Slot Cell, Chip? Kept)
{
    public static SetAside Clear(Slot cell)
    {
        if (cell.GetBlock() != null) BoardManager.main.BlockCrush(cell.x, cell.y, false, -1, -1);
        if (cell.GetChip() is not { } chip || chip == null) return new(cell, null);
        if (cell.GetBlock() == null && chip.chipType != ChipType.BringDown)
        {
            chip.HideChip(true);
            return new(cell, null);
        }
        chip.ParentRemove();
        return new(cell, chip);
    }

    public void Return()
    {
        if (Kept != null) Cell.SetChip(Kept);
    }
}
