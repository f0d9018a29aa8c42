using Velvet.Assets;
using Velvet.GridCore;
using Velvet.Skeletons;

namespace Velvet.Tests.Grid;

/// <summary>The levels of the game as they are built from their tables.</summary>
public sealed class GridLevelsTests : GridTest
{
    private const int MainLevels = 60;

    /// <summary>Also what comes behind the main levels: the bonus levels and the beach party.</summary>
    public static TheoryData<int> Levels =>
        [.. LevelRoad.LevelsOf(LevelBoard.Grid)[..MainLevels].ToArray().Concat(Enumerable.Range(100001, 6)).Append(100047).Concat(Enumerable.Range(110001, 24))];

    [Theory]
    [MemberData(nameof(Levels))]
    public void EveryLevelBeginsWithoutAFault(int id)
    {
        var record = GameConfig.Instance!.GetConfig("levels")!["levels"].Entries().First(level => level.GetInt("id") == id);
        var config = new LevelConfig(record);
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        config.SetSeeds(GameConfig.Instance.GetConfig($"seeds_{id}")!["seeds"]);
        foreach (var seed in config.seeds!)
        {
            var level = new LevelModel(config, seed.id);
            Assert.False(level.isComplete);
            Assert.All(level.targets, static goal => Assert.True(goal.numReq > 0));
            Assert.All(level.targets, HasItsLook);
            Assert.All(level.grids, static grid => Assert.Equal(grid.AllCells().Count(), grid.AllCells().Count(static cell => cell.root != null || cell.isShaft)));
        }
        Assert.Empty(Errors);
    }

    /// <summary>A goal that moves looks like the still picture of it, which other screens show.</summary>
    private static void HasItsLook(TargetModel goal)
    {
        var shown = Require.New("Goal", new() { Size = new(150, 150) });
        shown.InitView(RequireType.LevelTopBar, goal);
        if (shown.Owner.GetBelow<MySkeletonGraphic>() is { } moving) Assert.NotNull(moving.skeletonDataAsset!.GetSkeletonData(false)!.FindSkin(moving.initialSkinName));
    }
}
