/*
 * Checks how repeats, sequences and spawns hand time to their parts. Most tests pass in a probe
 * action that counts its starts and ends and keeps the progress it was last given, then step the
 * world and compare. A step is a sixtieth of a second, and the first step of a new run passes no
 * time, which is why the step counts lie slightly above the plain durations.
 */
using Velvet.Actions;

namespace Velvet.Tests.Actions;

public sealed class CompositeTests : GameTest
{
    private readonly SceneObject target;

    public CompositeTests()
    {
        target = new SceneObject("target");
    }

    [Theory]
    [InlineData(0.2f, 3)]
    [InlineData(0.3f, 35)]
    [InlineData(1f, 2)]
    [InlineData(0.01f, 7)]
    public void ARepeatRunsExactlyAsOftenAsAsked(float seconds, int times)
    {
        var probe = new Probe(seconds);
        var state = target.RunAction(new JxRepeat(probe, (uint)times))!;
        // The five spare steps cover the start and rounding. With 0.01 seconds a round is shorter
        // than a step, so several rounds have to fit into one step without any being lost.
        Steps((int)(seconds * times * 60) + 5);
        Assert.True(state.IsDone);
        Assert.Equal(times, probe.Runs);
        Assert.Equal(times, probe.Ends);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    public void AnInstantActionIsRepeatedExactly(int times)
    {
        var calls = 0;
        var state = target.RunAction(new JxRepeat(new JxCallFunc(() => calls++), (uint)times))!;
        Steps(4);
        Assert.Equal(times, calls);
        Assert.True(state.IsDone);
        // With 0 times the action is never called, yet the run still has to finish and leave the
        // manager.
        Assert.Equal(0, JxActionManager.Instance!.NumberOfRunningActionsInTarget(target));
    }

    [Fact]
    public void ASequenceShowsEveryPartAtItsTime()
    {
        var first = new Probe(0.5f);
        var second = new Probe(0.25f);
        var called = 0L;
        var start = Clock.Step;
        target.RunActions(first, second, new JxCallFunc(() => called = Clock.Step - start));
        Steps(50);
        Assert.Equal((1, 1, 1, 1), (first.Runs, first.Ends, second.Runs, second.Ends));
        // The probes take 0.75 seconds, or 45 steps, and the first step adds one more.
        Assert.InRange(called, 46, 47);
    }

    [Fact]
    public void TheLastPartOfAnySequenceComes()
    {
        var random = new Random(1);
        var (called, sequences) = (0, 300);
        for (var i = 0; i < sequences; i++)
        {
            // Two to eight waits of less than a third of a second last under 2.7 seconds together,
            // so 200 steps are enough for each sequence. The fixed seed gives the same waits in
            // every run.
            var waits = Enumerable.Range(0, 2 + i % 7).Select(_ => new JxDelayTime(random.NextSingle() / 3));
            target.RunActions([.. waits, new JxCallFunc(() => called++)]);
        }
        Steps(200);
        Assert.Equal(sequences, called);
    }

    [Fact]
    public void TheShorterPartOfASpawnKeepsItsEnd()
    {
        var shorter = new Probe(0.5f);
        var longer = new Probe(1);
        var state = target.RunAction(new JxSpawn(shorter, longer))!;
        // After 40 steps 39 have counted, so the longer part stands at 0.65, while the shorter one
        // ended at 0.5 seconds and must stay at 1.
        Steps(40);
        Assert.Equal(1, shorter.Shown);
        Assert.InRange(longer.Shown, 0.6f, 0.7f);
        Steps(22);
        Assert.True(state.IsDone);
        Assert.Equal(1, longer.Shown);
    }

    [Fact]
    public void TimeLeftOverCountsForTheNextRound()
    {
        var probe = new Probe(1);
        target.RepeatForever(probe);
        // Each step now lasts 36 / 60 = 0.6 seconds. Three counted steps make 1.8, which is one
        // full round and 0.8 of the second.
        Clock.TimeScale = 36;
        Steps(4);
        Assert.Equal(2, probe.Runs);
        Assert.Equal(0.8f, probe.Shown, 3);
    }

    /// <summary>Remembers how often it was started and shown at its end, and what it shows now.</summary>
    private sealed class Probe(float seconds) : JxFiniteTimeAction(seconds)
    {
        public int Runs { get; private set; }
        public int Ends { get; private set; }
        public float Shown { get; private set; }

        public override JxActionState StartAction(SceneObject target)
        {
            Runs++;
            return new State(this, target);
        }

        public override JxFiniteTimeAction Reverse() => new Probe(Duration);

        private sealed class State(Probe action, SceneObject target) : JxFiniteTimeActionState(action, target)
        {
            /// <summary>
            /// Progress of 1 can be shown more than once, but an end counts once for each state,
            /// and each start makes a new state.
            /// </summary>
            private bool ended;

            public override void Update(float t)
            {
                action.Shown = t;
                if (t >= 1 && !ended) action.Ends++;
                ended |= t >= 1;
            }
        }
    }
}
