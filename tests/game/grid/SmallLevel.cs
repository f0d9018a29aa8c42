using Velvet.GridCore;

namespace Velvet.Tests.Grid;

/// <summary>
/// A level from a drawn board, its words as in <see cref="GridPicture"/>, with whatever else its records should say:
/// <code>new SmallLevel("r g b", "b r g") { [0, 2] = """{"isExit": true}""", Board = """{"borders": {"1": {"0": {}}}}""" }.Create()</code>
/// Rows are written from above and counted from below.
/// </summary>
internal sealed class SmallLevel
{
    private readonly JxJSONObject[][] cells;

    public SmallLevel(params string[] rows)
    {
        var picture = new GridPicture();
        cells = [.. rows.Reverse().Select(row => row.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(picture.Read).ToArray())];
    }

    /// <summary>More members of the board's record.</summary>
    public string Board { get; init; } = "{}";

    /// <summary>More members of the seed's record.</summary>
    public string Seed { get; init; } = "{}";

    /// <summary>More members of the level's record.</summary>
    public string Level { get; init; } = "{}";

    /// <summary>More members of a cell's record.</summary>
    public string this[int row, int col]
    {
        set => Add(cells[row][col], value);
    }

    public LevelConfig Record()
    {
        var level = Add(Parse("""{"id": 1, "moves": 20, "targets": []}"""), Level);
        var seed = Add(Parse("""{"id": 1}"""), Seed);
        seed["grids"] = List([CreateBoard()]);
        level["seeds"] = List([seed]);
        return new(level);
    }

    public LevelModel Create() => new(Record(), 1);

    private static JxJSONObject Parse(string json) => JxJSON.Deserialize(json, true)!;

    private static JxJSONObject Add(JxJSONObject record, string members)
    {
        foreach (var (key, value) in Parse(members).Members()) record[key] = value;
        return record;
    }

    private static JxJSONObject List(IEnumerable<JxJSONObject> entries)
    {
        var list = JxJSONObject.CreateList();
        foreach (var entry in entries) list.Add(entry);
        return list;
    }

    private JxJSONObject CreateBoard()
    {
        var board = Parse("""{"id": 0, "startRow": 0, "startCol": 0}""");
        (board["rowSpan"], board["colSpan"]) = (cells.Length, cells[0].Length);
        board["cells"] = List(cells.SelectMany(static row => row));
        return Add(board, Board);
    }
}
