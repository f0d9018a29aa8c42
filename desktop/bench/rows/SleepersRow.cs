namespace Velvet.Desktop.Bench.Rows;

internal sealed class SleepersRow : IBenchRow
{
    /// <summary>The runtime compiles anew what runs often, in the background: before that, half of the time would be its first code.</summary>
    private const int Settling = 20_000;
    private const int Steps = 20_000;
    private const double Most = 20;

    public string What => "500 skeletons asleep, microseconds a step";
    public string Goal => $"at most {Most}";

    public Figure Measure()
    {
        World.Begin();
        SleepersScene.Build();
        var time = StepCost.Measure(Settling, Steps).Seconds * 1e6;
        return new($"{time:0.0}", time <= Most);
    }
}
