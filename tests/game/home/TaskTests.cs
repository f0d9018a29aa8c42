/*
 * Checks the table of tasks and the state of a user's tasks: what opens next, what a broken row or
 * a changed table does, and which looks can be shown together. The constructor loads the table
 * below, and one test replaces it with its own.
 */
using Velvet.HomeMap;

namespace Velvet.Tests.Home;

public sealed class TaskTests : GameTest
{
    /// <summary>
    /// Never and Obsolete are not tasks of this table, so what waits for them does not open.
    /// </summary>
    private const string Table = """
        {
          "clean": {"star": 1}, "paint": {"star": 2, "active": ["clean"], "groupPre": "clean", "buildTime": 60},
          "sofa": {"star": 3, "active": ["paint"], "groupPre": "paint"}, "lamp": {"active": ["clean", "Never"]}, "old": {"active": ["Obsolete"]}
        }
        """;

    public TaskTests() => TaskConfig.Current.Init(JxJSON.Deserialize(Table));

    [Fact]
    public void FinishedTasksOpenTheNextOnes()
    {
        var user = UserModel.Create(true, null, UserDataDeserializeType.Local);
        List<string> told = [];
        EventManager.RegisterEvent<string>(TaskInfo.NewTaskEvent, id => told.Add("new " + id));
        EventManager.RegisterEvent<string>(TaskInfo.FinishTaskEvent, id => told.Add("finished " + id));
        Assert.Equal(["clean"], user.GetTasks(TaskStatus.Active));
        user.GetTaskInfo("clean").SetStatus(TaskStatus.Build, triggerEvent: true);
        user.GetTaskInfo("paint").SetStatus(TaskStatus.Build, triggerEvent: true);
        // Clean has no buildTime, so setting it to Build finishes it at once. The new task is told
        // before the finished one.
        Assert.Equal(["new paint", "finished clean"], told);
        // Paint takes 60 seconds and stays in Build. The lamp still waits for its second
        // condition.
        Assert.Equal((TaskStatus.Build, TaskStatus.Unactive), (user.GetTaskInfo("paint").Status, user.GetTaskInfo("lamp").Status));
        Assert.Equal(["clean", "paint", "sofa"], TaskConfig.Current.GetGroups("clean")!);
    }

    [Fact]
    public void ABrokenRowCostsOnlyItself()
    {
        TaskConfig.Current.Init(JxJSON.Deserialize("""{"a": {"star": "many"}, "b": {"star": 2}}"""));
        // The text in place of a number drops its row and leaves one error, and the row after it
        // is still read.
        Assert.Equal(["b"], TaskConfig.Current.items.Keys);
        Assert.Single(Errors);
    }

    [Fact]
    public void AChangedTableGivesStarsBack()
    {
        var record = JxJSON.Deserialize("""
            {"dataVersion": 8, "tasks": {"clean": {"status": 3, "starNum": 5}, "sofa": {"status": 3, "starNum": 2}, "gone": {"status": 3, "starNum": 4}}}
            """);
        var user = UserModel.Create(true, record, UserDataDeserializeType.Local);
        // Four too many for the first task, one too few for the sofa, and all of the one that is gone.
        Assert.Equal(4 - 1 + 4, TaskUpdateShow.starNum);
        // Paint is missing in the record, but the finished sofa needs it, so it is finished too.
        // Its 2 stars are not charged in the sum above.
        Assert.Equal(["clean", "paint", "sofa"], user.GetTasks(TaskStatus.Finish));
    }

    [Theory]
    [InlineData("1 2 3 4", "1-2", "134 234")]
    [InlineData("1 2 3 4", "1-3 2-3", "124")]
    [InlineData("1 2", "", "")]
    public void FreeLooksNeverExcludeEachOther(string indexes, string excluding, string expected)
    {
        var group = new SkinGroupItem("Hall");
        // The characters at 0 and 2 are read, so a pair such as 1-2 can only hold single digits.
        group.GenerateAllIndexGroups(
            [.. Words(indexes).Select(static word => int.Parse(word))], Words(excluding).Select(pair => (pair[0] - '0', pair[2] - '0')).ToHashSet());
        // Only the largest sets are expected: with 1-3 and 2-3 excluded, 124 is there and 34 is
        // not. Without indexes there is none.
        Assert.Equal(expected, string.Join(' ', group.AllIndexGroups.Select(static set => string.Concat(set))));

        static IEnumerable<string> Words(string text) => text.Split(' ', System.StringSplitOptions.RemoveEmptyEntries);
    }
}
