namespace Velvet.ChipCore;

/// <summary>What one power does to each cell that it reaches.</summary>
/// <param name="Color">The colour that it acts for, -1 without one.</param>
/// <param name="SubColor">That of the other piece of a mix.</param>
/// <param name="Worth">How each crushed piece is scored.</param>
internal readonly record struct Blast(int Color, int SubColor = -1, ScoreType Worth = ScoreType.ChipCrushByItemBlock)
{
    /// <summary>Crushes a cell; false outside of the board.</summary>
    public bool Crush(int x, int y, Side way, bool paints)
    {
        if (!BoardManager.IsInvalidCoordi(x, y)) return false;
        BoardManager.main.SlotCrush(x, y, new(Worth, Color, SubColor, way, paints));
        return true;
    }

    /// <summary>The last hit on the cell of a power that is over. It reaches the floor or the block there, but no piece.</summary>
    public static void Score(Slot cell, ScoreType worth) =>
        BoardManager.main.SlotCrush(cell.x, cell.y, new(worth, IncludeCrushChip: false));

    public static bool IsPainted(int x, int y) => BoardManager.main.GetSlot(x, y) is { IsPaintedJelly: true };
}
