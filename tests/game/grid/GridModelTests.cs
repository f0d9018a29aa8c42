/*
 * Builds boards from small records and checks the model that results: walls and portals, large
 * pieces, chains, telephones, hidden toys, the train, the camera and the water. Most tests only
 * need the model and get it from Create; those that use Board or Controller call Play first.
 * Broken records are expected to be left out and named in Errors while the rest of the board
 * stands. Row 0 is the lowest row, though drawings begin at the top.
 */
using Velvet.GridCore;

namespace Velvet.Tests.Grid;

/// <summary>A board as it comes from its record, and what it answers.</summary>
public sealed class GridModelTests : GridTest
{
    private const string Track = """{"roadNode": {"entrySide": 8, "exitSide": 16}}""";

    [Theory]
    [InlineData("""{"0": {"1": {}}, "2": {"1": {}}}""", true)]
    [InlineData("""{"1": {"0": {}}, "2": {"1": {}}}""", false)]
    [InlineData("""{"1": {"0": {}, "2": {}}}""", true)]
    [InlineData("{}", false)]
    public void ASlantedStepIsBlockedWhenBothWaysRoundAre(string walls, bool blocked)
    {
        // From the lower left cell to the upper right one: walls stand at doubled coordinates.
        var grid = Create(new("r g", "b y") { Board = $$"""{"borders": {{walls}} }""" });
        // Cell (r, c) lies at (2r, 2c), so the wall between (0, 0) and (0, 1) is at (0, 1). Walls
        // at (0, 1) and (2, 1) close one way each and block the step; (1, 0) and (2, 1) both lie
        // on the way over the upper left cell, and the other way stays open.
        Assert.Equal(blocked, grid.IsBorderBlock(0, 0, 1, 1));
    }

    [Fact]
    public void PortalsAreBlockedBehindTheirExitAndBeforeTheirEntrance()
    {
        // The wall at (3, 2) stands above [1, 1], between rows 1 and 2, not between the two portal
        // cells. It still closes the passage in both directions.
        var grid = Create(new("r g", "b y", "r g") { [1, 0] = """{"teleId": 1}""", [1, 1] = """{"teleId": 2}""", Board = """{"borders": {"3": {"2": {}}}}""" });
        Assert.True(grid.IsBorderBlock(grid[1, 0], grid[1, 1]));
        Assert.True(grid.IsBorderBlock(grid[1, 1], grid[1, 0]));
        grid.RemoveBorder(3, 2);
        Assert.False(grid.IsBorderBlock(grid[1, 0], grid[1, 1]));
    }

    [Fact]
    public void ABoardThatBeginsElsewhereKeepsItsPlaces()
    {
        var grid = Create(new("r g", "b y") { Board = """{"startRow": 3, "startCol": 5}""" });
        // The lower left cell of the drawing lands on the start, 3 and 5, and the upper right one
        // on 4 and 6. Places outside give null.
        Assert.Equal((ElementColor.Blue, ElementColor.Green), (grid[3, 5]!.element!.color, grid[4, 6]!.element!.color));
        Assert.Null(grid[0, 0]);
        Assert.True(grid.IsActiveCell(4, 6));
    }

    /// <summary>
    /// The piece at [0, 1] fills four cells, which share one object. The one at [2, 2] would reach
    /// row 3 and column 3, which do not exist, so its cell ends up empty.
    /// </summary>
    [Fact]
    public void LargePiecesCoverTheirCellsOrAreLeftOutAndNamed()
    {
        var grid = Create(new("r g b", "r _ _", "g _ _")
        {
            [0, 1] = """{"element": {"type": 30, "hp": 8, "rowSpan": 2, "colSpan": 2}}""",
            [2, 2] = """{"element": {"type": 30, "hp": 8, "rowSpan": 2, "colSpan": 2}}""",
        });
        Assert.Same(grid[0, 1]!.element, grid[1, 2]!.element);
        Assert.Null(grid[2, 2]!.element);
        Assert.Single(Errors);
    }

    [Fact]
    public void ChainsBearAsManyHitsAsLocksHoldThem()
    {
        var grid = Create(new("_ rN rN _ gN")
        {
            [0, 0] = """{"element": {"type": 14, "color": 1}}""",
            [0, 1] = Chain(1),
            [0, 2] = Chain(1),
            [0, 3] = """{"element": {"type": 14, "color": 1}}""",
            [0, 4] = Chain(2),
        });
        // Two locks of colour 1 give both chains of that colour 2 hit points. The chain of colour
        // 2 has no lock, gets 0 and is reported.
        Assert.Equal([2, 2, 0], Cells(grid).Where(static cell => cell.HasChain).Select(static cell => cell.obstacle!.hp));
        Assert.Equal(2, grid.GetConnectedObstacles(grid[0, 0]!.element!).Count);
        Assert.Single(Errors);

        static string Chain(int color) => $$"""{"obstacle": {"type": 3, "color": {{color}} } }""";
    }

