using Velvet.Home;
using Velvet.HomeMap;

namespace Velvet.Tests.Map;

public sealed class TaskTests : MapTest
{
    [Fact]
    public void TheListLeavesWhenSomethingInItIsReady()
    {
        Enter(1);
        Await(static () => Map.IsQuiet ? Map : null);
        var task = User.GetTaskInfo(TaskConfig.Current.items.Values.First(static item => item.buildTime > 0).id);
        task.SBuildTime = (long)TimeUtil.GetUTCTimestamp();
        task.SetStatus(TaskStatus.Build, triggerEvent: true);
        PopupPanelManager.Show<TaskListBox>();
        Await(static () => World.First<TaskListBox>() is { } list && !list.IsShowingOrHiding() ? list : null);
        Steps(60);
        Assert.NotNull(World.First<TaskListBox>());
        Builders.Finish(User, task.Id);
        Await(static () => World.First<TaskListBox>() is null ? Map : null);
    }

    [Fact]
    public void WhatWasBuiltIsShownHoweverMuchHasGreetedBefore()
    {
        Enter(1);
        while (Homecoming.Greet(static () => true)) { }
        User.EndedBuilds.Add(TaskConfig.Current.items.Keys.First());
        Await(static () => Map.Tasks.IsBusy ? Map : null);
    }
}
