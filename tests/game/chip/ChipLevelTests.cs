/*
 * Hands tables of levels and boards to MapData, as packets or as saved files, and checks the
 * levels and goals built from them. Give and Board make entries that fit together by level number;
 * a test then creates a MapData for a number and reads it. The tables go in through static methods
 * and the data folder is a global setting, so the constructor moves that folder to a temporary
 * place and Dispose puts it back.
 */
using System.IO;
using Velvet.ChipCore;

namespace Velvet.Tests.Chips;

/// <summary>Levels of the chip core and the tables that they come from.</summary>
public sealed class ChipLevelTests : GameTest
{
    /// <summary>
    /// The initializer runs before the body of the constructor, so this still holds the folder that
    /// was set before the test.
    /// </summary>
    private readonly string playerData = Folders.PlayerData;

    public ChipLevelTests()
    {
        Folders.PlayerData = Directory.CreateTempSubdirectory("velvet-test-").FullName;
        Velvet.Foundation.Settings.Set("tableKey", new('k', 32));
    }

    public override void Dispose()
    {
        // The temporary folder has to go while the setting still names it; restored first, the
        // setting would lead the deletion to the earlier folder.
        Directory.Delete(Folders.PlayerData, recursive: true);
        Folders.PlayerData = playerData;
        base.Dispose();
    }

    [Fact]
    public void ALevelIsReadWithItsGoalsOptionsAndBoards()
    {
        Give(new PacketGameLevelData { gid = 3, game_mode = 1, move_count = 17, collect_data = "N1:20,O1,N0D:x", map_mode = "KeepShow:2,Prob:50/50" });
        var level = new MapData(3);

        Assert.Equal((3, GoalTarget.BringDown, 17, 2, 1), (level.gid, level.target, level.orgMoveCount, level.keepShowBringDownObjectCount, level.SubMapCount));
        // Only two chances are given, and the third is filled in as 34, which also shows when the
        // options are written back.
        Assert.Equal([50, 50, 34], level.dropBringDownProb);
        // O1 has no count and leaves an empty goal, while N0D keeps its name with a count of 0.
        // The list is filled up to four, and only N1:20 is written back.
        Assert.Equal([("N1", 20), ("", 0), ("N0D", 0), ("", 0)], level.collectBlocks.Select(static goal => (goal.blockType, goal.count)));
        Assert.Equal(("N1:20", "KeepShow:2,Prob:50/50/34"), (level.GetCollectJsonFormat(), level.GetParamJsonFormat()));
    }

    /// <summary>
    /// O2.2 lies there twice against one O2.1, so the goal shows cracker-2; B1 outnumbers B2 in the
    /// same way and gives rock-candy-1.
    /// </summary>
    [Theory, InlineData("O2", "E:O2.1,E:O2.2,E:O2.2", "chip/cracker-2"), InlineData("B", "E:B1,E:B2,E:B1", "chip/rock-candy-1")]
    public void GoalsLookLikeMostOfWhatLiesThere(string goal, string cells, string picture)
    {
        MapData.ReceiveServerGameData([new() { gid = 1, collect_data = goal + ":5" }]);
        MapData.ReceiveServerMapData([Board(1, 1, cells)]);
        Assert.Equal(picture, Assert.Single(ChipGoals.Preview(1)).Picture);
    }

    [Fact]
    public void WhatADiggingLevelBringsInIsOneLongMap()
    {
        MapData.ReceiveServerGameData([new() { gid = 1, game_mode = 9, map_mode = "Direction:1" }]);
        MapData.ReceiveServerMapData([Board(1, 3, "N3"), Board(1, 1, "N1"), Board(1, 2, "N2,0")]);
        var level = MapData.main = new(1);
        level.CurrentMapBoardData.InitForGamePlay();

        Assert.Equal((3, 9, 18, 1), (level.SubMapCount, level.widthDig, level.heightDig, level.CurrentMapBoardData.chips[0, 0]));
        Assert.Equal((2, 3, IBlockType.DiggingBlank), (level.chipsDig[0, 9], level.chipsDig[0, 0], level.blocksDig[1, 9]));
        // The first dug line is the top of the second board.
        level.currentLineDataIndex = 1;
        Assert.Equal((4, 17), level.TransformXYConsiderCurrentLineDataIndex(4, 0));
    }

