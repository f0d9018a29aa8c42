/*
 * Joins the arrows of a picture into roads and gives each cell of a road the directions in which
 * it is entered and left. Belts and Tracks both take their roads from Follow and add what their
 * kind needs at the ends. All three are lazy, so a faulty picture only throws when the result is
 * walked through.
 */
using System.Text.Json.Nodes;
using Velvet.GridCore;

namespace Velvet.Tools.Grids;

/// <summary>Follows the arrows of belts and tracks.</summary>
public static class GridRoads
{
    /// <summary>
    /// Rows grow upwards, so an arrow up adds one to the row.
    /// </summary>
    private static readonly Dictionary<char, (Direction Way, int Row, int Column)> Arrows = new()
    {
        ['^'] = (Direction.Up, 1, 0),
        ['v'] = (Direction.Down, -1, 0),
        ['<'] = (Direction.Left, 0, -1),
        ['>'] = (Direction.Right, 0, 1),
    };

    private static readonly Dictionary<Direction, NextRoadNodeDirection> Sides = new()
    {
        [Direction.None] = NextRoadNodeDirection.None,
        [Direction.Up] = NextRoadNodeDirection.Up,
        [Direction.Down] = NextRoadNodeDirection.Down,
        [Direction.Left] = NextRoadNodeDirection.Left,
        [Direction.Right] = NextRoadNodeDirection.Right,
    };

    /// <summary>A line of arrows from its first cell to its last, or a ring.</summary>
    public sealed record Road((int Row, int Column)[] Cells, Direction[] Ways, bool IsRing);

    /// <summary>Belts carry things round; one in a line goes through the wall and on at its beginning.</summary>
    public static IEnumerable<((int Row, int Column) Cell, JsonObject Part)> Belts(GridBoard board)
    {
        foreach (var (index, road) in Follow(board, "belts").Index())
        {
            for (var i = 0; i < road.Cells.Length; i++)
            {
                // Things enter a cell the way the arrow before it points. The first cell of a ring
                // takes the last arrow, that of a line its own.
                var before = i > 0 ? road.Ways[i - 1] : road.IsRing ? road.Ways[^1] : road.Ways[0];
                var part = new JsonObject { ["outDirection"] = (int)road.Ways[i], ["inDirection"] = (int)before };
                // Both ends of a line carry the same number, counted from 1. A line of one cell
                // gets both entries.
                if (!road.IsRing && i == road.Cells.Length - 1) part["teleInId"] = index + 1;
                if (!road.IsRing && i == 0) part["teleOutId"] = index + 1;
                yield return (road.Cells[i], part);
            }
        }
    }

    /// <summary>A track begins at its first cell and ends at its last.</summary>
    public static IEnumerable<((int Row, int Column) Cell, JsonObject Part)> Tracks(GridBoard board)
    {
        foreach (var road in Follow(board, "track"))
        {
            if (road.IsRing) throw board.Fault("track", "a track has two ends");
            for (var i = 0; i < road.Cells.Length; i++)
            {
                // Sides are seen from the cell: after an arrow to the right, the next cell is
                // entered on its left. The arrow on the last cell gives no direction, but has to
                // be there for the cell to belong to the track.
                var from = i > 0 ? DirectionUtil.GetOppositeDiretion(road.Ways[i - 1]) : Direction.None;
                var to = i < road.Cells.Length - 1 ? road.Ways[i] : Direction.None;
                yield return (road.Cells[i], new() { ["entrySide"] = (int)Sides[from], ["exitSide"] = (int)Sides[to] });
            }
        }
    }

    public static IEnumerable<Road> Follow(GridBoard board, string picture)
    {
        var arrows = board.All.Where(cell => board.At(picture, cell.Row, cell.Column) != '.')
            .ToDictionary(static cell => cell, cell => ArrowAt(board, picture, cell));
        var ends = arrows.ToDictionary(static arrow => arrow.Key, static arrow => (arrow.Key.Row + arrow.Value.Row, arrow.Key.Column + arrow.Value.Column));
        // As no more than one arrow leads to a cell of the road, roads cannot merge, and each is
        // either a line or a closed ring. Arrows that meet on a cell without an arrow are let
        // through.
        if (ends.Values.Where(arrows.ContainsKey).GroupBy(static end => end).FirstOrDefault(static group => group.Count() > 1) is { } crossing)
            throw board.Fault(picture, $"two arrows lead to {board.Place(crossing.Key.Item1, crossing.Key.Item2)}");

        var left = arrows.Keys.ToHashSet();
        // Lines first: what is left are rings.
        foreach (var start in arrows.Keys.Except(ends.Values).Concat(arrows.Keys))
        {
            if (!left.Contains(start)) continue;
            var cells = new List<(int Row, int Column)>();
            // Remove is false at a cell without an arrow and also back at the start of a ring, and
            // either ends the walk.
            for (var cell = start; left.Remove(cell); cell = ends[cell]) cells.Add(cell);
            yield return new([.. cells], [.. cells.Select(cell => arrows[cell].Way)], ends[cells[^1]] == start);
        }
    }

    private static (Direction Way, int Row, int Column) ArrowAt(GridBoard board, string picture, (int Row, int Column) cell) =>
        Arrows.TryGetValue(board.At(picture, cell.Row, cell.Column), out var arrow) && board.IsCell(cell.Row, cell.Column)
            ? arrow
            : throw board.Fault(picture, $"'{board.At(picture, cell.Row, cell.Column)}' at {board.Place(cell.Row, cell.Column)} is no arrow on a cell");
}
