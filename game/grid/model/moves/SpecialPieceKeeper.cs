using UnMatch;

namespace Velvet.GridCore;

/// <summary>Chooses which special pieces come along when the camera goes on, and where they will lie.</summary>
public sealed class SpecialPieceKeeper(GridModel grid, UnMatchHandler unmatcher)
{
    private const int AfterBombs = 10;

    /// <summary>From the place of each piece to its new one. A piece that fits no cell stays behind.</summary>
    public Dictionary<GridPosition, GridPosition> GetKeepDictionary(GridRange from, GridRange to)
    {
        var places = GetReplaceableCells(to);
        var kept = new Dictionary<GridPosition, GridPosition>();
        foreach (var cell in GetSpecialPiecesToKeep(from, to, places.Count))
        {
            var piece = cell.element!;
            var place = places.FindIndex(place => piece.color == ElementColor.None || NodeOf(place)?.CanFormColor(piece.color) == true);
            if (place < 0) continue;
            kept[cell.pos] = places[place].pos;
            places.RemoveAt(place);
        }
        return kept;
    }

    /// <summary>Plain jellies whose colour the level has not settled, in any order.</summary>
    public List<CellModel> GetReplaceableCells(GridRange range)
    {
        var cells = grid.AllCells(range).Where(cell => !cell.HasObstacle() && cell.element is { isJelly: true } && NodeOf(cell) is { ColorLocked: false }).ToList();
        cells.Shuffle();
        return cells;
    }

    /// <summary>The best ones, and no more than there is room for. What the next area shows, too, stays where it is.</summary>
    public List<CellModel> GetSpecialPiecesToKeep(GridRange from, GridRange to, int maximum) =>
        [.. grid.AllCells(from)
            .Where(cell => !to.Contains(cell.pos) && !cell.HasObstacle() && cell.HasComplexElement())
            .OrderBy(static cell => GetCellPriority(cell.element!)).Take(maximum)];

    /// <summary>What the start of the board knows about the colours of a cell.</summary>
    private Node? NodeOf(CellModel cell) => unmatcher.graph.nodes[cell.row - grid.range.minRow, cell.col - grid.range.minCol];

    private static int GetCellPriority(ElementModel piece) => (piece.isBomb ? 0 : AfterBombs) + (BombType)piece.subType switch
    {
        BombType.Color => 0,
        BombType.Square => 1,
        BombType.Horizontal or BombType.Vertical => 2,
        _ => 3,
    };
}
