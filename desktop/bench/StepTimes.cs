namespace Velvet.Desktop.Bench;

/// <summary>The time that 99 of 100 steps stay below while much goes on.</summary>
internal static class StepTimes
{
    private const int WarmUp = 1200;
    private const int Steps = 3000;
    private const double Most = 4;

    public static string Goal => $"at most {Most}";

    /// <summary>Takes many steps. "rounds" tells how often the measured thing has happened: the goal is missed, too, if it never has.</summary>
    public static Figure Measure(Action step, Func<int> rounds)
    {
        for (var i = 0; i < WarmUp; i++) step();
        var times = new double[Steps];
        for (var i = 0; i < Steps; i++)
        {
            var start = ThreadTime.Now;
            step();
            times[i] = (ThreadTime.Now - start) * 1000;
        }
        Array.Sort(times);
        var time = times[Steps * 99 / 100];
        return new($"{time:0.00}, {rounds()} times", time <= Most && rounds() > 0);
    }
}
