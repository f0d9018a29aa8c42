/*
 * Gathers all arrows first and only then links each to the cell it points at, since a ring can be
 * checked only once every arrow is known. Several rings may lie on one board. The first row is the
 * highest, so it gets the largest y.
 */
using Velvet.ChipCore;

namespace Velvet.Tools.Trays;

/// <summary>Makes rails of arrows that lead round in rings.</summary>
public static class TrayRails
{
    private static readonly Dictionary<char, Side> Arrows = new() { ['^'] = Side.Top, ['v'] = Side.Bottom, ['>'] = Side.Right, ['<'] = Side.Left };

    public static void Lay(MapBoardData board, char[][] rows)
    {
        var ways = new Dictionary<BoardPosition, Side>();
        for (var row = 0; row < rows.Length; row++)
        {
            for (var x = 0; x < MapData.MaxWidth; x++)
                if (Arrows.TryGetValue(rows[row][x], out var way)) ways[new(x, MapData.MaxHeight - 1 - row)] = way;
        }
        foreach (var (cell, way) in ways)
        {
            var next = Next(cell, way);
            // With exactly one arrow before each cell and one after it, every chain closes.
            if (!ways.ContainsKey(next) || ways.Count(other => Next(other.Key, other.Value) == cell) != 1) throw new FormatException("a rail does not run in a ring");
            var before = ways.Single(other => Next(other.Key, other.Value) == cell);
            board.SetRailNextPosition(cell.x, cell.y, next.x, next.y);
            // If the arrow before points right, the rail comes in by the left side.
            board.railImage[cell.x, cell.y] = RailImage.Of(Utils.MirrorSide(before.Value), way);
        }
    }

    private static BoardPosition Next(BoardPosition cell, Side way) => new(cell.x + Utils.SideOffsetX(way), cell.y + Utils.SideOffsetY(way));
}
