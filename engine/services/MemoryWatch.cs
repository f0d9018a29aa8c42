namespace VelvetEngine;

/// <summary>How much of the machine's memory is taken.</summary>
public enum MemoryUsage { Unknown, Low, Medium, High, Critical }

/// <summary>
/// Warns before the machine runs out of memory. Desktops send no such warnings, so it is looked up now and then. Demonstrations and tests can pretend a state.
/// </summary>
public static class MemoryWatch
{
    private const float Interval = 10;

    private static double nextLook;
    private static int collections = -1;
    private static MemoryUsage? pretended;

    static MemoryWatch()
    {
        World.OnStep(Phase.Input, Look);
        World.OnReset(static () =>
        {
            (nextLook, collections, pretended, Usage) = (0, -1, null, MemoryUsage.Unknown);
            Warned = null;
            Changed = null;
        });
    }

    /// <summary>Little is left.</summary>
    public static event Action? Warned;
    public static event Action<MemoryUsage>? Changed;

    public static MemoryUsage Usage { get; private set; }

    public static void Pretend(MemoryUsage usage)
    {
        pretended = usage;
        Tell(usage);
    }

    /// <summary>Each collection measures the machine's memory, so there is nothing new before the next one.</summary>
    private static void Look()
    {
        if (Clock.ExactRealNow < nextLook || pretended is not null || GC.CollectionCount(0) == collections) return;
        (nextLook, collections) = (Clock.ExactRealNow + Interval, GC.CollectionCount(0));
        Tell(Measure());
    }

    /// <summary>Desktops are often nearly full and go on well: only what is about to swap is critical.</summary>
    private static MemoryUsage Measure()
    {
        var memory = GC.GetGCMemoryInfo();
        return (memory.MemoryLoadBytes / (double)memory.TotalAvailableMemoryBytes) switch
        {
            > 0.97 => MemoryUsage.Critical,
            > 0.9 => MemoryUsage.High,
            > 0.6 => MemoryUsage.Medium,
            _ => MemoryUsage.Low,
        };
    }

    private static void Tell(MemoryUsage usage)
    {
        if (usage == Usage) return;
        Usage = usage;
        if (usage == MemoryUsage.Critical) Guarded.Call(Warned);
        Guarded.Call(Changed, usage);
    }
}
