/*
 * Turns the seconds that one step of the resting scene takes into steps a second: 50 microseconds
 * a step gives exactly the 20,000 required.
 */
namespace Velvet.Desktop.Bench.Rows;

internal sealed class RestingSpeedRow : IBenchRow
{
    private const int Steps = 20_000;
    private const int Least = 20_000;

    public string What => "the same without a window, steps a second";
    public string Goal => $"at least {Least}";

    public Figure Measure()
    {
        World.Begin();
        RestingScene.Build();
        var speed = 1 / StepCost.Measure(RestingScene.Settling, Steps).Seconds;
        return new($"{speed:0}", speed >= Least);
    }
}
