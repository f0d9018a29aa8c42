namespace Velvet.ChipCore;

/// <summary>What a rainbow aims at.</summary>
internal static class RainbowTargets
{
    /// <summary>The cells of all pieces of a colour, in any order; without a colour those of the most frequent one.</summary>
    public static List<SlotForChip> Of<T>(int color) where T : Chip
    {
        var pieces = BoardManager.main.Chips().OfType<T>().Where(static piece => !piece.destroying && IsWithinReach(piece)).ToList();
        if (color < 0) color = MostFrequent(pieces);
        var cells = pieces.Where(piece => piece.id == color && color >= 0).Select(static piece => piece.parentSlot!).ToList();
        Utils.Shuffle(cells);
        return cells;
    }

    public static bool IsWithinReach(Chip piece) => piece.parentSlot != null && piece.parentSlot.slot.canBeCrush;

    /// <summary>The first of equally frequent ones; none among pieces without colour.</summary>
    private static int MostFrequent<T>(List<T> pieces) where T : Chip
    {
        var colours = pieces.Where(static piece => piece.id >= 0).GroupBy(static piece => piece.id);
        return colours.OrderByDescending(static colour => colour.Count()).ThenBy(static colour => colour.Key).FirstOrDefault()?.Key ?? -1;
    }
}
