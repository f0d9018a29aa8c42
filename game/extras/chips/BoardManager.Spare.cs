namespace Velvet.ChipCore;

/// <summary>What no piece of the board asks for.</summary>
public sealed partial class BoardManager
{
    /// <summary>Turns a simple chip, which chance picks, into a power. The last one found is never picked, unless it is the only one.</summary>
    public Chip? AddPowerup(Powerup powerup)
    {
        List<Chip> simple = [.. Chips().Where(static chip => chip.chipType == ChipType.SimpleChip)];
        if (simple.Count == 0) return null;
        var cell = simple[RandomSource.Range(0, Math.Max(1, simple.Count - 1))].parentSlot!.slot;
        return AddPowerup(cell.x, cell.y, powerup, -1);
    }

    /// <summary>The cell is not needed: the ribbon alone decides.</summary>
    public static bool CheckCanRemoveRibbonBlock(int sx, int sy, Ribbon? startRibbon) => CheckCanRemoveRibbonBlock(startRibbon);

    /// <inheritdoc cref="CheckCanRemoveRibbonBlock(int, int, Ribbon?)"/>
    public static void ReplaceRibbonLink(int sx, int sy, Ribbon? startRibbon) => ReplaceRibbonLink(startRibbon);
}
