/*
 * Gives a tray a list of named actions, each calling one feature of the chip board directly. The
 * actions find slots, blocks and the sample chip through the small helpers below, at the moment
 * they are chosen. "cut" and "free it" work on what "ribbon" and "lantern" have laid, and do
 * nothing when there is none.
 */
using Velvet.ChipCore;
using Ribbon = Velvet.ChipCore.Ribbon;

namespace Velvet.Desktop.Gallery;

/// <summary>What no tray of chips has: ribbons, lanterns, and movements of chips that no level plays.</summary>
internal sealed class RibbonShow() : TrayShow(
    static () => EndlessTray.Start(MapData.MaxHeight),
    ("ribbon", static _ => BoardManager.LayRibbon([.. Way.Select(static place => At(place.X, place.Y))], (2, 1), (8, 2))),
    ("cut", static _ => Blocks<Ribbon>().Where(static piece => piece.knotLevel > 0).ToList().ForEach(static piece => piece.BlockCrush(-1, -1))),
    ("lantern", static _ => BoardManager.LayLantern(At(4, 2))),
    ("free it", static _ => Blocks<ConnectionObj>().ForEach(static lantern => lantern.Rescue())),
    ("push", static _ => Chip.impulse = new(Push, Push, 0)),
    ("lean", static level => Chip.CloseToYou(level.eventCount, new(0, 1, 0))),
    ("pulse", static level => Chip.Flashing(level.eventCount)),
    ("gift", static level => level.StartRoutine(level.playWithBuffItems(5, 1))))
{
    private const float Push = 500;

    /// <summary>
    /// Each cell touches the next by a side: the way runs along row 6, dips to row 4 between
    /// columns 3 and 5, and returns to row 6.
    /// </summary>
    private static readonly (int X, int Y)[] Way = [(1, 6), (2, 6), (3, 6), (3, 5), (3, 4), (4, 4), (5, 4), (5, 5), (5, 6), (6, 6), (7, 6)];

    /// <summary>
    /// Whatever chip is in this slot when asked; the slot must hold one.
    /// </summary>
    private static Chip Chip => At(4, 1).GetChip()!;

    private static Slot At(int x, int y) => BoardManager.main.GetSlot(x, y)!;

    /// <summary>
    /// Returns a finished list, so that callers may crush or free blocks while they go through it.
    /// </summary>
    private static List<T> Blocks<T>() where T : BlockInterface => [.. BoardManager.main.Cells().Select(static cell => cell.GetBlock()).OfType<T>()];
}
