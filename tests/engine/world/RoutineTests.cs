/*
 * Checks how long routines wait, in whole steps of a sixtieth of a second, and what ends them.
 * StepsOf is the measure: it starts a routine on the shared probe that waits for one thing and
 * sets a flag, then counts the steps until the flag is set. The other tests switch off, destroy or
 * stop the owner or the routine, and look at what still runs. Delayed calls, which follow other
 * rules than routines, are checked last.
 */
using System.Collections;

namespace Velvet.Tests;

public sealed class RoutineTests : WorldTest
{
    private readonly Probe probe;
    private bool ended;

    public RoutineTests() => probe = NewProbe("Home");

    [Theory]
    [InlineData(0, 1)]
    [InlineData(0.05f, 3)]
    [InlineData(0.5f, 30)]
    [InlineData(13 * 0.05f, 39)]
    [InlineData(0.75f, 45)]
    [InlineData(4, 240)]
    public void AWaitLastsItsStepsAlsoAfterAnHour(float seconds, int steps)
    {
        Assert.Equal(steps, StepsOf(Wait.Seconds(seconds)));
        // An hour of steps, 216000 in number. Waits reckoned from a growing clock in low precision
        // would drift by a step here: 0.05 seconds must still take 3.
        Steps(60 * 60 * 60);
        Assert.Equal(steps, StepsOf(Wait.Seconds(seconds)));
        Assert.Equal(steps, StepsOf(Wait.RealSeconds(seconds)));
    }

    [Fact]
    public void EveryWaitCostsAStep()
    {
        Assert.Equal(1, StepsOf(null));
        // A yielded value that is no kind of wait counts like null, as one step.
        Assert.Equal(1, StepsOf(12));
        Assert.Equal(1, StepsOf(Empty()));
        // This routine has ended before anyone waits for it, and the waiter still pays one step.
        Assert.Equal(1, StepsOf(probe.StartRoutine(Empty())));
        Assert.Equal(1, StepsOf(Wait.Until(() => true)));
        // The inner body's end adds no step of its own: three waits inside cost three outside.
        Assert.Equal(3, StepsOf(Waits(3)));
        Assert.Equal(3, StepsOf(probe.StartRoutine(Waits(3))));
        // Counting starts on a step divisible by 4, so the condition next holds exactly four steps
        // later.
        Assert.Equal(4, StepsOf(Wait.Until(() => Clock.Step % 4 == 0), until: 4));
    }

    [Fact]
    public void TheShortestWaitThatAFrameBeginsEndsInTheNextStep()
    {
        var other = NewProbe("Other");
        other.Framed = () =>
        {
            // Only one frame may start the routine; otherwise later frames would start more of
            // them.
            other.Framed = null;
            other.StartRoutine(Mark(Wait.Seconds(Numbers.Smallest)));
        };
        World.Step();
        Assert.False(ended);
        World.Step();
        Assert.True(ended);
    }

    [Fact]
    public void TheEndOfTheFrameComesInTheStepUnlessTheWaitBeganThere()
    {
        Clock.TimeScale = 0;
        probe.StartRoutine(Twice());
        World.Step();
        // The first step also notes the probe's own callbacks, so just the last three characters
        // are compared.
        Assert.Equal("end", TakeHeard()[^3..]);
        World.Step();
        // A wait that begins at the end of a frame lasts until the end of the next one. If it
        // ended at once, this loop would never leave the step.
        Assert.Equal("end", TakeHeard());

        IEnumerator Twice()
        {
            while (true)
            {
                yield return Wait.EndOfFrame;
                Heard.Add("end");
            }
        }
    }

