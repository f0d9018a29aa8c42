namespace VelvetEngine;

/// <summary>Operations of components that are called after scaled seconds, once or again and again.</summary>
internal static class DelayedCalls
{
    private static readonly PriorityQueue<DelayedCall, (double Due, long Number)> Waiting = new();
    private static readonly List<DelayedCall> Due = [];
    private static long added;

    static DelayedCalls() => World.OnReset(Reset);

    public static void Add(Component owner, Action operation, float seconds, float? interval)
    {
        if (owner.Gone) return;
        var call = new DelayedCall(owner, operation, interval) { Next = owner.LastCall };
        owner.LastCall = call;
        Waiting.Enqueue(call, (Clock.After(seconds), ++added));
    }

    /// <summary>Cancels the calls of one operation, or all of a component.</summary>
    public static void Cancel(Component owner, Action? operation)
    {
        for (var call = owner.LastCall; call is not null; call = call.Next)
            if (operation is null || call.Operation == operation) call.End();
        DropOver(owner);
    }

    public static void Run()
    {
        while (Waiting.TryPeek(out _, out var at) && at.Due <= Clock.ExactNow) Due.Add(Waiting.Dequeue());
        for (var i = 0; i < Due.Count; i++) Run(Due[i]);
        Due.Clear();
    }

    private static void Run(DelayedCall call)
    {
        if (call is not { Owner: { } owner, Operation: { } operation }) return;
        if (call.Interval is { } interval)
        {
            Waiting.Enqueue(call, (Clock.After(interval), ++added));
        }
        else
        {
            call.End();
            DropOver(owner);
        }
        Guarded.Call(operation);
    }

    private static void DropOver(Component owner)
    {
        while (owner.LastCall is { IsOver: true } first) owner.LastCall = first.Next;
        for (var call = owner.LastCall; call is not null; call = call.Next)
            while (call.Next is { IsOver: true } over) call.Next = over.Next;
    }

    private static void Reset()
    {
        Waiting.Clear();
        Due.Clear();
        added = 0;
    }
}

internal sealed class DelayedCall(Component owner, Action operation, float? interval)
{
    /// <summary>None once it is over, like the operation.</summary>
    public Component? Owner { get; private set; } = owner;
    public Action? Operation { get; private set; } = operation;
    public float? Interval => interval;
    public bool IsOver => Owner is null;

    /// <summary>The next pending call of the same component.</summary>
    public DelayedCall? Next { get; set; }

    /// <summary>Ends the call. It may lie in the queue much longer, and must not hold a screen that is gone.</summary>
    public void End() => (Owner, Operation) = (null, null);
}
