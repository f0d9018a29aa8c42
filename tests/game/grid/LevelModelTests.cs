/*
 * Works out seeds, goals, goal pictures and move counts from small records and compares them with
 * values counted by hand. Where a board is needed, SmallLevel turns rows of words into one, with
 * the last row as row 0, and its Level text adds members such as the targets. Create then parses
 * it all into a model that the tests question directly. Nothing here steps the world, so no round
 * runs and no piece falls.
 */
using JxCore;
using Velvet.GridCore;
using EventManager = Velvet.Foundation.EventManager;

namespace Velvet.Tests.Grid;

/// <summary>An attempt at a level: its seed, its goals and its moves.</summary>
public sealed class LevelModelTests : GridTest
{
    /// <summary>
    /// In the plan "6:101,102;104" attempts 1 to 5 draw from 101 and 102, and from attempt 6 on the
    /// seed is 104. The order within the first part is fixed, so an attempt can be repeated with
    /// the same seed.
    /// </summary>
    [Fact]
    public void AttemptsDealTheSeedsOfTheirPartOfThePlan()
    {
        int[] dealt = [.. Enumerable.Range(1, 8).Select(static attempt => DiffController.GetLevelSeed(1, attempt, "6:101,102;104"))];
        Assert.Equal([102, 101, 101, 102, 102, 104, 104, 104], dealt);
        Assert.Equal(0, DiffController.GetLevelSeed(2, 1, ""));
    }

    /// <summary>
    /// The number comes from the board and is counted by kind: type 4 gives its hp of 5, while type
    /// 30 gives 1 in spite of hp 8. Jam gives 11, as one of the 12 cells has it already. A weight
    /// in the goal, as in the last case, takes the place of the count.
    /// </summary>
    [Theory]
    [InlineData("""{"element": {"type": 1, "color": 1}}""", 2)]
    [InlineData("""{"element": {"type": 4, "color": 0}}""", 5)]
    [InlineData("""{"element": {"type": 30, "color": 0}}""", 1)]
    [InlineData("""{"element": {"type": 23, "color": 3}}""", 1)]
    [InlineData("""{"element": {"type": 1, "color": 2, "bubble": true}}""", 1)]
    [InlineData("""{"addition": {"type": 1}}""", 1)]
    [InlineData("""{"addition": {"type": 4}}""", 2)]
    [InlineData("""{"Jam": true}""", 11)]
    [InlineData("""{"Jam": true, "weight": 4}""", 4)]
    public void AGoalWithoutANumberAsksForAllThatLieThere(string goal, int count)
    {
        var level = new SmallLevel("r rI rT2 gB", "b _ _ y", "rJ _ _ _")
        {
            [1, 1] = """{"element": {"type": 30, "hp": 8, "rowSpan": 2, "colSpan": 2}}""",
            [0, 1] = """{"element": {"type": 4, "hp": 5}}""",
            [0, 2] = """{"element": {"type": 23, "color": 1}}""",
            Level = $$"""{"targets": [{{goal}}, {"weight": 7}]}""",
        }.Create();
        // The second target has nothing but a weight and must leave no goal behind.
        Assert.Equal(count, Assert.Single(level.targets).numReq);
    }

    /// <summary>
    /// Hits choose the picture of a container, and without them it is that for 1. A door has one
    /// picture, whatever its hits.
    /// </summary>
    [Theory]
    [InlineData("""{"type": 4, "subType": 4, "hits": 2}""", "goals/container-2")]
    [InlineData("""{"type": 4, "subType": 4}""", "goals/container-1")]
    [InlineData("""{"type": 3, "subType": 1, "color": 1}""", "goals/jelly-red")]
    [InlineData("""{"type": 3, "subType": 33, "hits": 4}""", "goals/door")]
    public void GoalsLookLikeWhatLiesThere(string goal, string picture) =>
        Assert.Equal(picture, GoalPictures.Of(TargetConfig.Parse(JxJSON.Deserialize(goal, true)!)));

