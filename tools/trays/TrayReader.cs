using System.Globalization;
using System.IO;
using Velvet.ChipCore;
using Velvet.Tools.Build;

namespace Velvet.Tools.Trays;

/// <summary>
/// Reads a tray, which is a level of the chip board, as its designer writes it.
/// <code>
/// moves 22
/// colours red orange yellow green    how often each falls may follow it: "red 30"
/// goals Crunky, NormalRed 20         what the board itself tells need not be counted
/// shown 2                            things to bring down that lie on the board at once
/// board                              nine rows; "." is a gap, "o" a chip of any colour; more rows are what is dug up
/// floor                              nine rows; letters tell what lies there too, "." is nothing
/// falls                              nine rows; arrows tell which way chips fall
/// rails                              nine rows; arrows in a ring
/// road 1 5 to 9 5                    columns and rows are counted from the upper left
/// move 3x2 at 1 5 to 4 5             a part of the board that slides
/// turn 3x3 at 4 4 right              a part that turns
/// tutorial 4 5 and 4 6
/// next                               the level goes on with another board
/// c = Crunky_HP2 + rock 1
/// </code>
/// </summary>
public sealed class TrayReader
{
    /// <summary>How often a colour falls unless its tray says otherwise.</summary>
    private const int UsualWeight = 25;

    private readonly MapData level = new();
    private readonly List<TraySheet> sheets = [new()];
    private readonly Dictionary<char, TrayThing[]> legend = new() { ['o'] = [] };
    private int[] weights = new MapBoardData().dropBlockProb;

    private TrayReader() { }

    private TraySheet Sheet => sheets[^1];

    /// <summary>The tray of a file that is named after its number.</summary>
    public static Tray Read(string file)
    {
        var reader = new TrayReader();
        var lines = File.ReadAllLines(file);
        for (var i = 0; i < lines.Length; i++) LevelFault.Name(file, i + 1, () => i += reader.ReadLine(lines, i));
        LevelFault.Name(file, Array.FindIndex(lines, static line => line.Trim() == "board") + 1, reader.Bake);
        return new(Whole(Path.GetFileNameWithoutExtension(file)), reader.level);
    }

    internal static int Whole(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>Reads a line, and answers how many of the next ones belong to it, as the rows of a picture do.</summary>
    private int ReadLine(string[] lines, int at)
    {
        switch (WordsOf(lines[at]))
        {
            case []: break;
            case [{ Length: 1 } letter, "=", ..]: legend[letter[0]] = [.. lines[at].Split('#')[0].Split('=', 2)[1].Split('+').Select(TrayWords.Read)]; break;
            case ["next"]: sheets.Add(new()); break;
            case [var picture]:
                var rows = lines.Skip(at + 1)
                    .Select(WordsOf).TakeWhile(static row => row.Length == MapData.MaxWidth && row.All(static cell => cell.Length == 1)).ToArray();
                Sheet.Pictures[picture] = [.. rows.Select(static row => row.Select(static cell => cell[0]).ToArray())];
                return rows.Length;
            case [var name, .. var values]: Set(name, values); break;
        }
        return 0;
    }

    private void Set(string name, string[] values)
    {
        switch (name, values)
        {
            case ("moves", [var moves]): level.moveCount = level.orgMoveCount = Whole(moves); break;
            case ("colours", _): weights = [.. TrayWords.Colours.Select(colour => WeightOf(colour, values))]; break;
            case ("goals", _): ReadGoals(string.Join(' ', values).Split(',')); break;
            case ("shown", [var count]): level.keepShowBringDownObjectCount = Whole(count); break;
            case ("road", [var x1, var y1, "to", var x2, var y2]): Sheet.Road = (Cell(x1, y1), Cell(x2, y2)); break;
            case ("tutorial", [var x1, var y1, "and", var x2, var y2]): Sheet.Tutorial = (Cell(x1, y1), Cell(x2, y2)); break;
            case ("move", [[var width, 'x', var height], "at", var x1, var y1, "to", var x2, var y2]):
                var (start, target) = (Cell(x1, y1), Cell(x2, y2));
                Sheet.Moving.Add(new(start.x, start.y, target.x, target.y, width - '0', height - '0'));
                break;
            case ("turn", [[var size, 'x', _], "at", var x, var y, "left" or "right"]):
                Sheet.Turning.Add(TurningAt(Cell(x, y), size - '0', values[^1] == "right"));
                break;
            default: throw new FormatException($"\"{name} {string.Join(' ', values)}\" says nothing");
        }
    }

    private static int WeightOf(string colour, string[] values)
    {
        var at = Array.IndexOf(values, colour);
        if (at < 0) return 0;
        return at + 1 < values.Length && int.TryParse(values[at + 1], out var weight) ? weight : UsualWeight;
    }

    /// <summary>A part of the board that turns. It is written by its upper left cell and stored by its middle.</summary>
    private static MapDataRotationSlot TurningAt(BoardPosition corner, int size, bool isClockwise) =>
        new(corner.x + size / 2, corner.y - size / 2 + (size % 2 == 0 ? 1 : 0), size, isClockwise);

    private void ReadGoals(string[] goals)
    {
        if (goals.Length > MapData.MaxCollect) throw new FormatException($"{goals.Length} goals are too many");
        for (var i = 0; i < goals.Length; i++)
        {
            var words = WordsOf(goals[i]);
            var type = Enum.Parse<CollectBlockType>(words[0]);
            level.collectBlocks[i].blockType = MapDataCollectBlock.NameOf(type) ?? throw new FormatException($"levels cannot ask for {type}");
            level.collectBlocks[i].count = words.Length > 1 ? Whole(words[1]) : 0;
        }
    }

    /// <summary>Makes the boards, then counts what the goals left open.</summary>
    private void Bake()
    {
        level.target = TargetOf(level.collectBlocks[0].GetCollectBlockType());
        level.listBoardData = [.. sheets.SelectMany(sheet => sheet.Bake(legend, weights))];
        foreach (var goal in level.collectBlocks.Where(static goal => goal.blockType != "" && goal.count == 0))
            goal.count = TrayGoals.Count(level, goal.GetCollectBlockType())
                ?? throw new FormatException($"the goal {goal.GetCollectBlockType()} needs a number");
    }

    /// <summary>The first goal says what kind of level it is.</summary>
    private static GoalTarget TargetOf(CollectBlockType goal) => goal switch
    {
        CollectBlockType.BringDown => GoalTarget.BringDown,
        CollectBlockType.RescueFriend => GoalTarget.Lanternway,
        CollectBlockType.Jelly => GoalTarget.Jelly,
        CollectBlockType.CreamCracker => GoalTarget.CollectCracker,
        CollectBlockType.RescueGingerMan => GoalTarget.RescueGingerMan,
        CollectBlockType.DiggingCandy or CollectBlockType.DiggingTreasure_G1 or CollectBlockType.DiggingTreasure_G2 or CollectBlockType.DiggingTreasure_G3 =>
            GoalTarget.Digging,
        _ => GoalTarget.Score,
    };

    private static BoardPosition Cell(string column, string row) => new(Whole(column) - 1, MapData.MaxHeight - Whole(row));

    private static string[] WordsOf(string line) => line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
}
