using System.Text.Json.Nodes;

namespace Velvet.Tools.Grids;

/// <summary>
/// Where the levels of the third board are written, a file for each, named after its number on this board, and the tables that they become.
/// In play, a level goes by the number at which the player meets it.
/// </summary>
public static class GridFiles
{
    private const int FirstBonus = 100000;
    private const int FirstOfBeach = 110000;

    /// <summary>Folders of content/ that levels are read from.</summary>
    public static readonly string[] Folders = ["content/grids", "content/bonus", "content/beach"];

    private static readonly Func<int, int>[] Ids =
    [
        static number => LevelRoad.LevelsOf(LevelBoard.Grid)[number - 1],
        static number => FirstBonus + number,
        static number => FirstOfBeach + number,
    ];

    /// <summary>All files with the numbers that their levels have in play.</summary>
    public static IEnumerable<(string File, int Id)> All() =>
        from folder in Folders.Zip(Ids, static (name, id) => (Written: new LevelFolder(name), Id: id))
        from number in folder.Written.Numbers()
        select (folder.Written.FileOf(number), folder.Id(number));

    /// <summary>The table of levels, and one with the boards of each: they are only read when their level begins.</summary>
    public static IEnumerable<KeyValuePair<string, string>> Tables()
    {
        var levels = All().Select(static level => (level.Id, Level: GridReader.Read(level.File))).ToArray();
        var boards = levels.ToDictionary(static level => level.Level, static level => new JsonObject { ["seeds"] = level.Level.ToSeeds() }.ToJsonString());
        levels = [.. levels, .. Repeated([.. levels.Where(static level => level.Id <= LevelRoad.LastLevel).Select(static level => level.Level)])];
        yield return new("levels", new JsonObject { ["levels"] = new JsonArray([.. levels.Select(static level => level.Level.ToRecord(level.Id))]) }.ToJsonString());
        foreach (var (id, level) in levels) yield return new($"seeds_{id}", boards[level]);
        yield return new("tutoConf", GridLessons.Table(levels).ToJsonString());
    }

    /// <summary>Where the files end, earlier levels without lessons come again, up to the last level that there is.</summary>
    private static IEnumerable<(int Id, GridLevel Level)> Repeated(GridLevel[] written)
    {
        var again = written.Where(static level => level.Lessons.Count == 0).ToArray();
        return LevelRoad.LevelsOf(LevelBoard.Grid)[written.Length..].ToArray().Select((id, index) => (id, again[index % again.Length]));
    }
}
