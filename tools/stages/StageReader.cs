using System.IO;
using System.Reflection;
using Velvet.BoardCore;
using Velvet.Tools.Build;

namespace Velvet.Tools.Stages;

/// <summary>
/// Reads a stage as its designer writes it: moves, goals, pictures of the board and what their letters mean.
/// <code>
/// moves 20                      as the player sees them
/// colours red yellow green blue purple
/// goals Wafer, Red 30           what the board itself tells need not be counted
/// spawn Donut 1-4, 1 every 2    at least, at most, so many a wave, moves between two waves; "in 1 9" names columns
/// TimeBomb_FirstCount 12        any other field of a stage
/// board                         nine rows; "." is a gap, "o" a jelly of any colour
/// belts                         nine rows; arrows tell where belts carry their pieces
/// belt 3 1 Start Top Right 2    a cell of a belt that arrows cannot tell
/// falls                         nine rows; arrows tell which way pieces come in
/// from 3 1 L U                  a cell that has several ways, or none
/// w = Wafer_floor 2 + Line_X red
/// </code>
/// </summary>
public sealed class StageReader
{
    private const char Gap = '.';

    private readonly Stage stage = new() { defaultSpawnLine = [.. Enumerable.Repeat(true, MatchDefine.MaxX)], appearColor = [true, true, true, true, true, false] };
    private readonly Dictionary<char, StageThing[]> legend = new() { [Gap] = [new(PanelType.Default_Empty)], ['o'] = [] };
    private readonly Dictionary<string, char[]> pictures = [];
    private readonly List<(int Cell, PanelData Belt)> belts = [];
    private readonly List<(int Cell, DROP_DIR[] From)> ways = [];

    private StageReader() { }

    /// <summary>The stage of a file; <paramref name="reduction"/> are the moves that the game takes off at its number.</summary>
    public static Stage Read(string file, int reduction)
    {
        var reader = new StageReader();
        var lines = File.ReadAllLines(file);
        reader.ReadLines(file, lines);
        reader.stage.limit_Move += reduction;
        LevelFault.Name(file, Array.FindIndex(lines, static line => line.Trim() == "board") + 1, reader.Draw);
        return reader.stage;
    }

    private void ReadLines(string file, string[] lines)
    {
        for (var i = 0; i < lines.Length; i++) LevelFault.Name(file, i + 1, () => i += ReadLine(lines, i));
    }

    /// <summary>Reads a line, and answers how many of the next ones belong to it, as the rows of a picture do.</summary>
    private int ReadLine(string[] lines, int at)
    {
        switch (WordsOf(lines[at]))
        {
            case []: break;
            case [{ Length: 1 } letter, "=", ..]: legend[letter[0]] = [.. lines[at].Split('#')[0].Split('=')[1].Split('+').Select(StageThing.Read)]; break;
            case [var picture]:
                pictures[picture] = ReadPicture(picture, lines.Skip(at + 1).Take(MatchDefine.MaxY));
                return MatchDefine.MaxY;
            case [var name, .. var values]: Set(name, values); break;
        }
        return 0;
    }

    private static char[] ReadPicture(string name, IEnumerable<string> rows)
    {
        string[] cells = [.. rows.SelectMany(WordsOf)];
        if (Array.Exists(cells, static cell => cell.Length > 1)) throw new FormatException($"\"{name}\" is not followed by nine rows of single letters");
        return cells.Length == MatchDefine.Cells ? [.. cells.Select(static cell => cell[0])] : throw new FormatException($"{cells.Length} cells instead of {MatchDefine.Cells}");
    }

    private void Set(string name, string[] values)
    {
        switch (name)
        {
            case "moves": stage.limit_Move = int.Parse(values[0]); break;
            case "colours":
                stage.appearColor =
                [
                    .. Enumerable.Range(1, MatchDefine.MaxColor).Select(color => values.Contains($"{(ColorType)color}", StringComparer.OrdinalIgnoreCase)),
                ];
                break;
            case "goals": SetGoals(string.Join(' ', values).Split(',')); break;
            case "spawn": SetSpawning(values); break;
            case "belt": belts.Add((CellAt(values), StageBelts.Read(values[2..]))); break;
            case "from": ways.Add((CellAt(values), [.. values[2..].Select(Enum.Parse<DROP_DIR>)])); break;
            default: SetField(name, values); break;
        }
    }

    private void SetGoals(string[] goals)
    {
        foreach (var words in goals.Select(WordsOf))
        {
            var kind = Enum.Parse<MissionKind>(words[0]);
            var type = StageGoals.TypeOf(kind);
            stage.missionInfo.Add(new() { type = type, kind = kind, count = words.Length > 1 ? int.Parse(words[1]) : 0 });
            typeof(Stage).GetField($"is{type}Mission")?.SetValue(stage, true);
        }
        stage.missionType = stage.missionInfo[0].type;
    }

