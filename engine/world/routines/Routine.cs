using System.Collections;

namespace VelvetEngine;

/// <summary>A body of code that runs up to its next wait once a step at most.</summary>
public sealed class Routine
{
    private Component? owner;
    private IEnumerator? body;

    /// <summary>Bodies that wait for the one that runs now.</summary>
    private Stack<IEnumerator>? outer;

    /// <summary>Routines of one owner form a chain, so that stopping them all finds them without a search.</summary>
    private Routine? previous;
    private Routine? next;

    /// <summary>The routine that waits for this one, and the next one of those that do.</summary>
    private Routine? waiter;
    private Routine? nextWaiter;
    private bool isRunning;

    internal Routine(Component owner, IEnumerator body, long number)
    {
        this.owner = owner;
        this.body = body;
        Number = number;
        next = owner.LastRoutine;
        if (next is not null) next.previous = this;
        owner.LastRoutine = this;
    }

    public bool IsDone { get; private set; }

    /// <summary>Tells the order of starting.</summary>
    internal long Number { get; }

    /// <summary>The step in which the present wait began.</summary>
    internal long WaitsSince { get; set; }

    /// <summary>What must be true before it goes on, asked once a step.</summary>
    internal object? Condition { get; private set; }

    /// <summary>The piece that runs now still runs to its next wait; nothing runs after it. Who waits for it goes on in the next step.</summary>
    public void Stop()
    {
        if (IsDone) return;
        End();
        while (TakeWaiter() is { } waiting) Routines.Continue(waiting);
    }

    internal static void StopAll(Component owner)
    {
        while (owner.LastRoutine is { } routine) routine.Stop();
    }

    /// <summary>Runs up to the next wait.</summary>
    internal void Resume()
    {
        if (IsDone || isRunning) return;
        isRunning = true;
        Condition = null;
        var handedOut = Advance(out var goesOn);
        isRunning = false;
        if (IsDone)
        {
            LetGo();
            return;
        }
        if (goesOn) Wait(handedOut);
        else Finish();
    }

    /// <summary>Moves the innermost body; those around it go on at once when it ends, unless it ended without ever waiting.</summary>
    private object? Advance(out bool goesOn)
    {
        goesOn = true;
        try
        {
            while (!body!.MoveNext())
            {
                if (outer is null || !outer.TryPop(out var around))
                {
                    goesOn = false;
                    return null;
                }
                body = around;
            }
            var handedOut = body.Current;
            while (handedOut is IEnumerator inner)
            {
                if (!inner.MoveNext()) return null;
                (outer ??= new()).Push(body);
                body = inner;
                handedOut = inner.Current;
            }
            return handedOut;
        }
        catch (Exception error)
        {
            Log.Exception(error);
            Stop();
            return null;
        }
    }

    private void Wait(object? handedOut)
    {
        WaitsSince = Clock.Step;
        switch (handedOut)
        {
            case Routine { IsDone: false } other:
                nextWaiter = null;
                other.AddWaiter(this);
                break;
            case Wait { What: VelvetEngine.Wait.Kind.Until } or IWaitable:
                Condition = handedOut;
                Routines.Continue(this);
                break;
            case Wait wait:
                Routines.Schedule(this, wait);
                break;
            default:
                Routines.Continue(this);
                break;
        }
    }

    /// <summary>Asks the condition; an error in it ends the routine.</summary>
    internal bool MayGoOn()
    {
        try
        {
            return Condition switch
            {
                Wait wait => wait.Condition!(),
                IWaitable work => work.IsDone,
                _ => true,
            };
        }
        catch (Exception error)
        {
            Log.Exception(error);
            Stop();
            return false;
        }
    }

    /// <summary>Ends by itself: who waits since an earlier step goes on at once.</summary>
    private void Finish()
    {
        End();
        while (TakeWaiter() is { } waiting)
        {
            if (waiting.WaitsSince < Clock.Step) waiting.Resume();
            else Routines.Continue(waiting);
        }
    }

    private void End()
    {
        IsDone = true;
        if (previous is null) owner!.LastRoutine = next;
        else previous.next = next;
        if (next is not null) next.previous = previous;
        previous = next = null;
        if (!isRunning) LetGo();
    }

    /// <summary>It may lie among those that wait for a time until this has come, and must not keep a screen in memory that is long gone.</summary>
    private void LetGo()
    {
        (owner, body, outer) = (null, null, null);
        Condition = null;
    }

    private void AddWaiter(Routine routine)
    {
        if (waiter is null)
        {
            waiter = routine;
            return;
        }
        var last = waiter;
        while (last.nextWaiter is not null) last = last.nextWaiter;
        last.nextWaiter = routine;
    }

    private Routine? TakeWaiter()
    {
        var first = waiter;
        if (first is null) return null;
        waiter = first.nextWaiter;
        first.nextWaiter = null;
        return first;
    }
}
