/*
 * Handles a match of magic mirrors that earns a special piece. Instead of one piece being formed,
 * each mirror takes the type of the earned bomb and a subtype chosen by its place in the match,
 * and then all are eliminated. Start calls BlowUpMirrors, which also ends the command.
 */
using static Velvet.Ui.SoundManager_N;

namespace Velvet.GridCore;

/// <summary>Mirrors that match become bombs themselves, and all go off.</summary>
public sealed partial class MatchCmd
{
    private static readonly float MirrorTime = ElimStripedCmd.MAGIC_MIRROR_DELAY + 0.1f;

    /// <summary>What the mirror in a cell becomes, by the bomb that the match earns.</summary>
    private static readonly Dictionary<BombType, (Func<MatchInfo, CellModel, BombType> Becomes, FireworkSoundType Sound)> MirrorBombs = new()
    {
        [BombType.Horizontal] = (static (_, _) => BombType.Horizontal, FireworkSoundType.Explore2),
        [BombType.Vertical] = (static (_, _) => BombType.Vertical, FireworkSoundType.Explore2),
        [BombType.Square] = (static (info, cell) => LineIf(info.matchCells[0].pos.DistanceTo(cell.row, cell.col) == 1), FireworkSoundType.Explore1),
        [BombType.Color] = (static (info, _) => LineIf(info.matchCells[0].row != info.matchCells[1].row), FireworkSoundType.Explore3),
        [BombType.Cross] = (static (info, cell) => CrossPart(info.complexFixedCell!, cell), FireworkSoundType.Explore3),
    };

    private static BombType LineIf(bool isHorizontal) => isHorizontal ? BombType.Horizontal : BombType.Vertical;

    /// <summary>
    /// The middle becomes the cross. Cells of its column get horizontal lines and cells of its row
    /// vertical ones, so each fires across its own arm.
    /// </summary>
    private static BombType CrossPart(CellModel middle, CellModel cell) => cell == middle ? BombType.Cross : LineIf(cell.row != middle.row);

    private void BlowUpMirrors(ElementModel complex)
    {
        // For an earned bomb without an entry the mirrors are eliminated unchanged.
        if (MirrorBombs.TryGetValue((BombType)complex.subType, out var bombs))
        {
            foreach (var cell in info.matchCells)
            {
                cell.element!.type = complex.type;
                cell.element.subType = (int)bombs.Becomes(info, cell);
            }
            SoundManager_N.Instance?.PlayFireworkSound(bombs.Sound);
        }
        // The mirrors must be bombs by now, since elimination acts on what the cells hold.
        // MirrorTime lives on as the cells' delay, though the command is done at once.
        Eliminate(MirrorTime);
        Done();
    }
}