    [Fact]
    public void TelephonesRingInTurnAndADeadOneLeaves()
    {
        var grid = Create(new("_ _ _") { [0, 0] = Telephone(2), [0, 1] = Telephone(1), [0, 2] = Telephone(3) });
        // A 0 marks the telephone that can be hit, here the middle one with turn 1. Once dead it
        // leaves the list but keeps its 0, so the next answer is 001; after that the last one and
        // the first one alternate.
        Assert.Equal("101", Protected());
        grid.telephoneCurrent!.Value.hp = 0;
        grid.NextTelephone();
        Assert.Equal((2, "001"), (grid.telephoneSorted.Count, Protected()));
        grid.NextTelephone();
        Assert.Equal("100", Protected());
        grid.NextTelephone();
        Assert.Equal("001", Protected());

        string Protected() => string.Concat(Cells(grid).Select(static cell => cell.element!.isInvincible ? "1" : "0"));
        static string Telephone(int turn) => $$"""{"element": {"type": 36, "subType": {{turn}} } }""";
    }

    /// <summary>
    /// The toy lies under the first two cells, so clearing one is not enough. The goal has no
    /// number in its record and takes its 1 from the board. Clearing the third cell must not count
    /// again.
    /// </summary>
    [Fact]
    public void AToyIsFoundOnceAllItsIceIsGone()
    {
        var level = new SmallLevel("rI gI b") { Board = Toy, Level = """{"targets": [{"type": 1, "subType": 2}]}""" };
        Play(level.Create());
        var goal = Controller.level.targets[0];
        Board[0, 0]!.CrushAddition();
        Assert.Equal((1, 0), (goal.numReq, goal.numElim));
        Board[0, 1]!.CrushAddition();
        Board[0, 2]!.addition = null;
        Assert.Equal((1, 0), (goal.numElim, Board.collections.Count));
    }

    /// <summary>Things name the larger span first, and a wish for more than there are is cut down.</summary>
    [Theory]
    [InlineData("""{"ToyDuck_2_1": 1}""", 1, 0)]
    [InlineData("""{"ToyDuck_2_1": 5}""", 3, 2)]
    [InlineData("""{"ToyDuck_1_2": 1}""", 0, 0)]
    [InlineData("{}", 3, 0)]
    public void AnAttemptHasSomeOfThePossibleToys(string wish, int count, int faults)
    {
        const string toys = """
            {"collections": [
                {"type": 2, "direction": 1, "row": 0, "col": 0, "rowSpan": 1, "colSpan": 2},
                {"type": 2, "direction": 1, "row": 0, "col": 1, "rowSpan": 1, "colSpan": 2},
                {"type": 2, "direction": 1, "row": 1, "col": 0, "rowSpan": 1, "colSpan": 2}]}
            """;
        var grid = Create(new("rI gI bI", "rI gI bI") { Board = toys, Seed = $$"""{"collR": {{wish}} }""" });
        Assert.Equal((count, faults), (grid.collections.Count, Errors.Count));
        // The first two toys share the cell [0, 1], so all three cover five cells and not six. A
        // wish for 5 finds three places and gives one report for each of the two that are missing.
        Assert.Equal(count < 3 ? count * 2 : 5, Cells(grid).Count(static cell => cell.HasCollection()));
    }

    [Fact]
    public void TheTrainRollsACellForEachTicketUpToItsStation()
    {
        Play(new SmallLevel("_ _ r _")
        {
            [0, 0] = Add(Track, "\"element\": {\"type\": 41}"),
            [0, 1] = Add(Track, "\"element\": {\"type\": 41}"),
            [0, 2] = Track,
            [0, 3] = Add(Track, "\"element\": {\"type\": 42}"),
        }.Create());
        var train = Board.trainModel;
        var head = train.GetTrainHead();
        train.ticketCount = 3;
        // The head moves on to [0, 2], and the red piece that lay there is put behind the train at
        // [0, 0].
        Assert.True(train.MoveTrainFordwardOneCell());
        Assert.Same(head, Board[0, 2]!.element);
        Assert.Equal(ElementColor.Red, Board[0, 0]!.element!.color);
        // The tuple is evaluated from left to right, so the second move is made before win and
        // ticketCount are read. It returns false, the train has won, and no ticket is left.
        Assert.Equal((false, true, 0), (train.MoveTrainFordwardOneCell(), train.win, train.ticketCount));
        // The cells are only required to be free of locks after this call.
        train.ClearLockedCells();
        Assert.DoesNotContain(Cells(Board), static cell => cell.isReciveLocked || cell.isDropLocked);

        static string Add(string record, string member) => record[..^1] + ", " + member + "}";
    }

