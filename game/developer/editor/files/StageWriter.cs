/*
 * Turns a stage into text by appending to one StringBuilder: moves, colours, goals and spawning
 * first, then the remaining public fields, and the board last. Spawn settings and remaining fields
 * are read from Stage by reflection, so renaming a field there changes the text or breaks the
 * lookup. Colours and remaining fields are left out when they equal those of Usual. The board's
 * legend fills up while its picture is drawn, so the picture has to come before the list of
 * letters.
 */
using System.Reflection;
using System.Text;
using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>Writes a stage as its designers read it: moves, goals, a picture of the board and what its letters mean.</summary>
public static class StageWriter
{
    /// <summary>More than a board has cells, so that each can hold something else.</summary>
    private const string Letters = "abcdefghijklmnpqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789*+-/%&$!?@~^<>|,;:_()[]{}";
    /// <summary>
    /// Neither this sign nor Gap occurs in Letters, so no other thing on the board can be given one
    /// of them.
    /// </summary>
    private const char Free = 'o';
    private const char Gap = '.';

    /// <summary>By <see cref="ConveyerBeltDir"/>: the side to which a belt carries its pieces.</summary>
    private const string BeltArrows = "<^>v";

    /// <summary>By <see cref="DROP_DIR"/>: the way of pieces that come from there.</summary>
    private const string FallArrows = "v^><";

    /// <summary>
    /// These are the beginnings of field names in Stage and are matched by case, hence the small
    /// "food". Each kind needs a SpawnLine field, while a missing number field is read as 0.
    /// </summary>
    private static readonly string[] Spawned = ["food", "Spiral", "Donut", "TimeBomb", "Mystery", "Chameleon", "Key"];
    /// <summary>
    /// The order counts: WriteSpawning picks the four numbers by their position here.
    /// </summary>
    private static readonly string[] SpawnFields = ["MinExist", "MaxExist", "SpawnCnt", "Interval"];

    /// <summary>What a text without any such line means.</summary>
    private static readonly Stage Usual = new()
    {
        defaultSpawnLine = [.. Enumerable.Repeat(true, MatchDefine.MaxX)],
        appearColor = [true, true, true, true, true, false],
    };

    /// <summary>Lines of their own tell these.</summary>
    private static readonly HashSet<string> Told =
    [
        nameof(Stage.DropDirs), nameof(Stage.isUseGravity), nameof(Stage.panels), nameof(Stage.items), nameof(Stage.colors), nameof(Stage.focus),
        nameof(Stage.limit_Move), nameof(Stage.missionType), nameof(Stage.missionInfo), nameof(Stage.appearColor),
        .. Spawned.SelectMany(static kind => SpawnFields.Select(field => $"{kind}_{field}").Append($"{kind}SpawnLine")),
    ];

    /// <summary>The reduction is what the game takes off the moves of this stage; players see the rest.</summary>
    public static string Write(Stage stage, int reduction)
    {
        // With a limit of 30 and a reduction of 5 the line says "moves 25".
        var text = new StringBuilder($"moves {stage.limit_Move - reduction}\n");
        // Index 0 of appearColor stands for the colour with value 1, hence the added one.
        var colours = stage.appearColor.Index().Where(static on => on.Item).Select(static on => NameOf((ColorType)(on.Index + 1)));
        if (!stage.appearColor.SequenceEqual(Usual.appearColor)) text.Append($"colours {Join(colours)}\n");
        if (stage.missionInfo.Count > 0) text.Append($"goals {string.Join(", ", stage.missionInfo.Select(goal => GoalOf(stage, goal)))}\n");
        foreach (var kind in Spawned) WriteSpawning(text, stage, kind);
        foreach (var field in typeof(Stage).GetFields(BindingFlags.Instance | BindingFlags.Public)) WriteField(text, stage, field);
        WriteBoard(text, stage);
        return text.ToString();
    }

    /// <summary>What the board tells by itself is not counted.</summary>
    private static string GoalOf(Stage stage, MissionInfo goal) =>
        goal.count == 0 || StageGoals.IsCounted(stage, goal) ? $"{goal.kind}" : $"{goal.kind} {goal.count}";

