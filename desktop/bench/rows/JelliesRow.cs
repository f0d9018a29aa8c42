using System;
using System.Globalization;
using VelvetEngine;

namespace Velvet.Desktop.Bench.Rows;

internal sealed class JelliesRow : IBenchRow
{
    private const int WarmUp = 1200;
    private const int Steps = 3000;
    private const int MostCalls = 12;

    public string What => "81 breathing jellies, milliseconds a step and drawing calls";
    public string Goal => $"0 bytes, {MostCalls} calls";

    public Figure Measure()
    {
        World.Begin(seed: 1);
        JelliesScene.Build();
        for (var i = 0; i < WarmUp; i++) World.Step();
        var (start, before) = (ThreadTime.Now, GC.GetAllocatedBytesForCurrentThread());
        for (var i = 0; i < Steps; i++) World.Step();
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Steps;
        var time = (ThreadTime.Now - start) / Steps * 1000;
        var calls = int.Parse(OtherProgram.RunSelf($"--scene {JelliesScene.CountName}"), CultureInfo.InvariantCulture);
        return new($"{time:0.00}, {bytes:0.#} bytes, {calls} calls", bytes == 0 && calls <= MostCalls);
    }
}
