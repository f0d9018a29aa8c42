/*
 * Checks how colourless pieces are dyed when a level is started with Play. The boards are either
 * the game's own levels or small drawn ones whose cells are overwritten with records lacking a
 * colour. AssertMovesAndNoMatch holds the rule for a fresh board: no match lies ready, and at
 * least one swap is possible.
 */
using Velvet.GridCore;

namespace Velvet.Tests.Grid;

/// <summary>Pieces without a colour take one before the first move.</summary>
public sealed class StartBoardTests : GridTest
{
    private const string Uncoloured = """{"element": {"type": 1}}""";
    private const string FourColours = """{"initUnmatch": {"Red": 1, "Blue": 1, "Green": 1, "Yellow": 1}}""";

    [Theory]
    [MemberData(nameof(GridLevelsTests.Levels), MemberType = typeof(GridLevelsTests))]
    public void LevelsBeginWithAMoveAndWithoutAMatch(int id)
    {
        var config = new LevelConfig(GameConfig.Instance!.GetConfig("levels")!["levels"].Entries().First(level => level.GetInt("id") == id));
        // The seeds are kept in a config of their own for each level and have to be set before the
        // level model is made.
        config.SetSeeds(GameConfig.Instance.GetConfig($"seeds_{id}")!["seeds"]);
        Play(new(config, 0));
        AssertMovesAndNoMatch();
        Assert.Empty(Errors);
    }

    [Fact]
    public void BoardsThatBeginElsewhereAreColouredToo()
    {
        for (var seed = 0; seed < 30; seed++)
        {
            World.Begin(seed);
            var level = new SmallLevel("_ _ _ _ _", "_ _ _ _ _", "_ _ _ _ _", "_ _ _ _ _") { Seed = FourColours, Board = """{"startRow": 3, "startCol": 2}""" };
            // The indexer counts within the drawing, whatever startRow and startCol say: i = 7 is
            // row 1, column 2.
            for (var i = 0; i < 20; i++) level[i / 5, i % 5] = Uncoloured;
            Play(level.Create());
            AssertMovesAndNoMatch();
        }
    }

    /// <summary>Each group has one colour of its own, and colours that the level gives stay.</summary>
    [Fact]
    public void GroupsShareAColour()
    {
        // Left open on purpose: each use adds the group's number and the closing brackets, as in
        // "1}}".
        const string Group = """{"element": {"type": 1, "subType": 1, "colorGroupId": """;
        var level = new SmallLevel("_ g _ _", "_ _ _ r")
        {
            Seed = FourColours,
            [0, 0] = Group
                + "1}}",
            [0, 2] = Group + "1}}",
            [1, 0] = Group + "2}}",
            [1, 3] = Group + "2}}",
            [0, 1] = Uncoloured,
            [1, 2] = Uncoloured,
        }.Create();
        Play(level);
        Assert.Equal(Color(0, 0), Color(0, 2));
        Assert.Equal(Color(1, 0), Color(1, 3));
        Assert.NotEqual(Color(0, 0), Color(1, 0));
        // Row 0 is the lower line of the drawing, so the red piece is at (0, 3) and the green one
        // at (1, 1).
        Assert.Equal((ElementColor.Red, ElementColor.Green), (Color(0, 3), Color(1, 1)));
    }

    /// <summary>Every colour that could go into the middle makes a line: the log names it, and the rest of the board stays playable.</summary>
    [Fact]
    public void APieceWithoutAColourLeftStillGetsOne()
    {
        // Two blue above, two yellow below, two red to the left and two green to the right: each
        // of the four colours would make three in a row.
        Play(new SmallLevel("_ _ b _ _", "_ _ b _ _", "r r _ g g", "_ _ y _ _", "_ _ y _ _") { Seed = FourColours, [2, 2] = Uncoloured }.Create());
        Assert.Contains("NoColorToDie", Assert.Single(Errors));
        Assert.NotEqual(ElementColor.None, Color(2, 2));
    }

    private static ElementColor Color(int row, int col) => Board.GetCellAt(row, col)!.element!.color;

    private static void AssertMovesAndNoMatch()
    {
        // The matcher answers null, not an empty list, when nothing matches.
        Assert.Null(new Matcher().GetCollapseMatchInfos(Board, Board.activeRange));
        Assert.True(Engine.CheckSwappable());
    }
}
