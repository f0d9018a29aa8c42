using System.Globalization;

namespace Velvet.Desktop.Bench.Rows;

/// <summary>The engine against a program that does the same with nothing but the graphics library.</summary>
internal sealed class CrowdRow : IBenchRow
{
    private const int Width = 540;
    private const int Height = 960;
    private const int WarmUp = 150;
    private const int Measured = 150;

    /// <summary>Slow enough that a busy machine, too, draws a picture for each step.</summary>
    private const float Speed = 0.25f;

    private const double Most = 1.5;

    public string What => $"{CrowdScene.Count} moving sprites, processor time of a picture against a bare program";
    public string Goal => $"at most {Most} times";

    public Figure Measure()
    {
        if (OtherProgram.RunProject("tests/bare", $"{Width} {Height}") is not { } text) return new("needs the repository and the .NET SDK", false);
        var bare = double.Parse(text, CultureInfo.InvariantCulture);
        var (own, bytes) = MeasureOwn();
        return new($"{own / bare:0.00} times ({own:0.00} ms, bare {bare:0.00} ms), {bytes} bytes allocated", own <= bare * Most);
    }

    /// <summary>Milliseconds and allocated bytes of the middle picture.</summary>
    private static (double Time, long Bytes) MeasureOwn()
    {
        World.Begin(seed: 1);
        var times = new List<double>(Measured);
        var allocated = new List<long>(Measured);
        var (pictures, steps, start, startBytes) = (0, 0, 0.0, 0L);
        using var window = new Window(new("Velvet Parade") { Width = Width, Height = Height, HearsPlayer = false, Speed = Speed });
        window.Stepping += () =>
        {
            if (steps++ == 0) (start, startBytes) = (ThreadTime.Now, GC.GetAllocatedBytesForCurrentThread());
        };
        window.Drawn += () =>
        {
            // A picture after a stall has several steps in it.
            if (++pictures > WarmUp && steps == 1)
            {
                times.Add((ThreadTime.Now - start) * 1000);
                allocated.Add(GC.GetAllocatedBytesForCurrentThread() - startBytes);
            }
            steps = 0;
            if (times.Count == Measured) window.Close();
        };
        CrowdScene.Build();
        window.Run();
        times.Sort();
        allocated.Sort();
        return (times[times.Count / 2], allocated[allocated.Count / 2]);
    }
}
