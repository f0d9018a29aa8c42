/*
 * Checks the way of a written grid level from text to game data: GridReader reads the text,
 * ToSeeds and ToRecord turn it into JSON, and GridRules.FaultsOf tells what could not be played.
 * Read puts the text into a temporary file, since the reader takes a path, and Seed goes on to the
 * first seed. Places in the texts and faults are column and row, counted from 1 at the upper left,
 * while the cells in the JSON are counted from 0 at the lower left.
 */
using System.IO;
using System.Text.Json.Nodes;
using Velvet.Tools.Build;
using Velvet.Tools.Grids;

namespace Velvet.Tests;

public sealed class GridLevelTests : IDisposable
{
    private const string Head = "moves 9\ncolours red blue\ngoals red 9\n";

    /// <summary>
    /// xUnit makes a new instance for each case, so each has a file of its own, which Dispose
    /// deletes.
    /// </summary>
    private readonly string file = Path.GetTempFileName();

    public void Dispose() => File.Delete(file);

    /// <summary>Cells are written from the lower left, row by row.</summary>
    [Theory]
    [InlineData("board\no 1\no 1", 1, """{"element":{"type":1,"subType":1,"colorGroupId":1}}""")]
    [InlineData("board\no\no\n.\no", 0, """{"element":{"type":1}}""")]
    [InlineData("board\no\no\n.\no", 1, """{"isShaft":true}""")]
    [InlineData("board\no\no\n.\n.", 1, null)]
    [InlineData("board\nt t\nt t\nt = Table", 0, """{"element":{"type":30,"hp":8,"rowSpan":2,"colSpan":2}}""")]
    [InlineData("board\nt t\nt t\nt = Table", 1, """{"enable":true}""")]
    [InlineData("board\no\np\np = blue Chain + JamJar 2", 0, """{"obstacle":{"type":3,"hp":1,"color":2},"element":{"type":7,"hp":102}}""")]
    [InlineData("board\no\nc\nc = red Clock 15", 0, """{"element":{"type":28,"subType":15,"color":1}}""")]
    [InlineData("board\no\nm\nm = green Lawnmower left 12", 0, """{"element":{"type":37,"color":3,"hp":12,"direction":3}}""")]
    [InlineData("board\no\no\nfloor\n.\ni\ni = IceLayer", 0, """{"element":{"type":1},"addition":{"type":1,"hp":2}}""")]
    [InlineData("board\nA b\na B\na = o\nb = o\nA = portal to a\nB = portal to b", 1, """{"element":{"type":1},"teleId":1}""")]
    [InlineData("board\nA b\na B\na = o\nb = o\nA = portal to a\nB = portal to b", 0, """{"element":{"type":1},"teleId":4}""")]
    [InlineData("board\no o\no o\nbelts\n> v\n^ <", 0, """{"element":{"type":1},"conveyor":{"outDirection":1,"inDirection":3}}""")]
    [InlineData("board\no o\no o\nbelts\n. .\n> >", 1, """{"element":{"type":1},"conveyor":{"outDirection":4,"inDirection":4,"teleInId":1}}""")]
    [InlineData("board\no o\no o\ntrack\nv .\n> >", 0, """{"element":{"type":1},"roadNode":{"entrySide":2,"exitSide":16}}""")]
    [InlineData("board\no\no\no\nwater 2", 0, """{"element":{"type":1},"generatorId":1,"isFill":true}""")]
    public void APictureInLettersBecomesCells(string pictures, int cell, string? json) =>
        Assert.Equal(json, Seed(Head + pictures)["grids"]![0]!["cells"]![cell]?.ToJsonString());

    /// <summary>
    /// What is counted is things, not letters: the four cells of D are one Door, and the three
    /// letters d are two toys. A colour narrows the count, so "blue Key" finds 1 although a red one
    /// is there too. A number in the goal wins over the board, as in "red 20".
    /// </summary>
    [Theory]
    [InlineData("Waffle", """{"type":3,"subType":4,"color":0,"num":0,"hits":3}""")]
    [InlineData("CupCake", """{"type":3,"subType":3,"color":0,"num":1}""")]
    [InlineData("Pretzel", """{"type":4,"subType":1,"color":0,"num":2,"hits":2}""")]
    [InlineData("blue Key", """{"type":3,"subType":34,"color":2,"num":1}""")]
    [InlineData("Door", """{"type":3,"subType":33,"color":0,"num":1,"hits":4}""")]
    [InlineData("ToyDuck", """{"type":1,"subType":2,"color":0,"num":2}""")]
    [InlineData("red 20", """{"type":3,"subType":1,"color":1,"num":20}""")]
    public void AGoalWithoutANumberAsksForAllThatTheBoardHolds(string goal, string json)
    {
        var level =
            Read($"moves 9\ncolours red\ngoals {goal}\nboard\nw c p\nk D D\nK D D\ntoys\nd d .\n. . .\nd . .\nw = Waffle 3\nc = CupCake\np = Pretzel 2\nk = blue Key\nK = red Key\nD = Door 4\nd = ToyDuck");
        Assert.Equal(json, level.ToRecord(1)["targets"]![0]!.ToJsonString());
    }

