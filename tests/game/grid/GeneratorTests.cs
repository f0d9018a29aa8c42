/*
 * Checks which pieces the generators of a level hand out. Begin writes a tiny empty level from
 * fragments of JSON and plays it; Round reports a successful swap, sets the generators up and asks
 * generator 1 for five pieces, which Letter turns into a string. The pieces are requested directly
 * and never land on the board. Very uneven weights make the random choice practically certain.
 */
using JxCore;
using Velvet.GridCore;

namespace Velvet.Tests.Grid;

/// <summary>What falls into a level, round by round. Only blue jellies have a weight unless a test says more.</summary>
public sealed class GeneratorTests : GridTest
{
    /// <summary>
    /// The number of pieces that Round draws, so every group in the expected strings has this many
    /// letters.
    /// </summary>
    private const int Piece = 5;

    /// <summary>Five pieces a round, as the first letters of their names: b is a blue jelly.</summary>
    [Theory]
    [InlineData("""geneConditionPresetQueue": {"presetQueue": [{"type": 4}, {"type": 20}, {"type": 3}], "cycleTimes": 2}""", "WACWA Cbbbb bbbbb")]
    [InlineData("""geneConditionRound": [{"element": {"type": 3}, "initCountDown": 1, "minInterval": 2, "maxInterval": 2, "maxSpawnPerRound": 2}]""", "CCbbb bbbbb CCbbb")]
    [InlineData("""geneConditionRound": [{"element": {"type": 3}, "initCountDown": [9]}], "geneConditionElim": [{"element": {"type": 4}, "maxSpawnPerRound": 1}]""", "Wbbbb Wbbbb Wbbbb")]
    [InlineData("""geneConditionElim": [{"element": {"type": 4}, "maxSpawnTotal": 2}, {"element": {"type": 3}, "maxOnBoard": 1}]""", "WWCbb Cbbbb Cbbbb")]
    [InlineData("""geneConditionDefault": [{"element": {"type": 1, "color": 2}, "maxSpawnPerRound": 3}]""", "bbb__ bbb__ bbb__")]
    [InlineData("""geneConditionDefault": [{"element": {"type": 1, "color": 2}, "maxSpawnTotal": 7}]""", "bbbbb bb___ _____")]
    public void ConditionsDecideInTheirOrder(string conditions, string pieces)
    {
        // The fragments lack their opening quote, which the template below adds. Cases without
        // default conditions get an empty list of them.
        if (!conditions.StartsWith("geneConditionDefault")) conditions = "geneConditionDefault\": [], \"" + conditions;
        var level = Begin($$"""{"generatorID": 1, "{{conditions}}}""", """[{"element": {"type": 1, "color": 2}, "weight": 1}]""");
        // The counts span rounds: a queue of three played twice gives WACWA and one C in the next
        // round, and a total of 7 gives five, two and none. Limits per round begin anew each time,
        // and an interval of 2 skips the second round.
        Assert.Equal(pieces, string.Join(' ', Enumerable.Range(0, 3).Select(_ => Round(level))));
    }

    /// <summary>
    /// Keys outweigh the jellies by far, so a round without any K shows that they are barred once
    /// no door is there, not merely unlucky.
    /// </summary>
    [Fact]
    public void KeysOfAllColoursComeAsLongAsThereIsADoor()
    {
        const string Weights =
            """[{"element": {"type": 34}, "weight": 1000000}, {"element": {"type": 1, "color": 2}, "weight": 1}, {"element": {"type": 1, "color": 1}, "weight": 1}]""";
        var closed = Begin("""{"geneConditionDefault": []}""", Weights, hasDoor: true);
        Assert.Equal("KKKKK", Round(closed));
        World.Begin();
        var open = Begin("""{"geneConditionDefault": []}""", Weights);
        Assert.DoesNotContain('K', Round(open));
    }

    [Fact]
    public void JelliesFallInPairsInTheRoundsOfPairs()
    {
        const string Weights =
            """[{"element": {"type": 1, "color": 1}, "weight": 1}, {"element": {"type": 1, "color": 2}, "weight": 1}, {"element": {"type": 1, "color": 3}, "weight": 1}]""";
        var generators =
            Begin(
                """{"geneConditionDefault": []}""",
                Weights,
                drops: """, "multiDrop": {"initCount": 1, "minInterval": 9, "maxInterval": 9}""").itemGeneratorManager!;
        // The initCount of 1 is used up by this one swap, so the draws after Setup belong to a
        // round of pairs.
        ModelBinder.OnPropChanged(nameof(ModelPropKey.SuccessfulSwitch));
        generators.Setup(true, true);
        var colors = Enumerable.Range(0, 40).Select(_ => generators.GenerateElementModel(1, default)!.color).ToArray();
        Assert.All(colors.Chunk(2), static pair => Assert.Equal(pair[0], pair[1]));
        // Without this check, a generator that only ever gave one colour would pass as well.
        Assert.Equal(3, colors.Distinct().Count());
    }

