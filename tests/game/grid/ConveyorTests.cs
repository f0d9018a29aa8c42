/*
 * Builds small boards whose cells carry conveyor records and checks which belts the level accepts
 * and where their load ends up. Belt writes the record of one cell, Run plays the level and lets
 * the belts move, and Pieces reads the colours back. Row 0 is the lowest row, while the drawings
 * begin with the highest one.
 */
using Velvet.GridCore;

namespace Velvet.Tests.Grid;

/// <summary>Conveyor belts: how they are found, and what they carry.</summary>
public sealed class ConveyorTests : GridTest
{
    private const string Up = "1", Down = "2", Left = "3", Right = "4";

    /// <summary>
    /// The four cells form a ring: up, right, down, left. The blue piece goes from [0, 0] to [1, 0]
    /// with its jam, and the red one from [1, 0] to [1, 1] with its ice.
    /// </summary>
    [Fact]
    public void EverythingOnABeltMovesOnByACellAtOnce()
    {
        var level = new SmallLevel("rI g", "bJ y") { [0, 0] = Belt(Up, Left), [1, 0] = Belt(Right, Up), [1, 1] = Belt(Down, Right), [0, 1] = Belt(Left, Down) };
        Run(level);
        Assert.Equal("b r / y g", Pieces());
        Assert.Equal((true, true), (Board[1, 1]!.addition is { IsIceLayer: true }, Board[1, 0]!.hasJam));
        Assert.Equal((false, false), (Board[1, 0]!.HasAddition(), Board[0, 0]!.hasJam));
    }

    /// <summary>
    /// The blue piece enters the portal at [0, 2] and comes out at [0, 0], the cell whose teleOutId
    /// has the same number.
    /// </summary>
    [Fact]
    public void ABeltThatGoesThroughAPortalClosesThere()
    {
        var level = new SmallLevel("r g b")
        {
            [0, 0] = Belt(Right, Right, "\"teleOutId\": 5"),
            [0, 1] = Belt(Right, Right),
            [0, 2] = Belt(Right, Right, "\"teleInId\": 5"),
        };
        Run(level);
        Assert.Equal("b r g", Pieces());
    }

    /// <summary>
    /// The toy does not move, so the antique, whose next cell is the toy's, stays too. The expected
    /// order is therefore that of the record.
    /// </summary>
    [Fact]
    public void ToysStayAndAntiquesWaitBehindThem()
    {
        var level = new SmallLevel("r gI")
        {
            [0, 0] = Belt(Right, Right, "\"teleOutId\": 1")[..^1]
            + ", \"element\": {\"type\": 18, \"hp\": 5}}",
            [0, 1] = Belt(Right, Right, "\"teleInId\": 1"),
            Board = """
            {"collections": [
                {"type": 4, "direction": 1, "row": 0, "col": 0, "rowSpan": 1, "colSpan": 1},
                {"type": 1, "direction": 1, "row": 0, "col": 1, "rowSpan": 1, "colSpan": 1}]}
            """
        };
        Run(level);
        Assert.Equal([CollectionType.Antique, CollectionType.ToyUnicorn], Cells().Select(static cell => cell.collectionModel!.type));
    }

    /// <summary>
    /// Only [1, 0] and [1, 1] lead into each other. The lower belt ends at [0, 2], which has no
    /// conveyor, and [1, 2] runs into the finished pair.
    /// </summary>
    [Fact]
    public void BeltsThatEndOrRunIntoOthersAreLeftOutAndNamed()
    {
        var level =
            new SmallLevel("r g b", "b r .")
            {
                [0, 0] = Belt(
                Right, Right),
                [0, 1] = Belt(Right, Right),
                [1, 0] = Belt(Right, Left),
                [1, 1] = Belt(Left, Right),
                [1, 2] = Belt(
                Left, Left)
            }.Create();
        Assert.Equal(2, Assert.Single(level.currGrid.conveyorBelts!).conveyorCells.Count);
        Assert.Equal(
            ["Wrong conveyor belt at [GridPosition:(0,0)]", "Wrong conveyor belt at [GridPosition:(0,1)]", "Wrong conveyor belt at [GridPosition:(1,2)]"],
            Errors);
    }

    /// <summary>
    /// Both directions are those of travel: a piece that comes from the right enters with Left. The
    /// last member follows a comma, so it must not be empty.
    /// </summary>
    private static string Belt(string outward, string inward, string more = "\"teleInId\": 0") =>
        "{\"conveyor\": {\"outDirection\": " + outward + ", \"inDirection\": " + inward + ", " + more + "}}";

    private static void Run(SmallLevel level)
    {
        Play(level.Create());
        Assert.True(Engine.ConveyorsRun());
        // The engine is marked unstable so that it goes on working; the 60 steps then leave the
        // belts time for their move.
        Engine.isStable = false;
        Steps(60);
    }

    /// <summary>From above.</summary>
    private static string Pieces() => string.Join(" / ", Board.AllCells().GroupBy(static cell => cell.row).Reverse()
        .Select(static row => string.Join(' ', row.Select(static cell => cell.element?.color.ToString()[..1].ToLowerInvariant() ?? "_"))));
}
