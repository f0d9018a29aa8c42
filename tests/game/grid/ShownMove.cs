using Velvet.GridCore;

namespace Velvet.Tests.Grid;

/// <summary>
/// A move as the files in "showcase" draw it: the board before and, behind the bar, after. Two pieces in brackets change places, the one that is
/// dragged has double brackets or comes first; a single one is tapped, and without any things only fall. Cakes fall in, drawn as "+". Lines above the board say more:
/// <code>
/// closed              nothing falls in
/// w = Waffle 2        what a letter stands for, see <see cref="GridPicture"/>
/// counts Jelly Red 3  what the move counts toward a goal
/// uses Spoon          a booster on the bracketed cell, in place of a tap
/// water 2             so many rows from below are under water; such boards have a cell in their middle
/// </code>
/// After the move, "any" stands for whatever lies there, and "w1" for a "w" with one hit left.
/// </summary>
internal sealed class ShownMove
{
    private const int Wanted = 90;

    private readonly GridPicture picture = new();
    private readonly List<string[]> before = [];
    private readonly List<string[]> after = [];
    private readonly List<(ItemType_N Item, int Type, ElementColor Color, int Count)> goals = [];
    private PropsType prop;
    private bool isClosed;
    private int water;

    public ShownMove(string text)
    {
        foreach (var line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            if (line.Split('|') is [var left, var right])
            {
                before.Add(WordsOf(left));
                after.Add(WordsOf(right));
            }
            else Read(WordsOf(line));
        }
    }

    public LevelModel CreateLevel()
    {
        var level = JxJSONObject.CreateDict();
        (level["id"], level["moves"]) = (1, 20);
        level["targets"] = List(goals.DefaultIfEmpty((ItemType_N.Element, (int)ElementType.Lollipop, ElementColor.None, 0)).Select(Goal));
        var seed = JxJSONObject.CreateDict();
        seed["id"] = 1;
        seed["grids"] = List([CreateBoard()]);
        seed["generators"] = List([CreateGenerator()]);
        level["seeds"] = List([seed]);
        return new(new(level), 1);
    }

    /// <summary>Does the move; whether the rules took it.</summary>
    public bool Do(Engine engine)
    {
        var cells = Bracketed().Select(engine.grid.GetCellAt).ToArray();
        if (cells.Length == 0) return LetFall(engine);
        if (cells is [{ } single])
            return prop != PropsType.None ? single.CanUseProp(prop) && engine.UseProps(prop, single) : engine.TriggerBombByClick(single);
        if (engine.TrySwapping(cells[0]!, cells[1]!) is not { } pair) return false;
        engine.DoSwapping(pair);
        return true;
    }

    /// <summary>The game dyes a board without a move until it has one: here its jellies get the colours back that were drawn.</summary>
    private bool LetFall(Engine engine)
    {
        for (var line = 0; line < before.Count; line++)
        {
            for (var col = 0; col < before[line].Length; col++)
            {
                if (engine.grid.GetCellAt(RowOf(line), col)?.element is { isJelly: true } jelly) jelly.color = GridPicture.ColorOf(before[line][col][0]);
            }
        }
        engine.isStable = false;
        return true;
    }

    /// <summary>None when the board looks as drawn and the goals were counted, else what is there.</summary>
    public string? FaultOf(LevelModel level)
    {
        var now = after.Select((row, y) => row.Select((_, x) => picture.WordOf(level.currGrid.GetCellAt(RowOf(y), x))).ToArray()).ToList();
        var isAsDrawn = now.Zip(after).All(static rows => rows.First.Zip(rows.Second).All(static cell => cell.Second == "any" || cell.First == cell.Second));
        var counts = goals.Select((goal, i) => (goal.Count, Now: level.targets[i].numElim)).ToList();
        if (isAsDrawn && counts.TrueForAll(static count => count.Count == count.Now)) return null;
        return string.Join('\n', now.Select(static row => string.Join(' ', row))) + $"\ncounted {string.Join(", ", counts.Select(static count => count.Now))}";
    }

    private static string[] WordsOf(string line) => line.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private static JxJSONObject List(IEnumerable<JxJSONObject> entries)
    {
        var list = JxJSONObject.CreateList();
        foreach (var entry in entries) list.Add(entry);
        return list;
    }

    private static JxJSONObject Goal((ItemType_N Item, int Type, ElementColor Color, int Count) goal)
    {
        var json = JxJSONObject.CreateDict();
        (json["type"], json["subType"], json["color"], json["num"]) = ((int)goal.Item, goal.Type, (int)goal.Color, Wanted);
        return json;
    }

