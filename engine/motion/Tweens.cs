/*
 * Keeps the active tween runs in one list and recycles finished ones through two stacks. A new run
 * is taken from a stack, or made if that is empty, begun afresh and added at the end. Killing only
 * marks a run as over; the sweep at the end of each step takes it out of the list and returns it
 * to its stack, so indexes hold while runs are being moved.
 */
namespace VelvetEngine;

/// <summary>All running tweens, moved once a step in the order of their making. Used ones lie ready for the next.</summary>
internal static class Tweens
{
    private const int ReadyTweens = 1000;
    private const int ReadySequences = 500;

    private static readonly List<TweenRun> Running = new(ReadyTweens + ReadySequences);
    private static readonly Stack<ValueRun> SpareValues = new(ReadyTweens);
    private static readonly Stack<SequenceRun> SpareSequences = new(ReadySequences);

    static Tweens()
    {
        for (var i = 0; i < ReadyTweens; i++) SpareValues.Push(new());
        for (var i = 0; i < ReadySequences; i++) SpareSequences.Push(new());
        World.OnReset(Clear);
        World.OnStep(Phase.Tweens, Step);
        SpawnPool.KillTweens = static item => Kill(new(item, null), toEnd: false);
    }

    public static ValueRun NewValue() => Start(SpareValues.TryPop(out var run) ? run : new());
    public static SequenceRun NewSequence() => Start(SpareSequences.TryPop(out var run) ? run : new());

    public static void Kill(in TweenChoice choice, bool toEnd)
    {
        // Counts by index because jumping to the end can call setters that add tweens, which would
        // break a foreach.
        for (var i = 0; i < Running.Count; i++) Running[i].Kill(choice, toEnd);
    }

    /// <summary>Spares the lasting ones.</summary>
    public static void KillAll(bool toEnd)
    {
        for (var i = 0; i < Running.Count; i++)
            if (Running[i] is { IsLasting: false, IsNested: false } run) run.Kill(toEnd);
    }

    private static T Start<T>(T run) where T : TweenRun
    {
        run.Begin();
        Running.Add(run);
        return run;
    }

    private static void Step()
    {
        // Taken before the loop, so tweens made by callbacks wait; with no time passing, only the
        // sweep runs.
        var count = Clock.Delta > 0 ? Running.Count : 0;
        for (var i = 0; i < count; i++)
        {
            var run = Running[i];
            if (!run.IsNested && run.MadeAt < Clock.Step && !run.Step(Clock.Delta)) run.IsOver = true;
        }
        Sweep();
    }

    /// <summary>Closes the holes that ended ones leave; the order of the others stays.</summary>
    private static void Sweep()
    {
        var kept = 0;
        for (var i = 0; i < Running.Count; i++)
        {
            var run = Running[i];
            // A nested run leaves the list unreleased, since its sequence holds it and releases it
            // later.
            if (run.IsNested) continue;
            if (run.IsOver) Release(run);
            else Running[kept++] = run;
        }
        Running.RemoveRange(kept, Running.Count - kept);
    }

    private static void Release(TweenRun run)
    {
        if (run is SequenceRun sequence)
        {
            foreach (var (part, _) in sequence.Parts) Release(part);
            sequence.Release();
            SpareSequences.Push(sequence);
        }
        else
        {
            run.Release();
            SpareValues.Push((ValueRun)run);
        }
    }

    private static void Clear()
    {
        // Ends lasting ones too, without showing an end or calling anything.
        foreach (var run in Running) run.IsOver = true;
        Sweep();
    }
}