    [Fact]
    public void SwitchingTheObjectOffEndsItsRoutinesForGood()
    {
        var ran = 0;
        probe.StartRoutine(SwitchOff());
        World.Step();
        // The routine runs on to its next yield after switching its own object off, so the first
        // count still happens and the second does not.
        Assert.Equal(1, ran);
        probe.Owner.Active = true;
        Steps(3);
        Assert.Equal(1, ran);

        probe.Enabled = false;
        probe.StartRoutine(CountUp());
        Steps(3);
        // Disabling the component alone does not stop its routines: 1 and three more steps make 4.
        Assert.Equal(4, ran);

        probe.Owner.Active = false;
        Assert.Null(probe.StartRoutine(CountUp()));

        IEnumerator SwitchOff()
        {
            yield return null;
            probe.Owner.Active = false;
            ran++;
            yield return null;
            ran++;
        }

        IEnumerator CountUp()
        {
            while (true)
            {
                yield return null;
                ran++;
            }
        }
    }

    [Fact]
    public void ABodyLivesWithTheOuterRoutineAndAStartedRoutineWithItsOwnOwner()
    {
        var (inner, other) = (NewProbe("Inner"), NewProbe("Other"));
        var count = 0;
        var waiter = probe.StartRoutine(Outer(Body(inner)));
        var started = other.StartRoutine(Body(other));
        var second = probe.StartRoutine(Outer(started!));
        World.Step();
        World.Destroy(inner.Owner);
        second!.Stop();
        Steps(2);

        // Two bodies count in each of three steps. The first goes on although the inner probe is
        // destroyed, as it belongs to the waiter's owner; the second goes on although the routine
        // waiting for it was stopped.
        Assert.Equal(6, count);
        Assert.False(waiter!.IsDone);

        other.Owner.Active = false;
        Assert.True(started!.IsDone);

        IEnumerator Body(Probe at)
        {
            while (true)
            {
                yield return null;
                count++;
                at.Note("body");
            }
        }

        static IEnumerator Outer(object waits)
        {
            yield return waits;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWaiterGoesOnInTheNextStepWhenItsRoutineIsEndedFromOutside(bool byOwner)
    {
        var other = NewProbe("Other");
        var waited = other.StartRoutine(Waits(100));
        probe.StartRoutine(Mark(waited));
        Steps(2);
        if (byOwner) World.Destroy(other);
        else waited!.Stop();
        // The end of the waited routine must not resume the waiter within the same call, only in
        // the next step.
        Assert.False(ended);
        World.Step();
        Assert.True(ended);
    }

    [Fact]
    public void DelayedCallsGoOnWhileInactiveUntilTheyAreCancelledOrTheOwnerIsDestroyed()
    {
        probe.CallLater(Later, 0.05f);
        probe.CallRepeatedly(Again, 0.1f);
        probe.Owner.Active = false;
        Heard.Clear();
        Steps(12);
        // With 3 steps for the single call and 6 for the repeated one, twelve steps bring "later"
        // at 3 and "again" at 6 and 12.
        Assert.Equal("later again again", TakeHeard());
        probe.CancelCalls(Again);
        probe.CallLater(Later, 0.05f);
        Steps(6);
        Assert.Equal("later", TakeHeard());
        probe.CallLater(Later, 0.05f);
        World.Destroy(probe);
        Steps(6);
        Assert.Equal("Home:destroyed", TakeHeard());
    }

    /// <summary>
    /// Named methods, because cancelling needs a delegate equal to the one that was passed in; two
    /// separate lambdas would not be equal.
    /// </summary>
    private void Later() => Heard.Add("later");
    private void Again() => Heard.Add("again");

    /// <summary>How many steps a routine takes that only waits for one thing.</summary>
    private int StepsOf(object? wait, int until = 0)
    {
        while (until > 0 && Clock.Step % until != 0) World.Step();
        // Reset here since one test measures several waits in a row with the same flag.
        ended = false;
        probe.StartRoutine(Mark(wait));
        var steps = 0;
        for (; !ended; steps++) World.Step();
        return steps;
    }

    private IEnumerator Mark(object? wait)
    {
        yield return wait;
        ended = true;
    }

    private static IEnumerator Empty()
    {
        // Makes this an iterator that ends without yielding anything.
        yield break;
    }

    private static IEnumerator Waits(int steps)
    {
        for (var i = 0; i < steps; i++) yield return null;
    }
}
