/*
 * Takes its figures from two runs: time and bytes of a step are measured here, without a window,
 * while the drawing calls come from a second run of this program that prints their number.
 */
using System.Globalization;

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
        var step = StepCost.Measure(WarmUp, Steps);
        using var player = new KnownPlayer();
        var calls = int.Parse(OtherProgram.RunSelf($"--scene {JelliesScene.CountName} --data {player.Data}"), CultureInfo.InvariantCulture);
        // The time is only shown; bytes and calls alone decide whether the goal is met.
        return new($"{step.Seconds * 1000:0.00}, {step.Bytes:0.#} bytes, {calls} calls", step.Bytes == 0 && calls <= MostCalls);
    }
}
