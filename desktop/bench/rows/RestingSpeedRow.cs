using VelvetEngine;

namespace Velvet.Desktop.Bench.Rows;

internal sealed class RestingSpeedRow : IBenchRow
{
    private const int Steps = 20_000;
    private const int Least = 20_000;

    public string What => "the same without a window, steps a second";
    public string Goal => $"at least {Least}";

    public Figure Measure()
    {
        RestingScene.Settle();
        var start = ThreadTime.Now;
        for (var i = 0; i < Steps; i++) World.Step();
        var speed = Steps / (ThreadTime.Now - start);
        return new($"{speed:0}", speed >= Least);
    }
}
