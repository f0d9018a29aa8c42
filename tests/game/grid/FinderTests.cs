/*
 * Checks how target finders rate a cell and in which order the engine keeps them. The rating test
 * picks a finder by its name in the table, builds a one-row level around the goal, sets the finder
 * up and asks for the priority of the first cell. A rating of -1 means that the finder does not
 * want the cell.
 */
using Velvet.GridCore;

namespace Velvet.Tests.Grid;

/// <summary>Where fish and fireworks want to go. Each case asks about the first cell; a fish would start from the second.</summary>
public sealed class FinderTests : GridTest
{
    /// <summary>
    /// These are functions and not finders, because several need the level, which exists only once
    /// a case has been built.
    /// </summary>
    private static readonly Dictionary<string, Func<LevelModel, TargetFinder>> Finders = new()
    {
        ["obstacles"] = static level => new CollectObstacleFinder(level, false),
        ["most missing"] = static level => new CollectElementFinder(level, true),
        ["layers"] = static level => new CollectAdditionFinder(level, false),
        ["clocks"] = static level => new CuckooClockFinder(level),
        ["jam"] = static _ => new SprawlJamFinder(),
        ["anything"] = static _ => new DefaultTargetFinder(),
        ["boxes with mice"] = static _ => new CertainItemsFinder(ElementType.MiceBox, cType: CollectionType.Mice),
        ["carpet"] = static _ => new RedCarpetRollsFinder(),
    };

    /// <summary>
    /// "Most missing" adds the number still needed to 900, but no more than 99: 3 gives 903 and 150
    /// gives 999. A clock with one hit point left gets 901, one with two gets 900. Jam wants a
    /// clean target and a start that has jam, so it refuses when both cells have it or neither has.
    /// </summary>
    [Theory]
    [InlineData("obstacles", "rP b", """{"type": 4, "subType": 1, "num": 9}""", 900)]
    [InlineData("obstacles", "rB b", """{"type": 4, "subType": 1, "num": 9}""", -1)]
    [InlineData("most missing", "r b", """{"type": 3, "subType": 1, "color": 1, "num": 3}""", 903)]
    [InlineData("most missing", "r b", """{"type": 3, "subType": 1, "color": 1, "num": 150}""", 999)]
    [InlineData("most missing", "b r", """{"type": 3, "subType": 1, "color": 1, "num": 3}""", -1)]
    [InlineData("layers", "rI b", """{"type": 2, "subType": 1, "num": 3}""", 900)]
    [InlineData("layers", "rIP b", """{"type": 2, "subType": 1, "num": 3}""", -1)]
    [InlineData("clocks", """{"element": {"type": 32, "hp": 1}}""", """{"type": 3, "subType": 32, "num": 3}""", 901)]
    [InlineData("clocks", """{"element": {"type": 32, "hp": 2}}""", """{"type": 3, "subType": 32, "num": 3}""", 900)]
    [InlineData("jam", "r bJ", "", 900)]
    [InlineData("jam", "rJ bJ", "", -1)]
    [InlineData("jam", "r b", "", -1)]
    [InlineData("anything", "+ b", "", 400)]
    [InlineData("anything", "r b", "", -1)]
    [InlineData("boxes with mice", """{"element": {"type": 27, "hp": 2}}""", "", -1)]
    [InlineData("carpet", """{"element": {"type": 39}}""", "", 900)]
    public void AFinderRatesACell(string finder, string cell, string goal, int rating)
    {
        // A cell given as a record is laid over an empty place; otherwise the text draws both
        // cells and the record stays empty.
        var isRecord = cell.StartsWith('{');
        var level = new SmallLevel(isRecord ? "_ b" : cell) { Level = $$"""{"targets": [{{goal}}]}""", [0, 0] = isRecord ? cell : "{}" }.Create();
        Play(level);
        var made = Finders[finder](level);
        made.Setup();
        Assert.Equal(rating, made.GetCellPriority(Board.GetCellAt(0, 0)!, Board.GetCellAt(0, 1)));
    }

    /// <summary>What a level wishes comes before its goals, and its goals before anything else.</summary>
    [Fact]
    public void TheMostUrgentWishComesFirst()
    {
        Play(new SmallLevel("r b")
        {
            Level = """{"targets": [{"type": 3, "subType": 1, "color": 1, "num": 3}, {"type": 3, "subType": 3, "num": 1}]}""",
            Seed = """{"fishTargetFinder": {"forcedElementType": 4}}""",
        }.Create());
        // The forced type leads only the list of the fish. Two goals for elements still give a
        // single CollectElementFinder in each list.
        Assert.Equal(
            [typeof(CertainItemsFinder), typeof(CollectElementFinder), typeof(DefaultTargetFinder)],
            Engine.sharedFishFinders.Select(static finder => finder.GetType()));
        Assert.Equal([typeof(CollectElementFinder), typeof(LawnmowerJellyFinder)], Engine.sharedFireWorkFinders.Select(static finder => finder.GetType()));
    }
}