    /// <summary>
    /// The four roads lead round the board and back to the first cell, so there is no end to reach
    /// and no track is kept.
    /// </summary>
    [Fact]
    public void ARoadInARingIsLeftOutAndNamed()
    {
        var grid = Create(new("r g", "b y")
        {
            [0, 0] = Road(4 /* from below */ , 2),
            [1, 0] = Road(4, 16),
            [1, 1] = Road(8, 4),
            [0, 1] = Road(2, 8),
        });
        Assert.Empty(grid.trainModel.trainTracks);
        Assert.Single(Errors);

        static string Road(int entry, int exit) => $$"""{"roadNode": {"entrySide": {{entry}}, "exitSide": {{exit}} } }""";
    }

    /// <summary>
    /// An empty tour starts at point 1 without a report, and a readable one at its first entry, 2.
    /// With an x in it the whole tour is dropped, even though its first entry could be read.
    /// </summary>
    [Theory]
    [InlineData("", false, 1, 0)]
    [InlineData("2|-1|2", true, 2, 0)]
    [InlineData("2|x", false, 1, 1)]
    public void AnOpeningTourThatCannotBeReadStartsAtTheFirstPoint(string tour, bool hasPreview, int start, int faults)
    {
        var grid = Create(new("r g b y")
        {
            [0, 0] = """{"cameraTarget": 1}""",
            [0, 3] = """{"cameraTarget": 2}""",
            Board = $$"""{"cameraColCount": 2, "cameraMoveSequenceLevelBegin": "{{tour}}"}""",
        });
        Assert.Equal((hasPreview, start, faults), (grid.cameraInfo.HasPreview, grid.cameraInfo.curCameraTarget, Errors.Count));
    }

    [Fact]
    public void BubblesAreLeftBehindWhereTheCameraWas()
    {
        var grid = Create(new("rB g bB y"));
        // The old range is taken before the camera moves. Afterwards columns 2 and 3 are shown, so
        // the bubble in column 0 is left behind and the one in column 2 is not.
        var before = grid.range;
        grid.activeRange = new(0, 2, 1, 2);
        Assert.Equal(0, Assert.Single(grid.BubblesLeftBehind(before)).col);
    }

    /// <summary>Else a screen without a swap would never be stirred.</summary>
    [Fact]
    public void ABombOnAnotherScreenIsNoMove()
    {
        var grid = Create(new("r g b y") { [0, 3] = """{"element": {"type": 2, "subType": 1}}""" });
        Assert.True(grid.HasAnyTriggerableElement());
        grid.activeRange = new(0, 0, 1, 2);
        Assert.False(grid.HasAnyTriggerableElement());
    }

    [Fact]
    public void WhatTheNextAreaShowsTooStaysWhereItIs()
    {
        const string Bomb = """{"element": {"type": 2, "subType": 1}}""";
        var grid = Create(new("r g b y") { [0, 0] = Bomb, [0, 1] = Bomb });
        var keeper = new SpecialPieceKeeper(grid, new());
        // The view goes from columns 0 and 1 to columns 1 to 3. The bomb in column 1 is seen in
        // both, so only the one in column 0 has to be kept.
        Assert.Equal(0, Assert.Single(keeper.GetSpecialPiecesToKeep(new(0, 0, 1, 2), new(0, 1, 1, 3), 9)).col);
    }

    [Fact]
    public void PiecesRiseUnderWaterFromTheStart()
    {
        var grid = Create(new("r", "g", "b", "y") { [1, 0] = """{"cameraTarget": 1, "cameraTargetOffset": 1, "cameraWaterLevel": 2}""" });
        // The water level counts rows from below: at 2 the pieces of rows 0 and 1 rise, and at 1
        // only those of row 0. A new level is followed by UpdateWaterLevel before the directions
        // are read.
        Assert.Equal([1f, 1f, -1f, -1f], Cells(grid).Select(static cell => cell.direction.Y));
        grid.water.SetWaterLevel(1);
        grid.UpdateWaterLevel();
        Assert.Equal([1f, -1f, -1f, -1f], Cells(grid).Select(static cell => cell.direction.Y));
    }

    private const string Toy = """{"collections": [{"type": 2, "direction": 1, "row": 0, "col": 0, "rowSpan": 1, "colSpan": 2}]}""";

    /// <summary>
    /// Only builds the model; no engine plays it.
    /// </summary>
    private static GridModel Create(SmallLevel level) => level.Create().currGrid;
    private static IEnumerable<CellModel> Cells(GridModel grid) => grid.AllCells();

    [Fact]
    public void EachAreaCanKeepOneOfItsHiddenThings()
    {
        const string Hidden = """{"collection": {"type": 1, "direction": 0, "rowSpan": 1, "colSpan": 1}}""";
        var grid = new SmallLevel("r g b y") { [0, 0] = Hidden, [0, 1] = Hidden, [0, 3] = Hidden }.Create().currGrid;
        // This board names no camera targets and counts as one area, so one of three things
        // remains. The choice is random, so only the number is checked.
        grid.SetRandomCollectionByViewport();
        Assert.Single(grid.collections);
    }
}
