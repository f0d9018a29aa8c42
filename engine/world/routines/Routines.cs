/*
 * Start runs a new routine at once up to its first wait, and the kind of that wait picks the
 * collection that holds it next. Run, RunEndOfFrame and RunFixedInterval each move what may go on
 * into the shared Ready list, which RunReady then works through and empties. A routine that waits
 * again goes back into one of the collections, not into Ready, so it runs in a later pass.
 */
using System.Collections;

namespace VelvetEngine;

/// <summary>
/// Runs the timed routines of all components in order of starting. Those that wait for a time lie in a queue and cost nothing until it is due.
/// </summary>
internal static class Routines
{
    private static readonly PriorityQueue<Routine, double> Scaled = new();
    private static readonly PriorityQueue<Routine, double> Real = new();
    private static readonly List<Routine> Ready = [];
    private static List<Routine> coming = [];
    private static List<Routine> spare = [];
    private static readonly List<Routine> EndOfFrame = [];
    private static List<Routine> fixedInterval = [];
    private static long started;

    static Routines() => World.OnReset(Reset);

    public static Routine? Start(Component owner, IEnumerator body)
    {
        if (owner.Gone) return null;
        if (!owner.Owner.ActiveInScene)
        {
            Log.Warning($"\"{owner.Owner}\" is inactive: {owner.GetType().Name} cannot start a routine");
            return null;
        }
        var routine = new Routine(owner, body, ++started);
        routine.Resume();
        return routine;
    }

    /// <summary>Lets a routine go on, or ask its condition, in the next step.</summary>
    public static void Continue(Routine routine)
    {
        // The stamp is what TakeEarlier compares, so a routine added while step 7 runs stays put
        // until step 8.
        routine.WaitsSince = Clock.Step;
        coming.Add(routine);
    }

    public static void Schedule(Routine routine, Wait wait)
    {
        switch (wait.What)
        {
            case Wait.Kind.EndOfFrame:
                EndOfFrame.Add(routine);
                break;
            case Wait.Kind.FixedInterval:
                fixedInterval.Add(routine);
                break;
            case Wait.Kind.Seconds when wait.Time > 0:
                Scaled.Enqueue(routine, Clock.After(wait.Time));
                break;
            case Wait.Kind.RealSeconds when wait.Time > 0:
                Real.Enqueue(routine, Clock.AfterReal(wait.Time));
                break;
            default:
                Continue(routine);
                break;
        }
    }

    public static void Run()
    {
        // All three sources are gathered before anything runs, so that RunReady can put them in
        // one order: routine 3 from a queue goes before routine 5 from the list.
        TakeEarlier(ref coming);
        TakeDue(Scaled, Clock.ExactNow);
        TakeDue(Real, Clock.ExactRealNow);
        RunReady();
    }

    public static void RunEndOfFrame()
    {
        Ready.AddRange(EndOfFrame);
        // Emptied before the run, since a routine that hands out EndOfFrame again adds itself here
        // and must wait for the next call.
        EndOfFrame.Clear();
        RunReady();
    }

    public static void RunFixedInterval()
    {
        TakeEarlier(ref fixedInterval);
        RunReady();
    }

    /// <summary>Moves those whose wait began in an earlier step.</summary>
    private static void TakeEarlier(ref List<Routine> waiting)
    {
        if (waiting.Count == 0) return;
        (waiting, spare) = (spare, waiting);
        // After the swap, spare holds the old entries and the waiting list is empty, so entries
        // too young can go back into it during the loop.
        foreach (var routine in spare) (routine.WaitsSince < Clock.Step ? Ready : waiting).Add(routine);
        spare.Clear();
    }

    private static void TakeDue(PriorityQueue<Routine, double> waiting, double now)
    {
        while (waiting.TryPeek(out _, out var due) && due <= now) Ready.Add(waiting.Dequeue());
    }

    private static void RunReady()
    {
        if (!IsInOrder()) Ready.Sort(static (a, b) => a.Number.CompareTo(b.Number));
        for (var i = 0; i < Ready.Count; i++)
        {
            var routine = Ready[i];
            // Stopping a routine does not take it out of the lists and queues; it is dropped here.
            if (routine.IsDone) continue;
            // False means either a condition not met yet, which is asked again in the next step,
            // or one that threw, which has already ended the routine.
            if (routine.MayGoOn()) routine.Resume();
            else if (!routine.IsDone) Continue(routine);
        }
        Ready.Clear();
    }

    private static bool IsInOrder()
    {
        for (var i = 1; i < Ready.Count; i++)
            if (Ready[i].Number < Ready[i - 1].Number) return false;
        return true;
    }

    private static void Reset()
    {
        Scaled.Clear();
        Real.Clear();
        foreach (var list in (ReadOnlySpan<List<Routine>>)[Ready, coming, spare, EndOfFrame, fixedInterval]) list.Clear();
        started = 0;
    }
}