    /// <summary>
    /// The words after the name choose the condition: a share goes to geneConditionDefault,
    /// "always" to geneConditionElim and "every" to geneConditionRound. "every 2" sets both ends of
    /// the interval and the first countdown to 2. "in" limits the columns, counted from 1 while the
    /// generators count from 0, so "in 2 3" leaves generator 0 without the condition.
    /// </summary>
    [Theory]
    [InlineData("Fish 8% most 3", "geneConditionDefault", """[{"element":{"type":102},"maxLimit":3}]""")]
    [InlineData("blue Gift always most 5 wave 2", "geneConditionElim", """[{"element":{"type":101,"color":2},"maxSpawnPerRound":2,"maxOnBoard":5}]""")]
    [InlineData("CupCake every 2 total 5 in 1", "geneConditionRound", """[{"element":{"type":3},"maxSpawnTotal":5,"minInterval":2,"maxInterval":2,"maxSpawnPerRound":1,"initCountDown":[2]}]""")]
    [InlineData("CupCake every 2 in 2 3", "geneConditionRound", null)]
    public void ThingsFallInBesideJellies(string spawn, string condition, string? json) =>
        Assert.Equal(json, Seed($"{Head}spawn {spawn}\nboard\no o o")["itemGeneratorManager"]!["itemGenerators"]![0]![condition]?.ToJsonString());

    [Fact]
    public void WhatFallsInTakesItsShareFromTheColours()
    {
        var manager = Seed($"{Head}spawn Fish 20%\nboard\no")["itemGeneratorManager"]!;
        // The weights add up to 10000: Fish takes 20%, which is 2000 in two weights of 1000, and
        // the two colours share the remaining 8000.
        Assert.Equal([4000, 4000], manager["weightedItems"]!.AsArray().Select(static item => (int)item!["weight"]!));
        Assert.Equal([1000, 1000], manager["itemGenerators"]![0]!["generatorWeights"]!["elemWeights"]!.AsArray().Select(static item => (int)item!["weight"]!));
    }

    /// <summary>
    /// In the plan, boards are numbered from 0 in the order written. "3:0;1,2" gives the attempt,
    /// the board before it, and after the semicolon the two boards that "attempt 3" brings. Boards
    /// for attempt 1 join the first one, so no attempt is named.
    /// </summary>
    [Theory]
    [InlineData("attempt 4\nboard\no o", "4:0;1")]
    [InlineData("attempt 1\nboard\no o", "0,1")]
    [InlineData("attempt 3\nboard\no o\nattempt 3\nboard\no .\n", "3:0;1,2")]
    public void LaterAttemptsHaveOtherBoards(string later, string plan)
    {
        var level = Read($"{Head}board\n. o\nfloor\n. j\nj = Jam\n\n{later}");
        Assert.Equal(plan, (string?)level.ToRecord(1)["diff"]);
        // The later boards write no floor of their own and still have one, taken over from the
        // first board.
        Assert.All(level.Boards, static board => Assert.True(board.Has("floor")));
    }

    [Fact]
    public void TheCameraFliesFromTheLastScreenToTheFirst()
    {
        // Five rows of two cells: the bottom row has the indices 0 and 1, the top row 8 and 9. The
        // screen at 1 1 covers the two upper rows, so its lower left cell is 6; the screen at 1 4
        // covers the two lower ones, with cell 0. Those two cells carry the cameraTarget.
        var grid = Seed($"{Head}screens 2x2 at 1 1, 1 4\nboard\no o\no o\n. .\no o\no .")["grids"]![0]!;
        var cells = grid["cells"]!.AsArray();
        Assert.Equal("2|1", (string?)grid["cameraMoveSequenceLevelBegin"]);
        Assert.Equal([(0, 2, 6), (6, 1, 6)], cells.Index()
            .Where(static cell => cell.Item?["cameraTarget"] is not null)
            .Select(static cell => (cell.Index, (int)cell.Item!["cameraTarget"]!, (int)cell.Item["cameraTargetOffset"]!)));
        // Each screen is filled by itself, and nothing falls from one into the other.
        Assert.Equal([2, 3, 8, 9], cells.Index().Where(static cell => cell.Item?["generatorId"] is not null).Select(static cell => cell.Index));
        // Index 4 is in the empty middle row, which belongs to neither screen.
        Assert.Null(cells[4]);
    }