    private void SetSpawning(string[] values)
    {
        if (values is not [var kind, var living, var wave, "every", var pause, .. var columns])
            throw new FormatException("a spawn line reads: spawn Donut 1-4, 1 every 2");
        var (least, most) = living.TrimEnd(',').Split('-') is [var from, var to] ? (from, to) : throw new FormatException($"\"{living}\" names no least and most");
        if (kind != "food") SetField($"{kind}_MinExist", least);
        SetField($"{kind}_MaxExist", most);
        SetField($"{kind}_SpawnCnt", wave);
        SetField($"{kind}_Interval", pause);
        typeof(Stage).GetField($"{kind}SpawnLine")!.SetValue(
            stage, Enumerable.Range(1, MatchDefine.MaxX).Select(column => columns.Length == 0 || columns.Contains($"{column}")).ToArray());
    }

    private void SetField(string name, params string[] values)
    {
        var field = typeof(Stage).GetField(name, BindingFlags.Instance | BindingFlags.Public) ?? throw new FormatException($"stages have no \"{name}\"");
        if (field.FieldType.GetElementType() is not { } element)
        {
            field.SetValue(stage, ValueOf(field.FieldType, values.Single()));
            return;
        }
        var list = Array.CreateInstance(element, values.Length);
        for (var i = 0; i < values.Length; i++) list.SetValue(ValueOf(element, values[i]), i);
        field.SetValue(stage, list);
    }

    private static object ValueOf(Type type, string value) => type.IsEnum ? Enum.Parse(type, value) : Convert.ChangeType(value, type);

    private void Draw()
    {
        var board = pictures.GetValueOrDefault("board") ?? throw new FormatException("it has no board");
        for (var cell = 0; cell < board.Length; cell++)
        {
            if (!legend.TryGetValue(board[cell], out var things)) throw new FormatException($"the legend does not know '{board[cell]}'");
            if (things.All(static thing => thing.Panel != PanelType.Default_Empty))
            {
                stage.colors[cell] = ColorType.Rnd;
                Add(cell, new() { paneltype = PanelType.Default_Full });
            }
            foreach (var thing in things) Place(board, cell, thing);
        }
        if (pictures.GetValueOrDefault("belts") is { } arrows) StageBelts.Lay(arrows, Add);
        foreach (var (cell, belt) in belts) Add(cell, belt);
        if (pictures.GetValueOrDefault("falls") is { } falls) (stage.isUseGravity, stage.DropDirs) = (true, [.. falls.Select(static arrow => new[] { ArrowOf(arrow) })]);
        foreach (var (cell, from) in ways) stage.DropDirs[cell] = from;
        // Floors behind, cages in front.
        foreach (var cell in stage.panels) cell.listinfo = [.. cell.listinfo.OrderByDescending(static panel => panel.paneltype)];
    }

    private void Add(int cell, PanelData panel) => stage.panels[cell].listinfo.Add(panel);

    private void Place(char[] board, int cell, StageThing thing)
    {
        if (thing.Item is { } item) (stage.items[cell], stage.colors[cell]) = (item, thing.Color);
        if (thing.IsFocus) stage.focus.Add(cell);
        if (thing.Panel is not { } panel) return;
        if (thing.Shape is not var (columns, rows))
        {
            Add(cell, new() { paneltype = panel, defence = thing.Defence, value = thing.Value });
            return;
        }

        // Its letter stands on each of its cells; the first one that no other covers is its anchor.
        if (stage.panels[cell].listinfo.Exists(other => thing.Covers(other.paneltype))) return;
        if (panel == PanelType.Stele && stage.missionInfo.Find(static goal => goal.type == MissionType.Stele) is { } goal) goal.count++;
        for (var y = 0; y < rows; y++)
        {
            for (var x = 0; x < columns; x++)
            {
                var part = cell + x + y * MatchDefine.MaxX;
                if (cell % MatchDefine.MaxX + x >= MatchDefine.MaxX || part >= board.Length || board[part] != board[cell])
                    throw new FormatException($"'{board[cell]}' at cell {cell} needs {columns} x {rows} cells");
                Add(part, new() { paneltype = thing.PartAt(x, y), defence = thing.Defence, value = panel == PanelType.Stele ? cell : 0 });
            }
        }
    }

    /// <summary>Pieces that fall down come from above.</summary>
    private static DROP_DIR ArrowOf(char arrow) => arrow switch
    {
        'v' or Gap => DROP_DIR.U,
        '^' => DROP_DIR.D,
        '>' => DROP_DIR.L,
        '<' => DROP_DIR.R,
        _ => throw new FormatException($"'{arrow}' is no arrow"),
    };

    /// <summary>The number of the cell in a column and a row, which are counted from 1.</summary>
    private static int CellAt(string[] words) => int.Parse(words[0]) - 1 + (int.Parse(words[1]) - 1) * MatchDefine.MaxX;

    private static string[] WordsOf(string line) => line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
}
