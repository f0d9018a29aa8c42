/*
 * Checks the order of work within one step and that a failure in one callback leaves the others
 * running. Phase handlers, components and routines write their names into one list, which is
 * compared with the expected sequence after a step or two. Further tests cover when newly added
 * components get their first frame, how the time scale acts, and on which thread awaited work goes
 * on.
 */
using System.Collections;
using System.Threading;
using System.Threading.Tasks;

namespace Velvet.Tests;

public sealed class StepTests : WorldTest
{
    private static StepTests? running;

    static StepTests()
    {
        // Registered once for the whole class, not for each test. The handlers note something only
        // while a test has put itself into the static field.
        foreach (var phase in Enum.GetValues<Phase>()) World.OnStep(phase, () => running?.Heard.Add(phase.ToString()));
    }

    [Fact]
    public void PhasesComeInTheirOrder()
    {
        var all = new SceneObject("All").Add<EveryPhase>();
        World.Step();
        Heard.Clear();
        // Started before the other routine on purpose: its "end" must still come after "routine",
        // by phase and not by order of starting.
        all.StartRoutine(all.EndOfFrame());
        all.StartRoutine(all.Next());
        new SceneObject("New").Add<Probe>();
        // Destroyed before its first step, so it gets no first frame; its disabling and
        // destruction close the step.
        World.Destroy(new SceneObject("Dying").Add<Probe>().Owner);
        Heard.Clear();
        running = this;
        World.Step();
        running = null;

        Assert.Equal("fixed Pointer Input New:first frame Tweens routine Animation after Layout Visibility end Dying:disabled Dying:destroyed", TakeHeard());
    }

    [Fact]
    public void AnErrorEndsOnlyTheCallItHappensIn()
    {
        var faulty = NewProbe("Faulty");
        faulty.Framed = () => throw new InvalidOperationException("on purpose");
        faulty.StartRoutine(Fail());
        var other = NewProbe("Other");
        other.StartRoutine(Count(other));
        other.Framed = () => other.Note("frame");
        Heard.Clear();
        Steps(2);

        // The faulty probe still gets its first frame, and its failing frame and routine cost the
        // other probe nothing in either step.
        Assert.Equal("Faulty:first Other:first Other:frame Other:routine Other:frame Other:routine", TakeHeard());
    }

    [Fact]
    public void AFaultyListenerNeitherStopsTheStepNorTheOthers()
    {
        // A plain call of a multicast delegate would stop at this exception, and the second
        // listener would not hear the release.
        Pointer.Released += () => throw new InvalidOperationException("on purpose");
        Pointer.Released += () => Heard.Add("released");
        Log.Written += Complain;
        Pointer.Push(new(InputKind.Down, new(1, 1)));
        Pointer.Push(new(InputKind.Up, new(1, 1)));
        Steps(2);
        Log.Written -= Complain;
        Assert.Equal("on purpose released", TakeHeard());

        void Complain(string text, string stack, LogKind kind)
        {
            Heard.Add(text);
            // Logging from within a log listener must not call the listener again: this text is
            // missing from the notes, and the recursion would have no end.
            Log.Error("The log is full");
        }
    }

    [Fact]
    public void FieldsSetAfterAddingAreSeenInTheFirstFrame()
    {
        var probe = NewProbe("A");
        probe.Number = 5;
        // Adding to an active object creates the component at once, so a hook set afterwards comes
        // too late, while the number is in time for the first frame.
        probe.Created = () => Assert.Fail("It is created already");
        World.Step();

        Assert.Equal("A:create A:enabled A:first5", TakeHeard());
    }

    [Fact]
    public void WhatAFirstFrameAddsGetsItsOwnInThatPhaseAndWhatAFrameAddsInTheNextStep()
    {
        var first = new SceneObject("A").Add<Adder>();
        World.Step();
        // B was added during first frames and gets its own in the same phase. C was added during a
        // frame, when that phase was over, so its first frame falls to the next step.
        Assert.Equal("B:create B:enabled B:first C:create C:enabled", TakeHeard());
        first.Enabled = false;
        World.Step();
        Assert.Equal("C:first", TakeHeard());
    }

    [Fact]
    public void TimeScaleHoldsFromTheNextStepAndLeavesRealTimeAlone()
    {
        Steps(3);
        Clock.TimeScale = 0;
        // The step that has already run keeps its length; the new scale counts from the next one.
        Assert.Equal(1f / 60, Clock.Delta);
        var now = Clock.Now;
        Steps(60);
        Assert.Equal((0f, now), (Clock.Delta, Clock.Now));
        // 3 steps before and 60 after the halt make 63, as real time ignores the scale.
        Assert.Equal(63f / 60, Clock.RealNow, 0.0001f);
    }

    [Fact]
    public void AwaitedWorkOfOtherThreadsGoesOnBeforeAStep()
    {
        var work = new TaskCompletionSource();
        var waiting = Wait();
        var other = new Thread(work.SetResult);
        other.Start();
        // Joining makes sure the task is complete before the notes are read, so the empty result
        // shows that the waiting code was held back and not merely late.
        other.Join();
        Assert.Equal("", TakeHeard());
        World.Step();
        // The work was ended on another thread, but the rest of the method runs on the one that
        // calls World.Step.
        Assert.Equal($"on {Environment.CurrentManagedThreadId}", TakeHeard());
        Assert.True(waiting.IsCompletedSuccessfully);

        async Task Wait()
        {
            await work.Task;
            Heard.Add($"on {Environment.CurrentManagedThreadId}");
        }
    }

    private static IEnumerator Fail()
    {
        yield return null;
        throw new InvalidOperationException("on purpose");
    }

    private static IEnumerator Count(Probe probe)
    {
        while (true)
        {
            yield return null;
            probe.Note("routine");
        }
    }

    private sealed class Adder : Component
    {
        protected internal override void OnFirstFrame() => NewProbe("B");

        protected internal override void OnFrame()
        {
            if (World.Find("C") == null) NewProbe("C");
        }
    }

    private sealed class EveryPhase : Component
    {
        protected internal override void OnFixedInterval() => Probe.Log.Add("fixed");
        protected internal override void OnFrame() => Probe.Log.Add("frame");
        protected internal override void OnAfterFrame() => Probe.Log.Add("after");

        public IEnumerator Next()
        {
            yield return null;
            Probe.Log.Add("routine");
        }

        public IEnumerator EndOfFrame()
        {
            yield return Wait.EndOfFrame;
            Probe.Log.Add("end");
        }
    }
}