    /// <summary>
    /// Jam spreads only if the match holds cells with it and cells without it. An obstacle counts
    /// in the match or beside it, but a wanted piece only in the match: n has colour 6, which the
    /// goal asks for.
    /// </summary>
    [Theory]
    [InlineData("r r r", "g b y", EliminateResult.None)]
    [InlineData("rJ r r", "g b y", EliminateResult.JamSpread)]
    [InlineData("rJ rJ rJ", "g b y", EliminateResult.None)]
    [InlineData("r rP r", "g b y", EliminateResult.ObstacleBreak)]
    [InlineData("r r r", "g bP y", EliminateResult.ObstacleBreak)]
    [InlineData("n n n", "g b y", EliminateResult.TargetElementCollect)]
    [InlineData("r r r", "g n y", EliminateResult.None)]
    public void ARobotKnowsWhatAMatchDoesForTheGoals(string match, string below, EliminateResult result)
    {
        var level = new SmallLevel(match, below) { Level = """{"targets": [{"type": 3, "subType": 1, "color": 6, "num": 5}]}""" }.Create();
        // Row 1 is the upper row, so the estimate gets the match alone and has to find the
        // neighbours below through the level.
        Assert.Equal(result, AI.Instance.EstimateEliminateResult([.. level.currGrid.AllCells().Where(static cell => cell.row == 1)], level));
    }

    /// <summary>
    /// The answer is the index of the goal that took the piece, or -1. A red bomb falls back on the
    /// red jellies and leaves 1 of 2, a blue bomb has a goal of its own, and a blue fish finds
    /// neither.
    /// </summary>
    [Fact]
    public void SpecialPiecesCountAsJelliesWhenNobodyAsksForThem()
    {
        var level =
            new SmallLevel("r") { Level = """{"targets": [{"type": 3, "subType": 1, "color": 1, "num": 2}, {"type": 3, "subType": 2, "color": 2, "num": 1}]}""" }.Create();
        Assert.Equal(0, level.TryAddElimItemToTargets(ItemType_N.Element, (int)ElementType.Bomb, ElementColor.Red));
        Assert.Equal(-1, level.TryAddElimItemToTargets(ItemType_N.Element, (int)ElementType.Fish, ElementColor.Blue));
        Assert.Equal(1, level.TryAddElimItemToTargets(ItemType_N.Element, (int)ElementType.Bomb, ElementColor.Blue));
        Assert.Equal((1, false), (level.CheckThenGetRemainNumOfTarget(ItemType_N.Element, (int)ElementType.Gift, ElementColor.Red), level.isComplete));
    }

    [Fact]
    public void MovesHaveTwoDigitsAndWarnOfClocksOnce()
    {
        var (posted, warnings) = (new List<object?>(), 0);
        // Both listeners are there before the level is created, so the exact list below also shows
        // that creating it posts nothing.
        ModelBinder.BindProp(nameof(ModelPropKey.LevelMoves), posted.Add);
        EventManager.RegisterEvent(LevelModel.MOVES_LESSTHAN_CLOCK, () => warnings++);
        var level = new SmallLevel("r").Create();
        level.maxClockCountDownNumber = 10;
        foreach (var moves in new[] { 120, 99, 9, 12, 8 }) level.moves = moves;
        // 120 is cut to 99, and the 99 after it changes nothing and is not posted again. The
        // clocks stand at 10: 9 warns, and 8 does not warn again although 12 lay between.
        Assert.Equal([99, 9, 12, 8], posted);
        Assert.Equal(1, warnings);
    }

    [Fact]
    public void ANumberThatIsNullIs0()
    {
        var level = new LevelConfig(JxJSON.Deserialize("""{"id": 3, "moves": null, "targets": []}""")!);
        var cell = new CellConfig(JxJSON.Deserialize("""{"addition": {"type": 4, "hp": null}, "generatorId": null}""")!);
        Assert.Equal((0, 0, 0), (level.moves, cell.addition!.hp, cell.generatorId));
    }

    /// <summary>
    /// The message has to name the member that is missing or the word that is unknown, so that a
    /// broken record can be found.
    /// </summary>
    [Theory]
    [InlineData("""{"targets": [{"element": {"color": 1}}]}""", "type")]
    [InlineData("""{"props": ["Spade"]}""", "Spade")]
    public void ARecordThatMakesNoSenseIsRefusedAndSaysWhy(string members, string word) =>
        Assert.Contains(word, Assert.ThrowsAny<Exception>(() => new SmallLevel("r") { Level = members }.Create()).Message);
}
