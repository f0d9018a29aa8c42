using System.Threading;

namespace Velvet.Foundation;

/// <summary>A random generator for each thread.</summary>
public static class ThreadSafeRandom
{
    private static ThreadLocal<RandomStream> local = NewLocal();
    private static long workers;

    static ThreadSafeRandom() => World.OnReset(() => local = NewLocal());

    public static RandomStream ThisThreadsRandom => local.Value!;

    /// <summary>Other threads must not draw from the world's source: it would no longer replay. Each has numbers of its own.</summary>
    private static ThreadLocal<RandomStream> NewLocal() =>
        new(() =>
            MainThread.IsCurrent
                ? RandomSource.NewStream()
                : new RandomStream((ulong)(Interlocked.Increment(ref workers) << 32 | (uint)RandomSource.Seed)));
}