    [Fact]
    public void DamagedLevelsAreLeftOutAndOthersStandIn()
    {
        MapData.ReceiveServerGameData([.. Enumerable.Range(1, 15).Select(static number => new PacketGameLevelData { gid = number, move_count = number })]);
        // Level 12 gets a board with an empty cell and level 15 gets none, which makes the two
        // errors.
        MapData.ReceiveServerMapData([.. Enumerable.Range(1, 14).Select(static number => Board(number, 1, number == 12 ? "R,," : "R"))]);

        Assert.Equal(2, Errors.Count);
        Assert.Equal((14, 14), (new MapData(14).gid, new MapData(14).moveCount));
        Assert.Equal(12, new MapData(12).gid);
        Assert.NotEqual(12, new MapData(12).moveCount);
    }

    [Fact]
    public void PastTheLastLevelEarlierOnesComeAgain()
    {
        Give([.. Enumerable.Range(1, 60).Select(static number => new PacketGameLevelData { gid = number, move_count = number })]);
        // From 61 on these are 98 numbers, up to 158. The 49 even ones are just as many as the
        // levels 12 to 60, so each of those must turn up exactly once.
        var again = Enumerable.Range(61, 98).Select(static number => new MapData(number)).ToArray();

        Assert.Equal(Enumerable.Range(61, 98), again.Select(static level => level.gid));
        // Who plays here at every second level meets each of them, but no lesson.
        Assert.Equal(Enumerable.Range(12, 49), again.Where(static level => level.gid % 2 == 0).Select(static level => level.moveCount).Order());
    }

    [Fact]
    public void SavedTablesGoBeforeThePackagedOnesUnlessTheyAreDamaged()
    {
        // The entry with the unreadable number is left out and the other two stay, hence a count
        // of 2.
        LocalDataManager.SaveFile("LevelData.txt", """{"game":[{"gid":1,"move_count":5},{"gid":"?"},{"gid":2}]}""");
        LocalDataManager.SaveFile(
            "Option.txt",
            """[{"option_id":"MAX_LEVEL","option_value":"7"},{"option_id":"MAX_LEVEL","option_value":"9"},{"option_id":"TUTORIAL_LV_3","option_value":"4"}]""");
        LocalDataManager.SaveFile("SpecCoin.txt", "[{");
        File.WriteAllText(Path.Combine(Folders.PlayerData, "MapData.txt"), "not encrypted");
        var tables = ServerDataTable.Instance!;
        tables.LoadTableFromLocalFile();

        // Of the two values for MAX_LEVEL the first one holds, so it is 7 and not 9. Tutorials are
        // counted from 0, which puts the one named 3, for level 4, at index 2.
        Assert.Equal((2, 7, 2), (MapData.LevelCount, ServerDataTable.MAX_LEVEL, tables.GetTutorialIndex(4)));
        // A damaged file is passed over when loading but stays on the disk.
        Assert.All(["SpecCoin.txt", "MapData.txt"], static file => Assert.True(File.Exists(Path.Combine(Folders.PlayerData, file))));
        Assert.NotEmpty(Errors);
    }

    /// <summary>
    /// Gives every level a plain board under its own number, because a level without a usable board
    /// is left out of play.
    /// </summary>
    private static void Give(params PacketGameLevelData[] levels)
    {
        MapData.ReceiveServerGameData(levels);
        MapData.ReceiveServerMapData([.. levels.Select(static level => Board(level.gid, 1, "R"))]);
    }

    private static PacketGameMapData Board(int level, int number, string cells) => new() { gid = level, mid = number, board_data = cells };
}