    private static void WriteSpawning(StringBuilder text, Stage stage, string kind)
    {
        var numbers = SpawnFields.Select(field => typeof(Stage).GetField($"{kind}_{field}")?.GetValue(stage) as int? ?? 0).ToArray();
        var line = (bool[])typeof(Stage).GetField($"{kind}SpawnLine")!.GetValue(stage)!;
        var columns = line.Index().Where(static on => on.Item).Select(static on => $"{on.Index + 1}").ToArray();
        // A kind with numbers but no column is still written, and so is one with columns but only
        // zeros.
        if (columns.Length == 0 && Array.TrueForAll(numbers, static number => number == 0)) return;
        // "in" alone names no column.
        var where = columns.Length == line.Length ? "" : $" in {Join(columns)}".TrimEnd();
        // Numbers 1, 3, 2 and 5 with columns 2 and 4 give "1-3, 2 every 5 in 2 4" after the kind.
        // When all columns are on, the "in" part is left out.
        text.Append($"spawn {kind} {numbers[0]}-{numbers[1]}, {numbers[2]} every {numbers[3]}{where}\n");
    }

    private static void WriteField(StringBuilder text, Stage stage, FieldInfo field)
    {
        if (Told.Contains(field.Name) || field.Name.EndsWith("Mission", StringComparison.Ordinal)) return;
        // Values are compared as text, so two arrays with equal elements count as the same
        // although they are different objects.
        var value = ValueOf(field.GetValue(stage)!);
        if (value != ValueOf(field.GetValue(Usual)!)) text.Append($"{field.Name} {value}\n");
    }

    private static void WriteBoard(StringBuilder text, Stage stage)
    {
        // Describe returns these two keys for a plain cell and for a hole. They go in first
        // because the legend below skips the first two entries, which need no explanation.
        var legend = new Dictionary<string, char> { [""] = Free, ["."] = Gap };
        WritePicture(text, "board", cell => LetterOf(legend, Describe(stage, cell)));
        WriteBelts(text, [.. Cells.Select(cell => BeltOf(stage, cell))]);
        if (stage.isUseGravity) WriteFalls(text, stage);
        text.Append('\n');
        foreach (var (things, letter) in legend.Skip(2)) text.Append($"{letter} = {things}\n");
    }

    /// <summary>Arrows tell of most belts. One whose mouth is turned, or that ends before another one, has a line for each cell.</summary>
    private static void WriteBelts(StringBuilder text, ConveyerBeltInfo?[] belts)
    {
        // Collects belts by WaropIndex, not by cell: if one cell fails the arrow test, the whole
        // belt is written as lines and none of it appears in the picture.
        var odd = Cells.Where(cell => belts[cell] is { } belt && !IsToldByArrow(belts, cell, belt)).Select(cell => belts[cell]!.WaropIndex).ToHashSet();
        // The picture is left out when no belt can be told by arrows alone.
        if (Array.Exists(belts, belt => belt is not null && !odd.Contains(belt.WaropIndex)))
            WritePicture(text, "belts", cell => belts[cell] is { } belt && !odd.Contains(belt.WaropIndex) ? BeltArrows[(int)belt.Dir_Out] : Gap);
        foreach (var cell in Cells)
        {
            if (belts[cell] is { } belt && odd.Contains(belt.WaropIndex))
                text.Append($"belt {Place(cell)} {belt.Type} {belt.Dir_In} {belt.Dir_Out} {belt.WaropIndex}\n");
        }
    }

    private static bool IsToldByArrow(ConveyerBeltInfo?[] belts, int cell, ConveyerBeltInfo belt)
    {
        // Null when there is no neighbour on that side or when it carries no belt.
        var next = StageCheck.Beside(cell, belt.Dir_Out) is { } at ? belts[at] : null;
        if (belt.Type == ConveyerBeltType.Start && belt.Dir_In != Opposite(belt.Dir_Out)) return false;
        // An end must not point at any belt, or its arrow would seem to run on into it. Other
        // cells need a neighbour of the same belt that takes pieces in on the facing side.
        return belt.Type == ConveyerBeltType.End ? next is null : next?.WaropIndex == belt.WaropIndex && next.Dir_In == Opposite(belt.Dir_Out);
    }

    /// <summary>
    /// The sides are numbered around the cell, so two steps make a half turn: side 3 gives (3 + 2)
    /// % 4 = 1. Reordering the enum would break this and BeltArrows.
    /// </summary>
    private static ConveyerBeltDir Opposite(ConveyerBeltDir side) => (ConveyerBeltDir)(((int)side + 2) % 4);

    private static void WriteFalls(StringBuilder text, Stage stage)
    {
        // An arrow stands for exactly one source other than List. Cells with none, with several or
        // with List show a gap here and get a "from" line below, so a gap does not mean that
        // nothing falls there.
        WritePicture(text, "falls", cell => stage.DropDirs[cell] is [not DROP_DIR.List and var from] ? FallArrows[(int)from] : Gap);
        foreach (var cell in Cells)
        {
            var ways = stage.DropDirs[cell].Select(static from => $"{from}");
            if (stage.DropDirs[cell] is not [not DROP_DIR.List]) text.Append($"from {Place(cell)} {Join(ways)}\n");
        }
    }

