using System;
using VelvetEngine;

namespace Velvet.Desktop.Bench.Rows;

internal sealed class RestingMemoryRow : IBenchRow
{
    private const int Steps = 600;

    public string What => "500 objects at rest, bytes allocated a step";
    public string Goal => "0";

    public Figure Measure()
    {
        RestingScene.Settle();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Steps; i++) World.Step();
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Steps;
        return new($"{bytes:0.#}", bytes == 0);
    }
}