    /// <summary>However likely it is, one colour hardly ever comes more than five times running.</summary>
    [Fact]
    public void OneColourDoesNotFillAColumn()
    {
        const string Weights = """[{"element": {"type": 1, "color": 2}, "weight": 1000000}, {"element": {"type": 3}, "weight": 1000}]""";
        var generators = Begin("""{"geneConditionDefault": []}""", Weights).itemGeneratorManager!;
        generators.Setup(true, true);
        // Blue is a thousand times likelier than the cupcake, yet the sixth draw must be the other
        // piece.
        Assert.Equal("bbbbbC", string.Concat(Enumerable.Range(0, 6).Select(_ => Letter(generators.GenerateElementModel(1, default)))));
    }

    [Fact]
    public void AReachedGoalStopsWhatWasOnlyThereForIt()
    {
        const string Weights = """[{"element": {"type": 3}, "weight": 1000000}, {"element": {"type": 1, "color": 2}, "weight": 1}]""";
        var level = Begin("""{"geneConditionDefault": [{"element": {"type": 3}, "reductionRate": 0}]}""", Weights, goal: (int)ElementType.CupCake);
        Assert.Equal("CCCCC", Round(level));
        // The goal is reported as reached, not played for. With a reductionRate of 0 nothing
        // remains of the weight of 1000000, and blue wins with its weight of 1.
        ModelBinder.OnPropChanged(nameof(ModelPropKey.LevelTargetSatisfied), level.targets[0]);
        Assert.Equal("bbbbb", Round(level));
    }

    /// <summary>
    /// Begin defines generator 1 only, so number 2 gives null and a report. With the common
    /// generator enabled, the same number gives a jelly at the place asked for, although the list
    /// of weights is empty.
    /// </summary>
    [Fact]
    public void ANumberWithoutAGeneratorIsNamedAndGivesNothing()
    {
        var generators = Begin("""{"geneConditionDefault": []}""", "[]").itemGeneratorManager!;
        Assert.Null(generators.GenerateElementModel(2, default));
        Assert.Equal(["Cant find Generator with ID:2"], Errors);
        generators.EnableCommonGenerator();
        Assert.True(generators.GenerateElementModel(2, new(3, 4)) is { isJelly: true, row: 3, col: 4 });
    }

    /// <summary>
    /// The weight without an element and the element without a type are each dropped with a report.
    /// The record after them has its interval turned from 5 and 3 into 3 and 5, without a report.
    /// </summary>
    [Fact]
    public void ABadRecordCostsItselfAndIntervalsCountInAnyOrder()
    {
        var config = new ItemGeneratorManagerConfig(JxJSON.Deserialize("""
            {"weightedItems": [{"weight": 3}, {"element": {"type": 1, "color": 2}, "weight": 4}],
             "itemGenerators": [{"geneConditionRound": [{"element": {"color": 1}}, {"minInterval": 5, "maxInterval": 3}]}]}
            """, true));
        Assert.Equal(4, Assert.Single(config.weightedItems.entries).Weight);
        var round = Assert.Single(config.itemGenerators[0].roundConfigs);
        Assert.Equal((3, 5), (round.minInterval, round.maxInterval));
        Assert.Equal(2, Errors.Count);
    }

    /// <summary>
    /// The arguments are pasted into the JSON as they are, so drops must begin with a comma. The
    /// door covers all four cells and takes the place of the cell that names generator 1.
    /// </summary>
    private static LevelModel Begin(string generator, string weights, bool hasDoor = false, string drops = "", int goal = (int)ElementType.Lollipop)
    {
        var level = new SmallLevel("_ _", "_ _")
        {
            Level = $$"""{"targets": [{"type": 3, "subType": {{goal}}, "num": 99}]}""",
            Seed = $$"""{"itemGeneratorManager": {"UseNewMethod": true, "weightedItems": {{weights}}, "itemGenerators": [{{generator}}]{{drops}} } }""",
            [0, 0] = hasDoor ? """{"element": {"type": 33, "rowSpan": 2, "colSpan": 2} }""" : """{"generatorId": 1}""",
        }.Create();
        Play(level);
        return level;
    }

    /// <summary>A round that a swap began.</summary>
    private static string Round(LevelModel level)
    {
        // The swap is reported before the setup, so that the conditions that count rounds see a
        // new one.
        ModelBinder.OnPropChanged(nameof(ModelPropKey.SuccessfulSwitch));
        level.SetupGenerators(true, true);
        return string.Concat(Enumerable.Range(0, Piece).Select(_ => Letter(level.itemGeneratorManager!.GenerateElementModel(1, default))));
    }

    /// <summary>
    /// Jellies are named by their colour in lower case, other pieces by the capital of their name,
    /// so b cannot be mistaken for another kind of piece.
    /// </summary>
    private static char Letter(ElementModel? piece) => piece is null ? '_' : piece.isJelly ? char.ToLowerInvariant($"{piece.color}"[0]) : piece.name[0];
}