    [Theory]
    [InlineData("moves 9\ncolours rd", ":2: \"rd\" is no colour")]
    [InlineData("moves 9\ngoals Cheese", ":2: nothing is called \"Cheese\"")]
    [InlineData($"{Head}spawn Fish often", ":4: a spawn line reads")]
    [InlineData($"{Head}board\no x", ":4: the legend does not know 'x'")]
    [InlineData($"{Head}board\no o\no", ":6: a row of \"board\" has 2 letters")]
    [InlineData($"{Head}board\no o\nfloor\no", ":6: \"floor\" is not as large")]
    [InlineData($"{Head}board\nd o\no o\nd = Door 2", ":4: the Door at 1 1 needs 2 x 2 cells")]
    [InlineData($"{Head}board\no o o\nbelts\n> v <", ":6: two arrows lead to 2 1")]
    public void WhatCannotBeReadIsNamedWithItsLine(string text, string fault) => Assert.Contains(fault, Assert.Throws<LevelFault>(() => Seed(text)).Message);

    /// <summary>
    /// The lists must be equal, so a case may break no rule besides those it names. For the ready
    /// match, x at 1 1 and 1 3 and y at 1 2 make three reds in column 1. For the CupCakes, 1 on the
    /// board and 2 that fall in make 3, one short of the 4 asked for.
    /// </summary>
    [Theory]
    [InlineData("goals purple 9", "Purple jellies are asked for and do not fall")]
    [InlineData("goals CupCake", "the boards hold 0 of CupCake")]
    [InlineData("goals Stone\ny = Stone 5", "Stone 5: it bears 2 at most")]
    [InlineData("goals CupCake 4\ny = CupCake\nspawn CupCake every 2 total 2", "4 of CupCake are asked for, and there are 3")]
    [InlineData("goals red 9\nscreens 4x1 at 1 1, 1 3", "the camera does not move on for Jelly")]
    [InlineData("goals red 9\nx = red\ny = red", "there is a ready match at 1 3")]
    [InlineData("goals red 9\nx = Clock 9", "a clock of 9 moves does not ring before the moves are over")]
    [InlineData("goals red 9\nx = Waffle", "fewer than 3 columns are open at the top")]
    [InlineData("goals ToyDuck\nscreens 4x1 at 1 1, 1 3\ntoys\n. . . .\nd . . .\n. . . .\nd = ToyDuck", "the camera does not move on for ToyDuck", "the toy at 1 2 can be seen")]
    [InlineData("goals red 9\ny = blue Lock\nz = red Chain", "the chain at 2 2 hangs on no lock of its colour")]
    [InlineData("goals red 9\ny = red Lawnmower left 9", "the mower at 1 2 has no cell in front of it")]
    [InlineData("goals red 9\ny = portal to z\nz = o", "below the portal at 1 2 lies no way out of one", "above the way out at 2 2 lies no portal")]
    [InlineData("goals MusicNote\ny = MusicNote\nz = exit", "the column of 1 3 has no exit for notes", "the column of 2 3 has no exit for notes", "the column of 3 3 has no exit for notes", "the column of 4 3 has no exit for notes")]
    [InlineData("goals TrainCarriage\ny = TrainCarriage\nz = TrainStation\ntrack\n. . . .\n> v . .\n. > > .", "its track does not lead from a carriage to a station")]
    public void WhatCannotBePlayedIsNamed(string lines, params string[] faults)
    {
        // Letters that a case leaves open become plain jellies. A letter counts as given only
        // after a line break, so each case has to begin with its goals line and not with a legend.
        var known = "xyz".Where(letter => !lines.Contains($"\n{letter} =")).Select(static letter => $"{letter} = o\n");
        Assert.Equal(faults, GridRules.FaultsOf(Read($"moves 9\ncolours red blue green\n{string.Concat(known)}board\nx x o o\ny z o o\nx o o o\n\n{lines}")));
    }

    private JsonNode Seed(string text) => Read(text).ToSeeds()[0]!;

    private GridLevel Read(string text)
    {
        File.WriteAllText(file, text);
        return GridReader.Read(file);
    }
}
