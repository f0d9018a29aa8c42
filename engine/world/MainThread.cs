using System;
using System.Collections.Concurrent;

namespace VelvetEngine;

/// <summary>Brings results of other threads into the world: everything posted runs before the next step, in order of posting.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> Posted = new();

    static MainThread() => World.OnReset(Posted.Clear);

    public static void Post(Action continuation) => Posted.Enqueue(continuation);

    internal static void RunPosted()
    {
        for (var left = Posted.Count; left > 0 && Posted.TryDequeue(out var continuation); left--)
        {
            try
            {
                continuation();
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }
}
