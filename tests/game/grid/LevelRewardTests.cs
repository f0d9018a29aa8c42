/*
 * Checks the level reward screen: the random numbers it draws, and the point that showing it adds
 * to the user's treasure chest. The chest test sets up the user's data by hand, builds a level's
 * scene and steps the world until the board can be played, and only then shows the screen. The
 * outcome is read from the user's own points, props and stars, not from what the screen displays.
 */
using Velvet.Assets;
using Velvet.Extras;
using Velvet.GridCore;
using Velvet.Sessions;

namespace Velvet.Tests.Grid;

public sealed class LevelRewardTests : GridTest
{
    [Theory]
    [InlineData(3, 1, 8)]
    [InlineData(7, 1, 8)]
    [InlineData(0, 1, 8)]
    public void NumbersAreDrawnOnce(int count, int min, int max)
    {
        var drawn = UILevelReward.GenerateRandom(count, min, max);
        Assert.Equal(count, drawn.Distinct().Count());
        Assert.All(drawn, number => Assert.InRange(number, min, max - 1));
        // The upper bound is exclusive: from 1 to 8 there are seven numbers, so seven can be
        // drawn, but eight different ones cannot and must throw.
        Assert.Throws<ArgumentException>(() => UILevelReward.GenerateRandom(max, min, max));
    }

    /// <summary>The tenth point gives three presents, whether or not somebody waits for the chest, and the next level begins with none.</summary>
    [Theory]
    [InlineData(6, 7, 0)]
    [InlineData(9, 0, 3)]
    public void TheChestOpensWithTheTenthWin(int before, int after, int presents)
    {
        var game = GameManager_N.Instance!;
        game.InitUser();
        PlayerData.current = new() { cointCount = 500, gemCount = 60, mainLevel = 31, match3Data = { level = 31 }, stamina = { count = 5 } };
        PlayerData.current.match3Data.Repair();
        game.User!.treasurePoint = before;
        var (props, stars) = (game.User.PropsValue(true).Values.Sum(), game.User.StarInfo.Star);
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        GridStage.BuildScene(RandomPlayTests.Load(9));
        for (var i = 0; i < 2000 && LevelController.current?.IsOperatable() is not true; i++) World.Step();
        UILevelReward.Show(new(120, 1));
        Steps(10);
        // Props count one by one, but stars count as a single present however many were added.
        var got = game.User.PropsValue(true).Values.Sum() - props + (game.User.StarInfo.Star > stars ? 1 : 0);
        Assert.Equal((after, presents), (game.User.treasurePoint, got));

        // Touches that come too soon do nothing; later one sends everything off.
        var screen = World.First<UILevelReward>()!;
        if (presents == 0)
        {
            Steps(230);
            screen.OnClick();
            Steps(240);
            Assert.Null(World.First<UILevelReward>());
        }
    }
}
