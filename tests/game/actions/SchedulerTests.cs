/*
 * Checks the action manager while its lists change under it: runs end, fail, stop others or start
 * new ones from within a step. Most tests use an endless action that calls back in each step, and
 * write into one shared list, so that both the order and the number of calls can be compared. The
 * rest cover null objects, destroyed and paused targets, and what may still refer to an object
 * after its scene has gone.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Velvet.Actions;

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

        // The two healthy runs step three times each, and the failing one no longer counts on its
        // target.
        Assert.Equal(6, steps);
        Assert.Equal(1, JxActionManager.Instance!.NumberOfRunningActionsInTarget(target));
    }

    [Fact]
    public void ARunThatStopsItselfLetsTheNextOneStepInTheSameFrame()
    {
        // Declared first so that the callback can name its own run. It is assigned before the
        // first step, as starting a run does not call it yet.
        JxActionState? own = null;
        own = target.RunAction(new Each(() =>
        {
            heard.Add("own");
            target.StopAction(own);
        }));
        target.RunAction(new Each(() => heard.Add("next")));
        Steps(2);
        // Removing a run in the middle of a pass must not shift the next one out of its turn, so
        // "next" is heard in both steps.
        Assert.Equal(["own", "next", "next"], heard);
    }

    [Fact]
    public void StoppingAllAndStartingAnewKeepsTheNewRun()
    {
        target.RunAction(new Each(() =>
        {
            heard.Add("old");
            target.StopAllActions();
            // The new run waits for the following step, and the run registered after the old one
            // is gone before its turn comes. Three steps therefore give one "old" and two "new".
            target.RunAction(new Each(() => heard.Add("new")));
        }));
        target.RunAction(new Each(() => heard.Add("never")));
        Steps(3);
        Assert.Equal(["old", "new", "new"], heard);
    }

    [Fact]
    public void RunsStartedAfterStoppingAllBeginTogetherInTheNextFrame()
    {
        for (var i = 0; i < 3; i++) target.RunAction(new Each(() => heard.Add("old")));
        target.RunAction(new JxCallFunc(() =>
        {
            target.StopAllActions();
            for (var i = 0; i < 4; i++)
            {
                // The lambdas would otherwise share the loop variable and all write its last
                // value.
                var number = i;
                target.RunAction(new Each(() => heard.Add($"{number}")));
            }
        }));
        Steps(1);
        // Drops what the first step wrote, so that only the order within the second step is
        // compared.
        heard.Clear();
        Steps(1);
        Assert.Equal(["0", "1", "2", "3"], heard);
    }

    [Fact]
    public void TargetsCallBackInTheOrderInWhichTheyCame()
    {
        var early = Several(5);
        foreach (var item in early) item.RunAction(new JxDelayTime(1));
        // Targets that came and went leave the manager with entries to clear or use again. This
        // must not change the order of those that come later.
        foreach (var item in early) item.StopAllActions();
        var late = Several(5);
        for (var i = 0; i < late.Length; i++)
        {
            var number = i;
            late[i].RunAction(new JxCallFunc(() => heard.Add($"{number}")));
        }
        Steps(1);
        Assert.Equal(["0", "1", "2", "3", "4"], heard);
    }

    [Fact]
    public void AnObjectThatIsNotThereTakesNoActions()
    {
        // A call on null gets through only because these are extension methods. Each has to return
        // quietly, with null where it has an answer.
        SceneObject? none = null;
        none.AddAction(new JxDelayTime(1), false);
        none.AddActions(false, new JxDelayTime(1));
        none.StopAction(3);
        none.StopAllActions();
        Assert.Null(none.GetAction(3));
        Assert.Null(none.RunActions(new JxDelayTime(1), new JxDelayTime(1)));
    }

    [Fact]
    public void NothingHoldsTheObjectsOfAnOldScene()
    {
        foreach (var item in Several(200)) Scenes.Keep(item);
        var old = RunInOldScene();
        Scenes.Register("next", static () => { });
        Scenes.Load("next");
        Steps(1);
        // The weak reference does not hold the object, so it is still alive after the collection
        // only if a run, a routine or a delayed call kept it.
        GC.Collect();
        Assert.False(old.IsAlive);
    }

    [Fact]
    public void AStepCanStopEverything()
    {
        var others = Several(4);
        others[0].RunAction(new JxCallFunc());
        others[1].RunAction(new JxCallFunc());
        others[2].RunAction(new JxCallFunc(() => JxActionManager.Instance!.RemoveAllActions()));
        // This target comes after the one that removes everything, so its run must not be stepped
        // any more, although the pass has already begun.
        others[3].RunAction(new Each(() => heard.Add("never")));
        Steps(1);
        // The manager has to take new runs after it was emptied in the middle of a pass.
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
        // One call comes before the destruction. Whether another one slips in afterwards is left
        // open.
        Assert.InRange(heard.Count, 1, 2);
    }

    [Fact]
    public void APausedTargetKeepsItsTime()
    {
        var state = (JxFiniteTimeActionState)target.RunAction(new JxDelayTime(1))!;
        Steps(31);
        JxActionManager.Instance!.PauseTarget(target);
        Steps(100);
        // The first of the 31 steps passes no time, so 30 / 60 = 0.5 has counted, and the 100
        // paused steps add nothing.
        Assert.Equal(0.5f, state.Elapsed, 4);
        JxActionManager.Instance.ResumeTarget(target);
        Steps(31);
        Assert.True(state.IsDone);
    }

    private static SceneObject[] Several(int count)
    {
        var items = new SceneObject[count];
        for (var i = 0; i < count; i++) items[i] = new SceneObject();
        return items;
    }

    /// <summary>A method of its own, so that no local variable keeps the object.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference RunInOldScene()
    {
        var item = new SceneObject("old");
        item.RunAction(new JxDelayTime(100));
        var renderer = item.Add<SpriteRenderer>();
        // Action, routine and delayed call all last 100 seconds and each refers to the object, so
        // any of them would keep it alive if it outlived the scene.
        renderer.StartRoutine(WaitLong(item));
        renderer.CallLater(() => heard.Add(item.Name), 100);
        Steps(1);
        return new(item);
    }

    private IEnumerator WaitLong(SceneObject item)
    {
        yield return Wait.Seconds(100);
        heard.Add(item.Name);
    }

    /// <summary>Calls back in every step, without end.</summary>
    private sealed class Each(Action work) : JxAction
    {
        public override JxActionState StartAction(SceneObject target) => new State(this, target);

        private sealed class State(Each action, SceneObject target) : JxActionState(action, target)
        {
            /// <summary>
            /// Such a run leaves only when it is stopped, fails or loses its target.
            /// </summary>
            public override bool IsDone => false;
            public override void Step(float dt) => action.Work();
        }

        /// <summary>
        /// The nested state cannot reach a constructor parameter of the action, so the callback is
        /// offered as a property.
        /// </summary>
        private Action Work { get; } = work;
    }
}