    /// <summary>Texts begin with the upper row, boards count from below.</summary>
    private int RowOf(int line) => before.Count - 1 - line;

    private IEnumerable<GridPosition> Bracketed() =>
        from word in before.SelectMany((row, y) => row.Select((word, x) => (word, place: new GridPosition(RowOf(y), x))))
        where word.word.StartsWith('(')
        orderby word.word.StartsWith("((", StringComparison.Ordinal) descending
        select word.place;

    private void Read(string[] words)
    {
        switch (words)
        {
            case [var letter, "=", .. var rest]: picture.Explain(letter[0], rest); break;
            case ["closed"]: isClosed = true; break;
            case ["water", var rows]: water = int.Parse(rows); break;
            case ["uses", var name]: prop = Enum.Parse<PropsType>(name); break;
            case ["counts", var name, var color, var count]:
                goals.Add((ItemType_N.Element, (int)Enum.Parse<ElementType>(name), Enum.Parse<ElementColor>(color), int.Parse(count)));
                break;
            case ["counts", var name, var count]:
                var (item, type) = GoalOf(name);
                goals.Add((item, type, ElementColor.None, int.Parse(count)));
                break;
            default: throw new FormatException(string.Join(' ', words));
        }
    }

    private static (ItemType_N, int) GoalOf(string name) =>
        Enum.TryParse<ElementType>(name, out var element) ? (ItemType_N.Element, (int)element)
        : Enum.TryParse<AdditionType>(name, out var addition) ? (ItemType_N.Addition, (int)addition)
        : name == "Jam" ? (ItemType_N.Jam, 0)
        : (ItemType_N.Obstacle, (int)Enum.Parse<ObstacleType>(name));

    private JxJSONObject CreateBoard()
    {
        var board = JxJSONObject.CreateDict();
        (board["id"], board["startRow"], board["startCol"]) = (0, 0, 0);
        (board["rowSpan"], board["colSpan"]) = (before.Count, before[0].Length);
        (board["cameraRowCount"], board["cameraColCount"]) = (before.Count, before[0].Length);
        var cells = Enumerable.Reverse(before).SelectMany(static row => row).Select(word => picture.Read(word.Replace("(", "").Replace(")", ""))).ToList();
        if (!isClosed) cells.GetRange(cells.Count - before[0].Length, before[0].Length).ForEach(static cell => cell["generatorId"] = 1);
        if (water > 0) (cells[cells.Count / 2]["cameraTarget"], cells[cells.Count / 2]["cameraWaterLevel"]) = (1, water);
        LayBelts(cells);
        board["cells"] = List(cells);
        board["borders"] = CreateWalls();
        return board;
    }

    /// <summary>Each belt tells the next one where its pieces come from.</summary>
    private void LayBelts(List<JxJSONObject> cells)
    {
        var width = before[0].Length;
        var arrows = Enumerable.Reverse(before).SelectMany(static row => row).Select(static word => "→↓←↑".IndexOf(word[^1])).ToArray();
        for (var cell = 0; cell < arrows.Length; cell++)
        {
            if (arrows[cell] < 0) continue;
            var (direction, step) = new[] { (Direction.Right, 1), (Direction.Down, -width), (Direction.Left, -1), (Direction.Up, width) }[arrows[cell]];
            (cells[cell]["conveyor"] ??= JxJSONObject.CreateDict())["outDirection"] = (int)direction;
            (cells[cell + step]["conveyor"] ??= JxJSONObject.CreateDict())["inDirection"] = (int)direction;
        }
    }

    /// <summary>Walls stand at doubled coordinates, between those of their cells.</summary>
    private JxJSONObject CreateWalls()
    {
        var walls = JxJSONObject.CreateDict();
        for (var line = 0; line < before.Count; line++)
        {
            for (var col = 0; col < before[line].Length; col++)
            {
                if (before[line][col].IndexOf('_') > 0) Add(2 * RowOf(line) - 1, 2 * col);
                if (before[line][col].Contains(']')) Add(2 * RowOf(line), 2 * col + 1);
            }
        }
        return walls;

        void Add(int row, int col)
        {
            walls[$"{row}"] ??= JxJSONObject.CreateDict();
            walls[$"{row}"]![$"{col}"] = JxJSONObject.CreateDict();
        }
    }

    private static JxJSONObject CreateGenerator()
    {
        var (generator, cake) = (JxJSONObject.CreateDict(), JxJSONObject.CreateDict());
        (cake["type"], cake["weight"]) = ((int)GridPicture.Newcomer, 1);
        generator["id"] = 1;
        generator["elements"] = List([cake]);
        return generator;
    }
}