    private static void WritePicture(StringBuilder text, string name, Func<int, char> letterOf)
    {
        text.Append($"\n{name}\n");
        // Each chunk of MaxX cells is one row of the board, its letters parted by spaces.
        foreach (var row in Cells.Chunk(MatchDefine.MaxX)) text.Append(Join(row.Select(cell => $"{letterOf(cell)}"))).Append('\n');
    }

    /// <summary>The first letter of the first thing, if that is free.</summary>
    private static char LetterOf(Dictionary<string, char> legend, string things)
    {
        // Cells with the same description share one letter.
        if (legend.TryGetValue(things, out var known)) return known;
        // The sort is stable, so the matching letter comes first and the rest keep their order. If
        // two things begin with D, the first gets d and the second gets a, or the next free sign.
        // A thing beginning with O finds no match and also takes the first free one. The empty
        // description is already in the legend, so things[0] exists.
        var letter = Letters.OrderByDescending(one => one == char.ToLowerInvariant(things[0])).First(one => !legend.ContainsValue(one));
        return legend[things] = letter;
    }

    private static string Describe(Stage stage, int cell)
    {
        var panels = stage.panels[cell].listinfo;
        // A hole hides whatever else is stored for the cell.
        if (panels.Exists(static panel => panel.paneltype == PanelType.Default_Empty)) return ".";
        var things = panels.Where(static panel => panel.paneltype is not (PanelType.Default_Full or PanelType.ConveyerBelt)).Select(NameOf).ToList();
        // Cells whose panels allow no piece are stored with ItemType.None; without this check they
        // would be described as holding "nothing".
        var holdsPiece = panels.TrueForAll(static panel => PanelManager.GetPanelInfo(panel.paneltype) is not { ItemExist: false });
        if (holdsPiece && PieceOf(stage, cell) is { } piece) things.Add(piece);
        if (stage.focus.Contains(cell)) things.Add("focus");
        return string.Join(" + ", things);
    }

    /// <summary>
    /// The four parts of a cake or tree are all named after part A, so at equal strength they share
    /// a letter. For steles, crackers and rings the defence is a shape or a colour and is written
    /// by name.
    /// </summary>
    private static string NameOf(PanelData panel) => panel.paneltype switch
    {
        PanelType.Stele => $"{(SteleType)panel.defence}",
        >= PanelType.Cake_A and <= PanelType.Cake_D => $"{PanelType.Cake_A} {panel.defence}",
        >= PanelType.JewelTree_A and <= PanelType.JewelTree_D => $"{PanelType.JewelTree_A} {panel.defence}",
        PanelType.Cracker or PanelType.Ring => $"{panel.paneltype} {NameOf((ColorType)panel.defence)}",
        _ => $"{panel.paneltype} {panel.defence}",
    };

    /// <summary>None for any jelly.</summary>
    private static string? PieceOf(Stage stage, int cell) => (stage.items[cell], stage.colors[cell]) switch
    {
        (ItemType.None, _) => "nothing",
        (ItemType.Normal, ColorType.Rnd) => null,
        (ItemType.Normal, var color) => NameOf(color),
        (var piece, ColorType.Rnd or ColorType.None) => $"{piece}",
        var (piece, color) => $"{piece} {NameOf(color)}",
    };

    private static ConveyerBeltInfo? BeltOf(Stage stage, int cell) =>
        stage.panels[cell].listinfo.Find(static panel => panel.paneltype == PanelType.ConveyerBelt) is { } belt
            ? DataManager.Deserialize<ConveyerBeltInfo>(belt.addData ?? "")
            : null;

    private static IEnumerable<int> Cells => Enumerable.Range(0, MatchDefine.Cells);
    private static string NameOf(ColorType color) => $"{color}".ToLowerInvariant();
    /// <summary>
    /// Column and row count from one, so cell 0 is "1 1".
    /// </summary>
    private static string Place(int cell) => $"{cell % MatchDefine.MaxX + 1} {cell / MatchDefine.MaxX + 1}";
    private static string Join(IEnumerable<string> words) => string.Join(' ', words);
    private static string ValueOf(object value) => value is Array list ? Join(list.Cast<object>().Select(static one => $"{one}")) : $"{value}";
}
