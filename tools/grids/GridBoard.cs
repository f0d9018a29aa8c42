using Velvet.GridCore;
using Velvet.Tools.Build;

namespace Velvet.Tools.Grids;

/// <summary>A part of the board that the camera shows at once.</summary>
public sealed record GridScreen(int Row, int Column, int Rows, int Columns)
{
    public int Top => Row + Rows - 1;

    /// <summary>So many rows from its lowest cell up are under water.</summary>
    public int Water { get; init; }

    public bool Has(int row) => row >= Row && row <= Top;
}

/// <summary>A hidden toy with the cells that it takes.</summary>
public sealed record GridToy(CollectionType Type, int Row, int Column, int Rows, int Columns)
{
    /// <summary>Toys of one kind and size are drawn from one pot.</summary>
    public string Group => $"{Type}_{Math.Max(Rows, Columns)}_{Math.Min(Rows, Columns)}";
}

/// <summary>One board of a level: what its pictures put on each cell. Rows count from the bottom, and both from 0.</summary>
public sealed class GridBoard
{
    private readonly GridText text;
    private readonly GridPictures pictures;
    private readonly List<GridThing>[,] things;
    private readonly ((int Row, int Column) From, (int Row, int Column) To)[] portals;

    public GridBoard(GridText text, GridPictures pictures, Func<int, int, GridScreen[]> screens)
    {
        (this.text, this.pictures) = (text, pictures);
        var board = pictures["board"] ?? throw Fault("board", "it has no board");
        (Rows, Columns) = (board.Length, board[0].Length);
        foreach (var (name, picture) in pictures.Pictures)
            if (picture[0].Length != Columns || picture.Length != Rows && name != "first") throw Fault(name, $"\"{name}\" is not as large as its board");
        Screens = screens(Rows, Columns);
        things = new List<GridThing>[Rows, Columns];
        foreach (var (row, column) in All) things[row, column] = [];
        foreach (var (row, column) in Cells) Furnish(row, column);
        Toys = [.. FindToys()];
        portals = [.. FindPortals()];
    }

    public int Rows { get; }
    public int Columns { get; }
    public GridScreen[] Screens { get; }
    public GridToy[] Toys { get; }
    public IEnumerable<(int Row, int Column)> All => Enumerable.Range(0, Rows).SelectMany(row => Enumerable.Range(0, Columns).Select(column => (row, column)));

    /// <summary>Places that are no gaps, from the lower left.</summary>
    public IEnumerable<(int Row, int Column)> Cells => All.Where(cell => IsCell(cell.Row, cell.Column));

    public IEnumerable<GridThing> Things => things.Cast<List<GridThing>>().SelectMany(static cell => cell);

    /// <summary>A big piece belongs to its lower left cell alone.</summary>
    public IReadOnlyList<GridThing> this[int row, int column] => IsInside(row, column) ? things[row, column] : [];

    public bool Has(string picture) => pictures[picture] is not null;
    public char At(string picture, int row, int column) => IsInside(row, column) ? pictures[picture]?[Rows - 1 - row][column] ?? '.' : '.';
    public bool IsInside(int row, int column) => row >= 0 && row < Rows && column >= 0 && column < Columns;
    public bool IsCell(int row, int column) => At("board", row, column) != '.';
    public LevelFault Fault(string picture, string message) => text.Fault(picture, message);

    /// <summary>Places as designers count them, from the upper left and from 1.</summary>
    public string Place(int row, int column) => $"{column + 1} {Rows - row}";

    /// <summary>A gap through which things fall on: it has cells above and below on its screen.</summary>
    public bool IsShaft(int row, int column) => !IsCell(row, column)
        && Screens.Any(screen => screen.Has(row) && HasCell(column, row + 1, screen.Top) && HasCell(column, screen.Row, row - 1));

    public bool IsUnderWater(int row, int column) =>
        IsCell(row, column) && Screens.Any(screen => screen.Water > 0 && screen.Has(row) && row < LowestRow(screen) + screen.Water);

    /// <summary>Things come in at the highest cell of each column of a screen, and at the lowest one of those that stand in water.</summary>
    public bool IsWayIn(int row, int column) => IsCell(row, column) && Screens.Any(screen => screen.Has(row)
        && (!HasCell(column, row + 1, screen.Top) || IsUnderWater(row, column) && !HasCell(column, screen.Row, row - 1)));

    /// <summary>A way into a portal has an odd number, the cell where it leads the next one; 0 everywhere else.</summary>
    public int PortalNumber(int row, int column) =>
        2 * Array.FindIndex(portals, portal => portal.From == (row, column)) + 1 is > 0 and var way
            ? way
            : 2 * Array.FindIndex(portals, portal => portal.To == (row, column)) + 2;

