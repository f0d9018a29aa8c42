/*
 * Checks how stages written in letters are read, written, judged and played. Some tests pass text
 * through Read, which saves it in the temporary file and has StageReader turn it into a Stage;
 * others take written stages from StageStep. The result is compared field by field, searched for
 * faults by StageCheck or played by StageGame. Tests that play first point Folders.Content, which
 * is static, at the built content.
 */
using System.IO;
using Velvet.BoardCore;
using Velvet.Developer;
using Velvet.Tools;
using Velvet.Tools.Balance;
using Velvet.Tools.Build;
using Velvet.Tools.Stages;

namespace Velvet.Tests;

public sealed class StageTests : IDisposable
{
    /// <summary>
    /// Nine rows of nine letters. Cells are numbered row by row from the top left, so the r in the
    /// fifth row is cell 4 * 9 + 2 = 38. The blank last line leaves a line break at the end, so
    /// more text can follow directly.
    /// </summary>
    private const string Rows = """
        board
        o a o o o o o o .
        . c c c c o o s s
        o c c c c o o s s
        o A o o o o o o o
        w w r o o o o o o
        o o o o o o o o o
        o o o o o o o o o
        o o o o o o o o o
        o o o o o o o o o

        """;

    /// <summary>
    /// What the letters of Rows stand for; o and the dot need no entry. A plus puts several things
    /// into one cell.
    /// </summary>
    private const string Legend = """

        a = Warp_In 4
        A = Warp_Out 4
        c = Cake_A
        s = Stele_Hide 2 + Stele_2X2
        w = Ice_Cage 2 + Wafer_floor 1 + Line_X blue
        r = Cracker green + focus
        """;

    /// <summary>
    /// xUnit makes a new instance for each test case, so each has a file of its own, which Dispose
    /// deletes.
    /// </summary>
    private readonly string file = Path.GetTempFileName();

    public void Dispose() => File.Delete(file);

    /// <summary>What designers save comes back as it was, and so does a belt that arrows cannot tell.</summary>
    [Fact]
    public void EveryStageCanBeWrittenAndReadAgain()
    {
        var stages = StageStep.Written.Numbers().Select(StageStep.Read).ToList();
        var odd = StageStep.Read(StageStep.Written.Numbers().First());
        (odd.items[40], odd.colors[40]) = (ItemType.None, ColorType.None);
        // The belt enters cell 41 from the top and leaves cell 42 at the bottom.
        odd.panels[41].listinfo.Add(StageBelts.Read(["Start", "Top", "Right", "41"]));
        odd.panels[42].listinfo.Add(StageBelts.Read(["End", "Left", "Bottom", "41"]));
        odd.isUseGravity = true;
        odd.CreateGravity();
        // A direction list with List in it has to survive the round trip as well.
        odd.DropDirs[3] = [DROP_DIR.U, DROP_DIR.List];
        var motley = StageStep.Read(StageStep.Written.Numbers().First());
        // Gives each cell a warp with its own number, so that no two cells of this stage are
        // alike.
        for (var i = 0; i < MatchDefine.Cells; i++)
            motley.panels[i].listinfo = [new() { paneltype = PanelType.Default_Full }, new() { paneltype = PanelType.Warp_In, defence = i, value = i }];
        stages.AddRange(odd, motley);
        foreach (var stage in stages)
        {
            // Writing and reading need the same reduction, or the moves would come back changed.
            var text = StageWriter.Write(stage, reduction: 6);
            File.WriteAllText(file, text);
            var again = StageReader.Read(file, reduction: 6);
            // Goals are counted on both stages before they are compared, so that a difference in
            // goal counts left over from loading does not matter.
            foreach (var one in new[] { stage, again }) StageGoals.Count(one);
            // The serialized forms are compared, which covers whatever is serialized without
            // naming fields. The written text is the message, to show what was misread.
            Assert.True(DataManager.Serialize(stage) == DataManager.Serialize(again), text);
        }
    }

    [Fact]
    public void APictureInLettersBecomesAStage()
    {
        var stage =
            Read($"moves 20\ngoals Wafer, Stele, Red 12\nspawn Donut 1-4, 2 every 3 in 1 9\nTimeBomb_FirstCount 9\n{Rows}\nbelts\n. . . . . . . . .\n. . . . . . . . .\n. . . . . . . . .\n. . . . . . . . .\n. . . . . . . . .\n> > v . . . . . .\n. . > . . . . . .\n. . . . . . . . .\n. . . . . . . . .\n{Legend}");

        // The reader adds the reduction to the moves: 20 + 6 = 26.
        Assert.Equal((26, 9, true, true), (stage.limit_Move, stage.TimeBomb_FirstCount, stage.isWaferMission, stage.isOrderNMission));
        Assert.Equal((1, 4, 2, 3), (stage.Donut_MinExist, stage.Donut_MaxExist, stage.Donut_SpawnCnt, stage.Donut_Interval));
        // Columns are written from 1 and stored from 0, so "in 1 9" sets 0 and 8.
        Assert.Equal([0, 8], stage.DonutSpawnLine.Index().Where(static column => column.Item).Select(static column => column.Index));
        // A goal without a number has its count taken from the board: the four s cells form a
        // single Stele.
        Assert.Equal([0, 1, 12], stage.missionInfo.Select(static goal => goal.count));
        Assert.Equal([38], stage.focus);

        Assert.Equal("Default_Full 0, Warp_In 4", PanelsAt(stage, 1));
        Assert.Equal("Default_Empty 0", PanelsAt(stage, 8));
        // A block of c, four wide and two high, becomes two cakes of two by two. The reader works
        // out the quarters itself: A and B above, C and D below.
        Assert.Equal(
            ["Cake_A 0", "Cake_B 0", "Cake_A 0", "Cake_B 0", "Cake_C 0", "Cake_D 0", "Cake_C 0", "Cake_D 0"],
            new[] { 10, 11, 12, 13, 19, 20, 21, 22 }.Select(cell => PanelsAt(stage, cell).Split(", ")[1]));
        // The lower right cell of the Stele refers to cell 16, the upper left one.
        Assert.Equal("Default_Full 0, Stele 16, Stele_Hide 0", PanelsAt(stage, 26));
        // The panels come in another order than in the legend, where Ice_Cage is named first.
        Assert.Equal("Default_Full 0, Wafer_floor 0, Ice_Cage 0", PanelsAt(stage, 36));
        Assert.Equal((ItemType.Line_X, ColorType.BLUE), (stage.items[36], stage.colors[36]));

        var belt = stage.panels.SelectMany(static cell => cell.listinfo)
            .Where(static panel => panel.paneltype == PanelType.ConveyerBelt)
            .Select(static panel => DataManager.Deserialize<ConveyerBeltInfo>(panel.addData!)!);
        // A part's way out is its own arrow, and its way in is the side where the arrow before it
        // arrives. The last arrow lies below the v, so it enters at the top.
        Assert.Equal(
            "Start Left-Right, Mid Left-Right, Mid Left-Bottom, End Top-Right",
            string.Join(", ", belt.Select(static part => $"{part.Type} {part.Dir_In}-{part.Dir_Out}")));
        Assert.Empty(StageCheck.FaultsOf(stage));
    }

