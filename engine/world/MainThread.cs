using System.Collections.Concurrent;
using System.Threading;

namespace VelvetEngine;

/// <summary>
/// Brings results of other threads into the world: everything posted runs before the next step, in order of posting.
/// What follows an "await" in the world's code comes the same way.
/// </summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> Posted = new();
    private static readonly Continuations Own = new();
    private static int id = Environment.CurrentManagedThreadId;

    static MainThread() => World.OnReset(Posted.Clear);

    public static bool IsCurrent => Environment.CurrentManagedThreadId == id;

    public static void Post(Action continuation) => Posted.Enqueue(continuation);

    /// <summary>The thread that begins a world is its main thread.</summary>
    internal static void Take()
    {
        id = Environment.CurrentManagedThreadId;
        SynchronizationContext.SetSynchronizationContext(Own);
    }

    /// <summary>What is posted meanwhile waits for the next step.</summary>
    internal static void RunPosted()
    {
        // Whoever steps the world may have set another synchronization context, which would hold back what follows an "await" in the world's code.
        if (SynchronizationContext.Current != Own) SynchronizationContext.SetSynchronizationContext(Own);
        for (var left = Posted.Count; left > 0 && Posted.TryDequeue(out var continuation); left--) Guarded.Call(continuation);
    }

    private sealed class Continuations : SynchronizationContext
    {
        public override void Post(SendOrPostCallback continuation, object? state) => MainThread.Post(() => continuation(state));
        public override SynchronizationContext CreateCopy() => this;
    }
}