    /// <summary>What comes in first at a column, in its order.</summary>
    public IEnumerable<GridThing> First(int column) =>
        (pictures["first"] ?? []).Reverse().Select(row => row[column]).Where(static letter => letter != '.').Select(letter => Read("first", letter)[0]);

    private bool HasCell(int column, int from, int to) => Enumerable.Range(from, Math.Max(to - from + 1, 0)).Any(row => IsCell(row, column));
    private int LowestRow(GridScreen screen) =>
        Enumerable.Range(screen.Row, screen.Rows).First(row => Enumerable.Range(0, Columns).Any(column => IsCell(row, column)));

    private GridThing[] Read(string picture, char letter)
    {
        if (text.Legend.TryGetValue(letter, out var meaning)) return meaning;
        return char.IsDigit(letter) ? [GridThing.Jelly with { Kind = 1, Group = letter - '0' }] : throw Fault(picture, $"the legend does not know '{letter}'");
    }

    /// <summary>Where no piece is drawn, there is a jelly.</summary>
    private void Furnish(int row, int column)
    {
        var letter = At("board", row, column);
        foreach (var thing in Read("board", letter)) Put(row, column, letter, thing);
        if (!things[row, column].Exists(static thing => thing.Layer == GridLayer.Piece) && !IsCovered(row, column)) things[row, column].Add(GridThing.Jelly);
        if (At("floor", row, column) is var floor && floor != '.') things[row, column].AddRange(Read("floor", floor));
    }

    private void Put(int row, int column, char letter, GridThing thing)
    {
        if (thing.Size > 1)
        {
            if (IsCovered(row, column)) return;
            for (var y = 0; y < thing.Size; y++)
                for (var x = 0; x < thing.Size; x++)
                    if (At("board", row + y, column + x) != letter)
                        throw Fault("board", $"the {thing.Name} at {Place(row, column)} needs {thing.Size} x {thing.Size} cells");
        }
        things[row, column].Add(thing);
    }

    /// <summary>Whether a big piece that stands further down or to the left reaches here.</summary>
    private bool IsCovered(int row, int column)
    {
        for (var y = 0; y < 3; y++)
            for (var x = 0; x < 3; x++)
                if ((x > 0 || y > 0) && this[row - y, column - x].Any(thing => thing.Size > Math.Max(x, y))) return true;
        return false;
    }

    private IEnumerable<((int Row, int Column) From, (int Row, int Column) To)> FindPortals()
    {
        foreach (var from in Cells)
        {
            if (this[from.Row, from.Column].FirstOrDefault(static thing => thing.Layer == GridLayer.Portal) is not { } portal) continue;
            var exits = Cells.Where(to => At("board", to.Row, to.Column) == portal.Kind).ToArray();
            yield return (from, exits is [var exit] ? exit : throw Fault("board", $"the portal at {Place(from.Row, from.Column)} leads to {exits.Length} cells"));
        }
    }

    /// <summary>Neighbouring cells of a letter are one toy.</summary>
    private IEnumerable<GridToy> FindToys()
    {
        var seen = new HashSet<(int Row, int Column)>();
        foreach (var start in All)
        {
            var letter = At("toys", start.Row, start.Column);
            if (letter == '.' || !seen.Add(start)) continue;
            var part = new List<(int Row, int Column)> { start };
            for (var i = 0; i < part.Count; i++)
                foreach (var (y, x) in new[] { (1, 0), (-1, 0), (0, 1), (0, -1) })
                    if ((part[i].Row + y, part[i].Column + x) is var next && At("toys", next.Item1, next.Item2) == letter && seen.Add(next)) part.Add(next);

            var (row, column) = (part.Min(static cell => cell.Row), part.Min(static cell => cell.Column));
            var (rows, columns) = (part.Max(static cell => cell.Row) - row + 1, part.Max(static cell => cell.Column) - column + 1);
            if (rows * columns != part.Count || Read("toys", letter) is not [{ Layer: GridLayer.Toy } toy])
                throw Fault("toys", $"what lies at {Place(row + rows - 1, column)} is no toy of straight sides");
            yield return new((CollectionType)toy.Type, row, column, rows, columns);
        }
        foreach (var (row, column) in Cells)
            foreach (var thing in things[row, column])
                if (thing.Layer == GridLayer.Toy) yield return new((CollectionType)thing.Type, row, column, 1, 1);
    }
}
