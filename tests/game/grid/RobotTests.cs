/*
 * Lets a LevelRobot play real boards in a stepped world and checks what it reports and leaves
 * behind. Both tests set the player's level before InitUser, build the stage, start the robot and
 * step until a result shows or a step limit runs out. The limits end the loops without an error,
 * so the assertions after them tell success from a timeout.
 */
using Velvet.Assets;
using Velvet.GridCore;
using Velvet.Sessions;

namespace Velvet.Tests.Grid;

public sealed class RobotTests : GridTest
{
    private const int FirstWithoutLesson = 9, LessonOfSpoon = 26;

    /// <summary>It plays to the end, tells of it, and plays the level again; the player hears of its end only when the robot is stopped before that.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheRobotPlaysALevelToItsEnd(bool isStopped)
    {
        // The player stands at level 31 while the board comes from level 9; the report has to name
        // the player's level.
        PlayerData.current = new() { mainLevel = 31, match3Data = { level = 31 } };
        GameManager_N.Instance!.InitUser();
        var robot = new LevelRobot();
        Scenes.Keep(new("Robot") { robot });
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        GridStage.BuildScene(RandomPlayTests.Load(FirstWithoutLesson));
        for (var i = 0; i < 6000 && !Controller.IsOperatable(); i++) World.Step();
        Assert.False(LevelRobot.IsSimulating());
        robot.Play();
        // At most 18000 steps, five minutes of play. If the robot never reports, Single fails on
        // the empty list.
        for (var i = 0; i < 60 * 300 && robot.Report.Count == 0; i++) World.Step();
        Assert.Matches(@"^Level 31 (won|lost): .*moves left", Assert.Single(robot.Report));
        Assert.True(LevelRobot.IsSimulating());
        Assert.Null(World.First<AddFiveStep>());

        if (isStopped) robot.Stop();
        Steps(5 * 60);
        Assert.Equal(isStopped ? null : 31, GameManager_N.Instance.CurrLevelStatus?.Level);
        // Either popup will do, as the level may be won or lost; a robot that goes on must leave
        // neither.
        Assert.Equal(isStopped, World.First<AddFiveStep>() is not null || World.First<Velvet.Levels.PopupGameWin>() is not null);
    }

    /// <summary>The spoon of the lesson is used on its cell, and the level goes on.</summary>
    [Fact]
    public void TheRobotDoesWhatALessonAsksFor()
    {
        PlayerData.current = new() { mainLevel = LessonOfSpoon, match3Data = { level = LessonOfSpoon } };
        PropConfig.Current.Init();
        GameManager_N.Instance!.InitUser();
        var robot = new LevelRobot();
        Scenes.Keep(new("Robot") { robot });
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        // The board is found by the road's own number for the level, while the stage is still told
        // level 26.
        GridStage.BuildScene(RandomPlayTests.Load(LevelRoad.OwnNumber(LessonOfSpoon)), LessonOfSpoon);
        robot.Play();
        for (var i = 0; i < 60 * 60 && TutorManager.Instance!.Teaches(LessonOfSpoon); i++) World.Step();
        Assert.True(Controller.levelLog.HasUsedCertainProp(PropsType.Spoon));
        Assert.False(TutorManager.Instance!.Teaches(LessonOfSpoon));
    }
}
