using System.Threading;
using VelvetEngine;

namespace Velvet.Foundation;

/// <summary>A random generator for each thread.</summary>
public static class ThreadSafeRandom
{
    private static ThreadLocal<RandomStream> Local = NewLocal();

    static ThreadSafeRandom() => World.OnReset(() => Local = NewLocal());

    public static RandomStream ThisThreadsRandom => Local.Value!;

    /// <summary>Other threads must not draw from the world's source: it would no longer replay.</summary>
    private static ThreadLocal<RandomStream> NewLocal() =>
        new(() => MainThread.IsCurrent ? RandomSource.NewStream() : new RandomStream((ulong)RandomSource.Seed));
}
