using System.IO;

namespace Velvet.Tools.Grids;

/// <summary>
/// Reads a level of the third board as its designer writes it. The first remark tells its idea; pictures and legend follow the lines.
/// <code>
/// moves 17
/// colours red blue green yellow 50    a number tells how often a colour falls, 100 is usual
/// start red blue green                the colours the board begins with, when they are others
/// goals Waffle, blue Key 4, red 20    without a number: all that the board holds
/// spawn Fish 8% most 3                "GridSpawn" tells the rest
/// pairs every 3 · mixed · carpet 12 · clovers Stone · arrows
/// screens 9x5 at 1 1, 1 7             what the camera shows: size, then upper left corners
/// bombs stay · water 3
/// step swap 5 5 and 5 6               lessons, in their order; Nerys explains them, or with "by Kaya" her friend
/// attempt 4                           what follows takes the place of earlier pictures from then on
/// </code>
/// </summary>
public static class GridReader
{
    private const int UsualWeight = 100;

    private static readonly Dictionary<string, Action<GridLevel, string[]>> Words = new()
    {
        ["moves"] = static (level, values) => level.Moves = int.Parse(values.Single()),
        ["colours"] = static (level, values) => level.Colours = ReadColours(values),
        ["start"] = static (level, values) => level.StartColours = ReadColours(values),
        ["goals"] = static (level, values) => level.Goals.AddRange(string.Join(' ', values).Split(',').Select(GridGoal.Read)),
        ["spawn"] = static (level, values) => level.Spawns.Add(GridSpawn.Read(values)),
        ["pairs"] = static (level, values) => level.Pairs = GridSpawn.Range(values is ["every", var moves] ? moves : "?"),
        ["mixed"] = static (level, _) => level.IsMixed = true,
        ["carpet"] = static (level, values) => level.Carpet = int.Parse(values.Single()),
        ["clovers"] = static (level, values) => level.Clovers = GridThing.Read(string.Join(' ', values)),
        ["arrows"] = static (level, _) => level.ShowsArrows = true,
        ["bombs"] = static (level, values) => level.LeavesBombs = values is ["stay"] ? true : throw new FormatException("bombs stay, or nothing is said of them"),
        ["step"] = static (level, values) => level.Lessons.Add(ReadLesson(values)),
        ["screens"] = static (level, values) => level.Screens = ReadScreens(values),
        ["water"] = static (level, values) => level.Water = [.. values.Select(int.Parse)],
    };

    /// <summary>The level of a file. What is wrong with it is told with file and line.</summary>
    public static GridLevel Read(string file)
    {
        var text = new GridText(file, File.ReadAllLines(file));
        var level = new GridLevel(text);
        foreach (var line in text.Lines)
            text.At(line.Number, () => (Words.GetValueOrDefault(line.Name) ?? throw new FormatException($"\"{line.Name}\" says nothing"))(level, line.Values));
        if (level.Moves < 1) throw text.Fault(1, "it has no moves");
        if (level.Colours.Length == 0) throw text.Fault(1, "no colours fall");
        level.Boards = [.. text.Boards.Select(pictures => new GridBoard(text, pictures, level.ScreensOf))];
        return level;
    }

    private static int[] ReadColours(string[] values)
    {
        var weights = new int[GridThing.Colours.Length - 1];
        for (var i = 0; i < values.Length; i++)
        {
            var color = Array.IndexOf(GridThing.Colours, values[i]);
            if (color < 1) throw new FormatException($"\"{values[i]}\" is no colour");
            weights[color - 1] = i + 1 < values.Length && int.TryParse(values[i + 1], out var weight) ? weight : UsualWeight;
            if (i + 1 < values.Length && char.IsDigit(values[i + 1][0])) i++;
        }
        return weights;
    }

    /// <summary>"swap 5 5 and 5 6", "touch 5 5", "spoon 1 1" or "look target".</summary>
    private static GridLesson ReadLesson(string[] values) => values switch
    {
        [.. var step, "by", "Kaya"] => ReadLesson(step) with { IsByKaya = true },
        ["look", var target] => new("look", target, []),
        ["swap", var x1, var y1, "and", var x2, var y2] => new("swap", "", [(int.Parse(x1), int.Parse(y1)), (int.Parse(x2), int.Parse(y2))]),
        ["touch" or "spoon", var x, var y] => new(values[0], "", [(int.Parse(x), int.Parse(y))]),
        _ => throw new FormatException("a step is to swap, to touch, to use the spoon or to look"),
    };

    /// <summary>"9x5 at 1 1, 1 7": the columns and rows of each screen, then their upper left corners.</summary>
    private static (int Columns, int Rows, (int Column, int Row)[] Corners) ReadScreens(string[] values)
    {
        var corners = string.Join(' ', values[2..])
            .Split(',').Select(static corner => corner.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ToArray());
        var size = values[0].Split('x').Select(int.Parse).ToArray();
        return (size[0], size[1], [.. corners.Select(static corner => (corner[0], corner[1]))]);
    }
}
