/*
 * Holds what TrayReader gathers for one sheet and turns it into boards. Bake checks the pictures
 * at once but makes a board only when the result is read, one for every nine rows of the "board"
 * picture. BakePart sets cells and falls, then the things of the legend, and for the first part
 * alone the rails, sliding and turning parts, road, tutorial and sources. The sources come last
 * because they depend on the falls, walls, portals and rails set before.
 */
using Velvet.ChipCore;

namespace Velvet.Tools.Trays;

/// <summary>What a tray says of one of its boards.</summary>
public sealed class TraySheet
{
    private const char Nothing = '.';
    private const string Cells = "board";

    private static readonly Dictionary<char, DropDirection> Falls = new()
    {
        ['v'] = DropDirection.Down,
        ['>'] = DropDirection.Right,
        ['<'] = DropDirection.Left,
        ['^'] = DropDirection.Up,
    };

    /// <summary>Rows of letters by the name of the picture, the highest row first.</summary>
    public Dictionary<string, char[][]> Pictures { get; } = [];

    public (BoardPosition From, BoardPosition To)? Road { get; set; }
    public (BoardPosition One, BoardPosition Other)? Tutorial { get; set; }
    public List<MapDataMovingSlot> Moving { get; } = [];
    public List<MapDataRotationSlot> Turning { get; } = [];

    /// <summary>Nine rows make a board; what is dug up comes as further ones.</summary>
    public IEnumerable<MapBoardData> Bake(Dictionary<char, TrayThing[]> legend, int[] weights)
    {
        if (!Pictures.TryGetValue(Cells, out var rows)) throw new FormatException("a board is missing");
        // 9 or 18 rows pass, 12 or none do not; with a broken part, ForEach would read past the
        // last row.
        foreach (var (name, picture) in Pictures)
            if (picture.Length == 0 || picture.Length % MapData.MaxHeight != 0) throw new FormatException($"\"{name}\" has {picture.Length} rows of nine letters");
        return Enumerable.Range(0, rows.Length / MapData.MaxHeight).Select(part => BakePart(part, legend, weights));
    }

    private MapBoardData BakePart(int part, Dictionary<char, TrayThing[]> legend, int[] weights)
    {
        // Each board gets its own copy of the weights, so a change to one leaves the others alone.
        var board = new MapBoardData { dropBlockProb = [.. weights] };
        ForEach(Cells, part, (cell, letter) => board.slots[cell.x, cell.y] = letter != Nothing);
        // A letter that is no arrow gives the enum's zero value; without this picture the board
        // keeps the directions it was made with.
        ForEach("falls", part, (cell, letter) => board.dropDirection[cell.x, cell.y] = Falls.GetValueOrDefault(letter));
        // The floor comes second, so where both pictures set the same thing, the floor's stays.
        foreach (var picture in (string[])[Cells, "floor"])
        {
            ForEach(picture, part, (cell, letter) =>
            {
                if (letter == Nothing) return;
                if (!legend.TryGetValue(letter, out var things)) throw new FormatException($"the legend does not know '{letter}'");
                foreach (var thing in things) thing(new(board, cell, wanted => PlaceOf(picture, part, wanted)));
            });
        }
        if (part > 0) return board;

        if (Pictures.ContainsKey("rails")) TrayRails.Lay(board, Pictures["rails"]);
        board.listMovingSlot.AddRange(Moving);
        board.listRotationSlot.AddRange(Turning);
        // The pattern does not match null, so without a road the gates stay as the board has them.
        if (Road is var ((enterX, enterY), (exitX, exitY))) (board.gateEnterX, board.gateEnterY, board.gateExitX, board.gateExitY) = (enterX, enterY, exitX, exitY);
        if (Tutorial is var ((x1, y1), (x2, y2))) (board.tutorial1X, board.tutorial1Y, board.tutorial2X, board.tutorial2Y) = (x1, y1, x2, y2);
        AddSources(board);
        return board;
    }

    private void ForEach(string picture, int part, Action<BoardPosition, char> action)
    {
        if (!Pictures.TryGetValue(picture, out var rows)) return;
        for (var row = 0; row < MapData.MaxHeight; row++)
        {
            // y counts from the bottom: row 0 is y 8, and row 0 of part 1 is read from rows[9].
            for (var x = 0; x < MapData.MaxWidth; x++) action(new(x, MapData.MaxHeight - 1 - row), rows[part * MapData.MaxHeight + row][x]);
        }
    }

    private BoardPosition PlaceOf(string picture, int part, char wanted)
    {
        BoardPosition? found = null;
        ForEach(picture, part, (cell, letter) =>
        {
            // A later cell replaces an earlier one, so of several the lowest is found, and in its
            // row the rightmost.
            if (letter == wanted) found = cell;
        });
        return found ?? throw new FormatException($"no cell has the letter '{wanted}'");
    }

    /// <summary>Chips come in wherever the line that they fall along begins, unless a portal leads there.</summary>
    private static void AddSources(MapBoardData board)
    {
        var fed = TrayGoals.Cells(board)
            .Where(cell =>
                board.teleport[cell.x, cell.y] > 0).Select(cell => SlotTeleport.ConvertIDtoPosition(board.teleport[cell.x, cell.y])).ToHashSet();
        for (var x = 0; x < MapData.MaxWidth; x++)
        {
            for (var y = 0; y < MapData.MaxHeight; y++)
            {
                var cell = new BoardPosition(x, y);
                if (fed.Contains(cell) || board.dicGeneratorSpecialDropBlock.ContainsKey(cell)) continue;
                if (board.slots[x, y] && !board.rail[x, y] && IsBeginning(board, cell)) board.AddGeneratorDropList(cell);
            }
        }
    }

    /// <summary>Nothing falls into the cell along its line: the line begins here, or a wall cuts it off.</summary>
    private static bool IsBeginning(MapBoardData board, BoardPosition cell)
    {
        // One step against the fall, to where chips would come from; y grows upward, so what falls
        // down comes from y + 1.
        var (stepX, stepY) = board.dropDirection[cell.x, cell.y] switch
        {
            DropDirection.Down => (0, 1),
            DropDirection.Up => (0, -1),
            DropDirection.Right => (-1, 0),
            _ => (1, 0),
        };
        var (x, y) = (cell.x + stepX, cell.y + stepY);
        // A gap in the middle is no beginning: with cells at y 6 to 8 and a gap at 5, the cell at
        // 4 gets no source, but it does if only gaps lie above it.
        if (!board.GetSlot(x, y)) return !LineGoesOn(board, x, y, stepX, stepY);
        // A wall is kept with the lower or left cell of a pair, hence Min: between y 4 and 5 it is
        // read at 4, whichever way chips fall.
        return stepX == 0 ? board.wallsH[x, Math.Min(cell.y, y)] : board.wallsV[Math.Min(cell.x, x), y];
    }

    /// <summary>Whether there are cells beyond a gap, whose chips slide round it.</summary>
    private static bool LineGoesOn(MapBoardData board, int x, int y, int stepX, int stepY)
    {
        for (; x is >= 0 and < MapData.MaxWidth && y is >= 0 and < MapData.MaxHeight; (x, y) = (x + stepX, y + stepY))
            if (board.slots[x, y]) return true;
        return false;
    }
}
