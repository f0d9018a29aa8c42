using Velvet.GridCore;
using Velvet.Tools.Build;

namespace Velvet.Tools.Grids;

/// <summary>The pictures of a board by their names, as they hold from an attempt on; rows from the top.</summary>
public sealed record GridPictures(int Attempt, Dictionary<string, char[][]> Pictures)
{
    public char[][]? this[string name] => Pictures.GetValueOrDefault(name);
}

/// <summary>
/// A level of the third board as its designer writes it: lines that say something, pictures in letters, and what the letters mean.
/// What is wrong with a line is told with its number.
/// </summary>
public sealed class GridText
{
    private static readonly string[] Names = ["board", "floor", "toys", "curtains", "belts", "track", "below", "beside", "first"];

    private readonly string file;
    private readonly Dictionary<string, int> lineOf = [];

    public GridText(string file, string[] lines)
    {
        this.file = file;
        for (var i = 0; i < lines.Length; i++)
        {
            switch (WordsOf(lines[i]))
            {
                case []: break;
                case [{ Length: 1 } letter, "=", .. var things]: At(i + 1, () => Explain(letter[0], string.Join(' ', things))); break;
                case ["attempt", var attempt]: At(i + 1, () => Boards.Add(new(int.Parse(attempt), new(Boards[^1].Pictures)))); break;
                case [var picture] when Names.Contains(picture): i += ReadPicture(picture, lines, i); break;
                case [var name, .. var values]: Lines.Add(new(i + 1, name, values)); break;
            }
        }
    }

    public List<GridLine> Lines { get; } = [];

    public Dictionary<char, GridThing[]> Legend { get; } = new() { ['o'] = [GridThing.Jelly] };

    /// <summary>The pictures of the first attempts, then those that take their place later or take turns with them.</summary>
    public List<GridPictures> Boards { get; } = [new(1, [])];

    /// <summary>Runs what reads a line; a fault in it names the line.</summary>
    public void At(int line, Action read) => LevelFault.Name(file, line, read);

    public LevelFault Fault(int line, string message) => new(file, line, message);

    /// <summary>The fault of a picture, which is named by the line in which it begins.</summary>
    public LevelFault Fault(string picture, string message) => Fault(lineOf.GetValueOrDefault(picture, 1), message);

    /// <summary>All buttons of a letter hang on one thread.</summary>
    private void Explain(char letter, string things)
    {
        var threads = Legend.Values.Count(static other => other.Any(static thing => thing.Piece == ElementType.Button));
        Legend.Add(
            letter,
            [.. things.Split('+').Select(GridThing.Read).Select(thing => thing.Piece == ElementType.Button ? thing with { Kind = threads + 1 } : thing)]);
    }

    private int ReadPicture(string name, string[] lines, int at)
    {
        var rows = lines.Skip(at + 1)
            .Select(WordsOf).TakeWhile(static row => row.Length > 0 && row is not [_, "=", ..] && row.All(static cell => cell.Length == 1)).ToArray();
        lineOf.TryAdd(name, at + 1);
        for (var row = 0; row < rows.Length; row++)
            if (rows[row].Length != rows[0].Length) throw Fault(at + 2 + row, $"a row of \"{name}\" has {rows[0].Length} letters, one for each cell");
        if (rows.Length == 0) throw Fault(at + 1, $"\"{name}\" has no rows");
        Boards[^1].Pictures[name] = [.. rows.Select(static row => row.Select(static cell => cell[0]).ToArray())];
        return rows.Length;
    }

    private static string[] WordsOf(string line) => line.Split('#')[0].Split([' ', '\t'], StringSplitOptions.RemoveEmptyEntries);
}

/// <summary>A line that says something about the level.</summary>
public sealed record GridLine(int Number, string Name, string[] Values);
