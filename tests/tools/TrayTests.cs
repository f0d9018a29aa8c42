/*
 * Checks how trays written in letters become board data and which faults TrayRules names. The
 * tests write their text through Read to a file in a temporary folder, and TrayReader turns it
 * into a Tray. World.Begin runs in the constructor, before each test case. Places in the text
 * count from 1 at the top left, whereas cells of the board count from 0 at the bottom left, so the
 * first row of text is y = 8.
 */
using System.IO;
using Velvet.ChipCore;
using Velvet.Tools.Build;
using Velvet.Tools.Trays;

namespace Velvet.Tests;

public sealed class TrayTests : IDisposable
{
    /// <summary>
    /// Ends with a line break, so that rows can be joined and followed by more text.
    /// </summary>
    private const string Row = "o o o o o o o o o\n";

    private readonly string folder = Directory.CreateTempSubdirectory("velvet-test-").FullName;

    public TrayTests() => World.Begin();

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void APictureInLettersBecomesALevel()
    {
        var tray = Read($"""
            moves 20
            colours red blue 40 purple
            goals Crunky, NormalBlue 12
            board
            c . o o o o o o p
            {Rows(7)}q o o o o o n o o
            floor
            . . . . . . . . .
            {Rows(7).Replace('o', '.')}. . . . . . r . .
            move 2x1 at 2 1 to 2 9
            turn 2x2 at 4 4 right
            c = Crunky_HP2
            n = red HBomb + wall left
            r = rock 2
            p = portal to q
            q = PastryBag 2 1
            """);
        var level = new MapBoardData(tray.ToBoardRows().Single());

        // The gid of 7 comes from the file name 7.txt that Read uses.
        Assert.Equal((7, 20, 0, "O2:1,N5:12"), (tray.ToLevelRow().gid, tray.ToLevelRow().move_count, tray.ToLevelRow().game_mode, tray.ToLevelRow().collect_data));
        // Blue has its own number, 40. Red and purple are named without one and get 25, and
        // colours not named get 0.
        Assert.Equal([25, 0, 0, 0, 40, 25], level.dropBlockProb);
        // The n in the last row is cell 6, 0. Its wall on the left is stored as wallsV of the
        // neighbour, 5, 0.
        Assert.Equal(
            (IBlockType.Crunky_HP2, false, 2, true, Powerup.ColorHBomb),
            (level.blocks[0, 8], level.slots[1, 8], level.rockCandyTile[6, 0], level.wallsV[5, 0], level.powerUps[6, 0]));
        Assert.Equal((1, 2, 1), (level.teleport[8, 8], level.param1[0, 0], level.param2[0, 0]));
        // Column 4 and row 4 of the text are x = 3 and y = 5. The part covers x 3 to 4 and y 5
        // down to 4, so 5, 4 lies outside.
        Assert.Equal((true, true, false), (level.listRotationSlot[0].Covers(3, 5), level.listRotationSlot[0].Covers(4, 4), level.listRotationSlot[0].Covers(5, 4)));
        // Chips come in at the top of each column, also where it is lower.
        Assert.Equal([(0, 8), (1, 7), (2, 8)], level.dicGeneratorDropBlock.Keys.OrderBy(static cell => cell.x).Take(3).Select(static cell => (cell.x, cell.y)));
    }

    /// <summary>
    /// The lines are added after a playable level, and a later "x =" takes the place of "x = safe"
    /// for the top left cell. The list of faults must match completely and in order. Example: a 3x3
    /// at 1 1 covers x 0 to 2 and y 8 to 6, a 2x2 at 3 3 begins at x = 2, y = 6, so they meet at
    /// (2, 6).
    /// </summary>
    [Theory]
    [InlineData("goals Crunky", "there is nothing to do for the goal Crunky")]
    [InlineData("goals NormalPurple 9", "the goal NormalPurple asks for a colour that does not fall")]
    [InlineData(
        "goals PastryBag 2, Chameleon 1, MakeCandyChip 1",
        "no piece counts for the goal PastryBag", "no piece counts for the goal Chameleon", "no piece counts for the goal MakeCandyChip")]
    [InlineData("goals Jelly", "board 1: it has no jelly to begin with")]
    [InlineData("goals BringDown 2\nx = exit", "board 1: nothing to bring down comes in", "board 1: a column has no way out")]
    [InlineData("goals NormalRed 9\ncolours red blue", "board 1: fewer than 3 colours fall")]
    [InlineData("goals NormalRed 9\nturn 3x3 at 1 1 left\nturn 2x2 at 3 3 left", "board 1: two moving parts meet at (2, 6)")]
    [InlineData("goals NormalRed 9\nturn 3x3 at 1 1 left\nx = wall above + NumberChocolate 2", "board 1: its number chocolates do not open one after another", "board 1: a moving part has a wall at (0, 8)")]
    [InlineData("goals NormalRed 9\nx = gingerman 2x1 + rock 1", "board 1: the gingerman at (0, 8) can be seen")]
    public void WhatCannotBePlayedIsNamed(string lines, params string[] faults) =>
        Assert.Equal(faults, TrayRules.FaultsOf(Read($"moves 9\nx = safe\nboard\nx{Row[1..]}{Rows(8)}{lines}")));

    [Fact]
    public void RailsRunInRings()
    {
        // The four arrows lead around a square: from 0, 8 to 1, 8, then down, left and up again.
        var board = Read($"moves 9\ngoals NormalRed 9\nboard\n{Rows(9)}rails\n> v . . . . . . .\n^ < . . . . . . .\n{Rows(7).Replace('o', '.')}").Level.listBoardData[0];
        Assert.Equal((new BoardPosition(1, 8), 5, 6), (board.dicRailNextPosition[new(0, 8)], board.railImage[0, 8], board.railImage[1, 8]));
        // Without the upward arrow the rail ends at an empty cell, and the reader refuses it.
        Assert.Throws<LevelFault>(() => Read($"moves 9\ngoals NormalRed 9\nboard\n{Rows(9)}rails\n> v . . . . . . .\n. < . . . . . . .\n{Rows(7).Replace('o', '.')}"));
    }

    private static string Rows(int count) => string.Concat(Enumerable.Repeat(Row, count));

    private Tray Read(string text)
    {
        // The name has to be a number, as it becomes the level's gid.
        var file = Path.Combine(folder, "7.txt");
        File.WriteAllText(file, text);
        return TrayReader.Read(file);
    }
}
