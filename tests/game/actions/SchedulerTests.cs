using System;
using System.Collections.Generic;
using Velvet.Actions;
using VelvetEngine;
using Xunit;

namespace Velvet.Tests.Actions;

/// <summary>Runs that stop, start and fail each other while they are stepped.</summary>
public sealed class SchedulerTests : GameTest
{
    private readonly List<string> heard = [];
    private readonly SceneObject target;

    public SchedulerTests()
    {
        target = new SceneObject("target");
    }

    [Fact]
    public void AFailingRunGoesAloneAndAllOthersMoveOn()
    {
        var steps = 0;
        target.RunAction(new Each(() => throw new InvalidOperationException("broken on purpose")));
        target.RunAction(new Each(() => steps++));
        new SceneObject("another").RunAction(new Each(() => steps++));

        Steps(3);

        Assert.Equal(6, steps);
        Assert.Equal(1, JxActionManager.Instance!.NumberOfRunningActionsInTarget(target));
    }

    [Fact]
    public void ARunThatStopsItselfLetsTheNextOneStepInTheSameFrame()
    {
        JxActionState? own = null;
        own = target.RunAction(new Each(() =>
        {
            heard.Add("own");
            target.StopAction(own);
        }));
        target.RunAction(new Each(() => heard.Add("next")));
        Steps(2);
        Assert.Equal(["own", "next", "next"], heard);
    }

    [Fact]
    public void StoppingAllAndStartingAnewKeepsTheNewRun()
    {
        target.RunAction(new Each(() =>
        {
            heard.Add("old");
            target.StopAllActions();
            target.RunAction(new Each(() => heard.Add("new")));
        }));
        target.RunAction(new Each(() => heard.Add("never")));
        Steps(3);
        Assert.Equal(["old", "new", "new"], heard);
    }

    [Fact]
    public void AStepCanStopEverything()
    {
        var others = new SceneObject[4];
        for (var i = 0; i < others.Length; i++) others[i] = new SceneObject();
        others[0].RunAction(new JxCallFunc());
        others[1].RunAction(new JxCallFunc());
        others[2].RunAction(new JxCallFunc(() => JxActionManager.Instance!.RemoveAllActions()));
        others[3].RunAction(new Each(() => heard.Add("never")));
        Steps(1);
        others[0].RunAction(new Each(() => heard.Add("again")));
        Steps(1);
        Assert.Equal(["again"], heard);
    }

    [Fact]
    public void RunsOfADestroyedTargetAreDropped()
    {
        target.RunAction(new Each(() => heard.Add("step")));
        Steps(1);
        World.Destroy(target);
        Steps(3);
        Assert.Equal(0, JxActionManager.Instance!.NumberOfRunningActionsInTarget(target));
        Assert.InRange(heard.Count, 1, 2);
    }

    [Fact]
    public void APausedTargetKeepsItsTime()
    {
        var state = (JxFiniteTimeActionState)target.RunAction(new JxDelayTime(1))!;
        Steps(31);
        JxActionManager.Instance!.PauseTarget(target);
        Steps(100);
        Assert.Equal(0.5f, state.Elapsed, 4);
        JxActionManager.Instance.ResumeTarget(target);
        Steps(31);
        Assert.True(state.IsDone);
    }

    /// <summary>Calls back in every step, without end.</summary>
    private sealed class Each(Action work) : JxAction
    {
        public override JxActionState StartAction(SceneObject target) => new State(this, target);

        private sealed class State(Each action, SceneObject target) : JxActionState(action, target)
        {
            public override bool IsDone => false;
            public override void Step(float dt) => action.Work();
        }

        private Action Work { get; } = work;
    }
}
