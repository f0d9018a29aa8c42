using Velvet.Assets;
using Velvet.GridCore;

namespace Velvet.Tests.Grid;

public sealed class RobotTests : GridTest
{
    private const int FirstWithoutLesson = 9;

    /// <summary>It plays to the end, tells of it, and goes on by itself; the player's lost level is none of its business.</summary>
    [Fact]
    public void TheRobotPlaysALevelToItsEnd()
    {
        var robot = new LevelRobot();
        Scenes.Keep(new("Robot") { robot });
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        GridStage.BuildScene(RandomPlayTests.Load(FirstWithoutLesson));
        for (var i = 0; i < 6000 && !Controller.IsOperatable(); i++) World.Step();
        Assert.False(LevelRobot.IsSimulating());
        robot.Play();
        for (var i = 0; i < 60 * 300 && robot.Report.Count == 0; i++) World.Step();
        Assert.Matches(@"^Level 31 (won|lost): .*moves left", Assert.Single(robot.Report));
        Assert.True(LevelRobot.IsSimulating());
        Assert.Null(World.First<AddFiveStep>());
    }
}
