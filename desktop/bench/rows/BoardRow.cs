/*
 * Times steps of the bench board while it breaks jellies by itself. The warm-up leaves preloading
 * and the first filling out of the figures; then each step is timed alone, and the sorted times
 * give the one that 99 of 100 stay below.
 */
namespace Velvet.Desktop.Bench.Rows;

/// <summary>A board in full swing: what nearly every step stays below.</summary>
internal sealed class BoardRow : IBenchRow
{
    private const int WarmUp = 1200;
    private const int Steps = 3000;
    private const double Most = 4;

    public string What => "full board, ten breaks a second: 99 of 100 steps, milliseconds";
    public string Goal => $"at most {Most}";

    public Figure Measure()
    {
        World.Begin(seed: 1);
        BenchBoardScene.Build();
        // Stands for a press of the space bar, which switches on the board's own breaking.
        Pointer.Push(new(InputKind.Key, Key: Key.Space));
        for (var i = 0; i < WarmUp; i++) World.Step();
        var times = new double[Steps];
        for (var i = 0; i < Steps; i++)
        {
            var start = ThreadTime.Now;
            World.Step();
            times[i] = (ThreadTime.Now - start) * 1000;
        }
        Array.Sort(times);
        // Index 2970 of 3000 sorted times, so only the 29 after it can be greater.
        var time = times[Steps * 99 / 100];
        return new($"{time:0.00}", time <= Most);
    }
}
