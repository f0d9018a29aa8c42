namespace Velvet.ChipCore;

/// <summary>Makes room on a cell for a power. What must not be lost comes back afterwards.</summary>
internal readonly record struct SetAside(Slot Cell, Chip? Kept)
{
    public static SetAside Clear(Slot cell)
    {
        var isCovered = cell.GetBlock() != null;
        if (isCovered) BoardManager.main.BlockCrush(cell.x, cell.y, false, -1, -1);
        if (cell.GetChip() is not { } chip || chip == null) return new(cell, null);
        if (!isCovered && chip.destroyable)
        {
            chip.DestroyChip(-1, Side.Null, true);
            return new(cell, null);
        }
        chip.ParentRemove();
        // Nothing may take its place meanwhile.
        cell.PauseGravity(0);
        return new(cell, chip);
    }

    public void Return()
    {
        if (Kept is null) return;
        Cell.SetChip(Kept);
        Cell.ResumeGravity();
    }
}
