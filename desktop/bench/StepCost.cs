namespace Velvet.Desktop.Bench;

/// <summary>What a step of the world costs on average.</summary>
internal readonly record struct StepCost(double Seconds, double Bytes)
{
    /// <summary>Measures steps after others that only warm up.</summary>
    public static StepCost Measure(int warmUp, int steps)
    {
        for (var i = 0; i < warmUp; i++) World.Step();
        var (start, before) = (ThreadTime.Now, GC.GetAllocatedBytesForCurrentThread());
        for (var i = 0; i < steps; i++) World.Step();
        var bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        return new((ThreadTime.Now - start) / steps, bytes / (double)steps);
    }
}