    [Theory]
    [InlineData("moves 20\nmoves many", ":2: ")]
    [InlineData("goals Cheese", "Cheese")]
    [InlineData("w = Cheese", "nothing is called \"Cheese\"")]
    [InlineData("Cheese 4", "stages have no \"Cheese\"")]
    [InlineData("board\no o o", "instead of 81")]
    [InlineData("moves\ngoals Red 12", ":1: \"moves\" is not followed")]
    [InlineData("w =", ":1: a word is missing")]
    [InlineData("moves 1", "it has no board")]
    public void WhatCannotBeReadIsNamedWithItsPlace(string text, string expected)
    {
        // Messages must hold the file name besides the expected words; in the first case ":2: " is
        // the line of the second, unreadable moves.
        var error = Assert.Throws<LevelFault>(() => Read(text));
        Assert.Contains(expected, error.Message);
        Assert.Contains(Path.GetFileName(file), error.Message);
    }

    /// <summary>
    /// Each case spoils one spot of a sound stage. The text to replace has to occur in it exactly,
    /// or nothing changes and the fault is not found. Moves of -6 give -6 + 6 = 0 after reading,
    /// and four more goals beside Red 12 make five.
    /// </summary>
    [Theory]
    [InlineData("moves 20", "moves -6", "it has no moves")]
    [InlineData("moves 20", "moves 20\ncolours red yellow green blue", "fewer than 5 colours appear")]
    [InlineData("Red 12", "Red 12, Blue 3, Green 3, Yellow 3, Purple 3", "it needs 1 to 4 goals")]
    [InlineData("c = Cake_A", "c = Cake_B 3", "a cake without its anchor")]
    [InlineData("c = Cake_A", "c = Cake_A 2", "a cake needs a defence of 3")]
    [InlineData("A = Warp_Out 4", "A = Warp_Out 5", "a warp needs one exit")]
    [InlineData("moves 20", "moves 20\nfalls\n< > v v v v v v v\n" + Falling + Falling + Falling + Falling + Falling + Falling + Falling
        + Falling, "pieces fall in a ring")]
    public void AStageThatCannotBePlayedIsNamed(string right, string wrong, string fault) =>
        Assert.Contains(
            StageCheck.FaultsOf(Read($"moves 20\ngoals Red 12\n{Rows}{Legend}".Replace(right, wrong))),
            found => found.EndsWith(fault, StringComparison.Ordinal));

    [Fact]
    public void TheSameSeedPlaysTheSameGame()
    {
        Folders.Content = Repository.Built;
        var games = Enumerable.Range(0, 2).Select(static _ => StageGame.Play(StageStep.Read(1), seed: 5)).ToList();
        Assert.Equivalent(games[0], games[1], strict: true);
        // A game without a number of moves counts as 0 here and fails the range.
        Assert.InRange(games[0].Moves ?? 0, 4, 20);
    }

    /// <summary>One of two ways into the fifth row comes from below, where all come from above.</summary>
    [Fact]
    public void WaysPaintedAgainstEachOtherKeepNoPlayerThinking()
    {
        Folders.Content = Repository.Built;
        var stage = StageStep.Read(1);
        stage.isUseGravity = true;
        stage.CreateGravity();
        // Row index 4 is the fifth row, since rows count from 0.
        for (var x = 0; x < MatchDefine.MaxX; x++) stage.DropDirs[4 * MatchDefine.MaxX + x] = [DROP_DIR.D, DROP_DIR.U];
        Assert.Empty(StageCheck.FaultsOf(stage));
        Assert.NotNull(StageGame.Play(stage, seed: 1).Moves);
    }

    private const string Falling = "v v v v v v v v v\n";

    private Stage Read(string text)
    {
        // Replaces what an earlier call left in the file. The reduction of 6 is what the move
        // counts in these tests rely on.
        File.WriteAllText(file, text);
        return StageReader.Read(file, reduction: 6);
    }

    private static string PanelsAt(Stage stage, int cell) => string.Join(", ", stage.panels[cell].listinfo.Select(static panel => $"{panel.paneltype} {panel.value}"));
}
