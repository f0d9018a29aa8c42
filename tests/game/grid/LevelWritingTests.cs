/*
 * Reads levels from the game's configuration, writes them as JSON and reads them once more, to
 * show that nothing is lost on the way. Values that the level classes expose are compared
 * directly, and AssertHolds then walks the raw seeds beside the written ones. A second test
 * resizes a small board in its record and builds the model from that same record afterwards.
 */
using Velvet.GridCore;

namespace Velvet.Tests.Grid;

/// <summary>Levels that are written and read again are the same levels.</summary>
public sealed class LevelWritingTests : GridTest
{
    /// <summary>Belts and portals, trains, several areas, hidden things, walls, curtains and water among them.</summary>
    public static TheoryData<int> Levels => [.. LevelRoad.LevelsOf(LevelBoard.Grid)[..60].ToArray().Append(100003).Append(110006)];

    [Theory]
    [MemberData(nameof(Levels))]
    public void AWrittenLevelHasEverythingThatWasRead(int id)
    {
        var record = GameConfig.Instance!.GetConfig("levels")!["levels"].Entries().First(level => level.GetInt("id") == id);
        var seeds = GameConfig.Instance.GetConfig($"seeds_{id}")!["seeds"]!;
        var level = new LevelConfig(record);
        level.SetSeeds(seeds);

        var written = JxJSON.Deserialize(level.GetJsonData())!;

        // The written text carries its seeds, so this reading needs no SetSeeds, unlike the first
        // one.
        var again = new LevelConfig(written);
        Assert.Equal(level.targets, again.targets);
        Assert.Equal(level.props, again.props);
        // AssertHolds passes over initUnmatch, so its colors are compared here; a seed without it
        // counts as having none.
        Assert.Equal(level.seeds!.SelectMany(static seed => seed.initUnmatch?.colors ?? []), again.seeds!.SelectMany(static seed => seed.initUnmatch?.colors ?? []));
        Assert.Equal(level.seeds!.SelectMany(static seed => seed.collectRandom.confList), again.seeds!.SelectMany(static seed => seed.collectRandom.confList));
        foreach (var (seed, copy) in seeds.Entries().Zip(written["seeds"].Entries())) AssertHolds(seed, copy, $"seed {seed["id"]}");
    }

    [Fact]
    public void ASmallerBoardKeepsWhatFitsOnIt()
    {
        const string Hidden = """{"type": 1, "direction": 0, "rowSpan": 1, "colSpan": 1}""";
        var record = new SmallLevel("r g b", "y p n") { [0, 0] = $$"""{"collection": {{Hidden}}}""", [0, 2] = $$"""{"collection": {{Hidden}}}""" }.Record();
        var board = record.seeds![0].grids[0];
        // Three rows and two columns: the collection in column 2 is cut off, the one at (0, 0)
        // stays. Rows count up from the last string, so (1, 1) is the g of the first, and the
        // added row 2 has no cells.
        board.ChangeSize(3, 2);
        Assert.Equal((0, 0), (board.collections.Single().row, board.collections.Single().col));

        var model = new LevelModel(record, 1).currGrid;
        Assert.Equal((ElementColor.Green, 3, 2), (model.GetCellAt(1, 1)!.element!.color, model.rowSpan, model.colSpan));
        Assert.Null(model.GetCellAt(2, 0));
    }

    /// <summary>What a record need not say, beside noughts.</summary>
    private static readonly HashSet<(string Key, string Value)> Unsaid = [("hp", "1"), ("isSteady", "True"), ("cameraRowCount", "9"), ("cameraColCount", "12")];

    /// <summary>Every value of the first record stands in the second, or is one that need not be said.</summary>
    private static void AssertHolds(JxJSONObject? original, JxJSONObject? copy, string place)
    {
        foreach (var (key, value) in original.Members())
        {
            // Only a member that is absent from the copy may be excused: a false or zero value, an
            // empty container, or a pair in Unsaid. A missing hp of 1 passes, a missing hp of 2
            // fails.
            var isUnsaid = copy?[key] is null && (value.count < 0 && !value.b || value.count == 0 || Unsaid.Contains((key, value.ToString())));
            if (!isUnsaid && key is not ("collR" or "initUnmatch")) AssertHolds(value, copy?[key], $"{place}, {key}");
        }
        if (original is { isList: true })
            for (var i = 0; i < original.count; i++) AssertHolds(original[i], copy?[i], $"{place}, {i}");
        if (original is null or { count: >= 0 }) return;
        Assert.True(original.ToString() == copy?.ToString(), $"{place}: {original} became {copy}");
    }
}
